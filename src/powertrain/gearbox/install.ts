/*
 * Hooks the gearbox breakdown normaliser into the shared table and extends `buildOf` so that its
 * earlier result passes through `normCaixaFabrica`.
 */
import { ganchos } from "../../core";
import { buildOf } from "../../save";
import { normCaixaFabrica } from "./factory-gearbox";
import { normQuebraCambio } from "./gearbox-repair";

export function instalaCambio(): void {
  Object.assign(ganchos, {
    normQuebraCambio,
  } satisfies Partial<typeof ganchos>);
  buildOf.estende("powertrain", (antes) => (car) => normCaixaFabrica(car, antes(car)));
}
