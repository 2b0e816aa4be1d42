import { canvasDe, type Contexto, K, type Tela } from "../../platform";
import { VH } from "../../shell";
import { type Pintura, pintaTudo } from "../art";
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

function* pecasDoMapa(g: Contexto, W: number): Generator<void> {
  const ox = Math.round((W - 640) / 2);
  const bordas: Bordas = { esq: -ox, dir: 640 + ox };
  const R = rnd();
  g.scale(K, K);
  g.translate(ox, 0);
  grama(g, bordas, W, R);
  yield;
  yield* quadras(g, bordas, R);
  rio(g);
  ruas(g, bordas);
  autodromo(g, bordas, R);
  yield;
  detalhesDasRuas(g, bordas);
  miniLugaresMapa(g);
  nomeDaPecaFacil(g);
  arborizacao(g);
}

/** Begins the part of the map that stands still, for a screen W wide. */
export function comecaMapa(W: number): Pintura {
  const [c, g] = canvasDe(W * K, VH * K);
  return { c, pecas: pecasDoMapa(g, W) };
}

/** Everything on the map that stands still, for a screen W wide. */
export const desenhaMapaFixo = (W: number): Tela => pintaTudo(comecaMapa(W));
