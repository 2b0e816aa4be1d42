import { ganchos } from "../core";
import { carroPronto, prepararV2 } from "./art-records";
import { desenhaCarro } from "./car-drawer";

export function instalaArte(): void {
  Object.assign(ganchos, { carroPronto, desenhaCarro, prepararV2 });
}
