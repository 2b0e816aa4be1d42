import { musicaVol } from "../../audio";
import { el, type Filho, OPC, salvarOpc } from "../../platform";
import type { Opcoes } from "../../core";
import { segmentado, toast } from "../../shell";

export interface Linha {
  titulo: string;
  texto?: string;
}

/** One option: what it is called, what it does, and its control. */
export function linha({ titulo, texto }: Linha, ...controle: Filho[]): HTMLElement {
  const nome = el("span", { class: "linha-txt" }, el("b", null, titulo), texto && el("small", null, texto));
  return el("div", { class: "linha cfg-linha" }, nome, controle);
}

export const botao = (texto: string, faz: () => void, attr: { id?: string; class?: string } = {}): HTMLElement =>
  el("button", { class: "btn", type: "button", onclick: faz, ...attr }, texto);

/** One choice out of a few, named for whoever can't see its row. */
export function escolha<T>(
  titulo: string,
  opcoes: readonly (readonly [valor: T, rotulo: string])[],
  atual: T,
  muda: (valor: T) => void,
): HTMLElement {
  const grupo = segmentado(opcoes, atual, muda);
  grupo.setAttribute("aria-label", titulo);
  return grupo;
}

let avisou = false;

/** Stores the options; a device without room keeps them only while the page is open, and the player is told once. */
export function guardaOpcoes(): void {
  const guardou = salvarOpc();
  if (!guardou && !avisou)
    toast("As opções valem só até fechar o jogo: o armazenamento está cheio ou bloqueado.", "pe");
  avisou = !guardou;
}

/** A row that keeps its choice in the player's options. */
export const opcao = <K extends keyof Opcoes>(
  o: Linha,
  chave: K,
  opcoes: readonly (readonly [valor: Opcoes[K], rotulo: string])[],
  refaz: () => void,
  depois?: () => void,
): HTMLElement =>
  linha(
    o,
    escolha(o.titulo, opcoes, OPC[chave], (valor) => {
      OPC[chave] = valor;
      guardaOpcoes();
      depois?.();
      refaz();
    }),
  );

export const LIGA = [
  [1, "Ligado"],
  [0, "Desligado"],
] as const;

/** A volume: it applies at each movement, and the drag goes on. */
export function volume(
  titulo: string,
  chave: "vol" | "volMotor" | "volUi" | "volMusica",
  depois?: () => void,
): HTMLElement {
  const numero = el("output", { class: "num cfg-num" }, OPC[chave]);
  const barra = el("input", {
    type: "range",
    min: 0,
    max: 100,
    value: OPC[chave],
    "aria-label": titulo,
    oninput: () => {
      OPC[chave] = Number(barra.value);
      barra.style.setProperty("--pos", `${barra.value}%`);
      numero.textContent = barra.value;
      guardaOpcoes();
      musicaVol();
      depois?.();
    },
  });
  barra.style.setProperty("--pos", `${OPC[chave]}%`);
  return linha({ titulo }, el("span", { class: "cfg-barra" }, barra, numero));
}
