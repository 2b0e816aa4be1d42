/*
 * Describes one instrument cluster as data plus a paint routine for its case. Positions are shares
 * of the cluster's size; the routine turns them into pixels from W and H, while the lists of
 * dials, lamps and displays keep them as they are. The centres and radii of the large dials stand
 * both in the wells of the case and in the dial list, and have to be changed together.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { chapa, molda, moldura, poco } from "../case-relief";
import { bloco, CONTORNO, camadas } from "../case-shapes";
import { plastico } from "../case-textures";
import { combustivel, temperatura } from "../small-dials";

const GELO = "#9ad8ff";
/**
 * Differs from the red built into the small dials, so both pass their zones whole: a new list
 * replaces the default one and must repeat its limits.
 */
const VERMELHO = "#ff3a2a";

const GRANDE = {
  a0: 140,
  a1: 380,
  aro: "cromo",
  face: "#060608",
  num: GELO,
  tk: GELO,
  tk2: "#4f7f9c",
  ptr: "#ff2a1a",
  ptr2: "#ff9a8a",
} satisfies Partial<Mostrador>;
const PEQUENO = { a0: 205, a1: 335, tk: GELO, tk2: "#4f7f9c", ptr: "#ff2a1a" } satisfies Partial<Mostrador>;

/** Sports saloon of the nineties: ice-blue numbers, and a red trip computer in the middle. */
export const altair: QuadroEstilo = {
  asp: 2.95,
  caixa(g, W, H) {
    const o = { r: 16, cur: 0.1 };
    camadas(g, 0, 0, W, H, "arco", o, [
      [0, CONTORNO],
      [1, "#2a2b30"],
      [3, "#0a0a0c"],
    ]);
    for (const x of [0.22, 0.78]) poco(g, W, H, [x, 0.52, 0.44], 10);
    moldura(g, W, H, "arco", o, [3, 9], "#232429");
    const painel = chapa(0.42 * W, 0.27 * H, 0.16 * W, 0.5 * H, "ret", { r: 5 });
    molda(g, W, H, painel, "#1f2025", { textura: plastico, cai: 4 });
    for (const x of [0.465, 0.535]) {
      // Half the width is taken off x, which centres each button; 0.71 to 0.76 of the height lies
      // between the screen's end at 0.7 and the panel's at 0.77.
      const botao = chapa(x * W - 0.07 * H, 0.71 * H, 0.14 * H, 0.05 * H, "ret", { r: 3 });
      molda(g, W, H, botao, "#2b2d33", { cai: 2 });
    }
    bloco(g, "#000", 0.43 * W, 0.3 * H, 0.14 * W, 0.4 * H);
    bloco(g, "#2a2b30", 0.43 * W, 0.3 * H, 0.14 * W, 1);
  },
  dials: [
    {
      v: "rpm",
      x: 0.22,
      y: 0.52,
      r: 0.44,
      max: 8000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "tick",
      corVerm: VERMELHO,
      ...GRANDE,
      textos: [["RPM X1000", 0, -0.34, GELO]],
    },
    temperatura([0.22, 0.79, 0.15], { ...PEQUENO, zonas: [[115, 130, VERMELHO, "tick"]] }),
    {
      v: "vel",
      x: 0.78,
      y: 0.52,
      r: 0.44,
      max: 240,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, -0.34, GELO]],
    },
    combustivel([0.78, 0.79, 0.15], { ...PEQUENO, zonas: [[0, 0.15, VERMELHO, "tick"]] }),
  ],
  luzes: [
    ["setaE", 0.45, 0.17],
    ["setaD", 0.55, 0.17],
    ["bat", 0.45, 0.83],
    ["oleo", 0.5, 0.83],
    ["motor", 0.55, 0.83],
  ],
  lcds: [
    [0.5, 0.42, 0.34, 0.09, "#1a0404", VERMELHO, "hora"],
    [0.5, 0.58, 0.34, 0.09, "#1a0404", VERMELHO, "trip"],
  ],
};
