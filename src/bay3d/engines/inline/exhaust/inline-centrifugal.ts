/*
 * Places the belt-driven centrifugal supercharger with its pulley, bracket and toothed belt, and
 * stores its air outlet in o.saida. The belt plane comes from sulcoCentrifugo, which reads
 * o.zCapa, so the front cover must have set that first.
 */
import { caixa3, cil3, type MarcasSolido, padSulco, type Ponto3 } from "../../../renderer";
import { centrifugoDet3, correiaDentada3 } from "../../hardware";
import { sulcoCentrifugo } from "../front/accessories";
import type { ObraLinha } from "../inline-build";

/** The belt-driven centrifugal supercharger, opposite the intake. */
export function centrifugoLinha(o: ObraLinha): void {
  const { add, L, hw, cen, ladoA } = o;
  if (!cen) return;
  const s = ladoA > 0 ? -1 : 1;
  // A missing or zero tamB counts as 1. The radius is 7.5 at size 1 and about 11.4 at size 2.
  const Rc = 7.5 * (cen.tamB || 1) ** 0.6;
  const x = s * (hw + 12 + 0.6 * (Rc - 7.5));
  const c: Ponto3 = [x, 0, L - 3.5];
  o.saida = centrifugoDet3(add, { c, Rc, gr: "cen", lado: s, dz: -1 }).saida;

  const m: MarcasSolido = { cat: "turbo" };
  const zp = sulcoCentrifugo(o);
  const larg = 1.2;
  const fim = zp + larg + 0.2;
  const ancora = [s * (hw + 6), -6] as const;
  add(
    cil3([x, 0, L + 2.5], [x, 0, fim], 4.2, "aluminio", { ...m, pat: padSulco, gira: "cen" }),
    cil3([x, 0, fim], [x, 0, fim + 0.7], 1.5, "cromo", m),
    caixa3([ancora[0], ancora[1], L - 1], [4.5, 1.2, 1.2], "aluminioF", m),
    cil3([ancora[0], ancora[1], L], [ancora[0], ancora[1], zp - 0.4], 0.9, "aluminioF", m),
  );
  correiaDentada3(add, {
    ...{ c1: [x, 0], r1: 4.2, c2: [0, -25], r2: 7, zp, larg, ancora },
    ...{ nome: "centrifugo", nome1: "centrifugo" },
  });
}
