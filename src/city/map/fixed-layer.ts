import { canvasDe, K, type Tela } from "../../core";
import { VH } from "../../shell";
import { miniLugaresMapa } from "./buildings";
import { nomeDaPecaFacil } from "./buildings/parts-shop";
import { autodromo } from "./drag-strip";
import { detalhesDasRuas } from "./street-details";
import { arborizacao, type Bordas, grama, quadras, rio, ruas } from "./town";

const SEMENTE = 7;

/** The generator that the town is built from: always the same town on a screen of the same width. */
export function rnd(): () => number {
  let s = SEMENTE;
  return () => {
    s = (s * 16807) % 2147483647;
    return s / 2147483647;
  };
}

/** Everything on the map that stands still, for a screen W wide. */
export function desenhaMapaFixo(W: number): Tela {
  const [c, g] = canvasDe(W * K, VH * K);
  const ox = Math.round((W - 640) / 2);
  const bordas: Bordas = { esq: -ox, dir: 640 + ox };
  const R = rnd();
  g.scale(K, K);
  g.translate(ox, 0);
  grama(g, bordas, W, R);
  rio(g, bordas);
  quadras(g, bordas, R);
  ruas(g, bordas);
  autodromo(g, bordas, R);
  detalhesDasRuas(g, bordas);
  miniLugaresMapa(g);
  nomeDaPecaFacil(g);
  arborizacao(g);
  return c;
}
