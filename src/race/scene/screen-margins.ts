import { $ } from "../../platform";
import { escalaTela, modo, telaDe, VW } from "../../shell";

/** The window under the race scene, in window px. */
export interface JanelaDaCena {
  w: number;
  h: number;
  /** Window px a scene unit, and the scene's corner: 0 or less while the scene covers the window. */
  e: number;
  x0: number;
  y0: number;
  /** What the system keeps for notch, rounded corners and home bar. */
  esq: number;
  dir: number;
  topo: number;
  base: number;
}

let lida: { chave: string; janela: JanelaDaCena } | null = null;

function le(): JanelaDaCena {
  const { innerWidth: w, innerHeight: h } = window;
  const e = escalaTela();
  const [x0, y0] = telaDe(0, 0);
  const sonda = $("#sa-probe");
  const estilo = sonda && getComputedStyle(sonda);
  const px = (v: string | undefined): number => Number.parseFloat(v ?? "") || 0;
  return {
    w,
    h,
    e,
    x0,
    y0,
    esq: px(estilo?.paddingLeft),
    dir: px(estilo?.paddingRight),
    topo: px(estilo?.paddingTop),
    base: px(estilo?.paddingBottom),
  };
}

/** Read anew only when the window changed: the instruments ask for it many times a frame. */
export function janelaDaCena(): JanelaDaCena {
  const chave = `${VW}:${modo}`;
  if (lida?.chave !== chave) lida = { chave, janela: le() };
  return lida.janela;
}

/** How long a layout is kept, ms. */
const MOMENTO_MS = 100;

/**
 * For a layout that every frame asks for: it is worked out ten times a second, and at once when the window or one of the
 * things named after it is another.
 */
export function porUmMomento<T>(): (arruma: () => T, ...de: readonly unknown[]) => T {
  let feito: { v: T; em: number; janela: JanelaDaCena; de: readonly unknown[] } | null = null;
  return (arruma, ...de) => {
    const agora = performance.now();
    const janela = janelaDaCena();
    const vale =
      feito?.janela === janela && Math.abs(agora - feito.em) < MOMENTO_MS && de.every((d, i) => d === feito?.de[i]);
    if (!feito || !vale) feito = { v: arruma(), em: agora, janela, de };
    return feito.v;
  };
}

/** The insets of a turned phone follow the event by a moment, ms. */
const GIRO_MS = 300;

const esquece = (): void => {
  lida = null;
};

export function vigiaJanela(): void {
  for (const evento of ["resize", "orientationchange"]) {
    window.addEventListener(evento, () => {
      esquece();
      setTimeout(esquece, GIRO_MS);
    });
  }
}

const achados = new Map<string, HTMLElement>();

/** The element of a selector, looked for again only after it left the page. */
export function naPagina(seletor: string): HTMLElement | null {
  const antes = achados.get(seletor);
  if (antes?.isConnected) return antes;
  const agora = $(seletor);
  if (agora) achados.set(seletor, agora);
  return agora;
}

/** Margins of the scene, scene units. */
export interface Margens {
  l: number;
  r: number;
  t: number;
}

export function margensCanvas(): Margens {
  const { e, x0, y0, esq, dir, topo } = janelaDaCena();
  const fora = Math.max(0, -x0) / e;
  return {
    l: Math.ceil(fora + esq / e) + 6,
    r: Math.ceil(fora + dir / e) + 6,
    t: Math.ceil(Math.max(0, topo - Math.max(0, y0)) / e) + 2,
  };
}
