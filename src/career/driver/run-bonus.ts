import { CORRIDAS } from "../../rules";
import { type Corrida, type Race, S, brl, fmt2, fmt3 } from "../../core";
import { bonusSequencia, type Troca } from "../../race";
import type { Sim } from "../../sim";
import { diarioEvento, faltaNoDia } from "../daily/challenges";
import { ganharXp } from "./level";
import { enumera } from "../../i18n";

/** rpm around the shift light, and under the limiter, of a perfect shift. */
const PERTO = 250;
const SOB_O_CORTE = 60;

/** Wheelspin of a clean start at most. */
const LIMPA = 0.15;

/** Closer than this nobody is ahead, s. */
const EMPATE = 0.0005;

const XP_PASSADA = 40;
const XP_VITORIA = 80;
const XP_ETAPA = 30;

const perfeita = ({ perf, baixo, rpm }: Troca, { t }: Sim): boolean =>
  !baixo && (perf ?? (Math.abs(rpm - t.shift) <= PERTO && rpm <= t.limiter - SOB_O_CORTE));

type Item = readonly [texto: string, valor: number];

function reacao(rt: number | null): Item | null {
  if (rt === null || rt >= 0.1) return null;
  return rt < 0.05 ? ["Reação de elite", 300] : ["Reação perfeita", 150];
}

/** A win after others pays more; a loss begins anew. */
function sequencia({ tipo, premio }: Corrida, { rival }: Race, venceu: boolean): string | null {
  if (CORRIDAS[tipo].treino || !rival) return null;
  const antes = S.seq ?? 0;
  S.seq = venceu ? antes + 1 : 0;
  const extra = venceu ? Math.round((premio ?? 0) * bonusSequencia(antes)) : 0;
  if (!extra) return null;
  S.money += extra;
  return `Sequência de ${S.seq} vitórias: + ${brl(extra)}`;
}

/** s behind the record run, reactions included; null without one. */
function atrasDoFantasma({ fantasma, foul }: Race, rt: number | null, et: number | null): number | null {
  return fantasma && et !== null && !foul ? et + (rt ?? 0) - (fantasma.et + fantasma.rt) : null;
}

function contraOFantasma(gap: number, recorde: boolean): string {
  if (gap < -EMPATE) return `Venceu o fantasma por ${fmt3(-gap)} s`;
  // The better time came in behind it: the start made the difference.
  if (recorde) return `Tempo melhor que o do fantasma, que chegou ${fmt3(Math.abs(gap))} s antes por largar melhor`;
  return `Fantasma do recorde ganhou por ${fmt3(Math.abs(gap))} s`;
}

/** Pays good driving, experience and the challenges of the day `dia`, which a race may have ended; its result lines. */
export function bonusPassada(
  C: Corrida,
  R: Race,
  s: Sim,
  venceu: boolean,
  rt: number | null,
  et: number | null,
  recorde: boolean,
  dia?: number,
): string[] {
  const trocasPerf = R.trocas.filter((troca) => perfeita(troca, s)).length;
  const largou = s.launched && !s.broke && !R.rolando && !R.semLargada;
  const limpa = largou && s.patinou < LIMPA;
  const premiados = [
    reacao(rt),
    trocasPerf > 0 &&
      ([`${trocasPerf} troca${trocasPerf > 1 ? "s perfeitas" : " perfeita"}`, 80 * trocasPerf] as const),
    limpa && (["Saída limpa", 100] as const),
    recorde && et !== null && (["Recorde do carro", 250] as const),
  ].filter((item) => !!item);
  const din = premiados.reduce((soma, [, valor]) => soma + valor, 0);
  const gap = atrasDoFantasma(R, rt, et);
  const itens = [
    ...premiados.map(([texto]) => texto),
    sequencia(C, R, venceu),
    gap !== null && contraOFantasma(gap, recorde),
  ].filter(Boolean);

  const vale = !CORRIDAS[C.tipo].treino && !R.foul && !s.broke && din > 0;
  if (vale) {
    S.money += din;
    S.stats.ganhos += din;
  }
  ganharXp(XP_PASSADA + (venceu ? XP_VITORIA : 0) + din / 10 + (C.etapa ? XP_ETAPA : 0), "passada");
  const venceuFantasma = gap !== null && gap < -EMPATE;
  const { foul, local } = R;
  // Before the first act nobody has heard of the day's challenges.
  const quaseLimpa = S.ato >= 1 && largou && !limpa && !foul && faltaNoDia("limpa", dia);
  diarioEvento("passada", { rt, foul, trocasPerf, venceu, local, recorde, limpa, venceuFantasma }, dia);
  return [
    itens.length && `${vale ? `Bônus de pilotagem + ${brl(din)}` : "Pilotagem"}: ${enumera(itens)}`,
    quaseLimpa && `Desafio da saída limpa: o pneu patinou ${fmt2(s.patinou)} s, e vale abaixo de ${fmt2(LIMPA)} s`,
  ].filter((linha) => !!linha) as string[];
}
