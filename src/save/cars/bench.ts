import { buildOf } from "./build-access";
import { tuneOf } from "./tune-access";
import { type Build, ganchos, type Tune } from "../../core";
import { coletorEscDe } from "../../catalogue";
import { assinatura, engineSpec, peakPower } from "../../sim";
import { modo } from "../../shell";
import type { Unidade } from "../records";
import { S } from "../../core/loaded-game";

/** Categories whose change makes the engine's map outdated. */
export const CATS_MAPA = [
  ...["bloco", "cabecote", "comando", "alim", "coletor", "coletorEsc", "turbo"],
  ...["wg", "bicos", "comb", "ic", "internos", "ign", "saida"],
];

export interface CarroDaBancada {
  id: Unidade;
  b: Build;
  t: Tune;
  /** It is a customer's car. */
  cliente: boolean;
}

/** The car that the workshop's screens work on. */
export function carCtx(): CarroDaBancada {
  const { cliente, cur } = S;
  if (S.bancada === "cliente" && cliente && modo !== "corrida")
    return { id: cliente.car, b: cliente.b, t: cliente.t, cliente: true };
  return { id: cur, b: buildOf(cur), t: tuneOf(cur), cliente: false };
}

/** The injection map was written for other parts. */
export const mapaDesatualizado = (id: Unidade, b: Build, t: Tune): boolean =>
  !!t.sig && t.sig !== assinatura(b) && engineSpec(id, b).injecao;

/** Fits the exhaust header that the build needs. Null when it already carries that one. */
export function ajustaColetorEsc(
  id: Unidade,
  b: Build,
  o?: { estoque?: boolean },
): { de: string; para: string } | null {
  const de = b.coletorEsc;
  const para = ganchos.coletorEscAuto?.(id, b, o) ?? coletorEscDe(id, b);
  if (de === para) return null;
  b.coletorEsc = para;
  return { de, para };
}

/** Peak power in cv after a list of installs, tried on copies. */
export function cvDepoisDoPlano(
  id: Unidade,
  b: Build,
  t: Tune,
  passos: readonly { cat: string; id: string }[],
): number {
  const bDepois = { ...b };
  const tDepois = structuredClone(t);
  for (const passo of passos) ganchos.aplicaPeca?.(id, bDepois, tDepois, passo.cat, passo.id, { simula: true });
  return peakPower(id, bDepois, tDepois).cv;
}
