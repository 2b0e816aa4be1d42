/*
 * Paints a framed case with two dark squares in the middle and places the dials and lamps on it.
 * The frame comes between a black base and a grey inner layer, so the grey decides how much of the
 * chrome stays visible. Speed and revs share one look, while temperature and fuel use a sweep of
 * only 64 degrees.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _cromoCaixa, bloco, camadas } from "../case-shapes";
import { combustivel, temperatura } from "../small-dials";

const AMARELO = "#ffaa22";
const LETRA = "#c9ccd2";

const GRANDE = {
  a0: 140,
  a1: 400,
  semZero: true,
  face: "#2a2d31",
  ptr: AMARELO,
} satisfies Partial<Mostrador>;

/** Two scales side by side, each a narrow slice of a large circle. */
const LEQUE = { a0: 238, a1: 302, ptr: AMARELO, textos: [] } satisfies Partial<Mostrador>;

/** Late eighties: smoked grey faces in a chrome frame, lamps in two dark squares. */
export const kadett: QuadroEstilo = {
  asp: 2.6,
  caixa(g, W, H) {
    const o = { r: 10 };
    camadas(g, 0, 0, W, H, "ret", o, [[0, "#060607"]]);
    _cromoCaixa(g, W, H, "ret", o, 1);
    camadas(g, 0, 0, W, H, "ret", o, [[5, "#24272b"]]);
    bloco(g, "#2f3337", 8, 7, W - 16, 2);
    const a = 0.3 * H;
    // Top, width and height of each square. With W 260 and H 100 the upper one is 30 by 30 from x
    // 115, the lower one 34 by 38 from x 113.
    for (const [y, w, h] of [
      [0.13 * H, a, a],
      [0.5 * H, a + 4, 0.38 * H],
    ]) {
      bloco(g, "#121416", (W - w) / 2, y, w, h);
      // One light row on the upper edge, painted after the fill that would hide it.
      bloco(g, "#3a3f44", (W - w) / 2, y, w, 1);
    }
  },
  dials: [
    {
      v: "vel",
      x: 0.245,
      y: 0.53,
      r: 0.42,
      max: 220,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.3, LETRA]],
    },
    {
      v: "rpm",
      x: 0.755,
      y: 0.53,
      r: 0.42,
      max: 7000,
      passo: 1000,
      sub: 250,
      med: 500,
      div: 100,
      verm: "arco",
      ...GRANDE,
      textos: [["X100", 0, 0.3, LETRA]],
    },
    temperatura([0.468, 0.82, 0.2], { min: 40, passo: 45, sub: 22.5, ...LEQUE }),
    combustivel([0.532, 0.82, 0.2], LEQUE),
  ],
  luzes: [
    ["setaE", 0.46, 0.21],
    ["setaD", 0.54, 0.21],
    ["bat", 0.47, 0.34],
    ["oleo", 0.53, 0.34],
    ["temp", 0.465, 0.58],
    ["comb", 0.535, 0.58],
  ],
  lcds: [[0.245, 0.8, 0.26, 0.085, "#08090a", "#e6e6e0", "odo"]],
};
