import { AC, ruido } from "../../shell";

/** The shared noise once, from a place of its own, so that repeated sounds differ. */
export function rajada(quando: number, para: number, folga = 1): AudioBufferSourceNode {
  const fonte = AC!.createBufferSource();
  fonte.buffer = ruido();
  fonte.loop = true;
  fonte.start(quando, Math.random() * folga);
  fonte.stop(para);
  return fonte;
}
