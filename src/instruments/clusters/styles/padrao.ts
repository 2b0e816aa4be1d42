/*
 * Describes the fallback cluster as data: a rectangular case, speedometer and rev counter at the
 * sides, two small gauges stacked between them, and four lamps.
 */
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { _caixaQ } from "../case-shapes";
import { combustivel, temperatura } from "../small-dials";

const LARANJA = "#ff6a1a";
const LETRA = "#a0a4ae";

/**
 * Goes to all four dials, the small gauges included, so changing this colour recolours each
 * pointer. Whatever else a dial needs is written in its own entry.
 */
const GRANDE = { ptr: LARANJA } satisfies Partial<Mostrador>;

/** The plain cluster of every car without one of its own. */
export const padrao: QuadroEstilo = {
  asp: 2.5,
  caixa: (g, W, H) => _caixaQ(g, W, H, "ret", { r: 12, corpo: "#18191d", aro: "#26272c", dentro: "#0a0a0c" }),
  dials: [
    {
      v: "vel",
      x: 0.21,
      y: 0.53,
      r: 0.42,
      max: 220,
      passo: 20,
      sub: 10,
      ...GRANDE,
      textos: [["KM/H", 0, 0.5, LETRA]],
    },
    {
      v: "rpm",
      x: 0.79,
      y: 0.53,
      r: 0.42,
      max: 8000,
      passo: 1000,
      sub: 500,
      div: 1000,
      verm: "arco",
      ...GRANDE,
      textos: [["RPM X1000", 0, 0.5, LETRA]],
    },
    temperatura([0.5, 0.35, 0.16], GRANDE),
    combustivel([0.5, 0.7, 0.16], GRANDE),
  ],
  luzes: [
    ["setaE", 0.43, 0.12],
    ["setaD", 0.57, 0.12],
    ["bat", 0.46, 0.88],
    ["oleo", 0.54, 0.88],
  ],
};
