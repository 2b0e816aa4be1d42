import type { CorteSom } from "../sim";
import type { PontoDino } from "./auto/pull-points";
import type { PuxadaGravada } from "./auto/stored-pulls";

/** "puxando" under load, "alivio" rolling out, then the figures and the chart of a finished pull. */
export type FaseDino = "puxando" | "alivio" | "resultado" | "grafico";

/**
 * The engine on the dyno at this moment, written by the automatic pull or by the car driven on the roller: sound,
 * dyno room and live engine bay read it in every frame.
 */
export const dyno = {
  /** Frame request of the running automatic pull. */
  anim: null as number | null,
  /** 0: the dyno is idle. */
  rpm: 0,
  carga: 1,
  boost: 0,
  /** 1 while the blow-off valve vents. */
  bov: 0,
  /** How an ignition cut sounds in this frame; 0 without one. */
  corte: 0 as CorteSom,
  lim: 6000,
  /** Turn of the driven wheels, rad. */
  giro: 0,
  /** The point of the sweep that is shown. */
  pt: null as PontoDino | null,
  fase: null as FaseDino | null,
  /** The report is open; it stays so while the window is rebuilt. */
  relAberto: false,
  /** The pull that it was opened for, if it was for one. */
  relDe: null as PuxadaGravada | null,
};

export function repousaDino(): void {
  Object.assign(dyno, { rpm: 0, carga: 1, boost: 0, bov: 0, corte: 0, pt: null, fase: null });
}

/** Stops a running automatic pull. */
export function paraDino(): void {
  if (dyno.anim !== null) cancelAnimationFrame(dyno.anim);
  dyno.anim = null;
  repousaDino();
}
