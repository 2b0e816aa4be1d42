/*
 * Builds the intake for engines with a lobe blower or a single central carburettor or throttle.
 * Both start from a base point 7 out of the head and 9 above the ports, run one curved duct per
 * cylinder to it, and stack the remaining parts on top. Charged engines get a drum whose inlet is
 * recorded on the work object, injected ones a rail and an air hose, and the rest a round filter.
 */
import { caixa3, cil3, curva3, esf3, type MarcasSolido, padDentes, type Ponto3, tubo3, vA } from "../../../renderer";
import { blowerDet3 } from "../../hardware";
import type { ObraLinha } from "../inline-build";
import { filtroDaBorboleta } from "./air-filter";
import { ALIM, COL, flautaLinha, type LadoFrio3, linhaCombustivel } from "./intake-side";
import { aneisDaTampa, cintaDoTambor } from "./pan-filter";

/** Injectors in the head's ports, where the stock manifold of a carburetted engine stays. */
function injecaoNoColetor(o: ObraLinha, q: LadoFrio3): void {
  const { ncil, zc } = o;
  const { fora, y } = q;
  // The rail reaches 3 past the first and last cylinders. With kz at 0.97 the tips lean towards
  // the middle: an injector that starts at z = 20 ends at 19.4.
  const z: [number, number] = [zc(0) - 3, zc(ncil - 1) + 3];
  flautaLinha(o, { em: [fora(0.6), y + 6], z, ponta: [fora(2.2), y + 3.2], kz: 0.97 });
  linhaCombustivel(o, q, [fora(0.6), y + 6], z);
}

/** A lobe blower on a manifold of its own. */
export function blowerLinha(o: ObraLinha, q: LadoFrio3): void {
  const { add, b, L, blw, ncil, inj } = o;
  if (!blw) return;
  const { fora, porta, y } = q;
  // A missing or zero size counts as 1. Height grows in step with it but width only by the power
  // 0.4: at 2, hh doubles to 9.2 while hw goes from 7.4 to about 9.8.
  const kB = blw.tamB || 1;
  const base: Ponto3 = [fora(7), y + 9, 0];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    const caminho: Ponto3[] = [p, [fora(4), y + 2.5, p[2]], [base[0], base[1] - 3, 0.95 * p[2]]];
    add(curva3(caminho, 2.1, "aluminioF", COL, 3));
  }
  add(caixa3(vA(base, [0, -1.5, 0]), [6.5, 2.5, L - 6], "aluminioF", COL));
  const [hh, zp] = [4.6 * kB, L + 7.5];
  // Midway between the vira point at (0, -25) and a point 0.65 hh above the blower's foot, so the
  // bracket follows when the blower changes size.
  const ancora = [base[0] / 2, (base[1] + 2.4 + 0.65 * hh - 25) / 2] as const;
  add(cil3([...ancora, L - 0.5], [...ancora, zp - 0.4], 1.1, "aluminioF", { cat: "turbo" }));
  blowerDet3(add, {
    T: blw,
    base: vA(base, [0, 2.4, 0]),
    hw: 7.4 * kB ** 0.4,
    hh,
    hl: L - 7.5,
    vira: [0, -25],
    zp,
    inj,
    carb: !inj,
    nm: b.comb === "nitrometano",
  });
  if (inj) injecaoNoColetor(o, q);
}

