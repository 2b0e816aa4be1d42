import type { Contexto, EstadoCena } from "../core";

/** Speed streaks: the far set behind the cars, the near set (`frente`) before everything. */
export function riscosVelocidadeCen(_g: Contexto, _cam: number, _est: EstadoCena, _frente: boolean): void {}

/** Floating dust, with leaves on the street. */
export function poeiraCen(_g: Contexto, _cam: number, _est: EstadoCena, _rua: boolean): void {}
