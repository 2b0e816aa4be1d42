/*
 * Builds the nitrous controls, an arm switch and a fire button, for touch and for keys with mouse,
 * and paints their state. Presses go out to the driver through `armarNitro` and `nitroAperta`. The
 * state comes back by another way: `pintaNitro` reads the current race and writes to whatever
 * controls it finds in the document by class. The builders therefore keep no list of their
 * elements, and controls have to be in the page before they can be painted.
 */
import { $, el, type Filho } from "../../platform";
import { botaoDeToque } from "../controls/touch-buttons";
import { race } from "../state";
import { segueDedos } from "../controls/touch-fingers";
import { fmt1 } from "../../core";
import { psiUtil } from "../../sim";
import { armarNitro, nitroAperta } from "./driver";
import { type EstadoChave, estadoChaveNitro, rotuloDisparo, TXT_EST_NITRO } from "../../powertrain";
import { tr } from "../../i18n";

/** A control that acts while at least one finger is on it. */
export function seguraNitro(
  botao: HTMLButtonElement,
  touch: boolean,
  liga: () => void,
  desliga: () => void,
): HTMLButtonElement {
  // Fingers are kept by id, so that with two on the button lifting one doesn't let go.
  const dedos = new Set<string>();
  const tira = (sai: (dedo: string) => boolean): void => {
    const antes = dedos.size;
    for (const dedo of dedos) if (sai(dedo)) dedos.delete(dedo);
    // Lets go only when the last finger leaves. Without `antes`, a clean-up on an untouched button
    // would call `desliga` as well.
    if (antes && !dedos.size) desliga();
  };
  segueDedos(botao, touch, {
    desce(dedo) {
      dedos.add(dedo);
      // Runs for each finger that comes down, also while another holds, so `liga` has to bear
      // being repeated.
      liga();
    },
    sobe: (dedo) => tira((d) => d === dedo),
    // Drops fingers that are no longer alive, whose lifting may never have been reported;
    // otherwise the button could stay held.
    limpa: (vivo) => tira((d) => !vivo(d)),
  });
  return botao;
}

/** Held, it fires; before the launch it purges the line. */
export function botaoDisparoNitro(touch: boolean, classe: string): HTMLButtonElement {
  const botao = botaoDeToque(
    classe,
    "Disparo do nitro (óxido nitroso)",
    el("i", { class: "nx-n2o" }, "N₂O"),
    el("small", { class: "nx-txt" }, "NITRO"),
  );
  botao.title = "Disparo do nitro: antes da largada, purga; no modo Botão, segure (tecla N)";
  return seguraNitro(
    botao,
    touch,
    () => {
      nitroAperta(true);
      // This class follows the fingers alone. The state of the kit goes into `data-nx`, which
      // `pintaNitro` writes.
      botao.classList.add("on");
    },
    () => {
      nitroAperta(false);
      botao.classList.remove("on");
    },
  );
}

/** The guarded switch that arms the kit. */
export function chaveArmarNitro(touch: boolean, classe: string): HTMLButtonElement {
  const chave = botaoDeToque(
    classe,
    "Armar o nitro",
    el("i", { class: "nx-luz" }),
    el("span", { class: "nx-chave" }, el("i", { class: "nx-haste" })),
    el("small", { class: "nx-txt" }, "ARMAR"),
  );
  chave.title = "Chave de armar o nitro (Shift+N)";
  chave.setAttribute("role", "switch");
  chave.setAttribute("aria-checked", "false");
  segueDedos(chave, touch, { desce: () => void armarNitro() });
  // The pointer handling above doesn't cover the keyboard, so a focused switch takes Enter and
  // Space here.
  chave.addEventListener("keydown", (e) => {
    if (e.key !== "Enter" && e.key !== " ") return;
    // Space is the clutch to everybody else.
    e.preventDefault();
    // Keeps the key from handlers further up the page, where Space would also work the clutch.
    e.stopPropagation();
    // A held key repeats, and each repeat would work the switch again.
    if (!e.repeat) armarNitro();
  });
  return chave;
}

