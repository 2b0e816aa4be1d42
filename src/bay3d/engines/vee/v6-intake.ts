/*
 * Draws the V6's plastic manifold: a box in the valley, a runner to each cylinder, and a neck
 * forward to the mouth. The mouth's position is stored in `o.corpoB`, from which the injection and
 * boost steps continue.
 */
import { caixa3, cil3, curva3, faixa3, type MarcasSolido, type Padrao3, type Ponto3, tubo3 } from "../../renderer";
import { BANCADAS_V, caixaNaBancada, desvioV, naBancada, type ObraV, Y_VEE } from "./vee-build";

const COL: MarcasSolido = { cat: "coletor", grupo: "col" };

/** The plastic manifold in the middle of the V; the first turbo of a pair stands behind it. */
export function admissaoV6(o: ObraV): void {
  const { add, L, nb, zc, zf, turbo, blocoMat } = o;
  // With a pair of turbos the box is shorter at the rear by 10, to make room for the first one.
  // Its front end stays at L - 4.5 in both cases: 4 + L - 8.5 and -1 + L - 3.5.
  const [zm, hz] = turbo?.comp ? [4, L - 8.5] : [-1, L - 3.5];
  // A raised rim 1.2 wide runs around the top, and the grooves are kept inside it.
  const pat: Padrao3 = (h) => {
    if (h.face !== 1) return 0;
    if (Math.abs(h.l[0]) > 7.4 || Math.abs(h.l[2]) > hz - 1.2) return 1;
    return faixa3(h.l[2] + 100, 2.8) ? -1 : 0;
  };
  for (const s of BANCADAS_V) {
    add(caixaNaBancada(s, [25, -10, desvioV(s)], [3, 0.4, L - 2.6], "aluminio", { cat: "coletor" }));
  }
  add(caixa3([0, 3.6, zm], [8.6, 5.2, hz], "plastico", { ...COL, pat }));
  for (const s of BANCADAS_V) {
    for (let i = 0; i < nb; i++) {
      const z = zc(s, i);
      // The runners converge slightly: with `zm` = -1, one from z = 20 enters the box at 17.48.
      add(tubo3(naBancada(s, 25, -10.2, z), [5.5 * s, 5.4, z + 0.12 * (zm - z)], 2.1, "plastico", COL));
    }
  }
  const B: Ponto3 = [0, 6.4, L - 1.6];
  const frente = zm + hz;
  // The neck starts 2.5 inside the box so that its open end stays hidden.
  const pescoco: Ponto3[] = [[0, 5.6, frente - 2.5], [0, 6.6, frente + 0.6 * (B[2] - frente)], B];
  const agua: Ponto3[] = [
    [7, 2, L - 1],
    [8, 6, L + 3],
    [3, Y_VEE + 21, zf + 2],
  ];
  add(
    curva3(pescoco, 3, "plastico", COL, 2),
    cil3(B, [0, 6.4, L - 0.7], 3.3, "plastico", { cat: "coletor" }),
    caixa3([0, -0.5, -L - 0.5], [6, 3, 2.5], blocoMat, { cat: "bloco" }),
    curva3(agua, 1.8, "borracha", { cat: "cofre" }, 2),
  );
  o.corpoB = B;
}
