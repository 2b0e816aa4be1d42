import type { Contexto, EstadoCena } from "../core";
import type { PaletaCena } from "./palettes";
import type { XDaPista } from "./track-signs";

/** The photocells of one depth; with the ground also the start beams, lit up to `aceso`, and the cable. */
export function fotocelulasCen(
  _g: Contexto,
  _X: XDaPista,
  _fimM: number,
  _Pal: PaletaCena,
  _rastro: number,
  _grupo: "chao" | "meio" | "perto" = "chao",
  _aceso = 0,
): void {}

/** The photocells of one depth in a race frame, with "meio" also the objects of the start. */
export function fotocelulasCorrida(_g: Contexto, _cam: number, _est: EstadoCena, _grupo: "meio" | "perto"): void {}
