import { avisosDoHub, janela, poeJanela, S, UI } from "../shell";
import { protege } from "./guarded";
import { alvoGuia, proximoPasso } from "./guide";
import { camadaObjetos } from "./object-layer";
import { barraLocal } from "./place-bar";
import { piscaCaixa } from "./status-block";
import { cartaoDoPasso } from "./step-card";
import { barraDoTopo } from "./top-bar";
import { esqueceJanela, renderJanela } from "./window-frame";
import { janelaDe } from "./windows";

/** Between the top bar and the card, px. */
const VAO = 6;

/** The card hangs below the top bar, which takes two rows on a narrow screen. */
function desceCartao(topo: HTMLElement, cartao: HTMLElement): void {
  const ate = topo.getBoundingClientRect().bottom + VAO;
  if (ate > cartao.getBoundingClientRect().top) cartao.style.top = `${Math.ceil(ate)}px`;
}

function renderLugar(topo: HTMLElement): void {
  const pp = protege("próximo passo", proximoPasso);
  const alvo = protege("guia", () => alvoGuia(pp));
  const objetos = protege("objetos", () => camadaObjetos(alvo));
  if (objetos) UI.append(objetos);
  const cartao = pp && protege("cartão", () => cartaoDoPasso(pp));
  if (cartao) {
    UI.append(cartao);
    desceCartao(topo, cartao);
  }
  UI.append(barraLocal(alvo === "MAPA"));
}

/** Fills the emptied interface layer with the hub: the top bar, then the place's controls or the open window. */
export function renderHub(): void {
  if (!S) return;
  protege("avisos", avisosDoHub);
  // An id that nobody registered shows the plain hub.
  if (!janelaDe(janela)) poeJanela(null);
  const livre = janela === null;
  const topo = barraDoTopo(livre);
  UI.append(topo);
  if (livre) {
    esqueceJanela();
    renderLugar(topo);
  } else renderJanela();
  piscaCaixa({ cresce: true });
}
