import { UI } from "../../shell";
import { soOHub } from "./travel";

/** Until this time (`Date.now()`) every object of the place shows what it is. */
export let mostrarAte = 0;

/** Shows all objects of the place for a while; the caller draws the interface. */
export function mostraObjetos(ms: number): void {
  mostrarAte = Date.now() + ms;
  setTimeout(esconde, ms);
}

export const mostrando = (): boolean => Date.now() < mostrarAte;

/** The tags go, the buttons stay: one of them may be pressed just now, or have the keyboard. */
function esconde(): void {
  if (mostrando() || !soOHub()) return;
  for (const camada of UI.querySelectorAll(".objs.mostrar")) {
    camada.classList.remove("mostrar");
    for (const tag of camada.querySelectorAll<HTMLElement>(".tag")) {
      tag.style.removeProperty("--dx");
      tag.style.removeProperty("--dy");
    }
  }
}
