/*
 * Describes a cluster as data and builds its case in relief. The case is painted from the back
 * forwards: shell, wells, frame, then the centre panel that carries the gauges, lamps and
 * odometer.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { chapa, molda, moldura, poco } from "../case-relief";
import { _caixaQ } from "../case-shapes";
import { plastico } from "../case-textures";
import { combustivel, temperatura } from "../small-dials";

const VERMELHO = "#e3191c";
const TINTA = "#101114";

const GRANDE = {
  a0: 140,
  a1: 400,
  face: "#cfd2d8",
  num: TINTA,
  tk: TINTA,
  tk2: "#5c6068",
  ptr: VERMELHO,
} satisfies Partial<Mostrador>;
/**
 * The small gauges take the pointer colour alone, without the grey face and dark print of the
 * large dials.
 */
const PEQUENO = { ptr: VERMELHO } satisfies Partial<Mostrador>;

/** City car of the late nineties: light grey faces with black print. */
export const pareo: QuadroEstilo = {
  asp: 2.5,
  caixa(g, W, H) {
    // Shared by the shell and the frame so that their corners keep the same radius.
    const o = { r: 12 };
    _caixaQ(g, W, H, "oval", { ...o, corpo: "#202126", aro: "#33343a", dentro: "#0c0c0e" });
    // Same centres and radius as the two large dials below; move them together or a dial leaves
    // its well.
    for (const x of [0.2, 0.8]) poco(g, W, H, [x, 0.52, 0.43], 7, "#202126");
    moldura(g, W, H, "oval", o, [2, 8], "#33343a");
    // Spans 0.4 to 0.6 of the width and 0.1 to 0.93 of the height, which takes in the lamps at
    // 0.44 to 0.56 and the display at 0.848.
    const painel = chapa(0.4 * W, 0.1 * H, 0.2 * W, 0.83 * H, "ret", { r: 6 });
    molda(g, W, H, painel, "#16171a", { textura: plastico, canto: 3, cai: 4 });
  },
  dials: [
    {
      v: "rpm",
      x: 0.2,
      y: 0.52,
      r: 0.43,
      max: 7000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "arco",
      ...GRANDE,
      textos: [["RPM X1000", 0, 0.42, "#3a3d44"]],
    },
    {
      v: "vel",
      x: 0.8,
      y: 0.52,
      r: 0.43,
      max: 200,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.42, "#3a3d44"]],
    },
    temperatura([0.5, 0.345, 0.14], PEQUENO),
    combustivel([0.5, 0.595, 0.14], PEQUENO),
  ],
  luzes: [
    ["setaE", 0.44, 0.17],
    ["setaD", 0.56, 0.17],
    ["bat", 0.44, 0.745],
    ["oleo", 0.5, 0.745],
    ["motor", 0.56, 0.745],
  ],
  lcds: [[0.5, 0.848, 0.16, 0.08, "#04140a", "#39ff6a", "odo"]],
};
