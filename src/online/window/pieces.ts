import { el, type Filho } from "../../platform";

export type Tom = "" | "ok" | "al" | "pe" | "tb";

/** A short word, what it is about, and what one can do. */
export const aviso = (rotulo: string, texto: Filho, tom: Tom = "", ...mais: Filho[]): HTMLElement =>
  el(
    "div",
    { class: `aviso onl-aviso ${tom}`.trim() },
    el("span", { class: `chip ${tom}`.trim() }, rotulo),
    el("div", { class: "onl-aviso-txt" }, texto),
    mais,
  );

interface OpcoesDoBotao {
  /** The action that matters most on the screen. */
  pri?: boolean;
  /** A further style class. */
  cls?: string;
  /** Submits its form instead of calling `fn`. */
  submit?: boolean;
  id?: string;
  title?: string;
  off?: boolean;
}

/** An account's action is under way: nothing else may be pressed. */
let ocupado = false;
export const contaOcupada = (): boolean => ocupado;
export const poeContaOcupada = (v: boolean): void => {
  ocupado = v;
};

/** A button of the Online window. */
export const bt = (rotulo: Filho, fn: (() => void) | null, o: OpcoesDoBotao = {}): HTMLButtonElement =>
  el(
    "button",
    {
      class: ["btn", o.pri && "pri", o.cls].filter(Boolean).join(" "),
      type: o.submit ? "submit" : "button",
      id: o.id,
      title: o.title,
      disabled: !!o.off || ocupado,
      onclick: o.submit ? null : fn,
    },
    rotulo,
  );
