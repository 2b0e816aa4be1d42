import { ganchos } from "../../core";
import { type AcaoTecla, mudarTecla } from "../../platform";
import { toast } from "../../shell";
import { guardaOpcoes } from "./option-rows";
import { renderConfig } from "./settings-panel";

/** The action that waits for its new key, and the panel that asked. */
export let esperandoTecla: { acao: AcaoTecla; box: HTMLElement } | null = null;

export const cancelaCaptura = (): void => {
  esperandoTecla = null;
};

/** The action being bound. A panel that has left the page asks no more. */
export function capturaDe(): AcaoTecla | null {
  if (esperandoTecla && !esperandoTecla.box.isConnected) cancelaCaptura();
  return esperandoTecla?.acao ?? null;
}

/** A second press on the same button gives up: a phone has no key to press. */
export function comecaCaptura(acao: AcaoTecla, box: HTMLElement): void {
  esperandoTecla = capturaDe() === acao ? null : { acao, box };
  renderConfig(box);
}

/** Keys without a name of their own: the next one counts. */
const SEM_NOME = ["Dead", "Unidentified", "Process"];

function captura(e: KeyboardEvent): void {
  const acao = capturaDe();
  if (!acao || !esperandoTecla) return;
  e.preventDefault();
  e.stopImmediatePropagation();
  // The key that pressed the button is still held.
  if (e.repeat || SEM_NOME.includes(e.key)) return;
  const { box } = esperandoTecla;
  cancelaCaptura();
  if (e.key !== "Escape") {
    const aviso = mudarTecla(acao, e.key.length === 1 ? e.key.toLowerCase() : e.key);
    guardaOpcoes();
    if (aviso) toast(aviso, aviso.includes("passou") ? "al" : "pe");
  }
  renderConfig(box);
}

/** Ahead of every other key handler of the game. */
export function ouveCaptura(): void {
  ganchos.esperandoTecla = () => capturaDe() !== null;
  window.addEventListener("keydown", captura, true);
}
