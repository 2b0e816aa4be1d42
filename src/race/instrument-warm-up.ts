import { type Contexto, canvasDe, type Race } from "../core";
import { leiturasDoHud } from "./hud-readings";
import { ensaiaPeca } from "./hud-strip";

/** One piece in so many frames of the card before the race. */
const CADA = 5;
let quadros = 0;
let rascunho: Contexto | null = null;

/**
 * Paints the instruments piece by piece, out of sight, while the card before the race is read: the first painting of
 * one takes longer than a frame, which would be missed at the start.
 */
export function aqueceInstrumentos(R: Race): void {
  if (++quadros % CADA !== 0) return;
  rascunho ??= canvasDe(1, 1)[1];
  ensaiaPeca(rascunho, R, leiturasDoHud(R), quadros / CADA);
}
