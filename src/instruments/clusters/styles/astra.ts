/*
 * Builds a cluster from four dials, a painted case and lamps gathered on four pads. One base look
 * runs through all the dials, and the angles are added on top of it. The wells and pads of the
 * case repeat the places of the dials and lamps, so a shift on one side needs the same shift on
 * the other.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { moldura, poco } from "../case-relief";
import { bloco, CONTORNO, camadas } from "../case-shapes";
import { combustivel, temperatura } from "../small-dials";

const VERMELHO = "#ff4a2a";
const LETRA = "#aeb3bc";

/**
 * Gives the small dials a face, since their defaults have none. Their own angles, 170 to 330 and
 * 210 to 370, mirror each other about 270.
 */
const FACE = { face: "#141518", aro: "#3b3d43", ptr: "#f4f4f4", pw: 2 } satisfies Partial<Mostrador>;
const GRANDE = { ...FACE, a0: 140, a1: 400 } satisfies Partial<Mostrador>;

/** Two lamps side by side on each pad. */
const FORA = 0.068;
/**
 * Averages 0.09 with FORA, which is the pad's centre; the right-hand lamps use 1 minus the same
 * values.
 */
const DENTRO = 0.112;

/** Around 2000: two large dials side by side under a silver brow, the small ones at the ends. */
export const astra: QuadroEstilo = {
  asp: 3,
  caixa(g, W, H) {
    const o = { r: 14, cur: 0.16 };
    camadas(g, 0, 0, W, H, "arco", o, [
      [0, CONTORNO],
      [1, "#7d8088"],
      [2, "#c8cbd0"],
      [3, "#16171a"],
      [5, "#0b0b0d"],
    ]);
    for (const x of [0.35, 0.65]) poco(g, W, H, [x, 0.53, 0.39], 9);
    for (const x of [0.09, 0.91]) poco(g, W, H, [x, 0.6, 0.17], 6);
    moldura(g, W, H, "arco", o, [3, 10], "#1f2024");
    for (const x of [0.09, 0.91]) {
      // At three to one, 0.26 of the height is about 0.087 of the width, so a left pad runs from
      // 0.047 to 0.133 and holds the lamps at 0.068 and 0.112.
      for (const y of [0.27, 0.87]) bloco(g, "#16171a", x * W - 0.13 * H, (y - 0.06) * H, 0.26 * H, 0.12 * H);
    }
  },
  dials: [
    {
      v: "rpm",
      x: 0.35,
      y: 0.53,
      r: 0.39,
      max: 7000,
      passo: 1000,
      sub: 250,
      med: 500,
      div: 1000,
      verm: "tick",
      corVerm: VERMELHO,
      ...GRANDE,
      textos: [["X1000", 0, 0.36, LETRA]],
    },
    {
      v: "vel",
      x: 0.65,
      y: 0.53,
      r: 0.39,
      max: 220,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.36, LETRA]],
    },
    temperatura([0.09, 0.6, 0.17], {
      ...FACE,
      sub: 10,
      a0: 170,
      a1: 330,
      zonas: [[115, 130, VERMELHO, "tick"]],
      textos: [["°C", 0, 0.42, LETRA]],
    }),
    combustivel([0.91, 0.6, 0.17], {
      ...FACE,
      a0: 210,
      a1: 370,
      zonas: [[0, 0.12, VERMELHO, "tick"]],
      textos: [["1/1", 0, 0.42, LETRA]],
    }),
  ],
  luzes: [
    ["setaE", FORA, 0.27],
    ["bat", DENTRO, 0.27],
    ["setaD", 1 - FORA, 0.27],
    ["farol", 1 - DENTRO, 0.27],
    ["oleo", FORA, 0.87],
    ["freio", DENTRO, 0.87],
    ["motor", 1 - DENTRO, 0.87],
    ["cinto", 1 - FORA, 0.87],
  ],
  lcds: [[0.65, 0.84, 0.24, 0.09, "#0e1214", "#9cc4d8", "trip"]],
};
