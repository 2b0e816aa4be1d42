/*
 * Builds the button cards of the garage's slots: one holding a car, one free and one locked, all
 * with the same numbered label and base class. Clicking a car card records it as the selection in
 * `janelaArgs` and, unless it is in use already, makes it the current car and saves. The free card
 * opens a dialog leading to the two car shops, and the locked one hands over to the slot purchase.
 */
import { vistaDoCarro } from "../../../art";
import { CARS } from "../../../catalogue";
import { el, type Filho } from "../../../platform";
import { ganchos, S } from "../../../core";
import { tr } from "../../../i18n";
import { buildOf, salvar, type Unidade } from "../../../save";
import { abrir, janelaArgs, modal, refresh } from "../../../shell";
import { motivoObra } from "../../panels/bodywork-jobs";
import { depoisDaCompra } from "../car-purchase";
import { faltaNoCarro } from "../missing-items";
import { comprarVaga } from "../slots/buy-slot";

/** What keeps a car in its slot: a tone and a word. */
export function estadoNaVaga(car: Unidade): readonly [tom: "pe" | "al", texto: string] | null {
  // The first match wins, so a card shows one state at most: a broken car that also lacks parts
  // reads "Quebrado", and bodywork shows only on a car that is whole.
  if (S.quebrado[car]) return ["pe", "Quebrado"];
  if (faltaNoCarro(car).length) return ["pe", "Incompleto"];
  return motivoObra(car) ? ["al", "Na funilaria"] : null;
}

export function usaCarro(car: Unidade): void {
  // Set before the calls below, so that the save and the progress hook find the new car in use.
  S.cur = car;
  salvar();
  ganchos.somUi?.("engate");
  // What a mission wants may be on this one already.
  ganchos.progresso?.("estado", {});
}

function escolhe(car: Unidade): void {
  janelaArgs["sel"] = car;
  // A click on the car in use only moves the selection: no save, no sound, just a redraw.
  if (car === S.cur) {
    refresh();
    return;
  }
  usaCarro(car);
  depoisDaCompra("carros");
}

const numero = (vaga: number): HTMLElement => el("small", { class: "vaga-n" }, `VAGA ${vaga}`);

/** A car in its slot. */
export function vagaCarro(vaga: number, car: Unidade, sel: Unidade, dado: string | null): HTMLElement {
  const { nome } = CARS[car];
  const emUso = car === S.cur;
  const estado = estadoNaVaga(car);
  // Reads for example "Vaga 2: <nome> (em uso), quebrado". An `aria-label` replaces the button's
  // text for screen readers, so use and state have to be repeated here.
  const rotulo = `Vaga ${vaga}: ${nome}${emUso ? " (em uso)" : ""}${estado ? `, ${tr(estado[1]).toLowerCase()}` : ""}`;
  return el(
    "button",
    {
      class: car === sel ? "cartao vaga sel" : "cartao vaga",
      type: "button",
      "aria-label": rotulo,
      "aria-pressed": String(car === sel),
      onclick: () => escolhe(car),
    },
    numero(vaga),
    el("span", { class: "vaga-foto" }, vistaDoCarro(car, buildOf(car))),
    el("b", null, nome),
    el(
      "span",
      { class: "vaga-pe" },
      el("span", { class: emUso ? "chip ok" : "chip" }, emUso ? "Em uso" : "Na vaga"),
      estado && el("span", { class: `chip ${estado[0]}` }, estado[1]),
      dado && el("span", { class: "num" }, dado),
    ),
  );
}

const vazia = (vaga: number, classe: string, rotulo: string, fn: () => void, ...filhos: Filho[]): HTMLElement =>
  el(
    "button",
    { class: `cartao vaga ${classe}`, type: "button", "aria-label": rotulo, onclick: fn },
    numero(vaga),
    filhos,
  );

function mostraLojas(vaga: number): void {
  modal(
    `Vaga ${vaga} livre`,
    "Compre um carro revisado na Concessionária ou um usado no desmanche do Giovani: ele vem para esta vaga.",
    [
      { t: "Fechar" },
      { t: "Usados no desmanche", fn: () => abrir("desmanche", { aba: "carros" }) },
      { t: "Concessionária", pri: true, fn: () => abrir("concessionaria") },
    ],
  );
}

export const vagaLivre = (vaga: number): HTMLElement =>
  vazia(
    vaga,
    "livre",
    `Vaga ${vaga}: livre. Toque para comprar um carro`,
    () => mostraLojas(vaga),
    el("span", { class: "vaga-foto" }, "LIVRE"),
    el("b", null, "Vaga livre"),
    el("span", { class: "vaga-pe mut" }, "Toque para comprar um carro"),
  );

/**
 * `preco` is only displayed; this card passes neither it nor the slot number on to `comprarVaga`.
 */
export const vagaTrancada = (vaga: number, preco: number): HTMLElement =>
  vazia(
    vaga,
    "trancada",
    `Vaga ${vaga}: trancada. Liberar por ${preco} diamantes`,
    comprarVaga,
    el("span", { class: "vaga-foto cadeado" }),
    el("b", null, "Liberar vaga"),
    el("span", { class: "vaga-pe" }, el("span", { class: "chip" }, `${preco} 💎`)),
  );
