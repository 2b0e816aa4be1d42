/*
 * Connects the workshop to the rest of the game. It sets up the shop and the workshop's systems,
 * then writes the workshop's functions into the shared hook object, through which other code can
 * call them without importing this folder.
 */
import { renderDesmanche } from "./garage/junkyard/junkyard-window";
import { ganchos } from "../core";
import { aplicaPeca, coletorEscAuto, marcaPago, pagoQueSai, recalibra } from "./fit";
import { valorVendaCarro } from "./garage/car-value";
import { renderConcessionaria } from "./garage/dealership/dealership";
import { motorLivre, tickMotorLivre } from "./garage/idling/free-engine";
import { vagasExtra } from "./garage/slots/extra-slots";
import { renderGaragem } from "./garage/window/garage-window";
import { segDoCarro } from "./inspection/car-check";
import { coresGaiolaUi } from "./inspection/cage-colours";
import { falasKits, migrarKits } from "./inspection/old-safety-items";
import { obrasDoDia } from "./panels";
import { instalaLoja } from "./shop";
import { mostraNaOficina, instalaSistemas, renderOficina } from "./window";

export function instalaOficina(): void {
  instalaLoja();
  instalaSistemas();
  // The object is filled in place, so modules that already imported it see the new hooks.
  Object.assign(ganchos, {
    renderDesmanche,
    obrasDoDia,
    aplicaPeca,
    coletorEscAuto,
    marcaPago,
    pagoQueSai,
    recalibra,
    coresGaiolaUi,
    segDoCarro,
    migrarKits,
    falasKits,
    mostraNaOficina,
    renderOficina,
    // Wrapped in a function so that the value is read at each call and not fixed at installation.
    motorLivreAtivo: () => motorLivre,
    renderConcessionaria,
    renderGaragem,
    tickMotorLivre,
    vagasExtra,
    valorVendaCarro,
  } satisfies Partial<typeof ganchos>);
}
