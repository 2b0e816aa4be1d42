import { pincelCen, sombra, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen, malhaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";
import { MARCAS_PISTA, marcaPistaCen } from "./sponsor-marks";
import { modoDaPista } from "./track-signs";

const P = 960;
const H = 94;
/** Top rail of the catch fence. */
const CERCA_Y = 14;

/** The wall beside the track with a board of every sponsor, and the catch fence on it; an event paints its top. */
export function muroPistaCen(Pal: PaletaCena, seed: number, faixa?: string): PinturaEmPartes {
  const m = modoDaPista(Pal);
  return camadaCen(P, H, [
    {
      seed,
      semEmenda: true,
      pinta(g, r) {
        const { c, ret } = pincelCen(g, Pal, m);
        // Its rail passes under the boards of the stands, and its posts let the banners behind them be read.
        malhaCen(g, 0, CERCA_Y + 2, P, 44 - CERCA_Y, rgbaCor(c("#c8ccd4"), 0.15));
        ret(c("#8a8a94"), 0, CERCA_Y, P, 2);
        for (let x = 0; x < P; x += 80) ret(rgbaCor(c("#5a5a66"), 0.5), x, CERCA_Y + 2, 2, 44 - CERCA_Y);

        const topo = c("#d6d4dc");
        const face = c("#a9a7b2");
        ret(topo, 0, 46, P, 3);
        if (faixa) for (let x = 0; x < P; x += 48) ret(c(faixa), x, 46, 24, 3);
        ret(escCor(topo, 0.35), 0, 49, P, 1);
        ret(face, 0, 50, P, 36);
        for (let i = 0; i < 110; i++) {
          const sujo = sombra(0.04 + 0.06 * r());
          const x = Math.floor(P * r());
          const w = 1 + Math.floor(3 * r());
          ret(sujo, x, 50, w, 8 + Math.floor(26 * r()));
        }
        for (let x = 0; x < P; x += 120) ret(escCor(face, 0.3), x, 50, 1, 36);
        for (const i of MARCAS_PISTA.keys()) marcaPistaCen(g, i, 160 * i + 6, 54, 148, 28, Pal, m);
        ret(escCor(face, 0.45), 0, 86, P, 2);
        ret(sombra(0.55), 0, 88, P, 6);
      },
    },
  ]);
}
