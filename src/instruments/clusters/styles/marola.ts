/*
 * Describes a cluster as plain data: a case painter, two large dials, two gauges and a row of
 * lamps. The large dials and the temperature gauge share one preset, while the fuel gauge brings
 * its own sweep and pointer colour.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _caixaQ } from "../case-shapes";
import { combustivel, SOB_NUMEROS, temperatura } from "../small-dials";

const TINTA = "#101114";

const FACE = {
  aro: "cromo",
  face: "#ecebe6",
  num: TINTA,
  tk: TINTA,
  tk2: "#6a6c72",
  ptr: "#d8141c",
} satisfies Partial<Mostrador>;
/**
 * A sweep of 250 degrees. It is spread after each dial's own fields, so a key added here overrides
 * the same key written above the spread.
 */
const GRANDE = { ...FACE, a0: 140, a1: 390 } satisfies Partial<Mostrador>;

/** Sporting estates around 2000: white faces in chrome rings. */
export const marola: QuadroEstilo = {
  asp: 2.7,
  // Only the width, height and context are passed on; the curved outline comes wholly from these
  // options.
  caixa: (g, W, H) =>
    _caixaQ(g, W, H, "arco", { r: 14, cur: 0.12, corpo: "#1c1d21", aro: "#2c2d33", dentro: "#0b0b0d" }),
  dials: [
    {
      v: "rpm",
      x: 0.21,
      y: 0.53,
      r: 0.44,
      max: 8000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "arco",
      ...GRANDE,
      textos: [["RPM X1000", 0, 0.4, "#4a4d55"]],
    },
    {
      v: "vel",
      x: 0.79,
      y: 0.53,
      r: 0.44,
      max: 240,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.4, "#4a4d55"]],
    },
    temperatura([0.5, 0.4, 0.2], { ...GRANDE, ...SOB_NUMEROS, textos: [["°C", 0, 0.5, "#4a4d55"]] }),
    combustivel([0.5, 0.78, 0.13], { a0: 205, a1: 335, ptr: "#ff3a2a" }),
  ],
  luzes: [
    ["setaE", 0.43, 0.12],
    ["setaD", 0.57, 0.12],
    ["bat", 0.44, 0.92],
    ["oleo", 0.5, 0.92],
    ["motor", 0.56, 0.92],
  ],
};
