/*
 * Draws what turns at the front of the block, stacked forward from `zf`: cover, crank damper,
 * pulleys, belt and, where it fits, the fan. Three axes carry it: the crank at `Y_VEE`, the water
 * pump 15 above it and the alternator at x 17, 25 above. The belt repeats these centres and the
 * pulley radii as plain numbers, so a pulley that is moved or resized must be changed in both
 * places.
 */
import { arrefDe } from "../../../sim";
import { caixa3, cil3, type MarcasSolido, padDentes, padHelice, padSulco } from "../../renderer";
import { correia3 } from "../hardware";
import { type ObraV, Y_VEE } from "./vee-build";

/** Timing cover, water pump, crank damper, alternator and their belt. */
export function frenteV(o: ObraV, capa: string): void {
  const { add, b, L, zf, blocoMat, polMat, polPad: pat } = o;
  const m: MarcasSolido = { cat: "polias" };
  // A build that names no pulleys counts as standard and keeps the plain cover and the iron
  // damper.
  const deFabrica = !b.polias || b.polias === "serie";
  const disco = (x: number, y: number, z0: number, z1: number, r: number, mat: string, marcas = m) =>
    add(cil3([x, Y_VEE + y, z0], [x, Y_VEE + y, z1], r, mat, marcas));
  add(caixa3([0, Y_VEE + 6, zf], [9, 13, 1.2], deFabrica ? capa : blocoMat, m));
  disco(0, 15, zf + 1, zf + 4, 5.4, "aluminioF");
  disco(0, 15, zf + 4, zf + 6, 5.2, polMat, { ...m, pat, gira: "bag" });
  disco(0, 15, zf + 6, zf + 6.8, 1.5, "cromo");
  disco(0, 0, zf, zf + 3.2, 8.6, deFabrica ? "ferro" : polMat, { ...m, pat: padDentes(30, 1), gira: "vira" });
  // A centrifugal supercharger has its own belt at `zf` + 6.2, in front of the accessory belt, so
  // the crank pulley grows from 5.6 to 7.5 to carry both.
  disco(0, 0, zf + 3.2, zf + (o.cen ? 7.5 : 5.6), 6.4, polMat, { ...m, pat, gira: "vira" });
  disco(17, 25, L - 8, L + 3, 6.4, "aluminioF", { ...m, pat: padDentes(16, 1) });
  // The alternator's body ends at L + 3; this thin shaft bridges the distance to its pulley in the
  // belt's plane.
  disco(17, 25, L + 3, zf + 4, 1.3, "ferro");
  disco(17, 25, zf + 4, zf + 5.6, 3, polMat, { ...m, pat: padSulco, gira: "alt" });
  add(caixa3([12, Y_VEE + 20, L - 2], [5, 1, 3], "aluminioF", m));
  // The three z ranges overlap from 4 to 5.6, and the belt at 4.2 has to stay inside that overlap.
  correia3(
    add,
    [
      { c: [0, Y_VEE], r: 6.4, nome: "virabrequim", z: [zf + 3.2, zf + 5.6] },
      { c: [17, Y_VEE + 25], r: 3, nome: "alternador", z: [zf + 4, zf + 5.6] },
      { c: [0, Y_VEE + 15], r: 5.2, nome: "bombaAgua", z: [zf + 4, zf + 6] },
    ],
    { zp: zf + 4.2, larg: 1.2, e: 0.6, tipo: "acess", nome: "acessorios" },
  );
  helice(o);
}

/** The fan on the water pump, where the bay has room for it and no blower stands in its way. */
function helice({ add, id, b, arr, F, zf, blw }: ObraV): void {
  const escolhida = arrefDe(id, b).ventoinha ?? "helice";
  // `F.helice` is also the fan's radius, so zero or a missing value means no fan. An engine
  // without a bay gets none either.
  if (!arr?.helice || escolhida !== "helice" || blw || !F.helice) return;
  const m: MarcasSolido = { cat: "polias", gira: "hel" };
  const y = Y_VEE + 15;
  add(
    cil3([0, y, zf + 6.8], [0, y, zf + 7.5], 3.2, "aluminioF", m),
    cil3([0, y, zf + 7.5], [0, y, zf + 9.5], F.helice, "preto", { ...m, pat: padHelice(5, 0.28) }),
  );
}
