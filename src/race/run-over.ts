import type { Race } from "../core";
import { fimDaPassada } from "./end-of-run";
import { corrida, race } from "./state";

/** The car still rolls on the screen for a moment before the result, ms. */
const ESPERA = 250;

/**
 * The run is over: its end follows in a moment, once. The end belongs to this run: a race opened meanwhile must not be
 * closed by it.
 */
export function marcaFim(R: Race): void {
  if (R.done) return;
  R.done = true;
  setTimeout(() => {
    if (race !== R) return;
    if (corrida?.aoTerminar) corrida.aoTerminar();
    else fimDaPassada();
  }, ESPERA);
}
