import type { Build } from "../../core";
import { el } from "../../platform";
import { salvar } from "../../save";
import { refresh, toast } from "../../shell";
import { poeLimpo } from "./typed-text";

declare module "../../core/records" {
  interface Build {
    /** Licence plate. */
    placa?: string;
  }
}

/** Three letters, a digit, a letter or digit, two digits. */
export const placaValida = (txt: string): boolean => /^[A-Z]{3}[0-9][A-Z0-9][0-9]{2}$/.test(txt);

const PLACA_PADRAO = "RQB1R26";

export const placaMercosul = (txt?: string): HTMLElement =>
  el(
    "div",
    { class: "placa-br", translate: "no" },
    el("div", null, el("span", null, "BRASIL"), el("i", { role: "img", "aria-label": "Bandeira do Brasil" })),
    el("b", null, txt || PLACA_PADRAO),
  );

/** What of a typed text can stand on a plate. A pasted one may carry the hyphen of older plates. */
const soDePlaca = (s: string): string =>
  s
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, "")
    .slice(0, 7);

/** Typed for that car and not on it yet: whatever else is pressed meanwhile leaves it in the field. */
let digitada: { b: Build; txt: string } | null = null;

/** The plate and the field that changes it. */
export function linhaDaPlaca(b: Build): HTMLElement {
  const campo = el("input", {
    type: "text",
    placeholder: "ABC1D23",
    "aria-label": "Placa",
    autocomplete: "off",
    spellcheck: "false",
    value: digitada?.b === b ? digitada.txt : (b.placa ?? ""),
    oninput: () => {
      if (soDePlaca(campo.value) !== campo.value) poeLimpo(campo, soDePlaca);
      digitada = { b, txt: campo.value };
    },
    onkeydown: (e: KeyboardEvent) => {
      if (e.key === "Enter" && !e.repeat) troca();
    },
  });
  const troca = (): void => {
    const placa = campo.value.toUpperCase();
    if (!placaValida(placa)) {
      toast("Placa no padrão Mercosul: 3 letras, 1 número, 1 letra ou número e 2 números (ex.: RQB1R26).", "pe");
      return;
    }
    b.placa = placa;
    digitada = null;
    salvar();
    toast("Placa trocada", "ok");
    refresh();
  };
  return el(
    "div",
    { class: "fila placa-linha" },
    placaMercosul(b.placa),
    campo,
    el("button", { class: "btn", type: "button", onclick: troca }, "Trocar placa"),
  );
}
