import type { Build, Contexto, EstadoCarro } from "../../core";

/** A car that stands in a place. */
export interface CarroNoLugar {
  id: string;
  b: Build;
  st?: EstadoCarro;
}

/** One frame of the garage, in a context that is already at the stage's place and scale. */
export function drawGarage(_g: Contexto, _nivel: number, _carro?: CarroNoLugar | null): void {}

/** The car on the garage floor, in the middle of a screen W wide; a long one is made to fit. */
export function carroNoPiso(_g: Contexto, _W: number, _carro: CarroNoLugar, _st: EstadoCarro = {}): void {}
