import type { Sim } from "../../sim";

/** A blown engine turns on for so long without a spark, s. */
const PARA_EM = 1.5;

/** The engine that runs down now: its speed when it blew, and when that was, ms. */
let parando: { s: Sim; rpm: number; em: number } | null = null;

/**
 * The speed at which a blown engine still turns, from `rpm` as it blew; null for one that runs, as it does with a
 * broken gearbox.
 */
export function giroQuebrado(s: Sim, rpm: number): number | null {
  if (!s.broke || s.quebrouCx) {
    if (parando?.s === s) parando = null;
    return null;
  }
  const agora = performance.now();
  if (parando?.s !== s) parando = { s, rpm, em: agora };
  const resta = 1 - (agora - parando.em) / 1000 / PARA_EM;
  return resta > 0 ? parando.rpm * resta : 0;
}
