/*
 * Paints a plain rectangular case with a lamp column and lists the dials and lamps that go on it.
 * There are no wells, so only the lamps depend on a painted shape: the column, 0.47 to 0.53 across
 * and 0.12 to 0.88 down, has to enclose them.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _caixaQ, camadas } from "../case-shapes";
import { combustivel, temperatura } from "../small-dials";

const LARANJA = "#ff8a1a";
const LETRA = "#bfc3ca";

const GRANDE = { face: "#0c0c0e", ptr: LARANJA } satisfies Partial<Mostrador>;
/**
 * Narrows the sweep from the usual 140 degrees to 120. These dials reach up to 0.74 of the height
 * while the large ones end at 0.84, so they overlap on the same centre line.
 */
const PEQUENO = { a0: 210, a1: 330, ptr: LARANJA } satisfies Partial<Mostrador>;

/** Square-cut saloon of the eighties: hard corners, and all lamps in one column like a fuse box. */
export const impar: QuadroEstilo = {
  asp: 2.55,
  caixa(g, W, H) {
    _caixaQ(g, W, H, "ret", { r: 4, corpo: "#18181b", aro: "#26262b", dentro: "#0a0a0c" });
    camadas(g, 0.47 * W, 0.12 * H, 0.06 * W, 0.76 * H, "ret", { r: 2 }, [[0, "#141417"]]);
  },
  dials: [
    {
      v: "vel",
      x: 0.25,
      y: 0.46,
      r: 0.38,
      max: 180,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.27, LETRA]],
    },
    {
      v: "rpm",
      x: 0.75,
      y: 0.46,
      r: 0.38,
      max: 7000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "arco",
      ...GRANDE,
      textos: [["RPM X1000", 0, 0.27, LETRA]],
    },
    combustivel([0.25, 0.86, 0.12], { ...PEQUENO, textos: [["GAS", 0.85, -0.1, LETRA]] }),
    temperatura([0.75, 0.86, 0.12], { ...PEQUENO, textos: [["°C", 0.85, -0.1, LETRA]] }),
  ],
  luzes: [
    ["setaE", 0.5, 0.18],
    ["setaD", 0.5, 0.3],
    ["bat", 0.5, 0.45],
    ["oleo", 0.5, 0.58],
    ["freio", 0.5, 0.71],
    ["farol", 0.5, 0.84],
  ],
};
