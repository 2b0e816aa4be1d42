/*
 * Paints the eight places that have a building onto one context and passes their modules on to
 * importers. Coordinates are those of the town, so the caller sets scale and offset first, as
 * pecasDoMapa does.
 */
import type { Contexto } from "../../../platform";
import { miniPatioMapa } from "./car-meet-yard";
import { miniClubeMapa } from "./club";
import { miniConcessionariaMapa } from "./dealership";
import { miniOficinaMapa } from "./dyno-shop";
import { miniPostoMapa } from "./fuel-station";
import { miniGaragemMapa } from "./garage";
import { miniPecaFacilMapa } from "./parts-shop";
import { miniDesmancheMapa } from "./scrapyard";

export * from "./car-meet-yard";
export * from "./club";
export * from "./dealership";
export * from "./dyno-shop";
export * from "./fuel-station";
export * from "./garage";
export * from "./parts-shop";
export * from "./scrapyard";

/** Every place that has a building; the drag strip and the avenue belong to the town. */
export function miniLugaresMapa(g: Contexto): void {
  miniClubeMapa(g);
  miniGaragemMapa(g);
  miniOficinaMapa(g);
  miniPostoMapa(g);
  miniPatioMapa(g);
  miniDesmancheMapa(g);
  // The shop's name is not written here: pecasDoMapa calls nomeDaPecaFacil once this function is
  // done.
  miniPecaFacilMapa(g);
  miniConcessionariaMapa(g);
}
