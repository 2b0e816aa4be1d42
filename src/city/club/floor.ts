import { canvasDe, type Contexto, K, liberaCanvas, type Tela } from "../../platform";
import { poligono, pxR, somaLuz } from "../art";
import { pxText } from "../../shell";
import { naNoite } from "./colours";
import { type Area, CHAO_DO_CLUBE, DEGRAUS_DO_CLUBE, VAGAS_POR_FILA } from "./plan";

const BASE = 360;

/** Dark resin in two terraces, polished: what stands behind shows in it upside down. */
export function resina(g: Contexto, W: number): void {
  pxR(g, 0, CHAO_DO_CLUBE, W, BASE - CHAO_DO_CLUBE, "#0f0e1a");
  for (const { fundo, borda } of DEGRAUS_DO_CLUBE) {
    pxR(g, 0, fundo, W, borda - fundo, "#12111f");
    pxR(g, 0, fundo + 20, W, borda - fundo - 20, "#151426");
  }
}

/** The resin shows the wall stretched out towards the viewer. */
const ESTICA = 1.35;

/** Rows of the wall, upside down, thinned out and darker with every step away from it. */
export function* reflexo(g: Contexto, W: number): Generator<void> {
  const { fundo, borda } = DEGRAUS_DO_CLUBE[0];
  const alto = Math.ceil((borda - fundo) * ESTICA) + 4;
  // A canvas that draws itself would be copied whole for every row.
  const [copia, c] = canvasDe(W * K, alto * K);
  c.drawImage(g.canvas as Tela, 0, (CHAO_DO_CLUBE - alto) * K, W * K, alto * K, 0, 0, W * K, alto * K);
  yield;
  for (let d = 0; d < borda - fundo; d += 0.5) {
    // Waves of the resin: a row now and then is shifted.
    const desvio = d % 4 === 1.5 ? 0.5 : d % 5 === 3 ? -0.5 : 0;
    const linha = Math.round((alto - 3.5 - d * ESTICA) * K);
    g.globalAlpha = 0.42 - 0.036 * Math.floor(d / 6);
    g.drawImage(copia, 0, linha, W * K, 1, desvio, fundo + d, W, 0.5);
  }
  g.globalAlpha = 1;
  liberaCanvas(copia);
}

/** What shines out of the wall lies on the floor in hard steps, wider and weaker towards the front. */
export function luzNoChao(g: Contexto, W: number, luzes: readonly (readonly [Area, string])[]): void {
  somaLuz(g, () => {
    for (const [{ x, w }, luz] of luzes) {
      const meio = x + w / 2;
      const fuga = (meio - W / 2) * 0.16;
      for (const [n, { fundo, borda }] of DEGRAUS_DO_CLUBE.entries()) {
        const forca = n ? 0.5 : 1;
        for (const [p, largo] of [1, 0.72, 0.46].entries()) {
          const meia = (w / 2) * largo;
          const alto = (borda - fundo) * (1 - 0.22 * p);
          const abre = 1.12 + 0.2 * n;
          poligono(
            g,
            luz +
              Math.round(255 * 0.075 * forca)
                .toString(16)
                .padStart(2, "0"),
            [
              [meio + fuga * n - meia * abre, fundo],
              [meio + fuga * n + meia * abre, fundo],
              [meio + fuga * (n + 1) + meia * (abre + 0.14), fundo + alto],
              [meio + fuga * (n + 1) - meia * (abre + 0.14), fundo + alto],
            ],
          );
        }
      }
    }
  });
}

const AMARELO = "#d9a73a";

/** The marked places, numbered on the front of their terrace. */
export function vagas(g: Contexto, areas: readonly Area[]): void {
  for (const [fila, { fundo, roda, borda, fim }] of DEGRAUS_DO_CLUBE.entries()) {
    const nesta = areas.slice(fila * VAGAS_POR_FILA, (fila + 1) * VAGAS_POR_FILA);
    const [x0, x1] = [nesta[0].x, nesta.at(-1)!.x + nesta.at(-1)!.w];
    for (const x of [...nesta.map((v) => v.x), x1]) {
      const fuga = (x - (x0 + x1) / 2) * 0.035;
      poligono(g, naNoite(AMARELO, 0.62), [
        [x - fuga - 0.5, fundo + 16],
        [x - fuga + 0.5, fundo + 16],
        [x + 1, borda],
        [x - 1, borda],
      ]);
    }
    pxR(g, x0, roda + 3, x1 - x0, 1, naNoite(AMARELO, 0.4));
    frente(g, x0, x1, borda, fim);
    for (const [i, { x, w }] of nesta.entries()) placa(g, x + w / 2, borda, fila * VAGAS_POR_FILA + i + 1);
  }
}

/** The terrace's front, under a line of light: the names stand on it. */
function frente(g: Contexto, x0: number, x1: number, borda: number, fim: number): void {
  pxR(g, 0, borda, x1 + x0, fim - borda, "#0c0b15");
  pxR(g, 0, borda, x1 + x0, 1.5, "#39406a");
  pxR(g, 0, borda, x1 + x0, 0.5, "#8f9ad8");
  pxR(g, 0, borda + 1.5, x1 + x0, 1.5, "#171a30");
  pxR(g, 0, fim - 1, x1 + x0, 1, "#06060c");
}

function placa(g: Contexto, meio: number, y: number, n: number): void {
  const w = n > 9 ? 11 : 7;
  const x = Math.round(meio - w / 2);
  pxR(g, x - 0.5, y - 2.5, w + 1, 8, "#05050a");
  pxR(g, x, y - 2, w, 7, "#241c14");
  pxText(g, String(n), x + 2, y - 1, "#ffc45a", 1);
}
