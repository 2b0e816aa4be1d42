/*
 * Builds the list of a wrap's layers with the buttons that add, reorder, copy and delete them.
 * Selecting a layer or opening the menu only changes PLOT_UI and redraws, while changes to the
 * layers go through muda, which works on copies, saves and redraws. Callbacks given to muda also
 * set PLOT_UI.sel, so that the redraw that follows already finds the right layer selected.
 */
import { el, type Filho } from "../../platform";
import { refresh } from "../../shell";
import { arteDe } from "../art-records";
import { naLataDoCarro } from "./layers-on-metal";
import { camadaNova } from "./ready-designs";
import { LOGOS_PLOT, type LogoPlot, logoPlot } from "./sponsor-logos";
import { botaoPlot, type Edicao, PLOT_UI, toca } from "./wrap-edit";
import type { CamadaPlot } from "./wrap-layers";
import { CORES_PLOT, FORMAS_PLOT, MODELOS_PLOT, NOME_TIPO_PLOT, PLOT_MAX, TIPOS_PLOT } from "./wrap-tables";

function detalhe(L: CamadaPlot): string {
  switch (L.t) {
    case "forma":
      return FORMAS_PLOT[L.f];
    case "logo":
      return LOGOS_PLOT[L.logo].nome;
    case "texto":
      return L.txt;
    case "classico":
      return MODELOS_PLOT[L.m];
    default:
      return "";
  }
}

const SO_DE_UM_LADO = { ambos: "", ca: " (cá)", la: " (lá)" } as const;

/** What a layer is called in lists. */
export const resumoCamada = (L: CamadaPlot): string =>
  [NOME_TIPO_PLOT[L.t], detalhe(L)].filter(Boolean).join(" · ") + SO_DE_UM_LADO[L.l];

/**
 * The alt is empty because the button or the summary beside the picture already names the logo.
 * Sync decoding lets the picture appear together with the rest of a redraw.
 */
export const imagemDoLogo = (id: LogoPlot, mais: Record<string, string> = {}): HTMLElement =>
  el("img", { src: logoPlot(id).toDataURL(), alt: "", decoding: "sync", ...mais });

const miniatura = (L: CamadaPlot): Filho =>
  L.t === "logo"
    ? imagemDoLogo(L.logo, { class: "plot-mini" })
    : [L.c1, L.c2].map((cor) => el("i", { class: "plot-cor", style: { background: CORES_PLOT[cor] } }));

/** Redraws with another part of the editor open. */
function mostra(ui: Partial<typeof PLOT_UI>): void {
  Object.assign(PLOT_UI, ui);
  toca("mover");
  refresh();
}

/**
 * Runs from the lowest layer to the topmost, since later layers are painted over earlier ones.
 */
const lista = ({ camadas }: Edicao): HTMLElement =>
  camadas.length
    ? el(
        "div",
        { class: "plot-lista" },
        camadas.map((L, i) =>
          el(
            "button",
            {
              class: "btn plot-camada",
              type: "button",
              "aria-pressed": String(i === PLOT_UI.sel),
              onclick: () => mostra({ sel: i, add: false }),
            },
            el("b", null, i + 1),
            miniatura(L),
            el("span", null, resumoCamada(L)),
          ),
        ),
      )
    : el(
        "p",
        { class: "mut" },
        "Nenhuma camada: o carro fica só com a pintura. Toque em + Camada ou escolha um modelo pronto.",
      );

/** Swaps the selected layer with its neighbour; it stays selected. */
function move({ muda }: Edicao, passo: 1 | -1): void {
  const de = PLOT_UI.sel;
  muda((cam) => {
    // The inner splice runs first, so the target index counts in the shortened list. With A, B, C
    // and A moving by 1, B, C remain and A goes in at 1: B, A, C. The disabled buttons keep the
    // target inside the list.
    cam.splice(de + passo, 0, ...cam.splice(de, 1));
    PLOT_UI.sel = de + passo;
  }, "mover");
}

function duplica({ camadas, muda }: Edicao): void {
  const L = camadas[PLOT_UI.sel];
  // Shifted a little so that the copy doesn't hide the original: a layer at 0, 30 gives one at 12,
  // 24. Classic patterns have no x and y.
  const copia = L.t === "classico" ? { ...L } : { ...L, x: L.x + 12, y: L.y - 6 };
  // The selection is raised before the insertion, so the copy lands right above its original and
  // is the selected one.
  muda((cam) => cam.splice(++PLOT_UI.sel, 0, copia));
}

const apaga = ({ muda }: Edicao): void =>
  muda((cam) => {
    cam.splice(PLOT_UI.sel, 1);
    // Selects the layer below the deleted one; at the bottom the index stays 0.
    PLOT_UI.sel = Math.max(0, PLOT_UI.sel - 1);
  });

function acoes(ed: Edicao): HTMLElement {
  const n = ed.camadas.length;
  // saneiaCamadas cuts the list at PLOT_MAX, so a layer pushed onto a full wrap would be lost.
  const cheio = n >= PLOT_MAX;
  const { sel, add } = PLOT_UI;
  return el(
    "div",
    { class: "fila plot-acoes" },
    botaoPlot("+ Camada", () => mostra({ add: !add }), { disabled: cheio, "aria-expanded": String(add) }),
    n > 0 && [
      botaoPlot("▲ Por cima", () => move(ed, 1), { disabled: sel === n - 1, "aria-label": "Subir camada" }),
      botaoPlot("▼ Por baixo", () => move(ed, -1), { disabled: sel === 0, "aria-label": "Descer camada" }),
      botaoPlot("Duplicar", () => duplica(ed), { disabled: cheio }),
      botaoPlot("Apagar", () => apaga(ed), { class: "btn pe" }),
    ],
  );
}

function menuDeTipos({ id, b, num, G, alvo, camadas, muda }: Edicao): HTMLElement {
  const adiciona = (t: (typeof TIPOS_PLOT)[number]): void => {
    PLOT_UI.add = false;
    const meta = arteDe(id, b);
    if (!G || !meta) return;
    const feita = camadaNova(t, G, alvo);
    const nova = feita && (naLataDoCarro([feita], meta, num)[0] ?? feita);
    muda((cam) => {
      // Even with nothing to add, muda redraws, and that is what closes the menu on the screen.
      if (!nova) return;
      cam.push(nova);
      // The length before the push is the index of the new layer: with 3 layers it becomes 3.
      PLOT_UI.sel = camadas.length;
    });
  };
  return el(
    "div",
    { class: "plot-menu" },
    TIPOS_PLOT.map((t) => botaoPlot(NOME_TIPO_PLOT[t], () => adiciona(t))),
  );
}

/** The layers in their order, and what can be done with them. */
export const listaDeCamadas = (ed: Edicao): Filho => [lista(ed), acoes(ed), PLOT_UI.add && menuDeTipos(ed)];
