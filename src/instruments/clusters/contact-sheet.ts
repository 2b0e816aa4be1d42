import { type Contexto, canvasDe, K, type Tela } from "../../core";
import { pxText } from "../../shell";
import { painelOriginal } from "../cluster";
import { quadroDe } from "../cluster-layout";
import type { DadosQuadro } from "../cluster-record";
import { QUADROS } from "./style-table";

// Every cluster style on paper, to be looked at while drawing them. Only development builds carry it.

const POR_FOLHA = 7;
const ALTURA = 92;
const PASSO = 104;
const COLUNA = 302;

/** Frames after which every needle has reached its value. */
const ASSENTA = 60;

const MOTOR = { lim: 6400, shift: 5800 };

interface Momento {
  /** Ground under the strip. */
  chao: string;
  d: DadosQuadro;
}

const MOMENTOS: readonly Momento[] = [
  { chao: "#6b6f78", d: { ...MOTOR, rpm: 900, vel: 0, comb: 0.9, temp: 60, incand: true } },
  { chao: "#6b6f78", d: { ...MOTOR, rpm: 3600, vel: 90, comb: 0.5, temp: 88, marcha: "3", trip: 12.4, freio: true } },
  {
    chao: "#16151f",
    d: {
      ...MOTOR,
      rpm: 6100,
      vel: 185,
      comb: 0.1,
      temp: 118,
      calor: 0.9,
      marcha: "4",
      trip: 99,
      alerta: true,
      oleoBaixo: true,
      quebrou: true,
    },
  },
];

/** One sheet of the styles: at rest and at half speed by day, flat out by night with every lamp on. */
export function folhaDeQuadros(folha: number): Tela {
  const estilos = Object.keys(QUADROS).slice(POR_FOLHA * (folha - 1), POR_FOLHA * folha);
  const [tela, g] = canvasDe(COLUNA * MOMENTOS.length * K, PASSO * estilos.length * K);
  const [, rascunho] = canvasDe(1, 1);
  g.scale(K, K);
  MOMENTOS.forEach(({ chao, d }, coluna) => {
    g.fillStyle = chao;
    g.fillRect(coluna * COLUNA, 0, COLUNA, PASSO * estilos.length);
    estilos.forEach((estilo, linha) => {
      const w = Math.round(ALTURA * quadroDe(estilo).asp);
      const pinta = (onde: Contexto): void =>
        painelOriginal(onde, coluna * COLUNA + 6, linha * PASSO + 9, w, ALTURA, { ...d, estilo });
      for (let i = 0; i < ASSENTA; i++) pinta(rascunho);
      pinta(g);
      if (coluna === 0) pxText(g, estilo, 6, linha * PASSO + 2, "#f3eee2");
    });
  });
  return tela;
}
