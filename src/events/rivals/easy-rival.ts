import { buildOf, tuneOf, difAtual } from "../../save";
import { S } from "../../core";
import { type RivalDoTicket, tempoNatural } from "../../rules";
import { autoRun, climaDoDia } from "../../sim";
import { APERTO_QUADRO } from "../board/board-draws";
import type { ItemDeCorrida } from "../board/board-items";
import { etJogador } from "./ladder-times";

/** What a newcomer loses to a late start and to late shifts, s. */
const FOLGA = 0.3;

/** The street is unprepared: rain alone changes it. */
function meuTempoNaRua(): number | null {
  const clima = climaDoDia(S.dia);
  const { s } = autoRun(S.cur, buildOf(S.cur), structuredClone(tuneOf(S.cur)), {
    local: "rua",
    burn: true,
    piloto: "assistido",
    dens: clima.dens,
    clima,
    preparo: clima.molhado,
  });
  return s.t201;
}

/** Wheels and a dry day's air make a rival's car quicker than predicted by less than this, s. */
const ERRO_PREVISTO = 0.25;

/**
 * The easy race promises a slower driver, on every level. No car of the ladder is slower than the one that the player
 * starts with: against that one the driver holds back.
 */
export function rivalFacil(r: RivalDoTicket, it: ItemDeCorrida): RivalDoTicket {
  if (it.dificuldade !== "facil") return r;
  const { et } = difAtual();
  const { facil } = APERTO_QUADRO;
  const { dens, molhado, chuva } = climaDoDia(S.dia);
  // Rain slows two cars down by different amounts.
  if (!chuva && it.et! * et > etJogador("rua") + facil + ERRO_PREVISTO) return r;
  const eu = meuTempoNaRua();
  if (!eu) return r;
  if (tempoNatural(r, { local: "rua", dens, preparo: molhado }) * et > eu + facil) return r;
  return { ...r, etAlvo: Math.max((eu + FOLGA) * et, eu + facil), hist: true };
}
