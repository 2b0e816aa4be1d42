/*
 * Describes a cluster as data and paints a wooden case behind it. The case is built up in layers,
 * from the plank and its grain to the lamp recesses, the dial recesses and the screws. The dial
 * recesses are read from the same table that places the dials.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { chapa, disco, molda, parafusos } from "../case-relief";
import { _caixaQ, bloco } from "../case-shapes";
import { madeira } from "../case-textures";
import { combustivel, SOB_NUMEROS, temperatura } from "../small-dials";

const BRANCO = "#f2f2ee";

const FACE = { aro: "cromo", face: "#070708", ptr: BRANCO } satisfies Partial<Mostrador>;
/**
 * The two outer gauges add a sweep of 240 degrees to the shared face; the large middle dials leave
 * theirs out.
 */
const PONTA = { ...FACE, a0: 150, a1: 390 } satisfies Partial<Mostrador>;

const VEIOS = 6;

/** Luxury saloon: four chromed dials in a plank of wood. */
export const santaLuzia: QuadroEstilo = {
  asp: 3.4,
  caixa(g, W, H) {
    _caixaQ(g, W, H, "ret", { r: 6, corpo: "#4a2e1a", aro: "#6b4426", aroK: 1, dentro: "#3a2414" });
    molda(g, W, H, chapa(0, 0, W, H, "ret", { r: 6 }, 3), "#3a2414", { textura: madeira, canto: 3 });
    // Lines are spread evenly between margins of 4 pixels: H = 128 puts them at 4, 24, 44, 64, 84
    // and 104, in two alternating browns.
    for (let i = 0; i < VEIOS; i++) {
      bloco(g, i % 2 ? "#553520" : "#45291a", 4, 4 + (i * (H - 8)) / VEIOS, W - 8, 1);
    }
    // These are the heights of the two lamp rows. Each recess extends 0.055 of the height above
    // and below, and is centred at 0.5 of the width.
    for (const y of [0.1, 0.9]) {
      const lampadas = chapa(0.436 * W, (y - 0.055) * H, 0.128 * W, 0.11 * H, "ret", { r: 4 });
      molda(g, W, H, lampadas, "#0c0805", { fundo: true });
    }
    // Reading the finished object works because caixa runs after it has been assigned. A dial that
    // moves or grows takes its recess along, with 6 pixels to spare round it.
    for (const { x, y, r } of santaLuzia.dials) {
      molda(g, W, H, disco(x * W, y * H, r * H + 6), "#2a190d", { canto: 1, cai: 8 });
    }
    parafusos(g, W, H, 10);
  },
  dials: [
    temperatura([0.11, 0.55, 0.24], {
      ...PONTA,
      ...SOB_NUMEROS,
      sub: 10,
      textos: [["°C", 0, 0.45, "#a8a69c"]],
    }),
    {
      v: "rpm",
      x: 0.342,
      y: 0.52,
      r: 0.44,
      max: 6000,
      passo: 1000,
      sub: 250,
      med: 500,
      div: 1000,
      verm: "arco",
      ...FACE,
      textos: [["X1000", 0, 0.42, "#a8a69c"]],
    },
    {
      v: "vel",
      x: 0.658,
      y: 0.52,
      r: 0.44,
      max: 220,
      passo: 20,
      sub: 10,
      ...FACE,
      textos: [["KM/H", 0, 0.42, "#a8a69c"]],
    },
    combustivel([0.89, 0.55, 0.24], { ...PONTA, sub: 0.125, textos: [["GAS", 0, 0.45, "#a8a69c"]] }),
  ],
  luzes: [
    ["setaE", 0.47, 0.1],
    ["setaD", 0.53, 0.1],
    ["bat", 0.46, 0.9],
    ["oleo", 0.5, 0.9],
    ["freio", 0.54, 0.9],
  ],
};
