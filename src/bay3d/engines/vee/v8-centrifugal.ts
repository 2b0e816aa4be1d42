/*
 * Adds a belt-driven supercharger to the front of the V8, with its pulley, bracket and toothed
 * belt, and enters its outlet in `fontes` for the boost pipes. Without `cen` it does nothing.
 */
import { caixa3, cil3, type MarcasSolido, padSulco, type Ponto3 } from "../../renderer";
import { centrifugoDet3, correiaDentada3 } from "../hardware";
import { type ObraV, Y_VEE } from "./vee-build";

/** The centrifugal supercharger beside the front drive, on its own toothed belt. */
export function centrifugoV8(o: ObraV): void {
  const { add, L, zf, cen } = o;
  if (!cen) return;
  const m: MarcasSolido = { cat: "turbo" };
  // A missing or zero size counts as 1 and gives 8.4; size 2 gives about 12.7, which also moves
  // the centre outwards by about 2.2.
  const Rc = 8.4 * (cen.tamB || 1) ** 0.6;
  const c: Ponto3 = [28 + 0.5 * (Rc - 8.4), -2, L + 12.5];
  const [x, y] = c;
  add(
    cil3([x, y, L + 4.2], [x, y, zf + 7.5], 4.4, "aluminio", { ...m, pat: padSulco, gira: "cen" }),
    cil3([x, y, zf + 7.5], [x, y, zf + 8.2], 1.6, "cromo", { ...m, gira: "cen" }),
  );
  correiaDentada3(add, {
    ...{ c1: [x, y], r1: 4.4, c2: [0, Y_VEE], r2: 6.4 },
    ...{ zp: zf + 6.2, larg: 1.15, nome: "centrifugo", ancora: [x - 6, y - 8] },
  });
  add(caixa3([x - 6, y - 8, L + 2], [1.2, 6, 3.5], "aluminioF", m));
  const { saida } = centrifugoDet3(add, { c, Rc, lado: 1 });
  // This radius is fixed, whatever the housing's size: 0.3 * 6.5 is below the minimum in
  // `pressaoV8`, so the pipe is 2.6 thick.
  o.fontes.push({ s: 1, saida, Rc: 6.5 });
}
