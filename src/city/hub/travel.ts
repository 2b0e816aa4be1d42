import { ganchos } from "../../core";
import { ignoraToques, janela, modo, poeJanela, renderUI, local, localAnt, poeLocal, type Lugar } from "../../shell";
import { mostraObjetos } from "./show-objects";

/** How long a place shows all its objects when it is first entered, ms. */
const PRIMEIRA_VISTA = 3500;

/** Places entered since the page was opened. */
const visitados = new Set<Lugar>();

/** The hub with no window over it. */
export const soOHub = (): boolean => modo === "hub" && janela === null;

export function viajar(k: Lugar): void {
  poeLocal(k, k === "mapa" ? (local === "mapa" ? localAnt : local) : k);
  if (!visitados.has(k)) {
    visitados.add(k);
    mostraObjetos(PRIMEIRA_VISTA);
  }
  poeJanela(null);
  ganchos.somUi?.("ok");
  renderUI();
  ignoraToques();
}
