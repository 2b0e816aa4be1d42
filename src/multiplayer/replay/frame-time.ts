/** Seconds a frame from which remote cars are shown with less, and below which they are whole again. */
const LIGA = 0.036;
const DESLIGA = 0.024;

/** Average frame, s, and whether the device is too slow for everything. */
export let dtMedio = 1 / 60;
export let leve = false;

export function medeQuadro(dt: number): void {
  if (dt <= 0) return;
  dtMedio += (dt - dtMedio) * 0.05;
  if (dtMedio > LIGA) leve = true;
  else if (dtMedio < DESLIGA) leve = false;
}
