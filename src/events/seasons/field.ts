import { buildOf, tuneOf, difAtual } from "../../save";
import { arredonda, rng, S } from "../../core";
import { predictETEmPartes, SEM_TEMPO } from "../../sim";
import { nomeJogador } from "../player-name";
import { elencoGc, etNaDistGc } from "./casts";
import { moldesEmPartes } from "./moulds";
import { chaveEvGc } from "./season-days";
import { anoCatGc, EU_GC, type EventoGc, gcSave, type InscritoGc, type PilotoGc } from "./season-record";
import { type CatGc, classeGc, distCatGc, type EventoDoAno, taxaGc } from "./season-tables";

const CIDADES_GC = ["Serra Fria", "Porto Maresia", "Capital"] as const;

/** Time indexes of the index class, s. */
export const IND_SL = [12, 11, 10.5, 10, 9.5, 9, 8.5, 8, 7.5];
/** Room that the index leaves above the predicted time, s. */
const FOLGA_SL = 0.05;

/** Slower than this a run brought no time, s. */
export const SEM_TEMPO_GC = 90;

const indiceDe = (previsto: number): number =>
  IND_SL.filter((indice) => indice > previsto + FOLGA_SL).at(-1) ?? IND_SL[0];

function* indiceSlGcEmPartes(): Generator<void, number> {
  const { cur } = S;
  try {
    return indiceDe((yield* predictETEmPartes(cur, buildOf(cur), tuneOf(cur), "pista")).et);
  } catch (e) {
    console.warn("campeonatos: carro sem previsão", e);
    return indiceDe(SEM_TEMPO);
  }
}

/** What has to be worked out before a field can be made: the cars of the class, and the player's index. */
export function* preparaCampoGc(cat: CatGc): Generator<void, number | null> {
  yield* moldesEmPartes(cat);
  return classeGc(cat).indice ? yield* indiceSlGcEmPartes() : null;
}

/** Best of three qualifying runs of a driver, s. */
function tomadaDe(base: number, cons: number, r: () => number): number {
  let melhor = SEM_TEMPO;
  for (let n = 0; n < 3; n++) {
    const et = base * (1 + (r() - 0.35) * cons);
    if (r() > 0.04) melhor = Math.min(melhor, et);
  }
  return melhor;
}

function qualificacao(cat: CatGc, elenco: readonly PilotoGc[], n: number, indice: number | null, r: () => number) {
  const D = difAtual();
  return elenco.slice(0, n).map((p) => {
    if (indice === null) return { k: p.k, et: arredonda(tomadaDe(etNaDistGc(cat, p) * D.et, p.cons * D.cons, r), 3) };
    const base = indice + 0.04 + (p.et - elenco[0].et * 0.97) * 0.4 + 0.12 * r();
    const et = tomadaDe(base, p.cons * D.cons, r);
    return { k: p.k, et: arredonda(et < SEM_TEMPO_GC ? Math.max(et, indice + 0.01) : et, 3) };
  });
}

/** Enters the player into an event: the others, and what they ran in qualifying. The caller saves it. */
export function montarEventoGc(
  ano: number,
  d: EventoDoAno,
  cat: CatGc,
  adere: boolean,
  indice: number | null,
): EventoGc {
  const elenco = elencoGc(ano, cat);
  const r = rng(ano * 31 + d.dia * 7 + cat.length * 13 + S.dia);
  const quali = qualificacao(cat, elenco, d.inscritos - 1, indice, r);
  const ev: EventoGc = {
    k: chaveEvGc(ano, d),
    id: d.id,
    ano,
    cat,
    dist: distCatGc(cat),
    adere,
    taxa: taxaGc(d, cat),
    indice,
    fase: "vistoria",
    treinos: [],
    tomadas: [],
    quali,
    rivais: quali.map(({ k }) => k),
    cidades: d.cidades ? CIDADES_GC : null,
    seeds: null,
    ordemQuali: null,
    rod: null,
    r: 0,
    eliminado: false,
    resultado: null,
    premios: null,
    emCurso: null,
    tudo: null,
  };
  gcSave()!.ev = ev;
  return ev;
}

/** A driver of the event's cast. */
export const pilotoGc = ({ ano, cat }: Pick<EventoGc, "ano" | "cat">, k: number): PilotoGc | undefined =>
  anoCatGc(ano, cat).pilotos?.[k];

/** An entrant as every list names them. */
export function nomePilotoGc(ev: Pick<EventoGc, "ano" | "cat" | "cidades" | "rivais">, k: InscritoGc | null): string {
  if (k === EU_GC) return nomeJogador();
  const p = k === null ? undefined : pilotoGc(ev, k);
  if (!p) return "—";
  return ev.cidades ? `${p.nome} (${ev.cidades[ev.rivais.indexOf(p.k)] ?? "convidado"})` : p.nome;
}

export interface LinhaQuali {
  k: InscritoGc;
  nome: string;
  et: number;
  eu?: true;
}

/** The player's best counted run, s. */
const melhorTomada = ({ tomadas }: EventoGc): number =>
  Math.min(SEM_TEMPO, ...tomadas.map((t) => ("motivo" in t ? SEM_TEMPO : t.et)));

/** Qualifying as it stands; of equal times the player's comes first. */
export const classificacaoGc = (ev: EventoGc): LinhaQuali[] =>
  [
    { k: EU_GC, nome: nomeJogador(), et: melhorTomada(ev), eu: true as const },
    ...ev.quali.map(({ k, et }) => ({ k, nome: nomePilotoGc(ev, k), et })),
  ].sort((a, b) => a.et - b.et);
