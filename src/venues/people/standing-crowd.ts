/*
 * Paints a crowd in two frames for a simple animation. Both restart the same seed, so the same
 * people stand in the same places and only arms and jumps differ.
 */
import { canvasDe, type Tela } from "../../platform";
import { modoDaRua, rngCen, type PaletaCena, retCen } from "../../shell";
import { type Braco, pessoaAltaCen } from "./people";
import type { LuzCena } from "../scenery-records";

const H = 112;
const PES = 110;

/** Frames of a piece that moves, and its lights. */
export interface PecaAnimada {
  quadros: [Tela, Tela];
  luzes: LuzCena[];
}

/** n people on `larg` px, who jump and wave; at night some film the race. */
export function galeraCen(Pal: PaletaCena, seed: number, n: number, larg: number): PecaAnimada {
  const luzes: LuzCena[] = [];
  const quadro = (q: 0 | 1): Tela => {
    const [tela, g] = canvasDe(larg, H);
    const r = rngCen(seed);
    for (let i = 0; i < n; i++) {
      const x = Math.round(4 + ((i + 0.6 * r()) * (larg - 28)) / n);
      const rp = r();
      const br = r();
      const alt = 78 + Math.floor(12 * r());
      // By day 15 % hold an arm up in both frames and another 40 % only in the second. At night
      // the lowest quarter films in both, which leaves 30 % waving.
      const braco: Braco = Pal.ehNoite && br < 0.25 ? 2 : br < (q ? 0.55 : 0.15) ? 1 : 0;
      const base = PES - (q && rp < 0.35 ? 2 : 0) - (i % 2);
      const celular = pessoaAltaCen(g, x, base, Pal, r, modoDaRua(Pal), braco, alt);
      if (!celular) continue;
      const [cx, cy] = celular;
      retCen(g, "#ffffff", cx, cy, 3, 5);
      // Taken from the first frame alone, so each phone gives one light.
      if (!q) luzes.push({ x: cx + 1, y: cy + 2, tipo: "glow", cor: "#e8f0ff", r: 10 });
    }
    return tela;
  };
  return { quadros: [quadro(0), quadro(1)], luzes };
}
