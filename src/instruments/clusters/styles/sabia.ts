import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _caixaQ, camadas } from "../case-shapes";
import { combustivel, temperatura } from "../small-dials";

const LARANJA = "#ff8a1a";
const LETRA = "#c4c8ce";

const GRANDE = { face: "#060607", aro: "#9a9ea6", ptr: LARANJA } satisfies Partial<Mostrador>;
const PEQUENO = { ptr: LARANJA } satisfies Partial<Mostrador>;

/** Workhorse of the seventies: brushed aluminium, lamps in two columns. */
export const sabia: QuadroEstilo = {
  asp: 2.55,
  caixa(g, W, H) {
    _caixaQ(g, W, H, "ret", { r: 3, corpo: "#8e9299", aro: "#c4c8ce", aroK: 1, dentro: "#101114" });
    camadas(g, 0.44 * W, 0.14 * H, 0.12 * W, 0.72 * H, "ret", { r: 2 }, [[0, "#18191d"]]);
  },
  dials: [
    {
      v: "vel",
      x: 0.22,
      y: 0.52,
      r: 0.4,
      max: 160,
      passo: 20,
      sub: 5,
      med: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.42, LETRA]],
    },
    {
      v: "rpm",
      x: 0.78,
      y: 0.52,
      r: 0.4,
      max: 7000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "arco",
      ...GRANDE,
      textos: [["RPM X1000", 0, 0.42, LETRA]],
    },
    temperatura([0.5, 0.34, 0.13], PEQUENO),
    combustivel([0.5, 0.66, 0.13], PEQUENO),
  ],
  luzes: [
    ["setaE", 0.41, 0.2],
    ["bat", 0.41, 0.5],
    ["oleo", 0.41, 0.8],
    ["setaD", 0.59, 0.2],
    ["freio", 0.59, 0.5],
    ["farol", 0.59, 0.8],
  ],
};
