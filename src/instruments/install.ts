import { instalaPlacas } from "./clusters";
import { pedeFonteMod } from "./module-font";
import { pedePlacaLambda } from "./pods";

/** Font and plate arrive before the first race draws them. */
export function instalaInstrumentosNaPagina(): void {
  pedeFonteMod();
  pedePlacaLambda();
  instalaPlacas();
}
