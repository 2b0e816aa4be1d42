import type { ArteDoCarro } from "../catalogue";
import type { Contexto, EstadoCena } from "../core";

/** Head and tail lights of the car drawn last, whose art's left edge is x; `freio` brightens the tail. */
export function luzesCarroCen(
  _g: Contexto,
  _x: number,
  _chao: number,
  _meta: ArteDoCarro,
  _est: EstadoCena,
  _freio: boolean,
): void {}
