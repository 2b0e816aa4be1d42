/*
 * Builds the card of the Zardel team for the event board. One reading of estadoZardel feeds the
 * summary, the terms, the obstacles, the button and the rows, so that they agree with each other.
 * The card is made by panfleto, changed in place and handed to vesteCartaoZardel for the members
 * and the prize. With no next step it is folded and its action button disabled.
 */
import { $, el, fill } from "../../platform";
import { S, brl } from "../../core";
import { bloqueios } from "../../race";
import { panfleto } from "../../events";
import { chaveRegraZd } from "./ladder-races";
import { proprio, vesteCartaoZardel } from "./ladder-rows";
import {
  type CarroNaEscada,
  type DegrauDoJogador,
  desafiarZardel,
  type EstadoZardel,
  estadoZardel,
} from "./ladder-state";
import { LIDER_ZARDEL, ZARDEL_NOME } from "./ladder-table";

const proximoDegrau = ({ lista, proximo }: EstadoZardel): DegrauDoJogador | undefined =>
  lista.find(({ id }) => id === proximo);

const quem = ({ papelTxt }: DegrauDoJogador): string => `o ${papelTxt.toLowerCase()}`;

function resumo(e: EstadoZardel): string {
  const { lista, vencidos, completa, adesivo } = e;
  if (completa) return `Você venceu os seis. ${adesivo ? "O adesivo da equipe está em Meus carros." : ""}`;
  const conta = `Você venceu ${vencidos} de ${lista.length}.`;
  const proximo = proximoDegrau(e);
  if (proximo) return `${conta} O próximo é ${quem(proximo)}.`;
  // Reached when nobody can be raced yet: it quotes the first reason of the first locked member in
  // lista.
  return `${conta} Para o próximo: ${lista.find(({ estado }) => estado === "travado")?.falta[0] ?? ""}`;
}

const termos = ({ premio, fama, formato, cat, id }: DegrauDoJogador): string[] => [
  `Prêmio ${brl(premio)}`,
  `+${fama} fama na pista`,
  formato === "serie" ? "Melhor de três nos 402 m" : "Um racha nos 201 m",
  `Carro ${cat}`,
  ...(id === LIDER_ZARDEL ? ["Libera o adesivo da equipe"] : []),
];

/** Why the next race can't be entered; the wrong class says it all. */
const impedimentos = ({ cat, dist }: DegrauDoJogador, carro: CarroNaEscada | null): readonly string[] =>
  carro && !carro.ok ? [carro.txt] : bloqueios(chaveRegraZd(cat), dist, "pista");

function rotuloDoBotao(completa: boolean, proximo?: DegrauDoJogador): string {
  // In the middle of a series against this member the button offers its next run instead of a new
  // challenge.
  if (proximo) return S.serie?.ev === proximo.id ? "Próxima passada" : `Desafiar ${proximo.nome}`;
  return completa ? "Equipe vencida" : "Lista travada";
}

/** While nobody of the team can be raced, the card leaves the board to those who can. */
function dobra(cartao: HTMLElement): void {
  cartao.classList.add("dobrada");
  const abre = el("button", { class: "btn zd-abre", type: "button" }, "Ver a equipe");
  abre.onclick = () => {
    cartao.classList.remove("dobrada");
    abre.remove();
  };
  cartao.append(abre);
}

/** The rival team on the event board: six members, the leader on top. */
export function cartaoZardel(): HTMLElement {
  const e = estadoZardel();
  const proximo = proximoDegrau(e);
  // Without a next step there is nothing to check; the button is then disabled by the missing
  // step, not by this list.
  const bloq = proximo ? impedimentos(proximo, e.carro) : [];
  const cartao = panfleto(
    {
      cls: proximo ? "escada aberta" : "escada",
      tipo: "PISTA · EQUIPE ZARDEL",
      titulo: "",
      texto:
        "Seis pilotos para vencer na pista, de baixo para cima: quatro níveis, o sublíder e o líder. Você corre com um carro da categoria de cada um. Sem inscrição e sem aposta.",
      mais: [el("ol", { class: "zd-lista" }), el("p", { class: "zd-resumo" }, resumo(e))],
      det: proximo ? termos(proximo) : [],
      bloq,
    },
    "pista",
  );
  // The title was left empty above because the team name needs an element of its own, marked as
  // not to be translated.
  fill($("h3", cartao)!, "Equipe ", proprio(ZARDEL_NOME));
  if (!proximo) dobra(cartao);
  // The button has to be in the card before vesteCartaoZardel runs, which puts the prize in front
  // of .zd-acao; without it the prize would go to the very end.
  cartao.append(
    el(
      "button",
      {
        class: proximo ? "btn pri zd-acao" : "btn zd-acao",
        type: "button",
        disabled: !proximo || bloq.length > 0,
        onclick: () => proximo && desafiarZardel(proximo.id),
      },
      rotuloDoBotao(e.completa, proximo),
    ),
  );
  return vesteCartaoZardel(cartao, e);
}
