/*
 * Builds the two dialogs that pick the class and the car of the ranking. The caller passes a
 * function, which gets the choice once the dialog is closed and only if it differs from the
 * current one; nothing here changes the ranking itself. Both mark the current choice and share one
 * kind of button.
 */
import { carroPronto, vistaDoCarro } from "../../art";
import { CARS, defaultBuild } from "../../catalogue";
import type { Categoria } from "../../contract";
import { modeloDe, S } from "../../core";
import { chipCategoria } from "../../events";
import { el, type Filho } from "../../platform";
import { nomeCategoria, ORDEM_CATEGORIAS } from "../../rules";
import { buildOf } from "../../save";
import { dispensaModal, modal } from "../../shell";
import { temJogo } from "../window/drivers-times";
import { type ClasseDoRanking, classeDoCarro, classeVista, RK } from "./times";

/**
 * The first part matches beginnings, the second whole codes: anything that starts with "DT-" is
 * in, but "DS" must stand alone.
 */
const ehDianteira = (cod: string): boolean => /^(ST-D|DT-)|^(DS|FLD)$/.test(cod);
const ehTraseira = (cod: string): boolean => /^(ST-T|TST|TT-)|^FLT$/.test(cod);

/**
 * A code must not match both patterns, or it would be listed twice. The last group takes whatever
 * neither matches, so a new category still turns up somewhere.
 */
const GRUPOS: readonly (readonly [nome: string, pertence: (cod: string) => boolean])[] = [
  ["Tração dianteira", ehDianteira],
  ["Tração traseira", ehTraseira],
  ["Outras", (cod) => !ehDianteira(cod) && !ehTraseira(cod)],
];

/** A choice in a dialog: it closes, and what differs from now is taken. */
const opcao = <T>(valor: T, atual: T, aplica: (v: T) => void, classe: string, ...o: Filho[]): HTMLElement =>
  el(
    "button",
    {
      class: `btn ${classe}`,
      type: "button",
      "aria-pressed": String(valor === atual),
      // Closing comes first, so that whatever `aplica` draws or opens isn't caught by it. Pressing
      // the current choice just closes.
      onclick: () => {
        dispensaModal();
        if (valor !== atual) aplica(valor);
      },
    },
    o,
  );

/**
 * "sem" isn't taken from the ordered categories; it is added by hand at the end of the last group.
 */
export function escolherCatRk(aplica: (cat: ClasseDoRanking) => void): void {
  const [atual, minha] = [classeVista(), classeDoCarro()];
  const classe = (cod: ClasseDoRanking, ...o: Filho[]): HTMLElement => opcao(cod, atual, aplica, "rk-classe", ...o);
  const grupos = GRUPOS.map(([nome, pertence]) =>
    el(
      "section",
      null,
      el("h3", null, nome),
      ORDEM_CATEGORIAS.filter(pertence).map((cod) =>
        classe(
          cod as Categoria,
          chipCategoria(cod, { semTitulo: true }),
          el("span", null, nomeCategoria(cod)),
          cod === minha && el("small", { class: "ok-txt" }, "seu carro"),
        ),
      ),
      nome === "Outras" &&
        classe("sem", el("b", null, "Antigos"), el("span", null, "Passadas de antes das categorias")),
    ),
  );
  modal("Categoria do ranking", el("div", { class: "rk-classes" }, grupos), [{ t: "Fechar" }]);
}

/** The player's own car as it stands in the garage, any other as it left the factory. */
const foto = (id: string): HTMLElement =>
  vistaDoCarro(id, temJogo() && S.owned.includes(id) ? buildOf(id) : defaultBuild(id));

export function escolherCarroRk(aplica: (carro: string) => void): void {
  const carro = (id: string): HTMLElement =>
    opcao(
      id,
      RK.carro,
      aplica,
      "rk-carro",
      id ? foto(id) : el("b", null, "TODOS"),
      el("span", null, id ? CARS[id].nome : "Todos os carros"),
    );
  // An empty group gives `false`, so its heading isn't drawn either.
  const grupo = (nome: string, ids: readonly string[]): Filho =>
    ids.length > 0 && [el("h3", null, nome), el("div", { class: "rk-carros" }, ids.map(carro))];
  // Cars that `carroPronto` turns down are offered in no group.
  const prontos = Object.keys(CARS).filter(carroPronto);
  // Owned entries are turned into models before they are compared with the catalogue's keys; two
  // of one model count once. Without a game the set is empty and all cars stand in one group.
  const meus = temJogo() ? new Set(S.owned.map(modeloDe)) : new Set<string>();
  modal(
    "Carro do ranking",
    el(
      "div",
      { class: "pilha" },
      el("div", { class: "rk-carros" }, carro("")),
      meus.size
        ? [
            grupo(
              "Os seus",
              prontos.filter((id) => meus.has(id)),
            ),
            grupo(
              "Outros carros",
              prontos.filter((id) => !meus.has(id)),
            ),
          ]
        : grupo("Carros", prontos),
    ),
    [{ t: "Fechar" }],
  );
}
