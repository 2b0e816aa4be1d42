import { arredonda, clamp, extensivel } from "../../core";
import type { Unidade } from "../records";
import { S } from "../../core/loaded-game";

const NOVA = 100;

/** 0 worn out to 100 new; a part without a record counts as new. */
export function condDe(id: Unidade, chave: string): number {
  const v = S.cond[id]?.[chave];
  return typeof v === "number" ? v : NOVA;
}

/** For wear only: pressures and damage marks share the record but are no percentages. */
export const setCond = extensivel((id: Unidade, chave: string, valor: number): void => {
  if (!Number.isFinite(valor)) return;
  const doCarro = (S.cond[id] ??= {});
  doCarro[chave] = clamp(arredonda(valor, 1), 0, NOVA);
});

export const CATS_MOTOR = ["bloco", "internos", "comando", "alim", "turbo", "bomba"];

/** Breakage risk in % with which a worn engine starts a run. */
export const riscoInicial = (id: Unidade): number =>
  Math.min(60, Math.round(CATS_MOTOR.reduce((soma, cat) => soma + (NOVA - condDe(id, cat)) * 0.5, 0)));

/** Of an engine's parts the one that is worn most: a new engine may stand behind an old carburettor. */
export const maisGasta = (id: Unidade): string =>
  CATS_MOTOR.reduce((pior, cat) => (condDe(id, cat) < condDe(id, pior) ? cat : pior));

/** What the save keeps of a condition. */
const CASA = 0.1;

/** Wear still too small for the save, by car and part. */
const miudo = new Map<string, number>();

/** Wears a part in small portions: what the save's one decimal can't hold yet waits for the next. */
export function gastaAosPoucos(id: Unidade, chave: string, pontos: number): void {
  const qual = `${id}:${chave}`;
  const soma = (miudo.get(qual) ?? 0) + pontos;
  const inteiros = Math.floor(soma / CASA + 1e-6) * CASA;
  miudo.set(qual, soma - inteiros);
  if (inteiros > 0) setCond(id, chave, condDe(id, chave) - inteiros);
}
