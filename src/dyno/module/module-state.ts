/** Pages of the engine-module editor. */
export type PaginaEcu = "home" | "painel" | "inj" | "ign" | "lam" | "larg" | "bicos" | "clima" | "assist" | "boost";

/** The marked cell: the tune field of its map, or "lista" on the page of settings, and its place there. */
export interface CelaEcu {
  tab: string;
  i: number;
}

/** What the keys beside the screen and the keyboard act on. */
export interface AlvoEcu {
  /** Steps the marked cell. */
  mexe(d: 1 | -1): void;
  /** Moves the mark. */
  anda(d: 1 | -1): void;
  /** Steps every cell of a map. */
  tudo?(k: 1 | -1): void;
}

/** The page on the screen. It stays when the editor is closed, and is the same wherever the editor is drawn. */
export let ecuPag: PaginaEcu = "home";

/** Which of the page's maps is shown. */
export let ecuMapa = 0;
export let ecuSel: CelaEcu | null = null;
export let ecuAtivo: AlvoEcu | null = null;

/** Turns to a page, at its first map. Others call this before they open the editor. */
export function poeEcuPag(pag: PaginaEcu): void {
  ecuPag = pag;
  poeEcuMapa(0);
}

export function poeEcuMapa(i: number): void {
  ecuMapa = i;
  ecuSel = null;
}

export const poeEcuSel = (sel: CelaEcu | null): void => {
  ecuSel = sel;
};

export const poeEcuAtivo = (alvo: AlvoEcu | null): void => {
  ecuAtivo = alvo;
};
