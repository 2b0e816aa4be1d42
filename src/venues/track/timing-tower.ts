/*
 * Paints the timing tower on a canvas of 72 by 84 px: wall, glazed cabin, roof with flag, then the
 * name board and a dark panel. By night it adds figures behind the glass and returns one glow
 * centred on the windows; by day the list of lights is empty.
 */
import { canvasDe } from "../../platform";
import { pxText, pincelCen, escCor, rgbaCor, type PaletaCena } from "../../shell";
import type { PecaPintada } from "../scenery-records";
import { placaCen } from "./signs";
import { modoDaPista } from "./track-signs";

/** The tower from which the races are timed; the length of the race is drawn live. */
export function torreCronoCen(Pal: PaletaCena): PecaPintada {
  const [tela, g] = canvasDe(72, 84);
  const { c, ret } = pincelCen(g, Pal, modoDaPista(Pal));
  const noite = Pal.ehNoite;
  const parede = c("#d8d4cc");
  ret(parede, 8, 30, 56, 54);
  ret(escCor(parede, 0.25), 58, 30, 6, 54);

  ret(c("#2a2a34"), 2, 14, 68, 18);
  ret(noite ? "#ffe8b0" : c("#8fb0cc"), 4, 17, 64, 12);
  if (noite) {
    const vulto = rgbaCor("#3a2a1a", 0.7);
    ret(vulto, 14, 21, 4, 8);
    ret(vulto, 30, 20, 4, 9);
    ret(vulto, 48, 21, 4, 8);
  }
  // The bars follow the glass, which would otherwise cover them.
  for (const x of [4, 20, 36, 52]) ret(c("#2a2a34"), x, 17, 1, 12);

  ret(c("#c8c8d0"), 0, 10, 72, 4);
  ret(c("#e2661f"), 0, 12, 72, 2);
  ret(c("#4a4a52"), 56, 0, 1, 10);
  ret(c("#c8201a"), 57, 0, 5, 3);

  placaCen(g, 10, 36, 52, 9, c("#14131c"), c("#0a0a0e"), "CRONOMETRO", c("#e0b02a"));
  ret(c("#1a1a22"), 14, 50, 44, 12);
  pxText(g, "RQ", 20, 53, noite ? "#3ae07a" : c("#2a8a4a"));
  return { c: tela, luzes: noite ? [{ x: 36, y: 22, tipo: "glow", cor: "#ffe0a0", r: 24 }] : [] };
}
