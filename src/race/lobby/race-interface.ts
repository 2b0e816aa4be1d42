import { $, el, foca } from "../../platform";
import type { Race } from "../../core";
import { ignoraToques, modalAberto, modo, temToque, UI } from "../../shell";
import { alinharStage } from "../run/burnout";
import { uiLivre } from "../free-drive/free-drive-interface";
import { pintaTps } from "../input";
import { textoTeclas } from "../controls/key-legend";
import { atualizaDica } from "../controls/live-tip";
import { contaDinheiro } from "../result/money-counter";
import { painelBox } from "./pit-box";
import { painelPre } from "./pre-race-card";
import { quandoPrevisto } from "./pre-race-data";
import { acoesDaCorrida } from "./race-actions";
import { ensinaNoLobby } from "./race-hints";
import { escondeAteAVista } from "../scene/last-picture";
import { corrida, race } from "../state";
import { controlesToque } from "../controls/touch-controls";

/** Enter goes on from the main button of a card. */
function focaNoPrincipal(ficha: HTMLElement): void {
  if (!modalAberto()) foca($("footer .pri", ficha));
}

/** The card before the race, with the open pit box beside it: both slide in once. */
function fichas(R: Race): void {
  if (!R.box) {
    const ficha = painelPre();
    UI.append(ficha);
    focaNoPrincipal(ficha);
    ensinaNoLobby();
    return;
  }
  const lados = [painelPre(), painelBox()];
  for (const e of lados) {
    e.classList.add("com-box");
    e.classList.toggle("sem-entrada", !!R.boxVisto);
  }
  R.boxVisto = true;
  UI.append(...lados);
}

/** Until the card's times are known the player looks at the cars. An open pit box never goes away for them. */
function lobby(R: Race): void {
  if (R.box && R.boxVisto) {
    fichas(R);
    return;
  }
  let logo = true;
  quandoPrevisto(() => {
    if (R.fase !== "lobby" || modo !== "corrida") return;
    fichas(R);
    // It has come under a finger.
    if (!logo) ignoraToques();
  });
  logo = false;
}

/** What the driver drives with: pedals under the thumbs, or a legend of the keys. */
const comandos = (): HTMLElement[] =>
  temToque()
    ? [controlesToque()]
    : [
        el("div", { id: "rodape-c" }, textoTeclas(race!.s)),
        el("div", {
          id: "tps-lim",
          role: "status",
          hidden: true,
          title: "Pedal máximo do teclado: 1 a 9 (10% a 90%), 0 volta a 100%; + e − ou a roda do mouse ajustam",
        }),
      ];

const botaoAlinhar = (): HTMLElement =>
  el("button", { id: "btn-alinhar", class: "btn pri", type: "button", onclick: alinharStage }, "Alinhar no stage ▶");

function fim({ faixa, resultado }: Race): void {
  if (faixa) {
    UI.append(faixa);
    contaDinheiro(faixa);
  } else if (resultado) {
    UI.append(resultado);
    focaNoPrincipal(resultado);
  }
}

/** Fills the emptied interface layer for the phase of the race. */
export function renderCorridaUI(): void {
  const R = race;
  if (!R) return;
  const { fase } = R;
  if (fase === "lobby") {
    lobby(R);
    return;
  }
  const correndo = fase !== "fim";
  UI.append(acoesDaCorrida(fase), el("div", { id: "dica-c", class: "dica-c topo", hidden: true }));
  if (corrida?.aula && correndo) UI.append(el("div", { id: "aula", "aria-live": "polite" }));
  if (fase === "burnout" && !R.alinhando) UI.append(botaoAlinhar());
  if (correndo) UI.append(...comandos());
  pintaTps();
  if (!correndo) fim(R);
  if (R.livre) uiLivre(R);
  atualizaDica();
  if (correndo) escondeAteAVista();
}