/** Arm switch and fire button among the touch controls. */
export function botaoNitroToque(touch: boolean): HTMLElement[] {
  // Waits until the caller has had its turn to put the buttons into the page: the painter searches
  // the document and wouldn't find them yet. It is forced, since the new buttons are blank even if
  // the state is the one last painted.
  setTimeout(() => pintaNitro(true));
  return [chaveArmarNitro(touch, "t-armar"), botaoDisparoNitro(touch, "t-nitro")];
}

const tecla = (nome: string): HTMLElement => el("kbd", null, nome);

/** The same two controls, for whoever drives with keys and mouse. */
export function painelNitroPc(): HTMLElement {
  const chave = chaveArmarNitro(false, "nx-armar");
  // Makes the switch reachable with Tab; its key handler needs the focus.
  chave.tabIndex = 0;
  return el(
    "div",
    { class: "nitro-pc", role: "group", "aria-label": "Nitro" },
    el("div", { class: "nx-topo" }, el("b", null, "NITRO"), el("span", { class: "nx-psi" })),
    el("div", { class: "nx-botoes" }, chave, botaoDisparoNitro(false, "nx-disparo")),
    el("div", { class: "nx-dica teclas" }, tecla("N"), " disparo ", tecla("Shift"), "+", tecla("N"), " armar"),
  );
}

const todos = (seletor: string): Iterable<HTMLElement> => document.querySelectorAll<HTMLElement>(seletor);

const escreve = (onde: HTMLElement, texto: Filho): void => {
  const rotulo = $(".nx-txt", onde);
  if (rotulo) rotulo.textContent = String(texto);
};

/**
 * A switch that is off shows "desarmado", whatever state is passed in. The touch version then
 * reads "ARMAR", the action, instead of the state.
 */
function pintaChave(chave: HTMLElement, estado: EstadoChave, ligado: boolean): void {
  const mostra = ligado ? estado : "desarmado";
  chave.dataset["nx"] = mostra;
  chave.setAttribute("aria-checked", String(ligado));
  chave.setAttribute("aria-label", `Chave de armar o nitro: ${tr(TXT_EST_NITRO[mostra]).toLowerCase()}`);
  escreve(chave, !ligado && chave.classList.contains("t-armar") ? "ARMAR" : TXT_EST_NITRO[mostra]);
}

/** What the controls show, and one of them: the page may have been rebuilt since. */
let nitroPintado = "";
let pintado: Element | null = null;

/** Shows the state of the nitrous on its controls, when it changed. */
export function pintaNitro(forca = false): void {
  const R = race;
  const n = R?.s.nos;
  const estado = estadoChaveNitro(R);
  if (!R || !n || !estado) return;
  const psi = psiUtil(n);
  const disparo = rotuloDisparo(R.s);
  // Everything that should cause a repaint goes into this key. Pressure counts in steps of ten:
  // 838 and 843 psi both give 84 and change nothing, 846 gives 85. The exact psi and the kg shown
  // are thus refreshed only along with such a step or another change.
  const chave = `${estado} ${n.ligado} ${disparo} ${Math.round(psi / 10)}`;
  // An equal key isn't enough: if the remembered button has left the page, its replacement still
  // has to be painted.
  if (!forca && chave === nitroPintado && pintado?.isConnected) return;
  nitroPintado = chave;

  for (const e of todos(".t-armar, .nx-armar")) pintaChave(e, estado, n.ligado);
  for (const e of todos(".t-nitro, .nx-disparo")) {
    e.dataset["nx"] = estado;
    escreve(e, disparo);
    // Remembers the last fire button painted, as the witness for the check above.
    pintado = e;
  }
  for (const e of todos(".nitro-pc")) {
    e.dataset["nx"] = estado;
    const linha = $(".nx-psi", e);
    // The mass is held at zero, so the display can't show a negative amount.
    if (linha) linha.textContent = `${Math.round(psi)} psi · ${fmt1(Math.max(0, n.kg))} kg · ${n.shot} cv`;
  }
}
