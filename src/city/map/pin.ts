/*
 * Draws the player's pin as a sprite kept under the text on it, so the same text gives the same
 * picture. Dark shapes go down first and smaller coloured ones over them, which leaves the
 * outline.
 */
import type { Tela } from "../../platform";
import { pxDisco, pxText, sprCen } from "../../shell";
import { pxR } from "../art";

const CX = 8;
const LARANJA = "#e2661f";
const ESCURO = "#b04a12";
const ROSTO = "#f2f0e8";

/** The pin of where the player is, with the racing number; its tip is the bottom row. */
export function pinoMapa(num: number | null | undefined): Tela {
  // Zero is a number to show, so only null and undefined count as none; those and three digits or
  // more fall back to "EU".
  const escrito = String(num ?? "");
  const n = escrito && escrito.length <= 2 ? escrito : "EU";
  return sprCen("pino|" + n, 17, 22, (g) => {
    const linha = (y: number, meia: number, cor: string): void => {
      const w = Math.max(0, Math.round(meia));
      pxR(g, CX - w, y, 2 * w + 1, 1, cor);
    };
    pxDisco(g, CX, 7, 7, "#0b0a10");
    for (let y = 12; y <= 20; y++) linha(y, 0.7 * (20 - y), "#0b0a10");
    pxDisco(g, CX, 7, 6, LARANJA);
    // Narrower and one row shorter than the dark cone: row 12 is 9 px wide inside 13.
    for (let y = 12; y <= 19; y++) linha(y, 0.62 * (19 - y), y < 16 ? LARANJA : ESCURO);
    pxR(g, CX + 3, 4, 2, 7, ESCURO);
    pxR(g, CX - 5, 3, 2, 3, "#ff9a4a");
    pxR(g, CX - 3, 1, 3, 1, "#ff9a4a");
    pxDisco(g, CX, 7, 4, ROSTO);
    pxR(g, CX - 4, 7, 9, 1, ROSTO);
    pxText(g, n, CX + 0.5, 5, "#14131c", 1, "center");
  });
}
