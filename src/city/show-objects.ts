import { renderUI } from "../shell";
import { soOHub } from "./travel";

/** Until this time (`Date.now()`) every object of the place shows what it is. */
export let mostrarAte = 0;

/** The interface is drawn again this long after the objects' tags are due to go, ms. */
const FOLGA = 100;

/** Shows all objects of the place for a while; the caller draws the interface. */
export function mostraObjetos(ms: number): void {
  mostrarAte = Date.now() + ms;
  setTimeout(() => {
    if (soOHub()) renderUI();
  }, ms + FOLGA);
}

export const mostrando = (): boolean => Date.now() < mostrarAte;
