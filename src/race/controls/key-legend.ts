import { el } from "../../core";
import { nomeTecla, OPC } from "../../platform";

/** The key legend shown without touch controls. */
export function textoTeclas(): HTMLElement {
  const { emb, acel, freio, marcha, reduz } = OPC.teclas;
  const entradas: [teclas: string[], faz: string][] = [
    [[nomeTecla(emb)], " embreagem"],
    [[nomeTecla(acel), "↑"], " acelerador"],
    [["1", "–", "9", "0"], " pedal"],
    [[nomeTecla(freio), "↓"], " freio"],
    [[nomeTecla(marcha), "→"], " sobe marcha"],
    [[nomeTecla(reduz), "←"], " reduz"],
    [["P"], " paraquedas"],
    [["I"], " mais dados"],
  ];
  return el(
    "div",
    { class: "teclas" },
    entradas.map(([teclas, faz]) =>
      el(
        "span",
        {},
        teclas.map((t) => (t === "–" ? " – " : el("kbd", {}, t))),
        faz,
      ),
    ),
  );
}
