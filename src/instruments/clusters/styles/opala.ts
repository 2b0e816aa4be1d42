import { clamp, type Contexto } from "../../../core";
import { pxDisco, pxLinha, pxText } from "../../../shell";
import { combDe, tempDe } from "../../cluster-reading";
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { bloco, CONTORNO } from "../case-shapes";

const { ceil, max, round } = Math;

const LETRA = "#cfcfcf";
const GRANDE = {
  a0: 128,
  a1: 400,
  aro: "#000",
  aroL: 1,
  ptr: "#ff4a1a",
  rc: 0.14,
} satisfies Partial<Mostrador>;

/** Top and height of the bar gauges, shares of the height. */
const Y_BARRA = 0.25;
const H_BARRA = 0.4;

interface Barra {
  nome: string;
  /** Left edge of the bar, its name and the pointer's pivot, shares of the width. */
  x: number;
  xNome: number;
  xEixo: number;
  /** From the top. */
  cores: readonly string[];
}

const TEMP: Barra = {
  nome: "TEMP",
  x: 0.465,
  xNome: 0.445,
  xEixo: 0.375,
  cores: ["#e3191c", "#f2c21a", "#e8e8e8", "#e8e8e8"],
};
const COMBUSTIVEL: Barra = {
  nome: "COMB",
  x: 0.525,
  xNome: 0.555,
  xEixo: 0.625,
  cores: ["#2fc24a", "#2fc24a", "#e8e8e8", "#e3191c"],
};

/** Upright bar of stacked blocks. */
export function _barraV(g: Contexto, x: number, y: number, h: number, cores: readonly string[]): void {
  const sh = h / cores.length;
  for (const [i, cor] of cores.entries()) bloco(g, cor, x, y + i * sh, 4, ceil(sh) - 1);
}

const meio = (H: number): number => round(round(Y_BARRA * H) + round(H_BARRA * H) / 2);

function barra(g: Contexto, W: number, H: number, b: Barra): void {
  const y = round(Y_BARRA * H);
  _barraV(g, round(b.x * W), y, round(H_BARRA * H), b.cores);
  for (const [i, letra] of [...b.nome].entries()) {
    pxText(g, letra, b.xNome * W, y + 2 + 7 * i, "#d8d8d8", 1, "center");
  }
  const eixo = round(b.xEixo * W);
  pxDisco(g, eixo, meio(H), 4, "#0a0a0a");
  pxDisco(g, eixo, meio(H), 3, "#505056");
}

/** The pointer runs from its pivot to the middle of its bar. */
function ponteiro(g: Contexto, X: number, Y: number, W: number, H: number, b: Barra, f: number): void {
  const nivel = round(Y + round(Y_BARRA * H) + (1 - clamp(f, 0, 1)) * round(H_BARRA * H));
  pxLinha(g, X + round(b.xEixo * W), Y + meio(H), X + round(b.x * W) + 2, nivel, "#ff4a1a", 2);
}

/** Big saloons of the seventies: two round housings on a bar, upright gauges between them. */
export const opala: QuadroEstilo = {
  asp: 2.7,
  caixa(g, W, H) {
    const [x1, x2, y] = [round(0.19 * W), round(0.81 * W), round(H / 2)];
    const R = round(0.5 * H) - 1;
    const [topo, alto] = [round(0.16 * H), round(0.7 * H)];
    bloco(g, CONTORNO, x1, topo, x2 - x1, alto);
    for (const x of [x1, x2]) pxDisco(g, x, y, R, CONTORNO);
    bloco(g, "#16161a", x1, topo + 2, x2 - x1, alto - 4);
    for (const x of [x1, x2]) pxDisco(g, x, y, R - 2, "#1c1c20");

    bloco(g, "#0b0b0d", 0.34 * W, 0.2 * H, 0.32 * W, 0.62 * H);
    bloco(g, "#26262b", 0.34 * W, 0.2 * H, 0.32 * W, 1);
    const q = max(1, round(H / 70));
    for (const x of [0.37, 0.63]) pxDisco(g, round(x * W), round(0.78 * H), 2 * q, "#3a3a40");
  },
  dials: [
    {
      v: "rpm",
      x: 0.19,
      y: 0.5,
      r: 0.44,
      max: 7000,
      passo: 1000,
      sub: 250,
      med: 500,
      div: 100,
      semZero: true,
      ...GRANDE,
      amar: "degrau",
      verm: "degrau",
      textos: [
        ["X 100", 0.22, 0.24, LETRA],
        ["RPM", 0.22, 0.38, LETRA],
      ],
    },
    {
      v: "vel",
      x: 0.81,
      y: 0.5,
      r: 0.44,
      max: 200,
      passo: 20,
      sub: 5,
      med: 10,
      ...GRANDE,
      textos: [["KM/H", 0.32, 0.14, LETRA]],
    },
  ],
  luzes: [
    ["bat", 0.44, 0.72],
    ["oleo", 0.5, 0.72],
    ["farol", 0.56, 0.72],
  ],
  lcds: [[0.81, 0.8, 0.2, 0.09, "#0a1a6e", "#6a9cff", "odo"]],
  extra(g, W, H) {
    barra(g, W, H, TEMP);
    barra(g, W, H, COMBUSTIVEL);
  },
  dinamico(g, X, Y, W, H, d) {
    ponteiro(g, X, Y, W, H, TEMP, (tempDe(d) - 40) / 90);
    ponteiro(g, X, Y, W, H, COMBUSTIVEL, combDe(d));
  },
};
