/*
 * Describes a cluster as data and builds a metal case for it in relief. The shell comes first,
 * then the dial wells, the brushed frame, the sunken centre column and the screws. Lamps stand in
 * a column on each side of the gauges.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { chapa, molda, moldura, parafusos, poco } from "../case-relief";
import { _caixaQ } from "../case-shapes";
import { escovado, plastico } from "../case-textures";
import { combustivel, temperatura } from "../small-dials";

const LARANJA = "#ff8a1a";
const LETRA = "#c4c8ce";

const GRANDE = { face: "#060607", aro: "#9a9ea6", ptr: LARANJA } satisfies Partial<Mostrador>;
const PEQUENO = { ptr: LARANJA } satisfies Partial<Mostrador>;

/** Workhorse of the seventies: brushed aluminium, lamps in two columns. */
export const sabia: QuadroEstilo = {
  asp: 2.55,
  caixa(g, W, H) {
    // One radius for shell and frame, so the two outlines agree.
    const o = { r: 3 };
    _caixaQ(g, W, H, "ret", { ...o, corpo: "#8e9299", aro: "#c4c8ce", aroK: 1, dentro: "#101114" });
    // Repeats the centres and radius of the large dials; a dial moved on its own would sit off its
    // well.
    for (const x of [0.22, 0.78]) poco(g, W, H, [x, 0.52, 0.4], 9);
    moldura(g, W, H, "ret", o, [1, 11], "#8e9299", escovado);
    // Covers 0.44 to 0.56 of the width and holds the small gauges. The lamps at 0.417 and 0.583
    // fall just outside it, on the metal.
    const coluna = chapa(0.44 * W, 0.14 * H, 0.12 * W, 0.72 * H, "ret", { r: 2 });
    molda(g, W, H, coluna, "#18191d", { textura: plastico, fundo: true });
    parafusos(g, W, H, 6);
  },
  dials: [
    {
      v: "vel",
      x: 0.22,
      y: 0.52,
      r: 0.4,
      max: 160,
      passo: 20,
      sub: 5,
      med: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.42, LETRA]],
    },
    {
      v: "rpm",
      x: 0.78,
      y: 0.52,
      r: 0.4,
      max: 7000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "arco",
      ...GRANDE,
      textos: [["RPM X1000", 0, 0.42, LETRA]],
    },
    temperatura([0.5, 0.34, 0.13], PEQUENO),
    combustivel([0.5, 0.66, 0.13], PEQUENO),
  ],
  luz: 0.7,
  luzes: [
    ["setaE", 0.417, 0.2],
    ["bat", 0.417, 0.5],
    ["oleo", 0.417, 0.8],
    ["setaD", 0.583, 0.2],
    ["freio", 0.583, 0.5],
    ["farol", 0.583, 0.8],
  ],
};
