import { CARS } from "../../catalogue";
import type { Mostrador, QuadroEstilo } from "../cluster-record";
import { forma } from "../shapes";

const ponteiroFino = {
  a0: 200,
  a1: 340,
  face: null,
  semNumeros: true,
  pw: 2,
} satisfies Partial<Mostrador>;

/** Cluster styles by key. */
export const QUADROS: Record<string, QuadroEstilo> = {
  padrao: {
    asp: 2.5,
    caixa(g, W, H) {
      const o = { r: 12 };
      forma(g, 0, 0, W, H, "ret", "#020203", o, 0);
      forma(g, 0, 0, W, H, "ret", "#18191d", o, 1);
      forma(g, 0, 0, W, H, "ret", "#26272c", o, 2);
      forma(g, 0, 0, W, H, "ret", "#0a0a0c", o, 4);
    },
    dials: [
      { v: "vel", x: 0.21, y: 0.53, r: 0.42, max: 220, passo: 20, ptr: "#ff6a1a" },
      { v: "rpm", x: 0.79, y: 0.53, r: 0.42, max: 8000, passo: 1000, div: 1000, verm: "arco", ptr: "#ff6a1a" },
      {
        v: "temp",
        x: 0.5,
        y: 0.35,
        r: 0.16,
        min: 50,
        max: 130,
        passo: 40,
        sub: 20,
        zonas: [[115, 130, "#e3191c", "tick"]],
        ptr: "#ff6a1a",
        ...ponteiroFino,
      },
      {
        v: "comb",
        x: 0.5,
        y: 0.7,
        r: 0.16,
        max: 1,
        passo: 0.5,
        sub: 0.25,
        zonas: [[0, 0.15, "#e3191c", "tick"]],
        ptr: "#ff6a1a",
        ...ponteiroFino,
      },
    ],
    luzes: [
      ["setaE", 0.43, 0.12],
      ["setaD", 0.57, 0.12],
      ["bat", 0.46, 0.88],
      ["oleo", 0.54, 0.88],
    ],
  },
};

/** Style of a car, by model or unit id. */
export function estiloQuadro(id: string): string {
  const estilo = CARS[id]?.quadro;
  return estilo && Object.hasOwn(QUADROS, estilo) ? estilo : "padrao";
}
