import type { Build, Tune } from "../../core";
import { condDe } from "../../save";
import { dynoSweep, nmCaixa } from "../../sim";

/** Torque that a gearbox of that condition takes, N·m. */
export const capacidadeCx = (car: string, b: Build, cond = condDe(car, "caixa")): number =>
  Math.round(nmCaixa(car, b) * (0.6 + (0.4 * cond) / 100));

/** Torque over the capacity that may break it within a run. */
export const QUEBRA = 1.3;

/** A workshop page asks for the same car again and again. */
const PICOS = new Map<string, number>();
const GUARDA = 8;

/** Highest torque of the engine on the dyno, N·m; 0 without an engine. */
export function picoDeTorque(car: string, b: Build, t: Tune): number {
  if (b.falta?.includes("motor")) return 0;
  const chave = JSON.stringify([car, b, t]);
  const pronto = PICOS.get(chave);
  if (pronto !== undefined) return pronto;
  const pico = Math.round(Math.max(0, ...dynoSweep(car, b, t).map((p) => p.T)));
  if (PICOS.size >= GUARDA) PICOS.delete(PICOS.keys().next().value!);
  PICOS.set(chave, pico);
  return pico;
}

/** The gearbox on the car may break in the next run. */
export const caixaPodeQuebrar = (car: string, b: Build, t: Tune): boolean =>
  picoDeTorque(car, b, t) > QUEBRA * capacidadeCx(car, b);
