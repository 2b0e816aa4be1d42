import {
  type AjusteRival,
  ERRO_COMUM,
  ERRO_F,
  personalidadeDe,
  SEM_CHEGADA,
  tempoNatural,
  tempoNaturalEmPartes,
  type RivalDoTicket,
  CORRIDAS,
} from "../../rules";
import type { Corrida } from "../../core";
import { type LocalCorrida, preparoDe } from "../../race";
import { chaveDif, difAtual } from "../../save";
import { climaDaCorrida } from "../wet-track";

/** Reactions of a jumped and of the best honest start, s. */
const RT_QUEIMA = -0.02;
const RT_MINIMO = 0.015;
/** Reaction of a driver without a personality, s. */
const RT_COMUM = [0.06, 0.2] as const;

/** How a story rival drives today. */
export function ajusteHist({ pers, queimaFixa }: Pick<RivalDoTicket, "pers" | "queimaFixa">): AjusteRival {
  const nivel = difAtual();
  const p = pers ? personalidadeDe(pers) : null;
  const [de, ate] = p?.rt ?? RT_COMUM;
  const rt = de + (ate - de) * Math.random() + nivel.rt;
  const queima = queimaFixa ?? Math.random() < (p?.queima ?? 0) * nivel.queima + nivel.histQueima;
  const erro = (p ? (p.erro ?? ERRO_COMUM) : 0) * nivel.erro + nivel.histErro;
  const erra = !queima && Math.random() < erro;
  return { f: erra ? ERRO_F : 1, rt: queima ? RT_QUEIMA : Math.max(RT_MINIMO, rt), erra, queima };
}

/** The air and the ground that a ticket's rival runs in. */
export function condicoesDoRival(c: Corrida): { local: LocalCorrida; dens: number; preparo: number } {
  const clima = climaDaCorrida(c);
  return { local: c.local, dens: clima.dens, preparo: preparoDe(c, clima) };
}

/** Time over 201 m of a ticket's rival as its car stands, in today's air and on that ground; 99 = never got there. */
export const etNaturalRival = (r: RivalDoTicket, c: Corrida): number => tempoNatural(r, condicoesDoRival(c));

/** Gives the ticket's rival a time to aim at, by the level. A dial-in race is even on every level. */
export function* ajustaRivalDificuldade(c: Corrida): Generator<void> {
  const r = c.rival;
  if (!r || chaveDif() === "normal" || r.etAlvo || r.hist || !CORRIDAS[c.tipo].dificuldade) return;
  const natural = yield* tempoNaturalEmPartes(r, condicoesDoRival(c));
  // Who couldn't wait for it has done the same meanwhile.
  if (natural >= SEM_CHEGADA || c.rival !== r) return;
  const queima = c.rivalQueima;
  c.rival = {
    ...r,
    etAlvo: natural * (c.bracket ? 1 : difAtual().et),
    hist: true,
    ...(queima !== undefined && { queimaFixa: queima }),
  };
}
