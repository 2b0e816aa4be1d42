/*
 * Models a centrifugal supercharger as rings along z around `c`: gear case behind, volute in the
 * middle, inlet and filter in front. Radii scale with `Rc`, while most axial steps are fixed. `dz`
 * turns the whole stack round and `lado` mirrors the volute and its outlet.
 */
import { cil3, esf3, type MarcasSolido, padBocal, padDentes, type Padrao3, type Ponto3, tubo3 } from "../../renderer";
import type { Junta3 } from "../engine-build";

export interface LugarCentrifugo {
  c: Ponto3;
  Rc: number;
  /**
   * Group of the housing; bolts and filter carry none.
   */
  gr?: string;
  /** Hand of the volute. */
  lado?: -1 | 1;
  /** The way along z in which the inlet faces. */
  dz?: -1 | 1;
}

/** Second and fourth quarter of the length darker. */
const padQuartos: Padrao3 = (h) => (!h.cap && Math.floor(h.y * 4) % 2 === 1 ? -1 : 0);

/** A belt-driven centrifugal supercharger; returns where its charge pipe starts. Pulley and belt are the caller's. */
export function centrifugoDet3(
  add: Junta3,
  { c: [x, y, z], Rc, gr = "cen", lado = 1, dz = 1 }: LugarCentrifugo,
): { saida: Ponto3 } {
  const solto: MarcasSolido = { cat: "turbo" };
  const o: MarcasSolido = { cat: "turbo", grupo: gr };
  // Offsets along the axis pass through here, so `dz` of -1 flips them together.
  const Z = (k: number): number => z + dz * k;
  const noEixo = (de: number, ate: number, r: number, mat: string, m: MarcasSolido) =>
    add(cil3([x, y, Z(de)], [x, y, Z(ate)], r, mat, m));
  const roda = (ang: number, r: number, k: number): Ponto3 => [x + Math.cos(ang) * r, y + Math.sin(ang) * r, Z(k)];

  noEixo(-6, -1.5, 0.72 * Rc, "aluminioF", { ...o, pat: padQuartos });
  for (let k = 0; k < 6; k++) add(esf3(roda((Math.PI * k) / 3, 0.6 * Rc, -1.4), 0.4, "cromo", solto));
  noEixo(-1.5, 2, Rc, "aluminio", o);
  // The angle runs from 0.6 to 5.8 radians, about 298°, while the radius grows from 0.92 to 1.06
  // `Rc`. The tube thickens from 0.16 to 0.34 `Rc`.
  const caracol = (q: number): Ponto3 => roda(lado * (0.6 + 0.52 * q), Rc * (0.92 + 0.014 * q), 0.2);
  for (let q = 0; q < 10; q++) add(tubo3(caracol(q), caracol(q + 1), Rc * (0.16 + 0.02 * q), "aluminio", o));

  // The outlet changes side with `lado` but points up either way.
  const xs = x - 0.35 * lado * Rc;
  const saida: Ponto3 = [xs, y + Rc + 2.2, Z(0.2)];
  add(
    cil3([xs, y + 0.55 * Rc, Z(0.2)], saida, 0.3 * Rc, "aluminio", o),
    cil3([xs, saida[1] - 0.8, Z(0.2)], saida, 0.36 * Rc, "cromo", o),
  );
  noEixo(2, 4, 0.6 * Rc, "cromo", { ...o, pat: padBocal });
  noEixo(4, 4.7, 0.66 * Rc, "borracha", solto);
  // Filter length follows `Rc`: at 8 it spans 4.7 to 10.7, and its cap ends at 11.3.
  noEixo(4.7, 4.7 + 0.75 * Rc, 0.62 * Rc, "azul", { ...solto, pat: padDentes(18, 1) });
  noEixo(4.7 + 0.75 * Rc, 5.3 + 0.75 * Rc, 0.46 * Rc, "cromo", solto);
  return { saida };
}
