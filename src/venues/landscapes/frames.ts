import type { Tela } from "../../platform";
import type { CamadaPintada, PinturaEmPartes } from "../scenery-records";

/** A layer painted once for each of its frames. The lights are those of the first. */
export function* animada(
  n: number,
  quadro: (q: number) => PinturaEmPartes,
): Generator<null, CamadaPintada & { quadros: Tela[] }> {
  const feitos: CamadaPintada[] = [];
  for (let q = 0; q < n; q++) {
    feitos.push(yield* quadro(q));
  }
  return { ...feitos[0], quadros: feitos.map(({ c }) => c) };
}
