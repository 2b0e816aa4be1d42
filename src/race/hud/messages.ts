import { race } from "../state";

/** A message that rises from the car. */
export function pop(txt: string, cor: string): void {
  race?.pops.push({ txt, cor, t: 0 });
}