/** One carburettor, or one throttle in its place. */
export function carburadorUnico(o: ObraLinha, q: LadoFrio3): void {
  const { add, b, ncil, zc, inj, turbo, cen, ladoA } = o;
  const { fora, porta, y, borbTras } = q;
  const base: Ponto3 = [fora(7), y + 9, 0];
  const em = (dx: number, dy: number, dz = 0): Ponto3 => vA(base, [dx, dy, dz]);
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    // The z factors fall from 1 to 0.5, so the ducts gather towards the middle: a port at z = 20
    // ends at 10.
    const caminho: Ponto3[] = [p, [fora(3.4), y + 1, 0.9 * p[2]], [fora(6), y + 3, 0.68 * p[2]], em(0, -4, 0.5 * p[2])];
    add(curva3(caminho, 2.3, "aluminioF", COL, 4));
  }
  // The outermost duct ends at half of zc(0) with a radius of 2.3; the extra 2.4 of half-length
  // keeps that end covered.
  add(
    caixa3(em(0, -3.4), [3.6, 1.5, 0.5 * Math.abs(zc(0)) + 2.4], "aluminioF", { cat: "coletor", grupo: "pe" }),
    caixa3(em(0, -1.6), [4.5, 1.6, 4.5], "aluminio", ALIM),
  );
  const pe = (de: number, ate: number, r: number, mat: string, m: MarcasSolido = ALIM) =>
    add(cil3(em(0, de), em(0, ate), r, mat, m));
  if (b.alim === "carb2") add(caixa3(em(0, 1.2), [4.2, 1.6, 5.2], "latao", ALIM));
  // The carb2 body is centred at 1.2 with a half-height of 1.6, so its top is at 2.8 and the next
  // part has to start there.
  const alto = b.alim === "carb2" ? 2.8 : 0;
  if (turbo || cen) {
    pe(alto, 7, 8.5, "cromo", { ...ALIM, grupo: "mufla", pat: cintaDoTambor });
    pe(7, 7.8, 2, "cromo");
    // A point at the drum's side, at height 3.5: towards -z when the throttle sits at the flywheel
    // end, otherwise outwards. rBoca matches the drum's radius.
    o.corpoB = borbTras ? em(0, 3.5, -8.5) : em(8 * ladoA, 3.5);
    o.rBoca = 8.5;
  } else if (inj) {
    pe(0, 3, 4, "aluminio");
    mangueiraDeAr(o, q, base);
    injecaoNoColetor(o, q);
  } else {
    pe(alto, alto + 4, 12, "preto", { ...ALIM, grupo: "filtroAr", pat: padDentes(40, 1) });
    pe(alto + 4, alto + 4.6, 12.3, "preto", { ...ALIM, grupo: "filtroAr", pat: aneisDaTampa });
    pe(alto + 4.6, alto + 5.6, 3.2, "cromo");
  }
}

/** From the single throttle to its air box. */
function mangueiraDeAr(o: ObraLinha, { fora }: LadoFrio3, base: Ponto3): void {
  const { add, arr, baia, ladoA } = o;
  const em = (dx: number, dy: number, dz = 0): Ponto3 => vA(base, [dx, dy, dz]);
  // The mouth faces straight up, so d[2] is 0 and the side of the intake alone decides between the
  // filter box and the cone.
  if (arr?.transv) {
    filtroDaBorboleta(o, em(0, 3), [0, 1, 0]);
    return;
  }
  const caixa: Ponto3 = [fora(20), base[1], 22];
  // The last point lies 7 behind the box's centre, within its half-depth of 8, so the hose ends
  // inside the box.
  const mangueira: Ponto3[] = [em(0, 3), em(1.5 * ladoA, 6, 3), em(7 * ladoA, 4.4, 11), vA(caixa, [-3 * ladoA, 0, -7])];
  add(curva3(mangueira, 3.4, "borracha", ALIM, 3), caixa3(caixa, [7, 5, 8], "plastico", ALIM));
  if (!arr) return;
  // Two arms to the inner wing; they belong to the bay, and make no engine wider.
  const suporte: MarcasSolido = { cat: "cofre", grupo: "suporteFiltro" };
  for (const dz of [-5, 5]) {
    const naAsa: Ponto3 = [ladoA * (baia.X - 10) - baia.dx, caixa[1] - 5, caixa[2] + dz];
    add(tubo3(vA(caixa, [6 * ladoA, -3.6, dz]), naAsa, 0.8, "ferro", suporte), esf3(naAsa, 1.1, "cromo", suporte));
  }
}
