import { aoRefazerArtes, $, store } from "../platform";
import { ganchos, quandoFolgar } from "../core";
import { type Contexto, K, type Tela } from "../platform/canvas/canvas";
import { clamp } from "../core/numbers";
import { modo } from "./screens";
import { temToque } from "./ui";

/** Height of the virtual screen; every scene is drawn in these pixels. */
export const VH = 360;
/** Virtual pixels per metre. */
export const PPM = 60;

/** Width of the virtual screen: follows the window's shape. */
export let VW = 640;
/** For a drawer that widens the screen for one frame and puts it back. */
export const poeVW = (v: number): void => {
  VW = v;
};

/** Screen x at which the camera's world position is drawn; every scene drawer sets it. */
export let ANCHOR = 440;
export const poeANCHOR = (v: number): void => {
  ANCHOR = v;
};

/** The scene canvas and its context, `K` canvas pixels a virtual pixel. They exist once the page is set up. */
export let tela: Tela = null!;
export let g0: Contexto = null!;

/** Until the game has started, window changes leave the canvas alone. */
export let telaPronta = false;
export const poeTelaPronta = (v: boolean): void => {
  telaPronta = v;
};

/** The bottom edge of the race's top strip: hints hang below it. */
const FIM_DA_FAIXA = 38;
/** The window's size settles this long after a rotation, ms. */
const GIRO_MS = 200;

/** Windows wider than this are tablets, which may stand upright; page.css draws the same line. */
const LARGO = 700;

/** A page lies over the game that asks for the phone to be turned. */
export let pedeGiro = false;

/** The player goes on upright: it holds in this visit also where the device refuses to keep it. */
let ficaEmPe = false;

function pedeQueGire(w: number, h: number): void {
  const ativo = !ficaEmPe && store.get<unknown>("girarOk", false) !== true;
  $("#girar")?.classList.toggle("ativo", ativo);
  pedeGiro = ativo && w <= h && w <= LARGO;
}

/** The virtual width that a window of this size gets. */
export const larguraVirtual = (w: number, h: number): number => clamp(Math.round((VH * w) / h), 480, 980);

/** Fits the canvas to the window now. */
export function ajustaTela(): void {
  const w = window.innerWidth;
  const h = window.innerHeight;
  // A window still without a size would leave the width without a number for good.
  if (!(w > 0 && h > 0)) return;
  document.body.classList.toggle("retrato", w < h);
  VW = larguraVirtual(w, h);
  if (tela.width !== VW * K) {
    tela.width = VW * K;
    tela.height = VH * K;
    ganchos.invalidaMapa?.();
  }
  g0.imageSmoothingEnabled = false;
  tela.classList.toggle("reduzida", escalaTela() * window.devicePixelRatio < K);
  document.body.classList.toggle("tem-toque", temToque());
  pedeQueGire(w, h);
  document.documentElement.style.setProperty("--topo-hud", Math.round(telaDe(0, FIM_DA_FAIXA)[1]) + "px");
}

export function ajustaTelaSePronto(): void {
  if (telaPronta) ajustaTela();
}

/**
 * In portrait a race shows the middle of its scene, so many virtual pixels wide: the car, and the tree ahead of it. It
 * never takes more than this share of the height. page.css has these figures too.
 */
const MEIO_DA_CORRIDA = 300;
const ALTO_DA_CORRIDA = 0.74;
/** Share of the height left over there that lies above the scene: the thumbs get the rest. */
const ACIMA_DA_CORRIDA = 0.25;

/** Window px above the scene in portrait, where a window places it among its own panels; null: in the middle. */
let topoDaCena: number | null = null;
export function poeTopoDaCena(px: number | null): void {
  if (px === topoDaCena) return;
  topoDaCena = px;
  tela.style.objectPosition = px === null ? "" : `50% ${px}px`;
}

/** Window pixels per virtual pixel: the screen covers the window, in portrait outside races all of it is visible. */
export function escalaTela(): number {
  const { innerWidth: w, innerHeight: h } = window;
  const [ex, ey] = [w / VW, h / VH];
  if (w >= h) return Math.max(ex, ey);
  return modo === "corrida" ? Math.max(ex, Math.min(ey * ALTO_DA_CORRIDA, w / MEIO_DA_CORRIDA)) : Math.min(ex, ey);
}

/** Window position of the virtual screen's corner. */
function canto(e: number): [number, number] {
  const { innerWidth: w, innerHeight: h } = window;
  const x = (w - VW * e) / 2;
  const sobra = h - VH * e;
  if (w < h && modo === "corrida") return [x, sobra * ACIMA_DA_CORRIDA];
  return [x, w < h && topoDaCena !== null ? topoDaCena : sobra / 2];
}

/** Window position of a virtual point. */
export function telaDe(x: number, y: number): [number, number] {
  const e = escalaTela();
  const [x0, y0] = canto(e);
  return [x * e + x0, y * e + y0];
}

/** Virtual point under a window position. */
export function virtualDe(x: number, y: number): [number, number] {
  const e = escalaTela();
  const [x0, y0] = canto(e);
  return [(x - x0) / e, (y - y0) / e];
}

/** So many pictures of the canvas are on their way to the screen at a time. */
const A_CAMINHO = 4;

/** The canvas takes its memory while the title lies over it: the first place would wait for all of that at once. */
export const aqueceTela = (): void =>
  quandoFolgar(() => {
    let faltam = A_CAMINHO;
    const pinta = (): void => {
      if (modo !== "titulo") return;
      g0.fillRect(0, 0, 1, 1);
      if (--faltam > 0) requestAnimationFrame(pinta);
    };
    pinta();
  });

export function instalaTela(): void {
  tela = $<HTMLCanvasElement>("#cena")!;
  g0 = tela.getContext("2d")!;
  g0.imageSmoothingEnabled = false;
  // A context that comes back from the device smooths again.
  aoRefazerArtes("tela da cena", () => {
    g0.imageSmoothingEnabled = false;
  });
  window.addEventListener("resize", ajustaTelaSePronto);
  window.addEventListener("orientationchange", () => setTimeout(ajustaTelaSePronto, GIRO_MS));
  $("#girar-ok")?.addEventListener("click", () => {
    ficaEmPe = true;
    store.set("girarOk", true);
    pedeQueGire(window.innerWidth, window.innerHeight);
  });
}
