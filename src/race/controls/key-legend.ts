import { el, nomeTecla, OPC } from "../../platform";
import type { Sim } from "../../sim";

/** The key legend shown without touch controls; an automatic has no clutch, at most the lock that holds it on the line. */
export function textoTeclas({ cx }: Pick<Sim, "cx">): HTMLElement {
  const { emb, acel, freio, marcha, reduz } = OPC.teclas;
  const entradas: [teclas: string[], faz: string][] = [
    [[nomeTecla(emb)], cx.trava ? " trava" : " embreagem"],
    [[nomeTecla(acel), "↑"], " acelerador"],
    [["1", "–", "9", "0"], " pedal"],
    [[nomeTecla(freio), "↓"], " freio"],
    [[nomeTecla(marcha), "→"], " sobe marcha"],
    [[nomeTecla(reduz), "←"], " reduz"],
    [["P"], " paraquedas"],
    [["I"], " mais dados"],
  ];
  if (cx.conv && !cx.trava) entradas.shift();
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
