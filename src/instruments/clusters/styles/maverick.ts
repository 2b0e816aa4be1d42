/*
 * Describes a cluster as data, with a small painter for its case. The two large dials share a
 * preset of colours and sweep, and the fuel gauge sits low on the rev counter.
 */
import { pxDisco } from "../../../shell";
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _caixaQ, bloco } from "../case-shapes";
import { combustivel } from "../small-dials";

const VERDE = "#54ff8a";

/**
 * From 150 to 390 leaves a gap of 120 degrees between the ends of the scale. The fuel gauge uses
 * that room: its top is at 0.73 of the height, inside a rev counter that reaches 0.94.
 */
const GRANDE = {
  a0: 150,
  a1: 390,
  face: "#000",
  face2: [0.22, "#5c6068"],
  face3: [0.22, "#9ba0a8"],
  num: VERDE,
  tk: VERDE,
  tk2: "#2f9a54",
  ptr: "#ff2a1a",
} satisfies Partial<Mostrador>;

/** Muscle car of the seventies: green numbers on black, a brushed disc behind each needle. */
export const maverick: QuadroEstilo = {
  asp: 2.55,
  caixa(g, W, H) {
    _caixaQ(g, W, H, "ret", { r: 10, corpo: "#141417", aro: "#232328", dentro: "#08080a" });
    // The black band has to follow the case, which would otherwise cover it, and come before the
    // two studs on the centre line.
    bloco(g, "#000", 8, 0.1 * H, W - 16, 0.8 * H);
    for (const y of [0.3, 0.72]) pxDisco(g, Math.round(W / 2), Math.round(y * H), 2, "#2a2a2e");
  },
  dials: [
    {
      v: "rpm",
      x: 0.29,
      y: 0.5,
      r: 0.44,
      max: 7000,
      passo: 1000,
      sub: 500,
      div: 1000,
      semZero: true,
      verm: "tick",
      corVerm: "#ff3a2a",
      ...GRANDE,
      textos: [["RPM X1000", 0, -0.4, VERDE]],
    },
    combustivel([0.29, 0.9, 0.17], {
      a0: 230,
      a1: 310,
      tk: VERDE,
      tk2: VERDE,
      ptr: "#ff2a1a",
      zonas: [],
      textos: [["GAS", 0.55, -0.05, VERDE]],
    }),
    {
      v: "vel",
      x: 0.71,
      y: 0.5,
      r: 0.44,
      min: 20,
      max: 200,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, -0.4, VERDE]],
    },
  ],
  luzes: [
    ["oleo", 0.255, 0.64],
    ["bat", 0.325, 0.64],
    ["farol", 0.71, 0.76],
    ["setaE", 0.665, 0.76],
    ["setaD", 0.755, 0.76],
  ],
};
