import { emFatias } from "../../core";
import { deUmaVez } from "../../sim";

/** What a redraw may spend on a question, ms. */
const NA_HORA = 3;

/**
 * The answer, when it is known or takes but a moment. Otherwise null: it is worked out between the frames, and `pronto`
 * is called with it then.
 */
export function jaOuDepois<T>(partes: Generator<void, T>, pronto: (v: T) => void): T | null {
  // Without a page there are no frames to spare.
  if (typeof requestAnimationFrame !== "function") return deUmaVez(partes);
  const ate = performance.now() + NA_HORA;
  do {
    const parte = partes.next();
    if (parte.done) return parte.value;
  } while (performance.now() < ate);
  emFatias(partes, pronto);
  return null;
}
