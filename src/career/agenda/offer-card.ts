/*
 * Builds the card of one offer: its data, its chips, the main rival, the reason to go and, while
 * it can still be chosen, the button with whatever stands in the way. The offer itself was fixed
 * when the week was drawn, but the card compares it with today's car, money and day, so the same
 * offer can read differently later in the week. Times that aren't known yet are handed to
 * medeParaJanela to be worked out, and the remark on the rival stays empty until then. The button
 * leads to the dialog of escolherOferta.
 */
import { CARS } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { S, brl, deUmaVez, fmt2 } from "../../core";
import { difAtual, premioDif } from "../../save";
import { faltamDias, medeParaJanela } from "../../events";
import { regraDe } from "../../rules";
import { retratoDe } from "../../characters";
import { avatarNPC, vistaDoCarro } from "../../art";
import { foraDaDistancia } from "../../race";
import { carroDoRival, rivalDaOfertaSabido, tempoDoRivalDaOferta } from "./agenda-race";
import type { Oferta } from "./agenda-record";
import { escolherOferta } from "./choice";
import { FORMATOS_AG } from "./competitions";
import { carroServe, contaPontos } from "./offers";
import { textoConsequencia } from "./reactions";
import { frase, tr } from "../../i18n";
import { tempoDoCarroEmPartes, tempoSabido } from "../circuit/win-chance";

export function textoDia(dia: number): string {
  if (dia === S.dia) return "Hoje";
  return dia < S.dia ? `Dia ${dia} (atrasada)` : `Dia ${dia} · ${faltamDias(dia)}`;
}

/** Who waits there, and what they usually run. */
export function cardRivalAgenda(of: Oferta): HTMLElement {
  const { rival, formato, dist, alvo, alvoIndice } = of;
  const { car, b } = carroDoRival(of);
  // An index rival is shown with the time he aims at, as it is. For the others the difficulty
  // scales the time: a target of 8.50 s with a factor of 1.02 shows 8.67 s.
  const tempo = alvoIndice ?? alvo * difAtual().et;
  // The target comes from the player's time without a distance given, so for a 402 m or rolling
  // race it isn't the time of that race; the suffix tells the reader which run it belongs to.
  const parado = dist === 402 || formato === "rolando" ? " nos 201 m parado" : "";
  return el(
    "div",
    { class: "ag-rival" },
    el("div", { class: "ag-carro" }, vistaDoCarro(car, b)),
    el("img", { src: rival.rk === undefined ? avatarNPC(rival.sem) : retratoDe(rival.char), alt: "" }),
    el(
      "div",
      null,
      el("small", null, formato === "elim8" ? "Cabeça de chave" : "Rival principal"),
      el("b", null, rival.nome),
      el("small", null, `${CARS[rival.car].nome} · costuma fazer ≈ ${fmt2(tempo)} s${parado}`),
    ),
  );
}

const dado = (nome: string, valor: Filho, classe = ""): HTMLElement =>
  el("div", { class: classe }, el("dt", null, nome), el("dd", null, valor));

/**
 * The prize goes through premioDif while the fee is printed as stored, the same amount that is
 * charged on entering. Once the race is run, the date loses its countdown or its mark of being
 * late.
 */
function dados({ dia, inscricao, premio, fama, local, pontos }: Oferta, feita: boolean): HTMLElement {
  return el(
    "dl",
    { class: "ag-dados" },
    dado("Data", feita ? `Dia ${dia}` : textoDia(dia)),
    dado("Inscrição", el("span", { class: "num" }, brl(inscricao))),
    dado("Prêmio", el("span", { class: "num" }, brl(premioDif(premio))), "ag-premio"),
    dado("Fama", frase("+{0} na {1}", fama, local)),
    contaPontos() && dado("Convite", `${pontos} ponto${pontos > 1 ? "s" : ""}`, "ag-premio"),
  );
}

/** Behind by more than the first the rival is the slower one, ahead by more than the others the quicker one, and no match, s. */
const FOLGA = { lento: 0.17, rapido: -0.05, longe: -0.25 };

