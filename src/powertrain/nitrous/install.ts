/*
 * Registers the painter of the window bottle in the shared hooks.
 */
import { ganchos } from "../../core";
import { garrafaNaJanela } from "./window-bottle";

export function instalaNitro(): void {
  Object.assign(ganchos, {
    garrafaNaJanela,
  } satisfies Partial<typeof ganchos>);
}
