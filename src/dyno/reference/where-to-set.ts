import { abrir } from "../../shell";
import { poeEcuMapa, poeEcuPag, poeEcuSel } from "../module/module-state";
import type { LinhaRef } from "./reference-setup";

/** Opens workshop or module where a setting is made. */
export function lugarDoAjuste(onde: LinhaRef["onde"]): void {
  if (onde.j === "oficina") {
    abrir("oficina", { sel: onde.sel });
    return;
  }
  poeEcuPag(onde.pag);
  poeEcuMapa(0);
  poeEcuSel(null);
  abrir("modulo");
}
