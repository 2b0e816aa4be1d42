import { modal, modalSemPedido } from "./ui/dialog";
import { BRANCO_MS, fazComTelas, $, el, Plataforma, refazArtes, RQ_MEM } from "../platform";
import { ganchos, semTrabalhos } from "../core";
import { ajustaTela } from "./surface";
import { RQPalco } from "./title-stage";
import { toast } from "./ui";
import { guardaFoco } from "./ui/kept-focus";
import { ignoraToques } from "./ui/press-guard";
import { corridaAberta, quandoLivre, semDedo } from "./whereabouts";

export type Modo = "titulo" | "novo" | "creditos" | "opcoes" | "online" | "cena" | "hub" | "corrida";

/** The arguments a hub window was opened with; every window reads its own keys. */
export type ArgsJanela = Record<string, unknown>;

/** The current screen. */
export let modo: Modo = "titulo";
export const poeModo = (m: Modo): void => {
  modo = m;
};

/** Id of the open hub window. */
export let janela: string | null = null;
export const poeJanela = (id: string | null): void => {
  janela = id;
};

export let janelaArgs: ArgsJanela = {};
export const poeJanelaArgs = (a: ArgsJanela): void => {
  janelaArgs = a;
};

/** The interface layer, emptied and refilled by `renderUI`; rooms append their overlays to it. */
export let UI: HTMLElement = null!;

/** The screen that the settings return to. */
export let voltaOpcoes: Modo = "titulo";
export const poeVoltaOpcoes = (m: Modo): void => {
  voltaOpcoes = m;
};

/** Scrollable areas that stay where they were when the interface is rebuilt. */
export const AREAS_ROLAM = [
  ".jan-corpo",
  ".cfg-lista",
  ".sobre-corpo",
  ".site-main",
  ".site-col",
  ".ecu",
  ".site-lado",
  ".ofx-rail",
  ".ofx-painel",
  ".ofx-largo",
  ".garagem-vagas",
  ".carro-detalhe",
  ".dino-lado",
  ".dino-dock-corpo",
  ".dino-aula",
  ".dino-rel-corpo",
  ".carrinho",
  ".pre",
  ".circ-trilho",
  ".circ-corpo",
  ".vp-linhas",
  ".menu-hub",
  ".result .corpo",
  ".onl-cols",
] as const;

/** The hub has been laid out by then, ms. */
const ANTES_DAS_DICAS = 60;

/** The platform was last asked to keep the screen on. */
let acesa = false;

/** Switches to a screen; an open hub window survives only a switch to the hub. A race that stands isn't left. */
export function irModo(m: Modo): void {
  if (m !== "corrida" && corridaAberta()) return;
  modo = m;
  if (m !== "hub") janela = null;
  renderUI();
}

/** Opens a hub window. A race that stands isn't left for one. */
export function abrir(app: string, args: ArgsJanela = {}): void {
  if (corridaAberta()) {
    if (ganchos.estadoCorrida?.()?.box)
      toast("Isso fica na garagem. Aqui no box dá para acertar pneu, alimentação e largada.", "al");
    return;
  }
  if (app !== "dyno") ganchos.largaRelatorioDino?.();
  if (app === "modulo" && janela !== "modulo") ganchos.ecuRefZera?.();
  modo = "hub";
  janela = app;
  janelaArgs = args;
  ganchos.somUi?.("ok");
  renderUI();
}

export function fecharJanela(): void {
  janela = null;
  janelaArgs = {};
  ganchos.largaRelatorioDino?.();
  ganchos.paraDino?.();
  renderUI();
}

/** The player leaves a window. One that was opened with the argument `volta` gives way to the window of that name. */
export function sairDaJanela(): void {
  const { volta } = janelaArgs;
  if (typeof volta === "string") abrir(volta);
  else fecharJanela();
}

const MONTA: Record<Modo, () => void> = {
  titulo: () => ganchos.renderTitulo?.(),
  novo: () => ganchos.renderNovo?.(),
  creditos: () => ganchos.renderCreditos?.(),
  opcoes: renderOpcoes,
  online: () => ganchos.Online?.renderTitulo?.(),
  cena: () => ganchos.renderCenaUI?.(),
  hub: () => {
    ganchos.renderHub?.();
    setTimeout(() => ganchos.dicasDaTela?.(), ANTES_DAS_DICAS);
  },
  corrida: () => ganchos.renderCorridaUI?.(),
};

let outraVez = 0;

