/*
 * Decides what happens when the player enters a race with a format: go on with the evening already
 * agreed on, refuse because another one is open, or show the invitation. The invitation works out
 * the water truck's cost and the possible stakes, and its main button passes both to comecarSerie.
 * Until that button is pressed nothing is paid or set aside, so closing the window costs nothing.
 */
import { part } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { bloqueiaEntrada, type Aposta } from "../../race";
import { premioDif } from "../../save";
import { RIVAIS } from "../../rules";
import { type BotaoModal, modal, toast } from "../../shell";
import { climaDoDia } from "../../sim";
import { EVENTOS, type EventoHistoria } from "../../events";
import { primeiroNome } from "../rivals/rival-names";
import { descFormato } from "./event-descriptions";
import { nomePeca, opcoesAposta, valorPeca } from "./part-bet";
import { comecarSerie, correrSerie, largaSerieSemEvento } from "./series";
import { aqueceRival } from "./warm-up";
import { CUSTO_PIPA, textoChuva } from "./wet-street";

const linha = (chip: string, texto: Filho, tom = ""): HTMLElement =>
  el("div", { class: "aviso" }, el("span", { class: `chip ${tom}` }, chip), el("span", null, texto));

/**
 * Zero fame or a zero fee is falsy and drops out of the joined text, while the prize is already a
 * string and stays even at 0.
 */
function textoPremio({ premio, famaRua, famaPista, inscricao }: EventoHistoria): string {
  return [
    brl(premioDif(premio)),
    famaRua && `+${famaRua} fama na rua`,
    famaPista && `+${famaPista} fama na pista`,
    inscricao && `inscrição ${brl(inscricao)}`,
  ]
    .filter(Boolean)
    .join(" · ");
}

const textoOpcao = (a: Aposta): string =>
  "dinheiro" in a ? `${brl(a.dinheiro)} em dinheiro` : `${nomePeca(a)} · vale ${brl(valorPeca(a))}`;

/** The part on the bonnet, and what the player puts beside it. */
function escolheAposta(ev: EventoHistoria, opcoes: readonly Aposta[], muda: (a: Aposta) => void): HTMLElement {
  const peca = ev.peca!;
  const botoes = opcoes.map((a, i) =>
    el(
      "button",
      {
        class: "btn",
        type: "button",
        "aria-pressed": String(i === 0),
        // The handler reads botoes only on a click, when the array is complete. It resets all the
        // buttons, so that exactly one stays pressed.
        onclick: () => {
          for (const [j, b] of botoes.entries()) b.setAttribute("aria-pressed", String(j === i));
          ganchos.somUi?.("mover");
          muda(a);
        },
      },
      textoOpcao(a),
    ),
  );
  return el(
    "div",
    { class: "pilha" },
    linha("Aposta", [
      el("b", null, `${primeiroNome(RIVAIS[ev.rival].nome)} põe: ${nomePeca(peca)}`),
      ` (nova custa ${brl(part(peca.cat, peca.id)?.preco ?? 0)}).`,
    ]),
    el("p", null, "Você põe:"),
    el("div", { class: "apostas", role: "group", "aria-label": "Sua aposta" }, botoes),
    el("small", { class: "mut" }, "Quem ganhar leva as duas. A sua fica separada até o fim e volta se você ganhar."),
  );
}

function botaoPrincipal(ev: EventoHistoria, pipa: number): Pick<BotaoModal, "t" | "valor"> {
  const custo = ev.inscricao + pipa;
  if (pipa) return { t: "Molhar a pista e correr", valor: brl(custo) };
  if (custo) return { t: "Correr", valor: brl(custo) };
  return { t: ev.peca ? "Valendo a peça!" : "Correr" };
}

function convida(id: string, ev: EventoHistoria): void {
  // The truck is charged only if the race wants rain and today is dry. An entry fee of 200 on such
  // a day makes the button show 200 + CUSTO_PIPA; on a rainy day it shows 200.
  const pipa = ev.chuva && !climaDoDia(S.dia).chuva ? CUSTO_PIPA : 0;
  const opcoes = opcoesAposta(ev);
  // A race for parts can't start without a stake, so the window ends here with a single button
  // that starts nothing.
  if (ev.peca && !opcoes.length) {
    const { minimo, dinheiro } = ev.peca;
    modal(
      ev.titulo,
      `${primeiroNome(RIVAIS[ev.rival].nome)} só corre valendo peça. Você precisa de uma peça de pelo menos ` +
        `${brl(minimo)} no estoque ou de ${brl(dinheiro)} no caixa para apostar.`,
      [{ t: "Entendi", pri: true }],
    );
    return;
  }
  // The first option is the default and matches the button drawn as pressed. The callback below
  // overwrites this variable, and the main button reads it when clicked, so it gets the latest
  // choice.
  let aposta: Aposta | null = opcoes[0] ?? null;
  aqueceRival(ev);
  modal(
    ev.titulo,
    el(
      "div",
      { class: "pilha convite-corrida" },
      linha("Formato", descFormato(ev)),
      linha("Prêmio", textoPremio(ev)),
      ev.chuva && linha("Chuva", textoChuva(), pipa ? "al" : ""),
      ev.peca &&
        escolheAposta(ev, opcoes, (a) => {
          aposta = a;
        }),
    ),
    [{ t: "Agora não" }, { ...botaoPrincipal(ev, pipa), pri: true, fn: () => comecarSerie(id, { pipa, aposta }) }],
  );
}

/** The invitation to a race with a format, or its next run. */
export function entrarFormato(id: string): void {
  const ev = EVENTOS[id];
  if (bloqueiaEntrada(ev.regras, ev.dist, ev.local)) return;
  // This has to run before S.serie is read: it clears an evening whose race is gone, and the
  // lookup of EVENTOS[serie.ev].titulo below would throw on such an id.
  largaSerieSemEvento();
  const { serie } = S;
  if (serie?.ev === id) correrSerie(id);
  else if (serie) toast(`Termine antes: ${EVENTOS[serie.ev].titulo}.`, "pe");
  else convida(id, ev);
}
