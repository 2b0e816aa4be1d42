/*
 * Shows the chat's channels as tabs with their unread counts. Picking one resets the status
 * message and redraws the chat; new counts only swap the bar of tabs.
 */
import { ganchos } from "../../core";
import { $ } from "../../platform";
import { barraDeAbas, guardaFoco, semDedo } from "../../shell";
import { redesenha } from "../window/window";
import { CH, canaisDisponiveis } from "./chat";
import { voltaAoFim } from "./message-list";

function escolhe(canal: string): void {
  Object.assign(CH, { canal, msg: "", tipo: "" });
  voltaAoFim();
  ganchos.somUi?.("mover");
  redesenha(true);
}

/** Who has only the general channel needs no tabs. */
export function canais(): HTMLElement | null {
  const todos = canaisDisponiveis();
  if (todos.length < 2) return null;
  const rotulos = todos.map(([nome, rotulo]) => {
    // The open channel never shows a count. Another one with 3 unread becomes "name (3)", and with
    // 0 just the name.
    const n = nome === CH.canal ? 0 : (CH.conversas.get(nome)?.naoLidas ?? 0);
    return [nome, n ? `${rotulo} (${n})` : rotulo] as const;
  });
  return barraDeAbas(rotulos, CH.canal, escolhe);
}

/** The counts follow while the player reads another channel. */
export const refazCanais = (): void =>
  semDedo(() => {
    const abas = $(".chat-lado > .abas");
    const novas = abas && canais();
    // Stops when the chat isn't on the screen or when one channel is left.
    if (!novas) return;
    // Taken before the swap, since replacing the tabs would lose the focus inside them.
    const devolveFoco = guardaFoco(abas.parentElement!);
    abas.replaceWith(novas);
    devolveFoco();
  });
