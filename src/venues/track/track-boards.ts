import { canvasDe } from "../../platform";
import { pxText, pincelCen, type PaletaCena } from "../../shell";
import type { PecaPintada } from "../scenery-records";
import { modoDaPista } from "./track-signs";

// Their figures are drawn live over these canvases.

/** The scoreboard at the finish: times on the left, speeds on the right, the player below. */
export function placarCen(Pal: PaletaCena): PecaPintada {
  const [tela, g] = canvasDe(132, 124);
  const { c, ret } = pincelCen(g, Pal, modoDaPista(Pal));
  for (const x of [20, 107]) ret(c("#3a3a44"), x, 50, 5, 74);
  ret(c("#e0b02a"), 0, 0, 132, 54);
  ret(c("#0c0c12"), 2, 2, 128, 50);
  pxText(g, "TEMPO", 34, 5, c("#e0b02a"), 1, "center");
  ret(c("#2a2a34"), 4, 27, 124, 1);
  ret(c("#2a2a34"), 68, 12, 1, 38);
  return { c: tela, luzes: [] };
}

/** The big screen of a festival. */
export function telaoCen(Pal: PaletaCena): PecaPintada {
  const [tela, g] = canvasDe(120, 96);
  const { c, ret } = pincelCen(g, Pal, modoDaPista(Pal));
  for (const x of [22, 94]) ret(c("#3a3a44"), x, 60, 4, 36);
  for (let y = 62; y < 96; y += 8)
    for (let k = 0; k < 8; k++) for (const x of [22 + k, 97 - k]) ret(c("#5a5a66"), x, y + k, 1, 1);
  ret(c("#16161c"), 0, 0, 120, 64);
  ret(c("#2a2a34"), 2, 2, 116, 60);
  return { c: tela, luzes: Pal.ehNoite ? [{ x: 60, y: 32, tipo: "glow", cor: "#6ab0ff", r: 46 }] : [] };
}
