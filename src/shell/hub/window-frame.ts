import { $, el, fill } from "../../platform";
import { S, brl } from "../../core";
import { janela, montaEmSeguida, sairDaJanela, UI } from "../screens";
import { protege } from "../frame-loop";
import { janelaDe } from "./windows";

/** Id of the window drawn last: a new one slides in, a rebuilt one stands still. */
let naTela: string | null = null;

export const esqueceJanela = (): void => {
  naTela = null;
};

/** Adds the open window to the interface layer. */
export function renderJanela(): void {
  const def = janelaDe(janela);
  if (!def) return;
  const tit = typeof def.tit === "function" ? def.tit() : def.tit;
  const entra = naTela !== janela && "entra";
  naTela = janela;

  if (def.propria) {
    protege("hub: " + tit, () => def.render(UI));
    return;
  }
  if (def.palco) {
    const palco = el("div", { class: classes("palco", def.cls), role: "region", "aria-label": tit });
    UI.append(palco);
    protege("hub: " + tit, () => def.render(palco));
    return;
  }
  const corpo = el("div", { class: classes("jan-corpo", def.semPad && "sem-pad") });
  UI.append(
    el(
      "div",
      { class: classes("janela", "termina", def.lado && "lado", def.cls, entra), role: "dialog", "aria-label": tit },
      el(
        "header",
        { class: "jan-topo" },
        el("h2", null, tit),
        el("small", { id: "jan-sub", class: "mut" }),
        el("button", { class: "btn icone sai", type: "button", "aria-label": "Fechar", onclick: sairDaJanela }, "✕"),
      ),
      corpo,
    ),
  );
  // A window that fails can still be closed.
  const enche = (): void => void protege("hub: " + tit, () => def.render(corpo));
  // While a new one slides in nobody sees yet what it holds.
  if (entra) montaEmSeguida(corpo, enche);
  else enche();
}

/** Up to this height a window has none to spare for a row of tabs, px. */
const ALTURA = 520;

/**
 * The tabs over a window's contents, to be put there; on a lying phone they go into its title bar instead, which leaves
 * the height to the contents.
 */
export function abasDaJanela(corpo: HTMLElement, abas: HTMLElement): HTMLElement | null {
  const barra = window.innerHeight <= ALTURA ? corpo.previousElementSibling : null;
  const titulo = barra && $("h2", barra);
  if (!titulo) return abas;
  // Some windows fill only their contents anew.
  $(".abas", barra)?.remove();
  titulo.after(abas);
  $('.sel, [aria-selected="true"]', abas)?.scrollIntoView({ block: "nearest" });
  return null;
}

/** The title bar of the open window shows the cash, for windows where something is sold. */
export function mostraCaixa(): void {
  const barra = $("#jan-sub");
  if (barra) fill(barra, el("span", { class: "num jan-caixa" }, brl(S.money)));
}

const classes = (...nomes: (string | false | undefined)[]): string => nomes.filter(Boolean).join(" ");
