/*
 * Lays out two large dials with a lamp strip and a panel of small gauges between them. The case
 * routine paints the background first, then the wells, the frame and the two sunken plates, since
 * later paint covers earlier paint. The dials and lamps are placed by shares that match those
 * shapes.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { chapa, molda, moldura, poco } from "../case-relief";
import { _caixaQ } from "../case-shapes";
import { plastico } from "../case-textures";
import { combustivel, temperatura } from "../small-dials";

const VERMELHO = "#e8201c";
const LETRA = "#b9bdc6";

const GRANDE = { face: "#060607", ptr: VERMELHO } satisfies Partial<Mostrador>;
/**
 * Only the needle changes; angles, red zones, captions and the missing face stay as the small
 * dials define them.
 */
const PEQUENO = { ptr: VERMELHO } satisfies Partial<Mostrador>;

/** Popular car of the nineties: a row of lamps over a panel of small gauges. */
export const brisa: QuadroEstilo = {
  asp: 2.5,
  caixa(g, W, H) {
    const o = { r: 10, cur: 0.1 };
    _caixaQ(g, W, H, "arco", { ...o, corpo: "#17181c", aro: "#2a2b31", dentro: "#09090b" });
    for (const x of [0.21, 0.79]) poco(g, W, H, [x, 0.56, 0.41], 9);
    moldura(g, W, H, "arco", o, [2, 10], "#2a2b31");
    // Runs from 0.08 to 0.2 of the height, so the five lamps at 0.14 sit on its middle line.
    const lampadas = chapa(0.35 * W, 0.08 * H, 0.3 * W, 0.12 * H, "ret", { r: 4 });
    molda(g, W, H, lampadas, "#0c0d0f", { fundo: true });
    // Spans 0.41 to 0.59 of the width; the small dials reach only from 0.44 to 0.56, as 0.15 of
    // the height is 0.06 of the width here.
    const painel = chapa(0.41 * W, 0.24 * H, 0.18 * W, 0.58 * H, "ret", { r: 5 });
    molda(g, W, H, painel, "#121316", { textura: plastico, canto: 3, fundo: true });
  },
  dials: [
    {
      v: "vel",
      x: 0.21,
      y: 0.56,
      r: 0.41,
      max: 200,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, -0.34, LETRA]],
    },
    {
      v: "rpm",
      x: 0.79,
      y: 0.56,
      r: 0.41,
      max: 7000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "arco",
      ...GRANDE,
      textos: [["X1000", 0, -0.34, LETRA]],
    },
    temperatura([0.5, 0.42, 0.15], PEQUENO),
    combustivel([0.5, 0.7, 0.15], PEQUENO),
  ],
  luzes: [
    ["setaE", 0.386, 0.14],
    ["bat", 0.443, 0.14],
    ["oleo", 0.5, 0.14],
    ["freio", 0.557, 0.14],
    ["setaD", 0.614, 0.14],
    ["motor", 0.47, 0.885],
    ["farol", 0.53, 0.885],
  ],
  lcds: [[0.21, 0.84, 0.2, 0.09, "#0c120a", "#b9e86a", "odo"]],
};
