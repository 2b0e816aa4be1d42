/*
 * Describes a cluster as data over a two-step case: an oval shell, then a darker column on top of
 * it. The large dials share a face and pointer colour, and the gauges, lamps and clock are centred
 * on the column.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _caixaQ, camadas } from "../case-shapes";
import { combustivel, temperatura } from "../small-dials";

const LARANJA = "#ff7a1a";
const LETRA = "#b9bdc6";

/**
 * The small gauges don't use this preset: they repeat the pointer colour and add their own text,
 * so a new key here reaches the large dials alone.
 */
const GRANDE = { face: "#0e0e10", ptr: LARANJA } satisfies Partial<Mostrador>;

/** Saloons of the nineties: an oval with a column of small gauges and a digital clock. */
export const polux: QuadroEstilo = {
  asp: 2.5,
  caixa(g, W, H) {
    _caixaQ(g, W, H, "oval", { r: 10, corpo: "#1d1e22", aro: "#2c2d33", dentro: "#0b0b0d" });
    // Runs from 0.395 to 0.605 of the width, centred on 0.5, so the lamps at 0.43 to 0.57 stay
    // within it.
    camadas(g, 0.395 * W, 0.08 * H, 0.21 * W, 0.84 * H, "ret", { r: 8 }, [[0, "#141417"]]);
  },
  dials: [
    {
      v: "vel",
      x: 0.2,
      y: 0.52,
      r: 0.42,
      max: 220,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.5, LETRA]],
    },
    {
      v: "rpm",
      x: 0.8,
      y: 0.52,
      r: 0.42,
      max: 7000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "arco",
      ...GRANDE,
      textos: [["X1000", 0, 0.5, LETRA]],
    },
    combustivel([0.5, 0.34, 0.15], { ptr: LARANJA, textos: [["1/2", 0, -1.2, LETRA]] }),
    temperatura([0.5, 0.64, 0.15], { ptr: LARANJA, textos: [["90", 0, -1.2, LETRA]] }),
  ],
  luzes: [
    ["setaE", 0.43, 0.12],
    ["setaD", 0.57, 0.12],
    ["bat", 0.44, 0.75],
    ["oleo", 0.5, 0.75],
    ["freio", 0.56, 0.75],
  ],
  lcds: [[0.5, 0.87, 0.3, 0.09, "#04140a", "#39ff6a", "hora"]],
};