/** The offers hang all week: what they say of the rival is said to the car in use, and not before its time is known. */
export function contraORivalDaOferta(of: Oferta): string {
  const { formato, local, dist, nivel, nivelTxt } = of;
  const igual = "Rival no seu nível.";
  // Both aim at the index, whatever their cars could do.
  if (formato === "indice") return igual;
  const meu = tempoSabido(local, dist);
  // Both times are needed. If one is missing, the work is queued as a generator that yields
  // between its parts, under a key of offer, side and distance, and the card goes without the
  // remark for now.
  if (meu === undefined || !rivalDaOfertaSabido(of)) {
    medeParaJanela("agenda", `${of.id}|${local}|${dist}`, function* () {
      yield* tempoDoCarroEmPartes(local, null, dist);
      yield* tempoDoRivalDaOferta(of);
    });
    return "";
  }
  // Positive when the rival is slower. With 9.00 s for the player, a rival at 9.20 gives 0.20,
  // above 0.17: slower. At 8.96 the gap is -0.04, still a match. At 8.85 it is -0.15: quicker.
  const atras = deUmaVez(tempoDoRivalDaOferta(of)) - meu;
  if (atras > FOLGA.lento) return "Rival mais lento: boa para somar.";
  if (atras >= FOLGA.rapido) return igual;
  // The stored text promises a bigger prize, which only a "dificil" offer pays, so it is used just
  // for those and only down to a gap of -0.25. A rival at 8.70 against 9.00 is past that, and the
  // plain warning is given instead.
  return nivel === "dificil" && atras > FOLGA.longe ? nivelTxt : "Rival mais rápido que o seu carro de hoje.";
}

interface Impedimento {
  txt: string;
  /** Nothing but another car or more money helps. */
  fecha: boolean;
}

function impedimentos(of: Oferta): Impedimento[] {
  const { inscricao, regras, dist, local } = of;
  const faltas: Impedimento[] = [];
  // Money equal to the fee is enough, as in confirmaEscolha.
  if (inscricao > S.money) faltas.push({ txt: `Inscrição de ${brl(inscricao)}.`, fecha: true });
  if (!carroServe(S.cur, of)) {
    const nome = regraDe(regras).nome;
    const fora = foraDaDistancia(S.cur, dist, local);
    // A car that doesn't fit today closes the offer only if no other owned car fits either. The
    // race may be days away and the car can be changed by then, so otherwise the text is just a
    // warning and the button stays usable.
    const outro = S.owned.some((id) => id !== S.cur && carroServe(id, of));
    faltas.push(
      outro
        ? {
            txt: fora
              ? `${fora} Troque de carro no dia.`
              : `O ${CARS[S.cur].nome} não passa na categoria ${nome}: troque de carro no dia.`,
            fecha: false,
          }
        : { txt: fora ?? `Nenhum carro seu passa na categoria ${nome}.`, fecha: true },
    );
  }
  return faltas;
}

function escolha(of: Oferta, chama: boolean): Filho {
  const faltas = impedimentos(of);
  return [
    el("p", { class: "mut ag-consequencia" }, textoConsequencia(of.local)),
    faltas.length > 0 && el("p", { class: "ag-bloq" }, faltas.map(({ txt }) => txt).join(" ")),
    el(
      "button",
      {
        class: chama ? "btn pri" : "btn",
        type: "button",
        disabled: faltas.some(({ fecha }) => fecha),
        // Only the id is passed on: the dialog and the confirmation look the offer up again in the
        // agenda, not in this card.
        onclick: () => escolherOferta(of.id),
      },
      "Escolher esta",
    ),
  ];
}

/** An offer of the week; `marcada`: the one that the player entered; `chama`: its button is lit. */
export function cardOferta(of: Oferta & { feita?: boolean }, marcada: boolean, chama = true): HTMLElement {
  // An offer still open has no feita, which counts as not run. For the entered one the same card
  // is reused without the choice below it.
  const { id, local, formato, nome, regras, indice, porque } = of;
  const { nome: comoSeCorre, curto } = FORMATOS_AG[formato];
  const rua = local === "rua";
  return el(
    "article",
    { class: `cartao ag-oferta ${local} ${marcada ? "marcada" : ""}`.trim(), "data-oferta": id },
    el("small", { class: "ag-tipo" }, `${rua ? "RUA" : "AUTÓDROMO"} · ${tr(comoSeCorre).toUpperCase()}`),
    el("h3", null, nome),
    dados(of, !!of.feita),
    el(
      "div",
      { class: "ag-chips" },
      el("span", { class: "chip ag-formato" }, curto),
      el("span", { class: "chip" }, rua ? "Avenida Industrial" : "Autódromo de Pedra Alta"),
      el("span", { class: "chip" }, `Categoria ${regraDe(regras).nome}`),
      indice !== undefined && el("span", { class: "chip al" }, `Índice ${fmt2(indice)} s`),
    ),
    cardRivalAgenda(of),
    el("p", { class: "ag-porque" }, el("b", null, "Por que ir: "), porque, " ", contraORivalDaOferta(of)),
    !marcada && escolha(of, chama),
  );
}