/** What was on the screen before. */
let telaAntes = "";

/** The second half of a double press would go through a window that closed, and into one that opened. */
function estranhaTelaNova(): void {
  const agora = `${modo}:${janela}`;
  if (agora !== telaAntes) ignoraToques();
  telaAntes = agora;
}

/** Rebuilds the whole interface layer for the current screen. */
export function renderUI(): void {
  const emCorrida = modo === "corrida";
  if (emCorrida !== acesa) {
    acesa = emCorrida;
    void Plataforma.telaAcesa(emCorrida);
  }
  UI.textContent = "";
  const corpo = document.body.classList;
  const mudou = corpo.contains("em-corrida") !== emCorrida;
  corpo.toggle("em-corrida", emCorrida);
  // In portrait the canvas covers the window in a race and shows all of itself elsewhere.
  if (mudou && window.innerWidth < window.innerHeight) ajustaTela();
  corpo.toggle("em-cena", modo === "cena");
  const c = emCorrida ? ganchos.estadoCorrida?.() : null;
  corpo.toggle("com-resultado", !!c && c.fase === "fim" && !c.faixa && c.resultado);
  corpo.toggle("no-lobby", c?.fase === "lobby");
  UI.className = "camada livre";
  clearTimeout(outraVez);
  monta(MONTA[modo]);
  estranhaTelaNova();
}

/** Pictures that the device had no memory for are taken again. */
function monta(parte: () => void): void {
  if (fazComTelas(parte).inteiro) return;
  clearTimeout(outraVez);
  outraVez = window.setTimeout(repinta, BRANCO_MS + 100);
}

/** Fills an element of the interface in a turn of its own, unless the interface was rebuilt before. */
export const montaEmSeguida = (onde: HTMLElement, parte: () => void): void =>
  void setTimeout(() => onde.isConnected && monta(parte));

/** The settings opened from the title: a light card over its blurred backdrop. */
function renderOpcoes(): void {
  const fundo = ganchos.fundoTitulo?.({ desfoca: true });
  const corpo = el("div", { class: "cfg-corpo" });
  UI.append(
    ...(fundo ? [fundo] : []),
    el(
      "div",
      { class: "cartao cfg-cartao claro" },
      el(
        "div",
        { class: "fila" },
        el("h2", null, "Configurações"),
        el("span", { class: "espaco" }),
        el(
          "button",
          { id: "cfg-voltar", class: "btn pri", type: "button", onclick: () => ganchos.abrirTitulo?.() },
          "Voltar",
        ),
      ),
      corpo,
    ),
  );
  ganchos.renderConfig?.(corpo);
  RQPalco.todos();
}

/** Like `renderUI`, but scrolled areas stay where they were and the keyboard stays on its control. */
export function refresh(): void {
  if (!UI || ganchos.refazModuloExp?.()) return;
  const areas = () => AREAS_ROLAM.map((seletor) => [...UI.querySelectorAll(seletor)]);
  const antes = areas().map((lista) => lista.map((e) => [e.scrollTop, e.scrollLeft] as const));
  const devolveFoco = guardaFoco(UI);
  renderUI();
  areas().forEach((lista, a) => {
    lista.forEach((e, i) => {
      const [topo, lado] = antes[a][i] ?? [0, 0];
      if (topo) e.scrollTop = topo;
      if (lado) e.scrollLeft = lado;
    });
  });
  devolveFoco();
}

/**
 * Canvases in the interface, and pictures taken of lost ones, stay blank after the device gave its canvases back. A
 * form keeps what was typed into it and paints its pictures again by itself.
 */
function repinta(): void {
  const formulario = UI.querySelector("form");
  if (formulario) formulario.dispatchEvent(new Event("input"));
  else if (UI.hasChildNodes()) semDedo(refresh);
}

export function instalaTelas(): void {
  UI = $("#ui")!;
  ganchos.modal = modal;
  ganchos.modalQuandoLivre = (...dialogo) => quandoLivre(() => modalSemPedido(...dialogo));
  ganchos.redesenhaTextos = () => {
    // Signs and displays are painted with their words; a picture under way still needs the old ones.
    let refeitas = false;
    semTrabalhos(() => {
      refazArtes(true);
      semDedo(refresh);
      refeitas = true;
    });
    if (!refeitas) semDedo(refresh);
  };
  ganchos.modoDaTela = () => modo;
  // After the caches of painted art, which are emptied first.
  RQ_MEM.aoPerder.push(repinta);
}
