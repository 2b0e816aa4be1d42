import type { Contexto } from "../core";
import type { ModoDeLuz, PaletaCena } from "./palettes";

/** Billboard number i; the index wraps. */
export function anuncioCen(
  _g: Contexto,
  _x: number,
  _y: number,
  _w: number,
  _h: number,
  _i: number,
  _Pal: PaletaCena,
  _modo: ModoDeLuz = 1,
): void {}

/** Sponsor mark number i in a box; the index wraps. */
export function marcaPistaCen(
  _g: Contexto,
  _i: number,
  _x: number,
  _y: number,
  _w: number,
  _h: number,
  _Pal: PaletaCena,
  _m: ModoDeLuz = 1,
): void {}
