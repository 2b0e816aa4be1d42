import { ganchos } from "../core";
import { carroPronto, prepararV2 } from "./art-records";
import { instalaCabine } from "./cabin";
import { desenhaCarro } from "./car-drawer";
import { instalaPintura } from "./livery";

export function instalaArte(): void {
  Object.assign(ganchos, { carroPronto, desenhaCarro, prepararV2 });
  instalaCabine();
  instalaPintura();
}
