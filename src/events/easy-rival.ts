import { buildOf, tuneOf } from "../save";
import { S } from "../core";
import type { RivalDoTicket } from "../race";
import { autoRun, climaDoDia } from "../sim";
import { APERTO_QUADRO } from "./board-draws";
import type { ItemDeCorrida } from "./board-items";
import { difAtual } from "./difficulty";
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

/**
 * The easy race promises a slower driver. No car of the ladder is slower than the one that the player starts with:
 * against that one the driver holds back.
 */
export function rivalFacil(r: RivalDoTicket, it: ItemDeCorrida): RivalDoTicket {
  if (it.dificuldade !== "facil" || it.et! > etJogador("rua") + APERTO_QUADRO.facil) return r;
  const eu = meuTempoNaRua();
  return eu ? { ...r, etAlvo: (eu + FOLGA) * difAtual().et, hist: true } : r;
}
