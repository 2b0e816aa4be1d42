import { cil3, esf3, type MarcasSolido, padCorneta3, type Ponto3 } from "../../renderer";
import type { Junta3 } from "../engine-build";

/** The last pipe of an exhaust, cut off where it would go on under the car. */
export function canoFinal3(add: Junta3, de: Ponto3, ate: Ponto3, r: number, mat: string, o: MarcasSolido = {}): void {
  const m: MarcasSolido = { cat: "escape", grupo: "canoFinal", ...o };
  add(esf3(de, r, mat, m), cil3(de, ate, r, mat, { ...m, pat: padCorneta3 }));
}
