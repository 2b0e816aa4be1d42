import { extensivel, ganchos, type Race, S } from "../../core";
import { el, type Filho, Plataforma } from "../../platform";
import {
  abrir as abrirJanela,
  fecharJanela,
  irModo,
  janela,
  janelaArgs,
  JANELAS,
  modalAberto,
  modo,
  noJogo,
  renderUI,
  UI,
} from "../../shell";
import type { Sim } from "../../sim";
import { enquantoChega } from "./arrival";

export const aberta = (): boolean => modo === "online" || (modo === "hub" && janela === "online");

/** Tells the player why the window stays closed. */
export const semInternet = (): boolean => Plataforma.semInternet("O online (conta, ranking, racha e salas)");

/** Shows the window on a tab, over the hub or from the title. */
export function mostra(aba: string | undefined): void {
  if (modo === "hub" && janela === "online") {
    janelaArgs["aba"] = aba;
    renderUI();
  } else if (S && noJogo()) abrirJanela("online", { aba });
  else irModo("online");
}

export function fechar(): void {
  if (modo === "online") ganchos.abrirTitulo?.();
  else fecharJanela();
}

/** The window's frame, with what its bar carries besides the name. */
export const quadro = (naBarra: Filho, corpo: HTMLElement): HTMLElement =>
  el(
    "section",
    { class: "janela termina onl", role: "dialog", "aria-label": "Online" },
    el(
      "header",
      { class: "onl-barra" },
      el("h2", null, "Online"),
      naBarra,
      el("button", { class: "btn icone sai", type: "button", "aria-label": "Fechar", onclick: fechar }, "✕"),
    ),
    corpo,
  );

/** The tab that was asked for at the title; a hub window keeps its own. */
let pedida: string | undefined;

function abrir(aba?: string): void {
  if (semInternet()) return;
  pedida = aba;
  mostra(aba);
}

/** What the window shows until the rest has arrived and draws it. */
function vazia(onde: HTMLElement): void {
  const chegou = (): void => ganchos.Online!.abrir!(modo === "hub" ? (janelaArgs["aba"] as string) : pedida);
  onde.append(quadro(el("div", { class: "onl-abas" }), el("div", { class: "onl-corpo" }, enquantoChega(chegou))));
}

/** The screen that the title leads to: the hub's window in front of the title's picture. */
function renderTitulo(): void {
  const fundo = ganchos.fundoTitulo?.({ desfoca: true });
  if (fundo) UI.append(fundo);
  JANELAS["online"].render(UI);
}

/** A record run. Others have taken hold of this by the time that the ranking arrives, and takes it. */
export const aoRecorde = extensivel((_R: Race, _s: Sim, _rt: number | null): void => {});

export function instalaPortaDaJanela(): void {
  ganchos.Online = { abrir, renderTitulo, recorde: aoRecorde };
  JANELAS["online"] = { tit: "Online", render: vazia, propria: true };
  if (typeof document === "undefined") return;
  window.addEventListener("keydown", (e) => {
    if (e.key !== "Escape" || modo !== "online" || modalAberto()) return;
    e.preventDefault();
    if (!e.repeat) fechar();
  });
}
