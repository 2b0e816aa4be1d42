/*
 * Paints an oval case with two large wells, two small ones and a box for the lamps, then lists
 * what belongs in them. The case layers and the frame share one set of shape options, so their
 * curves agree. The large wells go in before the frame, the small ones after the lamp box.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { chapa, molda, moldura, poco } from "../case-relief";
import { CONTORNO, camadas, soLinhas } from "../case-shapes";
import { combustivel, temperatura } from "../small-dials";

const AZUL = "#2a46c8";

const GRANDE = {
  a0: 140,
  a1: 400,
  face: "#ece9e1",
  aro: "cromo",
  num: AZUL,
  tk: "#20242e",
  tk2: "#6d717c",
  ptr: "#e0141c",
} satisfies Partial<Mostrador>;
/**
 * Brings in a face, which the small dials leave out by default. Their scales carry no numbers, so
 * the captions 90 and 1/2 name the middle of 50 to 130 and of 0 to 1.
 */
const PEQUENO = { face: "#0a0a0c", aro: "#8f949b", aroL: 1, ptr: "#ff2a1a" } satisfies Partial<Mostrador>;

/** Turn of the century: pale faces with blue numbers behind a clear lens. */
export const g3: QuadroEstilo = {
  asp: 2.7,
  caixa(g, W, H) {
    const o = { r: 10 };
    camadas(g, 0, 0, W, H, "oval", o, [
      [0, CONTORNO],
      [1, "#8f949b"],
      [2, "#3b3d42"],
      [4, "#1c1d20"],
    ]);
    // The innermost layer again, lighter, for the band down to 0.18 of the height; the same shape
    // and number keep it on the layer beneath.
    soLinhas(g, W, 0, 0.18 * H, () => camadas(g, 0, 0, W, H, "oval", o, [[4, "#55585e"]]));
    for (const x of [0.21, 0.79]) poco(g, W, H, [x, 0.56, 0.41], 10, "#26282d");
    moldura(g, W, H, "oval", o, [2, 8], "#3b3d42");
    const caixa = chapa(0.36 * W, 0.42 * H, 0.28 * W, 0.5 * H, "ret", { r: 5 });
    molda(g, W, H, caixa, "#08080a", { canto: 3, fundo: true });
    // Centre and radius put their lower edge at 0.39 of the height, just above the box that starts
    // at 0.42.
    for (const x of [0.44, 0.56]) poco(g, W, H, [x, 0.26, 0.13], 5, "#26282d");
  },
  dials: [
    {
      v: "rpm",
      x: 0.21,
      y: 0.56,
      r: 0.41,
      max: 7000,
      passo: 1000,
      sub: 250,
      med: 500,
      div: 100,
      verm: "tick",
      ...GRANDE,
      textos: [["X100", 0, 0.34, AZUL]],
    },
    {
      v: "vel",
      x: 0.79,
      y: 0.56,
      r: 0.41,
      max: 220,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.34, AZUL]],
    },
    temperatura([0.44, 0.26, 0.13], { ...PEQUENO, textos: [["90", 0, 0.55, "#c9ccd2"]] }),
    combustivel([0.56, 0.26, 0.13], { ...PEQUENO, textos: [["1/2", 0, 0.55, "#c9ccd2"]] }),
  ],
  luzes: [
    ["setaE", 0.41, 0.52],
    ["setaD", 0.59, 0.52],
    ["bat", 0.442, 0.66],
    ["oleo", 0.5, 0.66],
    ["freio", 0.558, 0.66],
    ["motor", 0.468, 0.8],
    ["farol", 0.532, 0.8],
  ],
  lcds: [
    [0.21, 0.86, 0.2, 0.09, "#3a6cf0", "#08123c", "trip"],
    [0.79, 0.86, 0.26, 0.09, "#3a6cf0", "#08123c", "odo"],
  ],
};
