import { clamp } from "../../../core";
import type { Contexto } from "../../../platform";
import { pxDisco, pxLinha, pxText } from "../../../shell";
import { combDe, tempDe } from "../../cluster-reading";
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { chapa, disco, vazada, molda } from "../case-relief";
import { bloco, CONTORNO } from "../case-shapes";
import { plastico } from "../case-textures";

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

/** The two round housings: their centres and the radius of their dials. */
const CENTROS = [0.19, 0.81];
const R_DIAL = 0.44;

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
  xNome: 0.484,
  xEixo: 0.375,
  cores: ["#e3191c", "#f2c21a", "#e8e8e8", "#e8e8e8"],
};
const COMBUSTIVEL: Barra = {
  nome: "COMB",
  x: 0.525,
  xNome: 0.516,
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

/** Dark panel between the housings, with its two knobs. */
function painel(g: Contexto, W: number, H: number): void {
  const molde = chapa(0.34 * W, 0.2 * H, 0.32 * W, 0.62 * H, "ret", { r: 1 });
  molda(g, W, H, molde, "#0b0b0d", { textura: plastico, fundo: true });
  bloco(g, "#26262b", 0.34 * W, 0.2 * H, 0.32 * W, 1);
  const q = max(1, round(H / 70));
  for (const x of [0.37, 0.63]) molda(g, W, H, disco(x * W, 0.78 * H, 2 * q), "#3a3a40", { cai: 4 });
}

/** Rim of a housing and the chrome ring round its dial. */
function aro(g: Contexto, W: number, H: number, x: number, R: number): void {
  const [y, r] = [round(H / 2), round(R_DIAL * H)];
  molda(g, W, H, vazada(disco(x, y, R), disco(x, y, r + 4)), "#1c1c20", { textura: plastico });
  molda(g, W, H, vazada(disco(x, y, r + 4), disco(x, y, r + 1)), "#9b9fa8", { canto: 3 });
}

/** Big saloons of the seventies: two round housings on a bar, upright gauges between them. */
export const opala: QuadroEstilo = {
  asp: 2.7,
  caixa(g, W, H) {
    const R = round(0.5 * H) - 1;
    const [topo, alto] = [round(0.16 * H), round(0.7 * H)];
    const [x1, x2] = CENTROS.map((x) => round(x * W));
    bloco(g, CONTORNO, x1, topo, x2 - x1, alto);
    for (const x of [x1, x2]) pxDisco(g, x, round(H / 2), R, CONTORNO);
    bloco(g, "#16161a", x1, topo + 2, x2 - x1, alto - 4);
    for (const x of [x1, x2]) pxDisco(g, x, round(H / 2), R - 2, "#1c1c20");
    painel(g, W, H);
    for (const x of [x1, x2]) aro(g, W, H, x, R - 2);
  },
  dials: [
    {
      v: "rpm",
      x: CENTROS[0],
      y: 0.5,
      r: R_DIAL,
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
        ["X 100", 0.1, 0.24, LETRA],
        ["RPM", 0.1, 0.38, LETRA],
      ],
    },
    {
      v: "vel",
      x: CENTROS[1],
      y: 0.5,
      r: R_DIAL,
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
  lcds: [[0.81, 0.8, 0.22, 0.09, "#0a1a6e", "#6a9cff", "odo"]],
  extra(g, W, H) {
    barra(g, W, H, TEMP);
    barra(g, W, H, COMBUSTIVEL);
  },
  dinamico(g, X, Y, W, H, d) {
    ponteiro(g, X, Y, W, H, TEMP, (tempDe(d) - 40) / 90);
    ponteiro(g, X, Y, W, H, COMBUSTIVEL, combDe(d));
  },
};
