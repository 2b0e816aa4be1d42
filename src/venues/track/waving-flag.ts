import type { Contexto } from "../../platform";
import { claCor, type PaletaCena } from "../../shell";
import type { LuzCena } from "../scenery-records";
import { pincel } from "./track-signs";

const PRETO = "#14131c";
const COLUNAS = 12;

/** A flag on its mast, standing at (x, y); the free end waves. A black flag is the chequered one. */
export function bandeiraVivaCen(g: Contexto, x: number, y: number, l: LuzCena, t: number, Pal: PaletaCena): void {
  const ret = pincel(g, Pal);
  const xadrez = l.cor === PRETO;
  const c1 = xadrez ? "#f2f0e8" : l.cor;
  const c2 = xadrez ? PRETO : claCor(c1, 0.25);
  ret("#5a5a66", x, y - 16, 1, 16);
  for (let i = 0; i < COLUNAS; i++) {
    const onda = Math.sin(t * 7 + i * 0.55 + (l.fase ?? 0)) * 1.4;
    const topo = y - 16 + Math.round((onda * i) / (COLUNAS - 1));
    const px = x + 1 + i;
    if (!xadrez) {
      ret(c2, px, topo, 1, 2);
      ret(c1, px, topo + 2, 1, 6);
      continue;
    }
    for (let j = 0; j < 8; j += 2) ret(((i >> 1) + (j >> 1)) % 2 ? c1 : c2, px, topo + j, 1, 2);
  }
}
