import type { Contexto, Tela } from "../core/canvas";
import { clamp } from "../core/numbers";

/** Height of the virtual screen; every scene is drawn in these pixels. */
export const VH = 360;
/** Virtual pixels per metre. */
export const PPM = 60;

/** Width of the virtual screen: follows the window's shape. */
export let VW = 640;
export const poeVW = (v: number): void => {
  VW = v;
};

/** Screen x at which the camera's world position is drawn; every scene drawer sets it. */
export let ANCHOR = 440;
export const poeANCHOR = (v: number): void => {
  ANCHOR = v;
};

/** The scene canvas and its context; they exist once the page has been set up. */
export const tela: Tela = null!;
export const g0: Contexto = null!;

/** Until the game has started, window changes leave the canvas alone. */
export let telaPronta = false;
export const poeTelaPronta = (v: boolean): void => {
  telaPronta = v;
};

/** The virtual width that a window of this size gets. */
export const larguraVirtual = (w: number, h: number): number => clamp(Math.round((VH * w) / h), 480, 980);

/** Fits the canvas to the window now. */
export function ajustaTela(): void {}

export function ajustaTelaSePronto(): void {
  if (telaPronta) ajustaTela();
}

/** Window pixels per virtual pixel. */
export function escalaTela(): number {
  return 1;
}

/** Window position of a virtual point. */
export function telaDe(x: number, y: number): [number, number] {
  return [x, y];
}

/** Virtual point under a window position. */
export function virtualDe(x: number, y: number): [number, number] {
  return [x, y];
}
