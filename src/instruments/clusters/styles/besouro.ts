/*
 * Paints a flat metal panel and sets one large speedometer in its middle, with the fuel scale and
 * the lamps placed over that same dial. Case and dial are tied only by repeated numbers: both use
 * the centre of the panel.
 */
import { pxDisco } from "../../../shell";
import type { QuadroEstilo } from "../../cluster-record";
import { bloco, CONTORNO, camadas } from "../case-shapes";
import { combustivel } from "../small-dials";

const CREME = "#f2efe2";

/** The one round dial of a car of the sixties, let into painted sheet metal. */
export const besouro: QuadroEstilo = {
  asp: 1.75,
  caixa(g, W, H) {
    camadas(g, 0, 0, W, H, "ret", { r: 12 }, [
      [0, CONTORNO],
      [1, "#b8a27a"],
      [3, "#9c8662"],
    ]);
    // A light row three pixels from the top and a dark one three from the bottom make the sheet
    // look raised.
    bloco(g, "#c9b58f", 10, 3, W - 20, 1);
    bloco(g, "#7c6a4c", 10, H - 4, W - 20, 1);
    // Wider than the dial's radius of 0.43, so a ring of 0.04 of the height stays visible around
    // it.
    pxDisco(g, Math.round(W / 2), Math.round(H / 2), Math.round(0.47 * H), "#6a5a40");
  },
  dials: [
    {
      v: "vel",
      x: 0.5,
      y: 0.5,
      r: 0.43,
      max: 160,
      passo: 20,
      sub: 10,
      a0: 140,
      a1: 400,
      aro: "cromo",
      face: "#121212",
      fonte: 1,
      num: CREME,
      tk: CREME,
      ptr: CREME,
      textos: [["KM/H", 0, -0.36, "#b8b4a4"]],
    },
    combustivel([0.5, 0.86, 0.14], {
      a0: 225,
      a1: 315,
      tk: CREME,
      ptr: CREME,
      textos: [
        ["R", -1.25, -0.55, CREME],
        ["1/1", 1.35, -0.55, CREME],
      ],
    }),
  ],
  luzes: [
    ["setaE", 0.442, 0.425],
    ["setaD", 0.558, 0.425],
    ["bat", 0.435, 0.592],
    ["farol", 0.5, 0.635],
    ["oleo", 0.565, 0.592],
  ],
};
