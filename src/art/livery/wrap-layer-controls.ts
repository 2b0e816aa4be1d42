/*
 * Builds the controls for the selected layer, one set for a classic pattern and another for a
 * stamp. A control shows the value the layer had when it was drawn and hands a new one to
 * ed.troca, which writes it into a copy of the layer, cleans and saves the wrap and redraws the
 * editor, controls included. Typed text is the exception: it waits in PLOT_UI.digitado until it is
 * used or another change takes it along.
 */
import { seOnline, clamp } from "../../core";
import { el, type Filho } from "../../platform";
import { comSentido } from "../../i18n";
import { segmentado, stepper, toast } from "../../shell";
import { LOGOS_PLOT, type LogoPlot } from "./sponsor-logos";
import { poeLimpo } from "./typed-text";
import { type Edicao, PLOT_UI } from "./wrap-edit";
import { imagemDoLogo, resumoCamada } from "./wrap-layer-list";
import type { CamadaCarimbo, CamadaClassica, CamadaPlot } from "./wrap-layers";
import { temPalavrao, textoPlotLimpo } from "./wrap-text";
import {
  CORES_PLOT,
  ESTILOS_NUM_PLOT,
  FORMAS_PLOT,
  LADOS_PLOT,
  MODELOS_PLOT,
  PLOT_ESPELHA,
  PLOT_LIM,
  PLOT_TXT_MAX,
} from "./wrap-tables";

/**
 * Sprite pixels that a layer moves with one press of an arrow.
 */
const PASSO = 6;

/** One choice out of a table of ids and names, written into the layer. */
const opcoes = <T extends string>(
  tabela: Readonly<Record<T, string>>,
  atual: T,
  campo: string,
  ed: Edicao,
): HTMLElement => segmentado(Object.entries(tabela) as [T, string][], atual, (v) => ed.troca({ [campo]: v }, null));

/**
 * Writes the opposite of the value it was drawn with and doesn't read the box. The two agree
 * because a change redraws the editor with the new value.
 */
const marca = (rotulo: string, ligada: boolean, campo: string, ed: Edicao): HTMLElement =>
  el(
    "label",
    { class: "marca" },
    el("input", { type: "checkbox", checked: ligada, onchange: () => ed.troca({ [campo]: !ligada }) }),
    rotulo,
  );

const paleta = (rotulo: string, campo: "c1" | "c2", L: CamadaPlot, ed: Edicao): HTMLElement =>
  el(
    "div",
    { class: "plot-paleta", role: "group", "aria-label": rotulo },
    el("span", { class: "mut" }, rotulo),
    el(
      "div",
      null,
      Object.entries(CORES_PLOT).map(([id, cor]) => {
        const nome = id.replace("_", " ");
        return el("button", {
          class: "btn",
          type: "button",
          title: nome,
          "aria-label": `${rotulo}: ${nome}`,
          "aria-pressed": String(L[campo] === id),
          style: { "--tinta": cor },
          // With no sound given, muda falls back to "ok": an undefined argument takes the default,
          // while the null that other controls pass keeps it silent.
          onclick: () => ed.troca({ [campo]: id }),
        });
      }),
    ),
  );

const controlesClassicos = (L: CamadaClassica, ed: Edicao): Filho => [
  el(
    "p",
    { class: "mut" },
    "A plotagem que o carro já tinha, do jeito que estava. Dá para trocar o modelo, as cores e a altura, ou somar camadas novas por cima.",
  ),
  opcoes(MODELOS_PLOT, L.m, "m", ed),
  paleta("Cor 1", "c1", L, ed),
  paleta("Cor 2", "c2", L, ed),
  stepper(
    "Posição",
    null,
    () => L.dx,
    (dx) => ed.troca({ dx }, null),
    {
      min: -3,
      max: 3,
      step: 1,
      // Only steps above zero need their sign added: 2 reads "+2", 0 reads "0" and -3 reads "-3".
      fmt: (v) => (v > 0 ? "+" : "") + v,
    },
  ),
  PLOT_ESPELHA.includes(L.m) && marca("Espelhar", L.e, "e", ed),
  L.m !== "numeros" && marca(`Número ${ed.num} na porta`, L.num, "num", ed),
];

const escolhaDoLogo = (atual: LogoPlot, ed: Edicao): HTMLElement =>
  el(
    "div",
    { class: "plot-logos" },
    (Object.keys(LOGOS_PLOT) as LogoPlot[]).map((logo) => {
      const { nome } = LOGOS_PLOT[logo];
      return el(
        "button",
        {
          class: "btn",
          type: "button",
          title: nome,
          "aria-label": nome,
          "aria-pressed": String(logo === atual),
          onclick: () => ed.troca({ logo }),
        },
        imagemDoLogo(logo),
      );
    }),
  );

/**
 * The text being typed survives a redraw because the field is filled from PLOT_UI.digitado again.
 * That holds only for the layer it was typed for; with another layer selected, the field shows
 * that layer's own text.
 */
