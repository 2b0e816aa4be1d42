import { $ } from "../../platform";
import { ganchos, S, extensivel } from "../../core";
import { avisosDoHub } from "../../save";
import { janela, poeJanela, protege, UI, telaDeLugar, esqueceJanela, renderJanela, janelaDe, local } from "../../shell";
import { aqueceOficina } from "../../workshop";
import { camadaObjetos, livraSeta, separaTags } from "./object-layer";
import { caixaAVista } from "./objects";
import { barraLocal } from "./place-bar";
import { aqueceLugares } from "./place-warm-up";
import { mostrando } from "./show-objects";
import { piscaCaixa } from "./status-block";
import { cartaoDoPasso } from "./step-card";
import { barraDoTopo } from "./top-bar";
import { mostraSaida } from "./way-out";
import { textosEmDia } from "../../i18n";

/** Between the top bar's controls and what stands near them, px. */
const VAO = 6;

/** The place's name stands in the middle of the screen, else between the buttons, smaller if need be, else below them. */
function poeNome(topo: HTMLElement): void {
  const nome = $(".nome-local", topo);
  if (!nome) return;
  const [esquerda, direita] = topo.querySelectorAll(".grupo");
  const de = esquerda.getBoundingClientRect().right + VAO;
  const ate = direita.getBoundingClientRect().left - VAO;
  const { left, right } = nome.getBoundingClientRect();
  if (left >= de && right <= ate) return;
  const cabe = (): boolean => nome.offsetWidth <= ate - de;
  nome.classList.toggle("menor", !cabe());
  if (cabe()) nome.style.left = `${(de + ate) / 2 - topo.getBoundingClientRect().left}px`;
  else nome.classList.replace("menor", "embaixo");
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

/** Beside the car, or who one came to see, the place bar takes more rows, if it covers less of them then. */
function desviaDaVista(barra: HTMLElement): void {
  const vista = caixaAVista();
  if (!vista) return;
  const [x, y, w, h] = vista;
  const [fim, chao] = telaDeLugar(x + w, y + h);
  const cobre = (): number => {
    const { left, top } = barra.getBoundingClientRect();
    return Math.max(0, fim + VAO - left) * Math.max(0, chao - top);
  };
  const antes = cobre();
  if (!antes) return;
  barra.style.maxWidth = `${Math.max(BARRA_MIN, barra.getBoundingClientRect().right - fim - VAO)}px`;
  if (cobre() > antes) barra.style.maxWidth = "";
}

/** Works out, between the frames, what the next press may ask for. Other rooms add their windows. */
export const aqueceHub = extensivel((): void => {
  aqueceLugares();
  if (local === "garagem") aqueceOficina();
});

function renderLugar(topo: HTMLElement): void {
  const pp = protege("hub: próximo passo", () => ganchos.proximoPasso?.());
  const alvo = protege("hub: guia", () => ganchos.alvoGuia?.(pp) ?? null);
  const aqui = pp?.local === local ? () => ganchos.irAoPasso?.(pp) : undefined;
  const objetos = protege("hub: objetos", () => camadaObjetos(alvo, aqui));
  if (objetos) UI.append(objetos);
  const cartao = pp && protege("hub: cartão", () => cartaoDoPasso(pp));
  if (cartao) {
    // The keyboard's first stop: what to do next comes before all that could be done here.
    UI.prepend(cartao);
    textosEmDia();
    desceCartao(topo, cartao);
    if (objetos) livraSeta(objetos, cartao);
  }
  const barra = barraLocal(pp?.local !== local, alvo === "MAPA");
  UI.append(barra);
  textosEmDia();
  protege("hub: barra do lugar", () => desviaDaVista(barra));
  if (objetos && mostrando()) separaTags(objetos, UI.querySelectorAll(".topo > .grupo, .passo, .barra-local"));
  aqueceHub();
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
  textosEmDia();
  poeNome(topo);
  if (livre) {
    esqueceJanela();
    renderLugar(topo);
  } else renderJanela();
  piscaCaixa({ cresce: true });
  protege("hub: saída", mostraSaida);
}
