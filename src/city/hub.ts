import { $, ganchos, S } from "../core";
import { avisosDoHub } from "../save";
import { aqueceCircuito } from "../career";
import { aqueceQuadro } from "../events";
import { janela, poeJanela, protege, UI } from "../shell";
import { aqueceOficina } from "../workshop";
import { alvoGuia, proximoPasso } from "./guide";
import { camadaObjetos, livraSeta, separaTags } from "./object-layer";
import { caixaDoCarroAqui } from "./objects";
import { barraLocal } from "./place-bar";
import { telaDeLugar } from "./place-frame";
import { aqueceLugares } from "./place-warm-up";
import { mostrando } from "./show-objects";
import { piscaCaixa } from "./status-block";
import { cartaoDoPasso } from "./step-card";
import { barraDoTopo } from "./top-bar";
import { esqueceJanela, renderJanela } from "./window-frame";
import { local } from "./places";
import { janelaDe } from "./windows";

/** Between the top bar's controls and what stands near them, px. */
const VAO = 6;

/** The place's name stands in the middle of the top bar, or below it where the buttons need that room. */
function poeNome(topo: HTMLElement): void {
  const nome = $(".nome-local", topo);
  const [esquerda, direita] = topo.querySelectorAll(".grupo");
  if (!nome) return;
  const { left, right } = nome.getBoundingClientRect();
  const cabe =
    left > esquerda.getBoundingClientRect().right + VAO && right < direita.getBoundingClientRect().left - VAO;
  nome.classList.toggle("embaixo", !cabe);
}

/** The card hangs below the top bar, which takes two rows on a narrow screen, and below a name that hangs there too. */
function desceCartao(topo: HTMLElement, cartao: HTMLElement): void {
  const { top, right } = cartao.getBoundingClientRect();
  const nome = $(".nome-local.embaixo", topo)?.getBoundingClientRect();
  const ate = Math.max(topo.getBoundingClientRect().bottom, nome && nome.left < right ? nome.bottom : 0) + VAO;
  if (ate > top) cartao.style.top = `${Math.ceil(ate)}px`;
}

/** Narrower than this the place bar is a column of its own, px. */
const BARRA_MIN = 110;

/** Next to a long car on a narrow screen the place bar takes two rows. */
function desviaDoCarro(barra: HTMLElement): void {
  const carro = caixaDoCarroAqui();
  if (!carro) return;
  const [frente, chao] = telaDeLugar(carro[0] + carro[2], carro[1] + carro[3]);
  const { left, right, top } = barra.getBoundingClientRect();
  if (left < frente + VAO && top < chao) barra.style.maxWidth = `${Math.max(BARRA_MIN, right - frente - VAO)}px`;
}

function renderLugar(topo: HTMLElement): void {
  const pp = protege("hub: próximo passo", proximoPasso);
  const alvo = protege("hub: guia", () => alvoGuia(pp));
  const objetos = protege("hub: objetos", () => camadaObjetos(alvo));
  if (objetos) UI.append(objetos);
  const cartao = pp && protege("hub: cartão", () => cartaoDoPasso(pp));
  if (cartao) {
    // The keyboard's first stop: what to do next comes before all that could be done here.
    UI.prepend(cartao);
    desceCartao(topo, cartao);
    if (objetos) livraSeta(objetos, cartao);
  }
  const barra = barraLocal(alvo === "MAPA");
  UI.append(barra);
  protege("hub: barra do lugar", () => desviaDoCarro(barra));
  if (objetos && mostrando()) separaTags(objetos, UI.querySelectorAll(".topo > .grupo, .passo, .barra-local"));
  aqueceQuadro();
  aqueceCircuito();
  aqueceLugares();
  if (local === "garagem") aqueceOficina();
}

/** Fills the emptied interface layer with the hub: the top bar, then the place's controls or the open window. */
export function renderHub(): void {
  if (!S || ganchos.semHubNaAbertura?.()) return;
  protege("hub: avisos", avisosDoHub);
  // An id that nobody registered shows the plain hub.
  const def = janelaDe(janela);
  if (!def) poeJanela(null);
  const livre = !def;
  const topo = barraDoTopo(livre);
  if (def && !def.palco) topo.classList.add(def.lado ? "sob-lado" : "sob-janela");
  UI.append(topo);
  poeNome(topo);
  if (livre) {
    esqueceJanela();
    renderLugar(topo);
  } else renderJanela();
  piscaCaixa({ cresce: true });
}
