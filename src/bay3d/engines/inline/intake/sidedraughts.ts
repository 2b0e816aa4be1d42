/*
 * Builds sidedraught carburettors, one for each pair of neighbouring cylinders, with short ducts
 * from the ports. Each body is drawn at the mean z of its pair, with or without long trumpets
 * depending on the family, and a bar then links them all. When the engine is charged the trumpets
 * are left out and a shared air box is added instead.
 */
import {
  caixa3,
  cil3,
  curva3,
  esf3,
  type MarcasSolido,
  padCorneta3,
  type Padrao3,
  type Ponto3,
  tubo3,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { ALIM, type LadoFrio3 } from "./intake-side";
import { caixaDeAr } from "./throttles";

const WEBER: MarcasSolido = { ...ALIM, grupo: "weber" };
const emenda: Padrao3 = (h) => (h.face === 2 && Math.abs(h.l[1]) < 0.4 ? -1 : 0);

/** Sidedraught carburettors, one for each pair of cylinders. */
export function carburadoresHorizontais(o: ObraLinha, q: LadoFrio3): void {
  const { add, F, ncil, zc, turbo, cen } = o;
  const { fora, porta, y } = q;
  const soprado = !!turbo || !!cen;
  const zs: number[] = [];
  for (let i = 0; i < ncil; i += 2) {
    // An odd count leaves the last cylinder alone: five give pairs 0-1 and 2-3, then 4 by itself.
    const par = i + 1 < ncil ? [i, i + 1] : [i];
    const z = par.reduce((s, k) => s + zc(k), 0) / par.length;
    zs.push(z);
    for (const k of par) {
      const p = porta(k);
      // The sign keeps each duct 2 to its own side before the two meet; for a lone cylinder it is
      // 0 and the duct runs straight.
      const caminho: Ponto3[] = [p, [fora(5), y + 1, z + Math.sign(p[2] - z) * 2], [fora(8), y + 2, z]];
      add(curva3(caminho, 2.2, "aluminio", { cat: "coletor" }, 2));
    }
    if (F.cornetas) comCornetas(o, q, z, soprado);
    else simples(o, q, z, soprado);
  }
  const [x, alto] = F.cornetas ? [9.2, 7.6] : [9.2, 6.3];
  const em = (z: number): Ponto3 => [fora(x), y + alto, z];
  add(tubo3(em(zs[0] - 4), em(zs[zs.length - 1] + 4), 0.4, "cromo", WEBER));
  if (soprado) caixaDeAr(o, q, 17);
}

function comCornetas({ add, ladoA }: ObraLinha, { fora, y }: LadoFrio3, z: number, soprado: boolean): void {
  const c: Ponto3 = [fora(11), y + 2.9, z];
  add(
    caixa3(c, [3.1, 3.4, 5.3], "aluminio", { ...WEBER, pat: emenda }),
    caixa3([c[0], y + 6.6, z], [2.5, 0.4, 4.5], "aluminioF", WEBER),
    esf3([c[0], y + 7.1, z], 0.7, "cromo", WEBER),
  );
  if (soprado) return;
  for (const dz of [-2.7, 2.7]) {
    // The slope (0.94, 0.34) has a length of almost 1, so d is close to the true distance along
    // the trumpet.
    const em = (d: number): Ponto3 => [c[0] + 0.94 * d * ladoA, c[1] + 0.34 * d, z + dz];
    add(
      cil3(em(2.6), em(7.4), 2.05, "cromo", { ...ALIM, grupo: "cornetaTubo" }),
      cil3(em(7.4), em(8.9), 3.1, "cromo", { ...ALIM, grupo: "corneta", pat: padCorneta3 }),
    );
  }
}

function simples({ add }: ObraLinha, { fora, y }: LadoFrio3, z: number, soprado: boolean): void {
  add(caixa3([fora(11), y + 2.5, z], [3, 3.6, 5.2], "aluminio", { ...WEBER, pat: emenda }));
  if (soprado) return;
  for (const dz of [-2.6, 2.6]) {
    add(cil3([fora(14), y + 2.5, z + dz], [fora(19), y + 3.5, z + dz], 2.4, "cromo", { ...ALIM, pat: padCorneta3 }));
  }
}
