/*
 * Describes four dials in a row as data, under a case with a curved top. All four share a face
 * preset; the outer pair narrows the sweep and shortens the marks, and the large ones add just
 * their own scale and text.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _caixaQ } from "../case-shapes";
import { combustivel, SOB_NUMEROS, temperatura } from "../small-dials";

const VERDE = "#9cf0a8";

const FACE = {
  face: "#060607",
  aro: "#3c3e45",
  num: VERDE,
  tk: VERDE,
  tk2: "#5b8f66",
  ptr: "#ff8a1a",
} satisfies Partial<Mostrador>;
/**
 * Built on the shared face, so a colour changed there reaches the outer gauges as well. Both lie
 * at 0.1 from their side of the case with a radius of 0.22 heights.
 */
const PONTA = { ...FACE, a0: 150, a1: 390, tl: 0.75 } satisfies Partial<Mostrador>;

/** Executive saloon of the late eighties: four dials in a row, lit green. */
export const temporal: QuadroEstilo = {
  asp: 3,
  // The curve belongs to the outline alone; dial and lamp positions are plain shares of the whole
  // rectangle and don't follow it.
  caixa: (g, W, H) =>
    _caixaQ(g, W, H, "arco", { r: 8, cur: 0.06, corpo: "#1a1b1f", aro: "#3c3e45", aroK: 1, dentro: "#08090a" }),
  dials: [
    temperatura([0.1, 0.56, 0.22], { ...PONTA, ...SOB_NUMEROS, sub: 10, textos: [["°C", 0, 0.45, VERDE]] }),
    {
      v: "vel",
      x: 0.34,
      y: 0.52,
      r: 0.44,
      max: 220,
      passo: 20,
      sub: 10,
      ...FACE,
      textos: [["KM/H", 0, 0.42, VERDE]],
    },
    {
      v: "rpm",
      x: 0.66,
      y: 0.52,
      r: 0.44,
      max: 8000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "tick",
      ...FACE,
      textos: [["X1000", 0, 0.42, VERDE]],
    },
    combustivel([0.9, 0.56, 0.22], { ...PONTA, textos: [["GAS", 0, 0.45, VERDE]] }),
  ],
  luzes: [
    ["setaE", 0.47, 0.12],
    ["setaD", 0.53, 0.12],
    ["bat", 0.1, 0.88],
    ["oleo", 0.16, 0.88],
    ["freio", 0.84, 0.88],
    ["farol", 0.9, 0.88],
  ],
};
