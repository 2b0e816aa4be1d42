/*
 * Adds up gearbox risk from excess torque over time, and past the limit marks the car broken with
 * a message that depends on the fitted box.
 */
import { potencia } from "../exact-math";
import type { Sim } from "./record";

/** More torque into the gearbox than it takes: risk, and at 100 it breaks. */
export function riscoCaixa(s: Sim, dt: number, Tin: number): void {
  // At 25% over the rating, 0.25^1.5 × 40 gives 5 points per second, so the box lasts 20 s.
  s.riscoCx += dt * potencia(Tin / s.cx.nm - 1, 1.5) * 40;
  if (s.riscoCx < 100) return;
  s.broke = quebraCaixaTxt(s);
  s.quebrouCx = true;
}

export function quebraCaixaTxt(s: Sim): string {
  // `gear` counts from 0.
  const marcha = s.gear + 1;
  switch (s.cx.id) {
    case "auto6":
      return "Câmbio quebrou: o conversor e as embreagens do automático não aguentaram o torque.";
    case "arr2":
      return "Câmbio quebrou: a cinta da 1ª e a planetária do Estilingue estouraram (torque demais).";
    case "forjado":
      return `Câmbio quebrou: as garras da ${marcha}ª marcha estouraram (torque demais até para o forjado).`;
    default:
      return `Câmbio quebrou: a ${marcha}ª marcha estourou (torque demais para a caixa).`;
  }
}
