/*
 * Holds a table of roofs for the stands, each with its own painter. A painter gets the brush, the
 * two ends of the stand and a colour, and the ones with repeated parts let vaos divide the length.
 * Rows count from the top of the stand, so tall roofs paint on negative rows and the brush needs
 * room above row 0.
 */
import { type Pincel, claCor, escCor } from "../../shell";
import type { Cobertura } from "../scenery-records";

/** Row on which every roof rests; the boards hang under it. */
const BEIRAL = 8;

/**
 * sobe must cover the highest row that pinta reaches: the arches climb to row -9 and declare 10,
 * the mast of lona to -17 and declares 18.
 */
interface Telhado {
  /** How far it rises over the top of the stand, px. */
  sobe: number;
  cor: string;
  /**
   * Uses cor as it comes, whereas the fixed colours go through p.c first.
   */
  pinta(p: Pincel, x0: number, x1: number, cor: string): void;
}

/** Dark edge under a roof. */
const beiral = ({ c, ret }: Pincel, x0: number, x1: number): void => ret(c("#24242c"), x0 - 2, BEIRAL, x1 - x0 + 4, 3);

/** Calls `faz` for equal spans of about `vao` px between the ends of a stand. */
function vaos(x0: number, x1: number, vao: number, faz: (x: number, w: number, i: number) => void): void {
  const n = Math.max(1, Math.round((x1 - x0) / vao));
  for (let i = 0; i < n; i++) {
    // Both ends are rounded, not the width, so spans meet without gap or overlap: 200 px at a vao
    // of 62 gives 3 spans of 67, 66 and 67 px.
    const x = Math.round(x0 + ((x1 - x0) * i) / n);
    faz(x, Math.round(x0 + ((x1 - x0) * (i + 1)) / n) - x, i);
  }
}

const GUARDA_SOIS = ["#e8402a", "#f2c21b", "#2a8ad8", "#3ab060", "#e0559a", "#f2f0e8"];

export const COBERTURAS: Readonly<Record<Cobertura, Telhado>> = {
  reta: {
    sobe: 0,
    cor: "#cfd0d8",
    pinta(p, x0, x1, cor) {
      p.ret(cor, x0 - 4, 4, x1 - x0 + 8, 4);
      p.ret(claCor(cor, 0.3), x0 - 4, 4, x1 - x0 + 8, 1);
      beiral(p, x0, x1);
    },
  },

  arcos: {
    sobe: 10,
    cor: "#e8e4dc",
    pinta(p, x0, x1, cor) {
      vaos(x0, x1, 62, (x, w) => {
        for (let k = 0; k < w; k++) {
          // Sampling at pixel centres keeps u strictly between -1 and 1, so the root below is
          // never taken of a negative number.
          const u = (2 * (k + 0.5)) / w - 1;
          const y = BEIRAL - 3 - Math.round(14 * Math.sqrt(1 - u * u));
          const tom = u < -0.45 ? claCor(cor, 0.25) : u > 0.4 ? escCor(cor, 0.2) : cor;
          p.ret(tom, x + k, y, 1, BEIRAL - y);
          p.ret(claCor(cor, 0.5), x + k, y, 1, 1);
        }
        p.ret(escCor(cor, 0.35), x + w - 1, BEIRAL - 4, 2, 4);
      });
      beiral(p, x0, x1);
    },
  },

  lona: {
    sobe: 18,
    cor: "#f2f0e8",
    pinta(p, x0, x1, cor) {
      vaos(x0, x1, 68, (x, w) => {
        const meio = x + (w >> 1);
        for (let k = 0; k < w; k++) {
          const u = Math.abs((2 * (k + 0.5)) / w - 1);
          // The power makes the cloth sag between edge and peak: it is about 2 px high at the ends
          // of a span and 19 in the middle, where the mast stands.
          const y = BEIRAL - Math.round(2 + 17 * (1 - u) ** 1.9);
          const gomo = Math.floor((k * 6) / w);
          const pano = gomo % 2 ? p.c("#f2f0e8") : cor;
          p.ret(x + k > meio ? escCor(pano, 0.16) : pano, x + k, y, 1, BEIRAL - y);
        }
        p.ret(p.c("#5a5a64"), meio, BEIRAL - 25, 1, 8);
        p.ret(cor, meio + 1, BEIRAL - 25, 5, 3);
      });
      beiral(p, x0, x1);
    },
  },

  zinco: {
    sobe: 6,
    cor: "#a8a4a0",
    pinta(p, x0, x1, cor) {
      for (let j = 0; j < 12; j++)
        p.ret(j < 2 ? claCor(cor, 0.2) : cor, x0 - 6 + Math.round(j / 2), BEIRAL - 12 + j, x1 - x0 + 12 - j, 1);
      // Drawn after the sheets and before the patches, which therefore hide the ridges under them.
      for (let x = x0 - 2; x < x1 + 4; x += 4) p.ret(escCor(cor, 0.16), x, BEIRAL - 11, 1, 11);
      // Sheets that were replaced, and others that should have been.
      vaos(x0, x1, 46, (x, w, i) => {
        if (i % 3 === 1) p.ret(p.c("#a8623c"), x + 4, BEIRAL - 9, Math.round(w / 2), 6);
        else if (i % 3 === 2) p.ret(claCor(cor, 0.3), x + 6, BEIRAL - 10, Math.round(w / 3), 9);
      });
      beiral(p, x0, x1);
    },
  },

  aberta: {
    sobe: 8,
    cor: "#3a3a44",
    pinta(p, x0, x1, cor) {
      p.ret(cor, x0, BEIRAL + 2, x1 - x0, 1);
      vaos(x0, x1, 34, (x, w, i) => {
        p.ret(cor, x, BEIRAL + 2, 1, 10);
        // The post is already drawn by now, so each fourth span keeps its post and only lacks the
        // umbrella.
        if (i % 4 === 3) return;
        const meio = x + (w >> 1);
        // Steps of 5 through 6 colours visit 0, 5, 4, 3, 2, 1, so neighbours differ.
        const pano = p.c(GUARDA_SOIS[(i * 5) % GUARDA_SOIS.length]);
        p.ret(p.c("#d8d8dc"), meio, BEIRAL - 6, 1, 18);
        for (let j = 0; j < 6; j++) {
          const meia = 3 + 2 * j;
          p.ret(pano, meio - meia, BEIRAL - 10 + j, 2 * meia + 1, 1);
          p.ret(p.c("#f2f0e8"), meio - Math.round(meia / 3), BEIRAL - 10 + j, Math.round((2 * meia) / 3) + 1, 1);
          p.ret(escCor(pano, 0.2), meio + meia - Math.round(meia / 3), BEIRAL - 10 + j, Math.round(meia / 3) + 1, 1);
        }
      });
    },
  },
};
