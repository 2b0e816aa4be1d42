import { ganchos } from "../../core";
import { refresh } from "../../shell";
import { ofComparar } from "../shop/part-rows";
import { type PaneOficina, poeOfAba, poeOfSel } from "./window-state";

/** On the phone a group's systems lie over the panel until one is chosen. */
export let gavetaOf = false;
export const poeGavetaOf = (aberta: boolean): void => {
  gavetaOf = aberta;
};

function vai(): void {
  ganchos.somUi?.("mover");
  refresh();
}

/** Turns the open window to a system of the car. */
export function mostraSistema(cat: string, gaveta = false): void {
  poeOfAba("pecas");
  poeOfSel(cat);
  ofComparar.clear();
  gavetaOf = gaveta;
  vai();
}

/** Turns the open window to another pane. */
export function mostraPane(aba: PaneOficina): void {
  poeOfAba(aba);
  gavetaOf = false;
  vai();
}
