/*
 * Describes a wide cluster as data plus one painting function. The caixa function paints the
 * housing in pixels of a W by H area, while dials, lamps, LCD and shift display are placed by
 * fractions. Two constants hold what a pair of dials has in common and are spread into both
 * entries, so one edit changes the pair.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _caixaQ, _orelha, bloco } from "../case-shapes";

const MARCA = "#cfd2d8";
const VERMELHO = "#e3191c";

/**
 * A sweep of 250 degrees. On the 20 to 320 speedometer, 170 is halfway and lands at 146 + 125 =
 * 271 degrees, almost straight up.
 */
const GRANDE = { a0: 146, a1: 396, aro: "#2a2b30", aroL: 1 } satisfies Partial<Mostrador>;
/**
 * The sweep of 130 degrees is centred on 270, straight up. The null face replaces the default
 * colour, so no disc is painted, and semNumeros leaves the labelling to textos.
 */
const PEQUENO = {
  a0: 205,
  a1: 335,
  face: null,
  semNumeros: true,
  ptr: "#ff3a1a",
  pw: 2,
  rc: 0.18,
} satisfies Partial<Mostrador>;

/** Hatchbacks of the eighties: a trapezoid of black plastic, screwed on by its ears. */
export const vwq: QuadroEstilo = {
  asp: 2.55,
  caixa(g, W, H) {
    const q = Math.max(1, Math.round(H / 70));
    g.save();
    // The body gives up 3q on both sides for the ears. The restore must come before they are
    // placed, because their x counts from the full width.
    g.translate(3 * q, 0);
    _caixaQ(g, W - 6 * q, H, "trap", {
      r: 6,
      t: 0.025,
      corpo: "#121215",
      aro: "#25262b",
      aroL: 1,
      dentro: "#050506",
    });
    g.restore();
    _orelha(g, 0, 0.38 * H, q);
    _orelha(g, W - 4 * q, 0.38 * H, q);
    bloco(g, "#1b1c20", 0.08 * W, 3, 0.84 * W, 2);
  },
  dials: [
    {
      v: "vel",
      x: 0.215,
      y: 0.56,
      r: 0.42,
      min: 20,
      max: 320,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0.2, -0.3, MARCA]],
    },
    {
      v: "rpm",
      x: 0.785,
      y: 0.56,
      r: 0.42,
      max: 10000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "tick",
      ...GRANDE,
      textos: [
        ["RPM", 0.22, -0.3, MARCA],
        ["1/MIN X 1000", 0.3, 0.58, "#8d919a"],
      ],
    },
    {
      v: "comb",
      x: 0.445,
      y: 0.3,
      r: 0.15,
      max: 1,
      passo: 0.5,
      sub: 0.25,
      zonas: [[0, 0.15, VERMELHO, "tick"]],
      ...PEQUENO,
      textos: [["1/2", 0, 0.62, MARCA]],
    },
    {
      v: "temp",
      x: 0.555,
      y: 0.3,
      r: 0.15,
      min: 40,
      max: 130,
      passo: 45,
      sub: 22.5,
      zonas: [[115, 130, VERMELHO, "tick"]],
      ...PEQUENO,
      textos: [["90", 0, 0.62, MARCA]],
    },
  ],
  luzes: [
    ["setaE", 0.35, 0.11],
    ["setaD", 0.65, 0.11],
    ["oleo", 0.425, 0.5],
    ["bat", 0.475, 0.5],
    ["freio", 0.525, 0.5],
    ["farol", 0.575, 0.5],
    ["cinto", 0.44, 0.84],
    ["motor", 0.5, 0.84],
    ["comb", 0.56, 0.84],
  ],
  lcds: [[0.3, 0.83, 0.2, 0.085, "#04142a", "#4ab8ff", "trip"]],
  shift: { x: 0.5, y: 0.67, w: 0.105, h: 0.11 },
};
