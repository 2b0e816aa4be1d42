import { ganchos } from "../core";
import { desenhaCenarioFundo, desenhaCeuCidadeCen, estadoCena } from "./backdrop";
import { cenarioPorLocal } from "./scenery-choice";

export function instalaCenarios(): void {
  Object.assign(ganchos, { cenarioPorLocal, estadoCena, desenhaCenarioFundo, desenhaCeuCidadeCen });
}
