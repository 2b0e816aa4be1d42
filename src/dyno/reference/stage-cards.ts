import { CAT_NOME } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { abrir } from "../../shell";
import { brl, fmt3, ganchos } from "../../core";
import { type PassadaNaPista, valeTempo } from "../../rules";
import { SEM_TEMPO } from "../../sim";
import type { ItemDoEstagio, ResultadoEstagio } from "./stages";
import { enumera, tr } from "../../i18n";

export const celRef = (nome: string, valor: Filho): HTMLElement =>
  el("div", { class: "dino-cela" }, el("small", null, nome), el("b", null, valor));

const MENOS = "\u2212";

const linhaDoItem = ({ nome, preco, estoque, nv, trava }: ItemDoEstagio): HTMLElement =>
  el(
    "li",
    { class: trava && "al-txt" },
    nome,
    el(
      "span",
      { class: "mut" },
      estoque
        ? "\u00a0· no estoque"
        : preco
          ? `\u00a0· ${brl(preco)}${trava ? `\u00a0· ${tr(`nível ${nv}`)}` : ""}`
          : "\u00a0· de série",
    ),
  );

type Corrida = Pick<PassadaNaPista, "et" | "broke" | "empina">;

/** A predicted run, in words: its time, or that the engine doesn't survive it. */
export function tempoRef({ et, broke, empina }: Corrida): Filho {
  if (broke) return el("span", { class: "pe-txt", title: broke }, "quebra o motor");
  if (empina) return el("span", { class: "pe-txt" }, "sem tempo: empina além do limite");
  return et < SEM_TEMPO ? `${fmt3(et)} s` : "não chega ao fim da pista";
}

/** Faster by less than this, s, is no faster. */
const IGUAL = 0.0005;

/** What a run gains on another, s; nothing where either has no time. */
export const ganhoDe = (corrida: Corrida, agora: Corrida): number =>
  valeTempo(corrida) && valeTempo(agora) ? agora.et - corrida.et : 0;

/** The car of today outruns the stage: nobody should pay for that. */
const piorou = (corrida: PassadaNaPista, agora: PassadaNaPista): boolean =>
  valeTempo(agora) && (!valeTempo(corrida) || ganhoDe(corrida, agora) < -IGUAL);

/** Something of the stage is still to be bought, and worth its money. */
export const compensa = ({ itens }: ResultadoEstagio, corrida: PassadaNaPista, agora: PassadaNaPista): boolean =>
  itens.some(({ preco }) => preco > 0) && !piorou(corrida, agora);

/** What a stage asks for and what it gives; `agora` is the time that the car runs today. */
export function cartaoEstagio(
  r: ResultadoEstagio,
  { cv, corrida }: { cv: number; corrida: PassadaNaPista },
  ef: number,
  agora: PassadaNaPista,
): HTMLElement {
  const { est, itens, pulos, custo, nvMax, trava } = r;
  const compras = itens.filter(({ preco }) => preco > 0);
  const [comprar] = compras;
  const ganho = ganhoDe(corrida, agora);
  const piora = piorou(corrida, agora);
  const caminho = !piora && trava && ganchos.caminhoDoNivel?.(nvMax);
  const [tom, chip] = piora ? ["al", "não compensa"] : trava ? ["al", `pede nível ${nvMax}`] : ["ok", "liberado"];
  return el(
    "article",
    { class: `cartao ref-estagio${trava || piora ? " preso" : ""}` },
    el("header", null, el("h3", null, est.nome), el("span", { class: `chip ${tom}` }, chip)),
    el("p", { class: "mut" }, est.desc),
    el(
      "div",
      { class: "dino-rel-celas" },
      celRef("Potência", `${Math.round(cv)} cv · ${Math.round(cv * ef)} na roda`),
      celRef(`${corrida.dist} m`, [tempoRef(corrida), ganho > IGUAL && ` (${MENOS}${fmt3(ganho)})`]),
      celRef("Custo", comprar ? brl(custo) : "nada a comprar"),
    ),
    itens.length
      ? el("ul", { class: "ref-itens" }, itens.map(linhaDoItem))
      : el("p", { class: "ok-txt" }, "O carro já tem tudo deste estágio."),
    pulos.length > 0 &&
      el("p", { class: "mut" }, `Não serve neste carro: ${enumera(pulos.map((c) => CAT_NOME[c] ?? c))}.`),
    caminho && [
      el("p", null, caminho.txt),
      el("button", { class: "btn", type: "button", onclick: caminho.vai }, "Ver as missões"),
    ],
    piora && el("p", { class: "al-txt" }, "Do jeito que está, o seu carro anda mais: este estágio não é para ele."),
    comprar &&
      !piora &&
      el(
        "button",
        {
          class: "btn",
          type: "button",
          onclick: () =>
            abrir("internet", {
              cat: comprar.cat,
              pecas: compras.map(({ cat, id }) => `${cat}:${id}`),
              para: est.nome,
            }),
        },
        "Ver as peças na Internet",
      ),
  );
}
