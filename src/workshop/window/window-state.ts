/** What the workshop's window shows: a system of the car, the stock, the engine swap, missing parts, the inspection. */
export type PaneOficina = "pecas" | "estoque" | "swap" | "montar" | "cats";

const PANES: readonly string[] = ["pecas", "estoque", "swap", "montar", "cats"] satisfies PaneOficina[];

/** Pane and system stay as they were left, for as long as the page lives. */
export let ofAba: PaneOficina = "pecas";
export let ofSel: string | null = null;

export const poeOfAba = (aba: string): void => {
  ofAba = PANES.includes(aba) ? (aba as PaneOficina) : "pecas";
};
export const poeOfSel = (cat: string | null): void => {
  ofSel = cat;
};

/** Turns the window to a pane, and to a system of the car; the caller opens or refreshes it. */
export function mostraNaOficina(aba: string, cat?: string): void {
  poeOfAba(aba);
  if (cat) poeOfSel(cat);
}

type Redesenha = (() => void) | null;

/** How a setting renews the side view, the car's figures and the place of the side exit; null while they aren't shown. */
export let palcoRedesenha: Redesenha = null;
export let fichaAtualiza: Redesenha = null;
/** How new figures of the car reach the list of parts. */
export let pecasAtualizam: Redesenha = null;
export let saidaPosAtualiza: Redesenha = null;

export const poePalcoRedesenha = (faz: Redesenha): void => {
  palcoRedesenha = faz;
};
export const poeFichaAtualiza = (faz: Redesenha): void => {
  fichaAtualiza = faz;
};
export const poePecasAtualizam = (faz: Redesenha): void => {
  pecasAtualizam = faz;
};
export const poeSaidaPosAtualiza = (faz: Redesenha): void => {
  saidaPosAtualiza = faz;
};
