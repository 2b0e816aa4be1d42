import type { ObraLinha } from "../inline-build";
import { tampaClassica } from "./classic-cover";
import { tampaPlana } from "./flat-cover";
import { tampaDupla } from "./twin-cam-cover";
import { tampaVale } from "./valley-cover";

/** The valve cover in the family's shape and the player's finish. */
export function constroiTampa(o: ObraLinha): void {
  const { F, xe } = o;
  if (!xe) tampaClassica(o);
  else if (F.tampaVale) tampaVale(o);
  else if (F.tampaPlana) tampaPlana(o);
  else tampaDupla(o);
}
