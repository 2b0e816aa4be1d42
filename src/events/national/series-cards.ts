/*
 * Offers the classes of the national series as cards on the event board, each with its fee, first
 * prize, leader and whatever keeps the player from entering. `cardsCBA` chooses the classes,
 * `cartao` words a card, and `bloqueiosCBA` gathers the obstacles, the inspection by `vistoria`
 * among them. Nothing is booked here: the card's button hands over to `inscreverEtapa`, or to the
 * stage screen when that class is under way.
 */
import { classeDe } from "../../catalogue";
import { ganchos, modeloDe, S, brl } from "../../core";
import { buildOf, tuneOf } from "../../save";
import { abrir } from "../../shell";
import type { AdicionaCartao, PoeGrupo } from "../board/card-sources";
import { impedeCorrer, segDoCarroEmPartes, vistoriaSabida } from "../../workshop";
import { CATS_CBA, REGRAS } from "../../rules";
import { medeParaJanela } from "../board/worked-out-later";
import { pontosDaTemporada } from "./season-points";
import { ARVORE_PRO, DIST_CBA, ETAPAS_TEMPORADA, INSCRICAO_CBA } from "./series-tables";
import { inscreverEtapa } from "./stage-entry";
import { premioEtapa } from "./stage-prizes";
import { etapaEmCurso, temporadaAberta } from "./stage-record";
import { enumera } from "../../i18n";

/** Garage level or track fame that opens the series. */
const NIVEL = 3;
const FAMA = 40;
/** Reasons of the inspection that a card lists. */
const MOTIVOS = 3;

const temDaClasse = (nome: string): boolean => S.owned.some((id) => classeDe(modeloDe(id)) === nome);

/** The inspection asks for a run of the car: meanwhile the cards say so. */
const MEDINDO = "Vistoria do seu carro em andamento…";

/**
 * Null means that the car passes. The rules need a timed 201 m run, which is too slow to do while
 * the board is drawn, so an unknown one is handed to `medeParaJanela` and the waiting text blocks
 * the card until then.
 */
function vistoria(cat: string): string | null {
  const [id, b, t] = [S.cur, buildOf(S.cur), tuneOf(S.cur)];
  if (!vistoriaSabida(id, b, t, 201)) {
    medeParaJanela("quadro", "vistoria", () => segDoCarroEmPartes(id, b, t, 201));
    return MEDINDO;
  }
  const faltas = REGRAS[cat].checa(b, id, t);
  if (!faltas.length) return null;
  // Three faults are all listed and end in a full stop; of four, the first three are listed and
  // end in an ellipsis.
  return `Vistoria: ${enumera(faltas.slice(0, MOTIVOS))}${faltas.length > MOTIVOS ? "…" : "."}`;
}

/**
 * A stage under way skips inspection and fee, so only `impedeCorrer` can bar the way back to it.
 * For a new entry, money equal to the fee is enough: 800 enters a class that costs 800, 799
 * doesn't.
 */
function bloqueiosCBA(cat: string, emCurso: string | undefined): string[] {
  const correndo = emCurso === cat;
  const taxa = INSCRICAO_CBA[cat];
  return [
    correndo ? null : vistoria(cat),
    impedeCorrer(S.cur),
    emCurso && !correndo ? `Termine a etapa da ${REGRAS[emCurso].nome} primeiro.` : null,
    !correndo && taxa > S.money ? `Inscrição de ${brl(taxa)}.` : null,
  ].filter((m) => m !== null);
}

function cartao(add: AdicionaCartao, cat: string, emCurso: string | undefined): void {
  const { nome, regional, desc, tempo } = REGRAS[cat];
  const tp = temporadaAberta(cat);
  const n = tp?.etapa ?? 1;
  // `etapa` is the next stage to run, so it stands at 7 once all six are done.
  const acabou = n > ETAPAS_TEMPORADA;
  const correndo = emCurso === cat;
  // Undefined before the first points are scored, and then the card gets no leader line.
  const lider = tp && pontosDaTemporada(tp)[0];
  const bloq = acabou ? ["Temporada encerrada."] : bloqueiosCBA(cat, emCurso);
  const objetivo = bloq.length ? undefined : ganchos.pedePodio?.(cat);
  add(
    correndo || objetivo ? "historia" : "",
    `BRASILEIRO DE ARRANCADA · ${nome}${regional ? " (REGIONAL)" : ""}`,
    `${acabou ? "Temporada encerrada" : `Etapa ${n} de ${ETAPAS_TEMPORADA}`} · ${nome}`,
    `${desc} Tomada de tempo, chave de 8 e mata-mata. Tempo típico: ${tempo}.`,
    [
      `Inscrição ${brl(INSCRICAO_CBA[cat])}`,
      `1º lugar ${brl(premioEtapa(cat, 1).premio)}`,
      ARVORE_PRO.includes(cat) ? "Árvore Pro" : "Árvore sequencial",
      lider && `Líder: ${lider[0]} (${lider[1]} pts)`,
    ],
    null,
    bloq,
    correndo ? "Voltar para a etapa" : "Inscrever na etapa",
    correndo ? () => abrir("etapa") : () => inscreverEtapa(cat),
    correndo || !!objetivo,
    objetivo,
  );
}

/** The stages of the national series on the event board. */
export function cardsCBA(add: AdicionaCartao, setCat: PoeGrupo): void {
  if (S.nivel < NIVEL && S.famaPista < FAMA) return;
  setCat("pista");
  const emCurso = etapaEmCurso()?.cat;
  for (const cat of CATS_CBA) {
    // The 402 m classes stay hidden until the player owns a car of that class or has its stage
    // under way; the others are shown regardless.
    if (!Object.hasOwn(DIST_CBA, cat) || emCurso === cat || temDaClasse(REGRAS[cat].nome)) cartao(add, cat, emCurso);
  }
}
