import type { PaginaEcu } from "../module/module-state";

/** Pages of the module's menu in the dashboard, in its order. */
export const PAGS_ROLO = [
  { id: "inj", rotulo: "INJ", nome: "Injeção" },
  { id: "ign", rotulo: "IGN", nome: "Ignição" },
  { id: "lam", rotulo: "λ", nome: "Lambda" },
  { id: "larg", rotulo: "CORTE", nome: "Arrancada" },
  { id: "boost", rotulo: "BAR", nome: "Pressão" },
] as const satisfies readonly { id: PaginaEcu; rotulo: string; nome: string }[];

export type PaginaRolo = "menu" | "painel" | (typeof PAGS_ROLO)[number]["id"];

/** An area of the last drawn frame, device pixels from the module's corner, and what a tap there does. */
export interface ToqueRolo {
  x: number;
  y: number;
  w: number;
  h: number;
  acao: string;
}

/** The module's pages in the dashboard; only one car draws them at a time. */
export const modRolo = {
  /** None: the screen shows the car's values. */
  pag: null as PaginaRolo | null,
  /** Which of the page's maps is shown. */
  mapa: 0,
  /** Marked cell or row; none is chosen at its next use. */
  sel: null as number | null,
  hits: [] as ToqueRolo[],
  /** The last action is drawn lit until then, ms. */
  aceso: null as { acao: string; ate: number } | null,
  /** First cell or row in view; −1 centres the view on the mark. */
  ini: -1,
  /** First tile of a menu in several pages, and how many fit; 0 when all do. */
  menuIni: 0,
  menuCap: 0,
  /** Where the screen was when it was last touched. */
  origem: null as DOMRect | null,
};

/** Back to the values of the car. */
export function zeraModRolo(): void {
  modRolo.pag = null;
  modRolo.sel = null;
  modRolo.ini = -1;
}

/** What a tap on this control would do was just done. */
export const estaAceso = (acao: string): boolean =>
  modRolo.aceso?.acao === acao && performance.now() < modRolo.aceso.ate;
