/*
 * Runs the track-mark installer, then copies four scenery functions onto ganchos, replacing any
 * entries of the same names.
 */
import { ganchos } from "../core";
import { desenhaCenarioFundo, desenhaCeuCidadeCen, estadoCena } from "./backdrop";
import { cenarioPorLocal } from "./scenery-choice";
import { instalaMarcasDePista } from "./track/track-ads";

export function instalaCenarios(): void {
  instalaMarcasDePista();
  Object.assign(ganchos, { cenarioPorLocal, estadoCena, desenhaCenarioFundo, desenhaCeuCidadeCen });
}
