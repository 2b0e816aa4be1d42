import type { Race } from "../../core";
import { fimDaPassada } from "./end-of-run";
import { tenta } from "./finished-run";
import { corrida, race } from "../state";

/** The car still rolls on the screen for a moment before the result, ms. */
const ESPERA = 250;

/** The ticket may end its runs itself. Should that fail, the usual end follows: nobody leaves a run without one. */
function termina(R: Race): void {
  const c = corrida;
  const terminou = tenta(() => {
    c?.aoTerminar?.();
    return !!c?.aoTerminar;
  });
  if (!terminou && race === R) fimDaPassada();
}

/**
 * The run is over: its end follows in a moment, once. The end belongs to this run: a race opened meanwhile must not be
 * closed by it.
 */
export function marcaFim(R: Race): void {
  if (R.done) return;
  R.done = true;
  setTimeout(() => {
    if (race === R) termina(R);
  }, ESPERA);
}
