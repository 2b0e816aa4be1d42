/*
 * Moves through the settings by keyboard: one keydown listener on the window turns Page Up and
 * Page Down into tab changes and arrows into focus moves. The panel is looked up at each press, so
 * the listener can stay installed while no settings are shown. No position is stored: a step
 * starts from the group and control that hold the event's target.
 */
import { $ } from "../../platform";
import { ganchos } from "../../core";
import { modalAberto } from "../../shell";
import { abaAtual, abrirAbaConfig, CFG_ABAS, painelConfig } from "./settings-panel";

const GRUPOS = ".cfg-abas, .cfg-linha, .cfg-botoes, .cfg-pe";
const CONTROLES = "button:not(:disabled), input, textarea";

/**
 * Wraps at both ends: of 4 entries, 3 with step 1 gives 0, and 0 with step -1 gives 3.
 */
const volta = <T>(lista: readonly T[], de: number, passo: number): T =>
  lista[(de + passo + lista.length) % lista.length];

const controles = (grupo: Element): HTMLElement[] => [...grupo.querySelectorAll<HTMLElement>(CONTROLES)];

/** The panel with its tabs, which may stand in the bar of its window. */
const comAbas = (painel: HTMLElement): HTMLElement => painel.closest<HTMLElement>(".janela") ?? painel;

function outraAba(painel: HTMLElement, passo: number): void {
  ganchos.somUi?.("mover");
  abrirAbaConfig(volta(CFG_ABAS, CFG_ABAS.indexOf(abaAtual()), passo).id, painel);
  // Looked up after the change, because opening a tab builds the tab bar anew.
  $('.cfg-abas > [aria-selected="true"]', comAbas(painel))?.focus({ preventScroll: true });
}

/** Arrows walk through the rows, and through the choices of one row. True when the key had a use. */
function anda(area: HTMLElement, alvo: HTMLElement, tecla: string): boolean {
  // Groups without a usable control drop out, so the one stepped into below has something to
  // focus.
  const grupos = [...area.querySelectorAll(GRUPOS)].filter((grupo) => controles(grupo).length > 0);
  const onde = grupos.findIndex((grupo) => grupo.contains(alvo));
  if (onde < 0) return false;
  if (tecla === "ArrowLeft" || tecla === "ArrowRight") {
    const lista = controles(grupos[onde]);
    // False leaves the key to the browser, so left and right keep working inside an input.
    if (alvo.matches("input") || lista.length < 2) return false;
    volta(lista, lista.indexOf(alvo), tecla === "ArrowRight" ? 1 : -1).focus();
    return true;
  }
  const grupo = volta(grupos, onde, tecla === "ArrowDown" ? 1 : -1);
  ($('[aria-pressed="true"], [aria-selected="true"]', grupo) ?? controles(grupo)[0]).focus();
  return true;
}

function navega(e: KeyboardEvent): void {
  const painel = painelConfig();
  if (!painel || ganchos.esperandoTecla?.() || modalAberto() || e.ctrlKey || e.altKey || e.metaKey) return;
  if (e.key === "PageDown" || e.key === "PageUp") {
    e.preventDefault();
    outraAba(painel, e.key === "PageDown" ? 1 : -1);
    return;
  }
  const alvo = e.target as HTMLElement;
  if (!/^Arrow/.test(e.key) || alvo.matches("textarea")) return;
  if (anda(comAbas(painel), alvo, e.key)) e.preventDefault();
}

export const ouveTeclasDaConfig = (): void => window.addEventListener("keydown", navega);
