import type { Corrida, Race } from "../../core";
import { etPrevisto, piorTroca, podeFazer } from "../../race";
import type { Sim } from "../../sim";

/** What a driver can do better, whatever the car: with the gears, at the start, with the dial. */
export type ErroDeTroca = "patinando" | "corte" | "cedo" | "pe" | "pedal";
export type ErroDoPiloto =
  | ErroDeTroca
  | ("queimou" | "atrasou" | "frio" | "saida")
  | ("antesDaBuzina" | "depoisDaBuzina")
  | ("estourou" | "folgou");

/** Reaction that costs nothing worth a word, and the best that one can hope for, s. */
export const REACAO_BOA = 0.25;
export const REACAO_IDEAL = 0.1;
/** Slow enough to be told before the next race, s. */
export const REACAO_LENTA = 0.3;
/** The same for the third horn of a rolling start, s. */
const BUZINA_BOA = 0.45;
/** Behind the prediction at 60 ft, s. */
export const SAIDA_RUIM = 0.12;
/** Lost by shifts that are worth a word, s. */
const TROCA_RUIM = 0.15;
/** A tyre that was warm at the line keeps this much heat after the run. */
const PNEU_QUENTE = 0.4;

/** The tyre ran cold: as it ran, for the game's own has cooled since. Street tyres don't mind. */
export const correuFrio = ({ pn, b }: Sim): boolean => (pn?.temp ?? 0) < PNEU_QUENTE && b.pneu !== "rua";

export interface Perda {
  erro: ErroDoPiloto;
  /** s; null for a start that doesn't count. */
  custou: number | null;
}

/** The worst of a run's faults, and what all of them cost, s. */
export interface PiorErro extends Perda {
  aoTodo: number;
}

/** What lost time in the launch and in the shifts. A shift made before 60 ft spoils the launch as well. */
function naPista(R: Race, s: Sim, et: number | null): Perda[] {
  const p = podeFazer(s, R);
  const atraso = s.t60 && p.t60 ? Math.max(0, s.t60 - p.t60) : 0;
  const subiu = R.trocas.filter(({ baixo }) => !baixo);
  const erro = piorTroca(R, s);
  const jaTrocou = erro === "pedal" || (!!erro && subiu.some(({ t }) => t < s.t60!));
  const total = et === null ? 0 : et - etPrevisto(p, R.dist);
  const nasTrocas = jaTrocou ? total : total - atraso;
  const perdas: Perda[] = [];
  if (atraso > SAIDA_RUIM && !jaTrocou) perdas.push({ erro: correuFrio(s) ? "frio" : "saida", custou: atraso });
  if (erro && nasTrocas > TROCA_RUIM) perdas.push({ erro, custou: nasTrocas });
  return perdas;
}

/** Behind the prediction from 60 ft on, by who shifts himself, s: the assisted gearbox loses nothing there. */
export function perdidoNasTrocas(R: Race, et: number | null): number {
  const { s } = R;
  if (R.auto || et === null || !s.t60) return 0;
  const p = podeFazer(s, R);
  return Math.max(0, et - s.t60 - (etPrevisto(p, R.dist) - p.t60));
}

/** Above the dial by more than this, the dial was too slow, s. */
const FOLGADO = 0.1;

/** How far the run missed the dial. */
function noTempoCravado({ bracket }: Corrida, et: number | null): Perda | null {
  if (!bracket || et === null) return null;
  const acima = et - bracket.dial;
  if (acima < 0) return { erro: "estourou", custou: -acima };
  return acima > FOLGADO ? { erro: "folgou", custou: acima } : null;
}

function rolando(R: Race, rt: number | null): Perda | null {
  if (R.foul) return { erro: "antesDaBuzina", custou: null };
  return rt !== null && rt > BUZINA_BOA ? { erro: "depoisDaBuzina", custou: rt - REACAO_IDEAL } : null;
}

function errosDe(c: Corrida, R: Race, rt: number | null, et: number | null): Perda[] {
  const unico = R.rolando
    ? rolando(R, rt)
    : R.foul
      ? { erro: "queimou" as const, custou: null }
      : noTempoCravado(c, et);
  if (unico || R.rolando) return unico ? [unico] : [];
  const perdas = c.bracket ? [] : naPista(R, R.s, et);
  // What the mentor says it cost; a rival who jumps the start tells nothing.
  const dele = R.rival?.rt ?? 0;
  const atras = (rt ?? 0) - (dele > 0 ? dele : REACAO_IDEAL);
  if (rt !== null && rt > REACAO_LENTA && atras > 0) perdas.push({ erro: "atrasou", custou: atras });
  return perdas;
}

/** What cost the driver most in a run; null when the car gave all that it has. */
export function maiorErro(...run: Parameters<typeof errosDe>): PiorErro | null {
  const perdas = errosDe(...run);
  const [pior] = perdas.toSorted((x, y) => (y.custou ?? 0) - (x.custou ?? 0));
  return pior ? { ...pior, aoTodo: perdas.reduce((soma, { custou }) => soma + (custou ?? 0), 0) } : null;
}
