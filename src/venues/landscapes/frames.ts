import type { Tela } from "../../platform";
import type { CamadaPintada } from "../scenery-records";

/** A layer painted once for each of its frames, with a pause behind each. The lights are those of the first. */
export function* animada(
  n: number,
  quadro: (q: number) => CamadaPintada,
): Generator<null, CamadaPintada & { quadros: Tela[] }> {
  const feitos: CamadaPintada[] = [];
  for (let q = 0; q < n; q++) {
    feitos.push(quadro(q));
    yield null;
  }
  return { ...feitos[0], quadros: feitos.map(({ c }) => c) };
}
