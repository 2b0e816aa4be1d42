import { cil3, type MarcasSolido, type Ponto3, vA } from "../../../renderer";
import type { ObraLinha } from "../inline-build";

export const IGN: MarcasSolido = { cat: "ign" };
export const CABO: MarcasSolido = { ...IGN, grupo: "cabo" };

/** Colour of the plug leads; some engines leave the factory with black ones. */
export const corDoCabo = ({ F, b, cores }: ObraLinha): string => (F.caboPreto && !b.corCabo ? "preto" : cores.cabo);

/** Where the plug of a cylinder sits: in the middle of a multi-valve head, else in its side. */
export const velaDe = ({ dohc, xe, topo, hw, sv, zc }: ObraLinha, i: number): Ponto3 =>
  dohc ? [0, topo + (xe ? 4.4 : 6.8), zc(i)] : [sv * (hw - 0.5), topo - 2, zc(i)];

/** Rubber boot of a plug in the side of the head; returns where its lead begins. */
export function cachimbo({ add, sv }: ObraLinha, vela: Ponto3, r = 0.85): Ponto3 {
  const ponta = vA(vela, [1.5 * sv, 1, 0]);
  add(cil3(vela, ponta, r, "preto", { ...IGN, grupo: "cachimbo" }));
  return ponta;
}

/** Rubber cap over the well of a plug in the middle of the head; returns where its lead begins. */
export function tampaDaVela({ add }: ObraLinha, vela: Ponto3, cor: string): Ponto3 {
  const ponta = vA(vela, [0, 2.2, 0]);
  add(cil3(vela, ponta, 1.6, cor, { ...IGN, grupo: "cachimbo" }));
  return ponta;
}

/** The towers of a distributor cap: one lead each, in a circle. */
export const anguloCabo = (i: number, n: number): number => (2 * Math.PI * i) / n;
