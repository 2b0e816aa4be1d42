/*
 * Models two boost valves, each a stack of coaxial discs rising along y from the point where it
 * stands. The wastegate adds a pressure line and an open pipe that follows the caller's points.
 * Both valves mark one solid with `emite`, which names the spot of their discharge.
 */
import {
  anodDe,
  cil3,
  curva3,
  type MarcasSolido,
  padDentes,
  type Ponto3,
  segue3,
  vA,
  vN,
  vS,
  padCorneta3,
} from "../../renderer";
import type { Junta3 } from "../engine-build";

const DEZ_DENTES = padDentes(10, 1);

/** A wastegate standing on `wg`, its open pipe along the points `dirS`. */
export function wastegate3(add: Junta3, wg: Ponto3, cor: string, dirS: readonly Ponto3[], r = 2.6): void {
  const o: MarcasSolido = { cat: "wg" };
  const em = (x: number, y: number, z: number): Ponto3 => vA(wg, [x, y, z]);
  const pe = (de: number, ate: number, raio: number, mat: string, m = o) =>
    add(cil3(em(0, de, 0), em(0, ate, 0), raio, mat, m));
  pe(-3, 1.4, r, "aluminio");
  pe(1.4, 2, r + 0.5, "aluminio");
  pe(2, 4.2, r + 0.4, anodDe(cor), { ...o, pat: DEZ_DENTES });
  pe(4.2, 5, 0.55 * r, anodDe(cor));
  // Pressure line from the dome down to the valve's body.
  const pressao = [em(0.4 * r, 3.2, 0.9 * r), em(r, 4, r + 1.5), em(r, 1, r + 2), em(0.4 * r, -0.6, 0.8 * r)];
  add(curva3(pressao, 0.32, "borracha", o, 2));

  const grito = curva3(dirS, 1.6, "inox", o, 3);
  // The mark goes on the pipe's last piece, next to the opening.
  grito[grito.length - 1].emite = "wg";
  const fim = dirS[dirS.length - 1];
  // Extends the last leg by 1.7 as a slightly wider mouth.
  add(grito, cil3(fim, segue3(fim, vN(vS(fim, dirS[dirS.length - 2])), 1.7), 1.85, "inox", { ...o, pat: padCorneta3 }));
}

/** A blow-off valve standing on `ep`. */
export function alivio3(add: Junta3, ep: Ponto3, cor = "vermelho"): void {
  const o: MarcasSolido = { cat: "turbo", grupo: "bov" };
  const pe = (de: number, ate: number, r: number, mat: string, m: MarcasSolido) =>
    add(cil3(vA(ep, [0, de, 0]), vA(ep, [0, ate, 0]), r, mat, { ...o, ...m }));
  pe(-0.4, 0.6, 2.7, "aluminio", {});
  pe(0.6, 3.6, 2.2, anodDe(cor), { pat: DEZ_DENTES });
  // The cap is the emitting solid here.
  pe(3.6, 4.6, 1.4, "aluminio", { emite: "bov" });
}
