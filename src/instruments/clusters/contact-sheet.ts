import { type Contexto, canvasDe, K, type Tela } from "../../platform";
import { pxText } from "../../shell";
import { painelOriginal } from "../cluster";
import { quadroDe } from "../cluster-layout";
import type { DadosQuadro } from "../cluster-record";
import { QUADROS } from "./style-table";

// Every cluster style on paper, to be looked at while drawing them. Only development builds carry it.

const POR_FOLHA = 7;
const ALTURA = 92;
const PASSO = 104;
const COLUNA = 326;

/** Frames after which every needle has reached its value. */
const ASSENTA = 60;

/** Limiter of a petrol engine, and how far below it one changes up. */
const CORTE = 6400;
const TROCA = 600;

interface Momento {
  /** Ground under the strip. */
  chao: string;
  /** Engine speed, share of the limiter. */
  giro: number;
  d: Partial<DadosQuadro>;
}

const TUDO_ACESO = { calor: 0.9, alerta: true, oleoBaixo: true, quebrou: true };

const MOMENTOS: readonly Momento[] = [
  { chao: "#6b6f78", giro: 0.14, d: { comb: 0.9, temp: 60, incand: true } },
  { chao: "#6b6f78", giro: 0.56, d: { vel: 90, comb: 0.5, temp: 88, marcha: "3", trip: 12.4, freio: true } },
  { chao: "#16151f", giro: 0.95, d: { vel: 185, comb: 0.1, temp: 118, marcha: "4", trip: 99, ...TUDO_ACESO } },
];

function leitura(estilo: string, { giro, d }: Momento): DadosQuadro {
  const fim = quadroDe(estilo).dials.find((m) => m.v === "rpm")?.max ?? CORTE;
  const lim = Math.min(CORTE, fim - 600);
  return { estilo, lim, shift: lim - TROCA, rpm: giro * lim, vel: 0, ...d };
}

/** One sheet of the styles: at rest and at half speed by day, flat out by night with every lamp on. */
export function folhaDeQuadros(folha: number): Tela {
  const estilos = Object.keys(QUADROS).slice(POR_FOLHA * (folha - 1), POR_FOLHA * folha);
  const [tela, g] = canvasDe(COLUNA * MOMENTOS.length * K, PASSO * estilos.length * K);
  const [, rascunho] = canvasDe(1, 1);
  g.scale(K, K);
  MOMENTOS.forEach((momento, coluna) => {
    g.fillStyle = momento.chao;
    g.fillRect(coluna * COLUNA, 0, COLUNA, PASSO * estilos.length);
    estilos.forEach((estilo, linha) => {
      const w = Math.round(ALTURA * quadroDe(estilo).asp);
      const d = leitura(estilo, momento);
      const pinta = (onde: Contexto): void =>
        painelOriginal(onde, coluna * COLUNA + 6, linha * PASSO + 9, w, ALTURA, d);
      for (let i = 0; i < ASSENTA; i++) pinta(rascunho);
      pinta(g);
      if (coluna === 0) pxText(g, estilo, 6, linha * PASSO + 2, "#f3eee2");
    });
  });
  return tela;
}
