import { ganchos } from "../../core";
import { nitroAoInstalar } from "./fitting";
import { garrafaNaJanela } from "./window-bottle";

export function instalaNitro(): void {
  Object.assign(ganchos, {
    garrafaNaJanela,
    nitroAoInstalar,
  } satisfies Partial<typeof ganchos>);
}
