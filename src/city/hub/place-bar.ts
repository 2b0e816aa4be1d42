/*
 * Builds the current place's row of buttons from shared state read at that moment: `local`,
 * `localAnt`, `S.ato` and which windows exist. A condition that fails leaves its button out, and
 * on the map the way back to `localAnt` takes the place of the map button.
 */
import { el } from "../../platform";
import { S } from "../../core";
import { botaoLivre } from "../../race";
import { abrir, protege, refresh, temJanela, local, localAnt } from "../../shell";
import { mostraObjetos } from "./show-objects";
import { viajar } from "./travel";

const AJUDA_MS = 4000;
/**
 * Serves as both tooltip and accessible name, since the button itself shows just a question mark.
 */
const AJUDA = "Mostrar o que dá para clicar";

function ajuda(): void {
  mostraObjetos(AJUDA_MS);
  // Comes second because the object layer reads `mostrando()` while it is being built.
  refresh();
}

/**
 * `cls` replaces the default instead of adding to it, so callers that pass one must repeat `btn`.
 */
const botao = (texto: string, vai: () => void, cls = "btn", id?: string): HTMLElement =>
  el("button", { id, class: cls, type: "button", onclick: vai }, texto);

/** Leaving is what matters most unless the next step is right here; `piscaMapa`: nothing else shows the way to it. */
export const barraLocal = (sai: boolean, piscaMapa: boolean): HTMLElement =>
  el(
    "div",
    { class: "barra-local" },
    el("button", { class: "btn icone", type: "button", title: AJUDA, "aria-label": AJUDA, onclick: ajuda }, "?"),
    local === "garagem" && protege("hub: modo livre", () => botaoLivre()),
    S.ato >= 1 &&
      temJanela("circuito") &&
      botao("CIRCUITO", () => abrir("circuito", { daVez: true }), "btn", "btn-circuito"),
    local === "mapa"
      ? botao("◀ Voltar", () => viajar(localAnt))
      : botao("MAPA", () => viajar("mapa"), `btn ${sai ? "pri" : ""} ${piscaMapa ? "guia-btn" : ""}`),
  );
