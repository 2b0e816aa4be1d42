/*
 * Puts the street list on the event board: a card for each driver the player may challenge, then
 * one for the list itself. cardsLista works from the list in the save and hands preparaLista over
 * for whatever is still lacking, be it the list or the forecast times. Until a list exists no
 * cards appear; once it does they are shown at once, with dots for times not yet known.
 */
import { visualRealista, previsaoEmPartes, previsaoSabida } from "../../../rules";
import { S, brl, fmt2 } from "../../../core";
import { salvar } from "../../../save";
import type { AdicionaCartao, PoeGrupo } from "../../board/card-sources";
import { oa } from "../../../characters";
import { impedeCorrer } from "../../../workshop";
import { cardRival } from "../../board/rival-card";
import { medeParaJanela } from "../../board/worked-out-later";
import { desafiarLista, modalLista, premioDoDesafio } from "./challenge";
import { alvosDaLista, famaDoDesafio, listaEmPartes, type ListaRua, NA_LISTA, type PilotoDaLista } from "./street-list";
import { frase } from "../../../i18n";

/** Street fame that opens the list to whoever isn't through the first act. */
const FAMA = 20;

/** Draws the list, and runs the cars of those whom the player may challenge. */
function* preparaLista(): Generator<void> {
  // Work pauses at each yield, and S may hold another game when it resumes. The list therefore
  // goes into the game it was begun for, and is saved only if that one is still loaded.
  const jogo = S;
  const L = jogo.lista ?? (yield* listaEmPartes(jogo.dia));
  if (!jogo.lista) {
    jogo.lista = L;
    if (S === jogo) salvar();
  }
  for (const { car, b, t } of alvosDaLista(L)) yield* previsaoEmPartes(car, b, t);
}

/**
 * Looks up a forecast that preparaLista has worked out, so drawing a card doesn't have to wait for
 * the simulation.
 */
const tempoDe = ({ car, b, t }: PilotoDaLista): string => {
  const et = previsaoSabida(car, b, t)?.et;
  return et === undefined ? "…" : `${fmt2(et)} s`;
};

function desafio(add: AdicionaCartao, { minha }: ListaRua, p: PilotoDaLista): void {
  const { pos, nome, car, b } = p;
  const rei = pos === 1;
  // Whatever keeps the current car from racing is passed on to the card as its list of obstacles.
  const parado = impedeCorrer(S.cur);
  const onde = minha > NA_LISTA ? "fora da lista" : frase("em {0}º", minha);
  add(
    rei ? "historia" : "",
    `LISTA DA RUA · TOP 10 · Nº ${pos}`,
    rei ? `Desafiar o Rei do Asfalto: ${nome}` : `Subir na lista: ${nome}`,
    `Você está ${onde}. Ganhou, toma o ${pos}º lugar e ${nome} desce. Racha de rua: asfalto sem cola, ninguém crava tempo.`,
    [
      `Costuma fazer ≈ ${tempoDe(p)} na pista`,
      `+${famaDoDesafio(pos)} fama na rua`,
      rei && `Prêmio ${brl(premioDoDesafio(pos))}`,
    ],
    cardRival({ nome, car, b: visualRealista(car, { ...b }, nome) }),
    parado ? [parado] : [],
    "Desafiar",
    () => desafiarLista(p),
    rei,
  );
}

function resumo(add: AdicionaCartao, minha: number): void {
  const tipo = "LISTA DA RUA · TOP 10";
  const ver = "Ver a lista";
  if (minha === 1) {
    const titulo = `Você é ${oa("o Rei", "a Rainha")} da lista da rua`;
    add("historia", tipo, titulo, "Agora todo mundo da lista quer o seu lugar.", [], null, [], ver, modalLista);
  } else {
    const onde = minha > NA_LISTA ? "Você está fora da lista" : `Você é o ${minha}º`;
    add("", tipo, ver, "Os dez mais rápidos da Avenida Industrial.", [onde], null, [], ver, modalLista);
  }
}

/** The street list on the event board: whom the player may challenge, and the list itself. */
export function cardsLista(add: AdicionaCartao, setCat: PoeGrupo): void {
  if (!S.flags["ato1"] && S.famaRua < FAMA) return;
  const L = S.lista;
  // From outside the list (11) the targets are 9 and 10, from 2 only 1, and from 1 nobody.
  const alvos = L && alvosDaLista(L);
  // A missing list makes this undefined, which starts the preparation as well. For the king the
  // targets are empty, every gives true, and nothing is measured.
  if (!alvos?.every(({ car, b, t }) => previsaoSabida(car, b, t))) medeParaJanela("quadro", "lista", preparaLista);
  // The first time it takes a moment until anybody stands on it.
  if (!L || !alvos) return;
  setCat("rua");
  for (const p of alvos) desafio(add, L, p);
  resumo(add, L.minha);
}
