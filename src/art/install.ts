/*
 * Puts the car drawing functions on the shared `ganchos`, where callers find them as hooks, then
 * runs the cabin and paint installers.
 */
import { ganchos } from "../core";
import { carroPronto, prepararV2 } from "./art-records";
import { instalaCabine } from "./cabin/cabin";
import { desenhaCarro } from "./car/car-drawer";
import { instalaPintura } from "./livery";
import { previewCarroEmPartes } from "./previews";

export function instalaArte(): void {
  Object.assign(ganchos, { carroPronto, desenhaCarro, prepararV2, previewCarroEmPartes });
  instalaCabine();
  instalaPintura();
}
