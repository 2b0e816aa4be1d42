/*
 * Plugs the circuit into the shared `ganchos` object, through which other code can reach it
 * without importing it, and adds the painting of rivals to the hub's warm-up.
 */
import { aqueceHub } from "../../city";
import { ganchos } from "../../core";
import { aqueceCircuito } from "./rival-pictures";
import { contaDaChance, entrarCircuito } from "./entry";
import { FASES } from "./phases";
import { circuitoResultado } from "./result";
import { circFase, faseAtual, vitoriasFase } from "./standing";
import { ajusteRival, chanceVitoria, rotuloChance } from "./win-chance";
import { renderCircuito } from "./window";

/** After the events, whose rivals' launch it takes over. */
export function instalaCircuito(): void {
  Object.assign(ganchos, {
    FASES,
    ajusteRival,
    chanceVitoria,
    circFase,
    circuitoResultado,
    contaDaChance,
    entrarCircuito,
    faseAtual,
    renderCircuito,
    rotuloChance,
    vitoriasFase,
  } satisfies Partial<typeof ganchos>);
  // The earlier warm-up is wrapped, not replaced: without calling `antes` it would be lost.
  aqueceHub.estende("circuito", (antes) => () => {
    aqueceCircuito();
    antes();
  });
}
