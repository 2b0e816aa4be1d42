import { avatarNPC } from "../../art";
import { arredonda, type Corrida, S } from "../../core";
import type { RivalDoTicket, TipoCorrida } from "../../rules";
import { abrir, modo } from "../../shell";
import { buildOf, salvar, tuneOf, difAtual } from "../../save";
import { semAposta } from "../board/board-races";
import { climaFixo } from "../fixed-climate";
import { abreBilhete } from "../story/story-ticket";
import { SEM_TEMPO_GC } from "./field";
import { moldesGc } from "./moulds";
import { serieGc } from "./season-days";
import type { EventoGc, PilotoGc } from "./season-record";
import { classeGc, defGc } from "./season-tables";
import { poeAbaGc } from "./tabs";

export type TipoGc = Extract<TipoCorrida, "treino" | "gc_tomada" | "gc_chave" | "gc_tudo">;

function voltaAoEvento(): void {
  poeAbaGc("evento");
  abrir("campeonatos");
}

/** A ticket for a run of the event. */
export function ctxGc(ev: EventoGc, tipo: TipoGc, extra: Partial<Corrida>): Corrida {
  const d = defGc(ev.id)!;
  return {
    tipo,
    gc: { k: ev.k, tipo },
    titulo: d.titulo,
    local: "pista",
    regras: "livre",
    rival: null,
    premio: 0,
    semDia: true,
    cenario: d.cenario ?? serieGc(d.serie).cenario,
    arvore: classeGc(ev.cat).pro ? "pro" : "sportsman",
    ...(d.noite && { noite: true }),
    ...(ev.dist === 402 && { dist: 402 }),
    ...(d.clima && { clima: climaFixo(d.clima, d.noite) }),
    destino: voltaAoEvento,
    voltarTxt: "Voltar ao campeonato",
    ...extra,
  };
}

/** Both sides of an index race aim at the index. */
export const noIndice = ({ indice }: EventoGc): Pick<Corrida, "bracket"> =>
  indice === null ? {} : { bracket: { dial: indice, rival: indice, indice: true } };

/** A driver of the cast at the line; `alvo` is a target time over 201 m, s. */
export function rivalCorridaGc(ev: EventoGc, p: PilotoGc, alvo?: number): RivalDoTicket {
  const moldes = moldesGc(ev.cat);
  // Should no car of the class be left in the game, they all drive the player's.
  const { car, b, t } = moldes[p.m] ?? moldes[0] ?? { car: S.cur, b: buildOf(S.cur), t: tuneOf(S.cur) };
  const { indice } = ev;
  const quali = ev.quali.find(({ k }) => k === p.k)?.et ?? SEM_TEMPO_GC;
  const noAlvo = indice === null ? (alvo ?? p.et) * difAtual().et : quali < SEM_TEMPO_GC ? quali : indice + 0.1;
  return {
    nome: p.nome,
    avatar: avatarNPC(p.av),
    car,
    b: { ...b, paint: p.paint, roda: p.roda, num: p.num },
    t: structuredClone(t),
    etAlvo: arredonda(noAlvo, 3),
    hist: true,
    pers: p.pers,
    // The driver comes in the colours of the cast.
    visualReal: true,
  };
}

/** Opens a run that has to be booked: it is marked first, so that whoever leaves it, or closes the page, has run it. */
export function abreMarcada(ev: EventoGc, emCurso: NonNullable<EventoGc["emCurso"]>, c: Corrida): void {
  ev.emCurso = emCurso;
  salvar();
  semAposta();
  try {
    abreBilhete(c);
  } finally {
    if (modo !== "corrida") {
      ev.emCurso = null;
      salvar();
    }
  }
}
