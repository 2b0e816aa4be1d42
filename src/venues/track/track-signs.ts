import type { Contexto, Tela } from "../../platform";
import { pxLarg, pxText, claCor, type ModoDeLuz, type PaletaCena, retCen, sprCen, chaveDaLuz } from "../../shell";

/** Screen x of a distance in metres from the start line. */
export type XDaPista = (m: number) => number;

/** Things beside the track stand in floodlight as soon as the lamps are on. */
export const modoDaPista = (Pal: PaletaCena): ModoDeLuz => (Pal.ehNoite ? 1 : 0);

/** Top row of boards and signs. */
const PLACA_Y = 180;

/** A board centred on sx; at speed a faint copy trails behind it. */
function poePlaca(g: Contexto, placa: Tela, sx: number, rastro: number): void {
  const x = sx - Math.floor((placa.width - 2) / 2);
  g.drawImage(placa, x, PLACA_Y);
  if (!rastro) return;
  g.globalAlpha = 0.22;
  g.drawImage(placa, x + Math.round(0.4 * rastro), PLACA_Y);
  g.globalAlpha = 1;
}

/** Distance board for m metres. */
export function placaDistCen(g: Contexto, sx: number, m: number, Pal: PaletaCena, rastro: number): void {
  const txt = String(m);
  const w = Math.max(20, pxLarg(txt, 2) + 8);
  const placa = sprCen(`dist2|${m}|${chaveDaLuz(Pal)}`, w + 2, 27, (p) => {
    const ret = pincel(p, Pal);
    for (const x of [3, w - 4]) {
      ret("#1a1a22", x, 14, 3, 13);
      ret("#4a4a54", x + 1, 14, 1, 13);
    }
    ret("#14131c", 0, 0, w + 1, 16);
    ret("#f2f0e8", 1, 1, w - 1, 14);
    ret("#c8201a", 1, 1, w - 1, 2);
    ret("#c8c6be", 1, 14, w - 1, 1);
    pxText(p, txt, Math.round(w / 2) + 1, 4, Pal.c("#14131c", modoDaPista(Pal)), 2, "center");
    retCen(p, "rgba(0,0,0,0.3)", w + 1, 2, 1, 14);
  });
  poePlaca(g, placa, sx, rastro);
}

/** Track sign with a word on a coloured face. */
export function placaPistaCen(
  g: Contexto,
  sx: number,
  txt: string,
  fundo: string,
  corTxt: string,
  Pal: PaletaCena,
  rastro: number,
): void {
  const w = pxLarg(txt, 1) + 10;
  const placa = sprCen(`plpista|${txt}|${fundo}|${chaveDaLuz(Pal)}`, w + 2, 26, (p) => {
    const ret = pincel(p, Pal);
    const meio = Math.round(w / 2);
    ret("#1a1a22", meio - 1, 12, 3, 14);
    ret("#5a5a64", meio, 12, 1, 14);
    ret("#14131c", 0, 0, w + 1, 13);
    ret(fundo, 1, 1, w - 1, 11);
    ret(claCor(fundo, 0.25), 1, 1, w - 1, 1);
    pxText(p, txt, meio + 1, 4, Pal.c(corTxt, modoDaPista(Pal)), 1, "center");
  });
  poePlaca(g, placa, sx, rastro);
}

/** Filled rectangles in the light of the track. */
export function pincel(
  g: Contexto,
  Pal: PaletaCena,
  modo = modoDaPista(Pal),
): (cor: string, x: number, y: number, w: number, h: number) => void {
  return (cor, x, y, w, h) => retCen(g, Pal.c(cor, modo), x, y, w, h);
}
