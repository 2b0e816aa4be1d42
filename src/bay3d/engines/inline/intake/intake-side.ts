import { caixa3, cil3, curva3, type MarcasSolido, type Ponto3 } from "../../../renderer";
import { bico3, bicosDuplos3, flauta3 } from "../../hardware";
import { borbTrasArte } from "../../family/family-rules";
import type { ObraLinha } from "../inline-build";

export const COL: MarcasSolido = { cat: "coletor", grupo: "col" };
export const ALIM: MarcasSolido = { cat: "alim" };

/** The intake side of an engine. */
export interface LadoFrio3 {
  /** Height of the ports. */
  y: number;
  /** x at a distance out of the head. */
  fora(d: number): number;
  porta(i: number): Ponto3;
  /** Two injectors for each cylinder. */
  dupla: boolean;
  /** The throttle sits at the flywheel end, and the way along z in which its mouth faces. */
  borbTras: boolean;
  dB: -1 | 1;
}

export function ladoFrio3({ b, fam, hh, hw, ladoA, transv, cruzFluxo, zc }: ObraLinha): LadoFrio3 {
  const y = cruzFluxo ? hh : hh + 2.5;
  const borbTras = borbTrasArte(fam, b, transv);
  return {
    ...{ y, borbTras, dupla: bicosDuplos3(b.bicos), dB: borbTras ? -1 : 1 },
    fora: (d) => ladoA * (hw + d),
    porta: (i) => [ladoA * hw, y, zc(i)],
  };
}

export const flangeAdmissao = ({ add, L, itb }: ObraLinha, { y, fora }: LadoFrio3): void =>
  add(caixa3([fora(0.4), y, 0], [0.4, 2.7, L - 2.6], "aluminio", { cat: itb ? "alim" : "coletor" }));

/** A point across the engine: x, and y. */
export type Corte3 = readonly [x: number, y: number];

export interface FlautaLinha3 {
  /** Where the rail lies, and its two ends along z. */
  em: Corte3;
  z: readonly [number, number];
  /** How far above the rail the injectors begin, and their tips. */
  sobe?: number;
  ponta: Corte3;
  /** Share of a cylinder's z at the tip. */
  kz?: number;
}

/** A fuel rail with its injectors. */
export function flautaLinha(o: ObraLinha, { em: [x, y], z, sobe = 0, ponta, kz = 1 }: FlautaLinha3): void {
  const { add, cores, ncil, zc } = o;
  const a: Ponto3 = [x, y, z[0]];
  o.flautaTras ??= a;
  flauta3(add, a, [x, y, z[1]], cores.flauta);
  for (let i = 0; i < ncil; i++) {
    bico3(add, [x, y + sobe, zc(i)], [ponta[0], ponta[1], kz * zc(i)], cores.flauta);
  }
}

/** The hose that feeds a rail, from one of its ends down beside the block. */
export function linhaCombustivel(o: ObraLinha, q: LadoFrio3, [x, y]: Corte3, [z0, z1]: readonly number[]): void {
  const { add, F, bw, transv, cruzFluxo, dohc, ladoA } = o;
  const { fora } = q;
  const porTras = (cruzFluxo || dohc) && (!transv || !!F.borbTras);
  const k = porTras ? -1 : 1;
  const z = porTras ? z0 : z1 + 2;
  const desce = Math.min(y, q.y);
  const pontos: Ponto3[] =
    F.c4 && !transv && porTras
      ? [
          [x, y, z],
          [x, y - 0.9, z + 0.8],
          [x + 1.2 * ladoA, y - 2.8, z - 0.6],
          [fora(5), desce - 4.8, z - 2],
          [fora(8), -12, z - 3],
        ]
      : [
          [x, y, z],
          [x + 1.5 * ladoA, y + 1.2, z + 3 * k],
          [fora(5), desce - 4, z + 5 * k],
          [fora(8), -12, z + 4 * k],
        ];
  // It ends in a union on the block, where the steel line from the tank comes up.
  const m: MarcasSolido = { cat: "bicos", grupo: "linhaComb" };
  const zU = pontos[pontos.length - 1][2] - 5 * k;
  const uniao: Ponto3 = [ladoA * (bw + 2.6), -16, zU];
  add(curva3([...pontos, uniao], 0.8, "preto", m, 3), cil3(uniao, [ladoA * (bw + 0.2), -16, zU], 1.1, "latao", m));
}
