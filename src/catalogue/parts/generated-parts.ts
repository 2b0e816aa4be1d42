/*
 * Builds the long, regular part lists by rule instead of by hand. The size ranges feed the jets
 * and air correctors, and each entry of PAINT_NAMES becomes a paint job with the same id. Jet
 * ranges join without overlap, so ids stay unique. A largest jet off the step of 20 from 300 would
 * be missed: 590 would end at 580.
 */
import { PAINT_NAMES } from "./paints";
import type { PecaCorretor, PecaGicleur, PecaTinta } from "./record";

/** Largest main jet. */
export const GIC_MAX = 600;

/** Every size from `de` to `ate`, both included. */
const tamanhos = (de: number, ate: number, passo: number): number[] =>
  Array.from({ length: Math.floor((ate - de) / passo) + 1 }, (_, i) => de + i * passo);

/**
 * Both limits belong to the middle band: 125 is small, 130 and 170 are middle, 175 is large.
 */
const efeitoGicleur = (gic: number): string => {
  if (gic < 130) return "Pequeno: mistura mais pobre.";
  if (gic > 170) return "Grande: para carburador com pressão.";
  return "Faixa de aspirado preparado.";
};

/** Carburettor main jets. */
export const gp: PecaGicleur[] = [
  ...tamanhos(100, 240, 5).map((gic) => ({
    id: String(gic),
    nome: "Gicleur principal " + gic,
    preco: 35,
    nv: 1,
    icone: "carb_duplo",
    gic,
    ef: efeitoGicleur(gic),
  })),
  ...[...tamanhos(250, 290, 10), ...tamanhos(300, GIC_MAX, 20)].map((gic) => ({
    id: String(gic),
    nome: "Gicleur principal " + gic,
    preco: 45,
    nv: 4,
    icone: "carb_duplo",
    gic,
    ef: "Enorme: para metanol com pressão e para o nitrometano no carburador.",
  })),
];

/** Carburettor air correctors. */
export const ga: PecaCorretor[] = tamanhos(140, 230, 10).map((ar) => ({
  id: String(ar),
  nome: "Corretor de ar " + ar,
  preco: 35,
  nv: 1,
  icone: "filtro",
  ar,
  ef: "Maior empobrece em alta rotação; menor enriquece em alta.",
}));

/** Paint jobs, one a paint. */
export const tinta: PecaTinta[] = Object.entries(PAINT_NAMES).map(([id, nome]) => ({
  id,
  nome: "Pintura " + nome,
  preco: 700,
  nv: 1,
  tinta: true,
  ef: "Funilaria e pintura completa. Fica liberada para todos os seus carros.",
}));