function campoDeTexto(atual: string, ed: Edicao): Filho {
  const { sel, digitado } = PLOT_UI;
  const campo = el("input", {
    type: "text",
    class: "plot-txt",
    maxlength: PLOT_TXT_MAX,
    autocomplete: "off",
    spellcheck: "false",
    "aria-label": "Texto da camada",
    value: digitado?.camada === sel ? digitado.txt : atual,
    oninput: () => {
      // The field is rewritten only when cleaning changes more than case and outer spaces. If "ab
      // " cleans to "AB", it stays as typed, and the space is still there when the next word
      // begins.
      if (textoPlotLimpo(campo.value) !== campo.value.toUpperCase().trim()) poeLimpo(campo, textoPlotLimpo);
      // Remembered without a refresh, which would replace the field while someone is typing in it.
      PLOT_UI.digitado = { camada: sel, txt: campo.value };
    },
    onkeydown: (e: KeyboardEvent) => {
      // A key held down sends further events, which would use the text again each time.
      if (e.key === "Enter" && !e.repeat) usa();
    },
  });
  // Both refusals have to come before troca: saneiaCamada gives null for an empty or refused text,
  // so the whole layer would drop out of the wrap, not just its text.
  const usa = (): void => {
    const txt = textoPlotLimpo(campo.value);
    if (!txt) toast("Escreva até 12 letras ou números.", "pe");
    else if (temPalavrao(txt))
      toast(`Esse texto não passa${seOnline(": outros pilotos veem o carro no online")}.`, "pe");
    else ed.troca({ txt });
  };
  return [
    el("div", { class: "fila" }, campo, el("button", { class: "btn", type: "button", onclick: usa }, "Usar texto")),
    el(
      "p",
      { class: "mut" },
      `Até 12 letras, números e . - ! # + /. Nada de palavrão${seOnline(": outros pilotos veem no online")}.`,
    ),
  ];
}

function escolhaDoTipo(L: CamadaCarimbo, ed: Edicao): Filho {
  switch (L.t) {
    case "forma":
      return opcoes(FORMAS_PLOT, L.f, "f", ed);
    case "numero":
      return [opcoes(ESTILOS_NUM_PLOT, L.f, "f", ed), el("p", { class: "mut" }, `O número do carro (${ed.num}).`)];
    case "logo":
      return escolhaDoLogo(L.logo, ed);
    case "texto":
      return campoDeTexto(L.txt, ed);
    // The other kinds have no field of their own in CamadaCarimbo, so there is nothing to choose.
    default:
      return null;
  }
}

/** What the two colours of a layer paint. */
function nomesDasCores(L: CamadaCarimbo): [string, string] {
  if (L.t === "numero" && L.f === "disco") return ["Cor do disco", "Cor do número"];
  return ["Cor 1", L.t === "numero" || L.t === "texto" ? "Contorno" : "Cor 2"];
}

function setas(L: CamadaCarimbo, ed: Edicao): HTMLElement {
  const anda = (eixo: "x" | "y", passo: number) => () => {
    const [min, max] = PLOT_LIM[eixo];
    // y counts upwards from the axles, unlike rows on a screen, so "Para cima" adds: 30 becomes
    // 36. At the end of the range the clamp holds the layer where it is.
    ed.troca({ [eixo]: clamp(L[eixo] + passo, min, max) });
  };
  const seta = (sinal: string, nome: string, fn: () => void): HTMLElement =>
    el("button", { class: "btn icone", type: "button", "aria-label": nome, title: nome, onclick: fn }, sinal);
  return el(
    "div",
    { class: "passo" },
    el("div", { class: "passo-nome" }, "Posição"),
    el(
      "div",
      { class: "plot-setas" },
      seta("◀", "Para trás", anda("x", -PASSO)),
      seta("▲", "Para cima", anda("y", PASSO)),
      seta("▼", "Para baixo", anda("y", -PASSO)),
      seta("▶", "Para a frente", anda("x", PASSO)),
    ),
  );
}

/**
 * A logo gets no palettes, while every other stamp shows both colours. The steppers pass null
 * because they sound by themselves.
 */
function controlesDoCarimbo(L: CamadaCarimbo, ed: Edicao): Filho {
  const [cor1, cor2] = nomesDasCores(L);
  return [
    escolhaDoTipo(L, ed),
    L.t !== "logo" && [paleta(cor1, "c1", L, ed), paleta(cor2, "c2", L, ed)],
    el(
      "div",
      { class: "plot-medidas" },
      setas(L, ed),
      stepper(
        "Tamanho",
        null,
        () => L.s,
        (s) => ed.troca({ s }, null),
        { min: 30, max: 300, step: 10, fmt: (v) => v + "%" },
      ),
      stepper(
        comSentido("Rotação (do adesivo)"),
        null,
        () => L.r,
        (r) => ed.troca({ r }, null),
        { min: -180, max: 180, step: 5, fmt: (v) => v + "°" },
      ),
    ),
    el(
      "div",
      { class: "fila" },
      marca("Espelhar", L.e, "e", ed),
      el("div", { class: "fila" }, el("span", { class: "mut" }, "Vale para"), opcoes(LADOS_PLOT, L.l, "l", ed)),
    ),
  ];
}

/** Everything that can be set on the selected layer; nothing without one. */
export function controlesDaCamada(ed: Edicao): Filho {
  // With no layers sel is 0 and this is undefined, which makes the whole result undefined and
  // draws no controls.
  const L = ed.camadas[PLOT_UI.sel];
  return (
    L && [
      el("h4", null, `Camada ${PLOT_UI.sel + 1}: ${resumoCamada(L)}`),
      L.t === "classico" ? controlesClassicos(L, ed) : controlesDoCarimbo(L, ed),
    ]
  );
}
