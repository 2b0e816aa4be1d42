/*
 * Paints the ground beside the course in one of several floors, chosen by the event's `patio`.
 * Each entry of `PISOS` gives a base colour, the settings of its noise and a `pinta` that adds the
 * details. `beiraCen` makes one full texture in that colour, then copies each strip from it into
 * the target and runs `pinta` there under a clip. The strips share one random generator, so their
 * order decides where the details fall.
 */
import type { Contexto } from "../../platform";
import { rngCen, claCor, escCor, rgbaCor, type PaletaCena, pxElipse, retCen } from "../../shell";
import { CEN_CHAO_P } from "./ground-rows";
import { corChaoCen, molhadoCen } from "./ground-surface";
import { emVolta, type OpcoesTextura, texturaChaoCen, trincasCen } from "./ground-texture";
import type { Festa, Patio } from "../scenery-records";

/** A stretch of verge being painted: its rows inside the ground texture, and its colour. */
interface Beira {
  g: Contexto;
  Pal: PaletaCena;
  r(): number;
  /**
   * Row 0 marks the strip at the top of the texture: several floors test `y` for zero to shift
   * their pattern or to draw less of it.
   */
  y: number;
  h: number;
  cor: string;
  /** Colour of the event. */
  faixa: string;
}

interface Piso {
  cor(Pal: PaletaCena): string;
  textura: Omit<OpcoesTextura, "base">;
  pinta(b: Beira): void;
}

const espalha = ({ r, y, h }: Beira, n: number, faz: (x: number, y: number, i: number) => void): void => {
  // `n` is a count per 100 rows, so density stays the same whatever the strip's height: n = 240 in
  // 14 rows gives 34 places. The last 3 rows are kept free as a starting point.
  for (let i = 0; i < (n * h) / 100; i++) faz(Math.floor(CEN_CHAO_P * r()), y + Math.floor((h - 3) * r()), i);
};

const juntas =
  (vao: number, alfa: number) =>
  ({ g, y, h }: Beira): void => {
    g.fillStyle = rgbaCor("#000000", alfa);
    // Lower strips start half a slab later, so their joints do not line up with those of the top
    // strip: 60, 180, 300 against 0, 120, 240.
    for (let x = y ? vao / 2 : 0; x < CEN_CHAO_P; x += vao) g.fillRect(x, y, 1, h);
    if (y) g.fillRect(0, y + 24, CEN_CHAO_P, 1);
  };

function capim(b: Beira, n: number): void {
  const verde = b.Pal.c("#5a8a3a", 1);
  espalha(b, n, (x, y, i) => {
    b.g.fillStyle = i % 3 ? verde : claCor(verde, 0.2);
    // Offset and height of three blades; all of them end on the same row, since the top is y + 3
    // less the height.
    for (const [dx, alto] of [
      [0, 3],
      [1, 5],
      [2, 4],
    ])
      b.g.fillRect(x + dx, y + 3 - alto, 1, alto);
  });
}

/** How much of the day is left on the ground. */
const CLARIDADE: Readonly<Record<string, number>> = { dia: 1, anoitecer: 0.75 };
const NOITE = 0.63;

/**
 * Turns the daylight left into a share to darken by: 0 by day, 0.25 at dusk, 0.37 in any other
 * period. Rain is applied after that.
 */
const tingido =
  (cor: string): Piso["cor"] =>
  (Pal) =>
    molhadoCen(escCor(cor, 1 - (CLARIDADE[Pal.periodo] ?? NOITE)), Pal);

export const PISOS: Readonly<Record<Patio, Piso>> = {
  concreto: {
    cor: (Pal) => corChaoCen("concreto", Pal),
    textura: { seed: 23, manchas: 0.07, grao: 0.12, pedras: 0.03, claro: 0.16, haze: 0.16 },
    pinta: juntas(120, 0.2),
  },

  /** Slabs of an old runway: grass in every joint. */
  velho: {
    cor: tingido("#8c868c"),
    textura: { seed: 24, manchas: 0.24, grao: 0.2, pedras: 0.05, claro: 0.2, haze: 0.16 },
    pinta(b) {
      juntas(80, 0.34)(b);
      // The height passed is the strip's lower end, counted from the top of the texture. Cracks
      // can therefore start above the strip, and the clip in `beiraCen` drops those parts.
      trincasCen(b.g, b.r, 5, "rgba(0,0,0,0.4)", null, CEN_CHAO_P, b.y + b.h);
      // Same start and spacing as the joints above, so the grass grows on them, shifted by at most
      // 1 px to either side.
      for (let x = b.y ? 40 : 0; x < CEN_CHAO_P; x += 80)
        for (let k = 0; k < b.h; k += 3)
          retCen(b.g, b.Pal.c("#7a8040", 1), x - 1 + Math.floor(3 * b.r()), b.y + k, 1, 3);
    },
  },

  /** Red earth with the ruts of the tow trucks. */
  terra: {
    cor: tingido("#b4623a"),
    textura: { seed: 25, manchas: 0.3, grao: 0.16, pedras: 0.04, claro: 0.3, haze: 0.1 },
    pinta(b) {
      for (const dy of b.y ? [10, 20] : [6])
        for (let x = 0; x < CEN_CHAO_P; x += 5) retCen(b.g, rgbaCor("#2a0e04", 0.22), x, b.y + dy, 3, 3);
      espalha(b, 90, (x, y, i) => {
        pxElipse(b.g, x, y + 1, 1 + (i % 3), 1, i % 2 ? escCor(b.cor, 0.26) : claCor(b.cor, 0.16));
      });
      capim(b, 26);
    },
  },

  grama: {
    cor: tingido("#5c9440"),
    textura: { seed: 26, manchas: 0.26, grao: 0.3, pedras: 0.02, claro: 0.2, haze: 0.12 },
    pinta(b) {
      // Mown in stripes.
      for (let x = 0; x < CEN_CHAO_P; x += 96) retCen(b.g, rgbaCor("#e8ff9a", 0.09), x, b.y, 48, b.h);
      capim(b, 240);
      espalha(b, 24, (x, y, i) => retCen(b.g, b.Pal.c(i % 2 ? "#f2d21b" : "#f2f0e8", 1), x, y, 2, 1));
    },
  },

  /** Snow that the night left, trodden down in places. */
  neve: {
    cor: tingido("#d4dee8"),
    textura: { seed: 32, manchas: 0.14, grao: 0.08, pedras: 0.02, claro: 0.1, haze: 0.1 },
    pinta(b) {
      espalha(b, 60, (x, y, i) => {
        b.g.fillStyle = i % 3 ? escCor(b.cor, 0.1) : claCor(b.cor, 0.4);
        // Streaks are 12 to 48 px long and wrap at the right edge, so none is cut off at the seam.
        emVolta(b.g, x, y, 12 + (i % 7) * 6, 1);
      });
      espalha(b, 16, (x, y) => pxElipse(b.g, x, y + 1, 7, 1, escCor(b.cor, 0.22)));
      capim(b, 20);
    },
  },

  areia: {
    cor: tingido("#dcc48c"),
    textura: { seed: 27, manchas: 0.16, grao: 0.14, pedras: 0.02, claro: 0.2, haze: 0.12 },
    pinta(b) {
      espalha(b, 150, (x, y, i) => {
        b.g.fillStyle = i % 2 ? escCor(b.cor, 0.12) : claCor(b.cor, 0.16);
        emVolta(b.g, x, y, 8 + (i % 5) * 5, 1);
      });
      capim(b, 8);
    },
  },

  /** Paving of dark and light stone in waves. */
  calcadao: {
    cor: tingido("#dcd8cc"),
    textura: { seed: 28, manchas: 0.06, grao: 0.16, pedras: 0.03, claro: 0.14, haze: 0.1 },
    pinta({ g, Pal, y, h }) {
      g.fillStyle = Pal.c("#34343c", 1);
      for (let x = 0; x < CEN_CHAO_P; x++) {
        // The wave is 80 px long and fits the period six times, so it closes at the seam. `onda`
        // runs from 0 to 10.
        const onda = Math.round(5 * Math.sin((x * 2 * Math.PI) / 80)) + 5;
        // Starting one band higher fills the top rows where the wave dips; what lies above the
        // strip is clipped.
        for (let k = onda - 15; k < h; k += 15) g.fillRect(x, y + k, 1, 6);
      }
    },
  },

  /** City tiles: dark wedges that meet in stars. */
  ladrilho: {
    cor: tingido("#d4d2cc"),
    textura: { seed: 30, manchas: 0.06, grao: 0.16, pedras: 0.03, claro: 0.14, haze: 0.1 },
    pinta({ g, Pal, y, h }) {
      const [preta, cinza] = [Pal.c("#3c3c46", 1), Pal.c("#8e8e98", 1)];
      for (let k = 0; k < h; k++) {
        const linha = k % 14;
        // The wedge narrows from 14 px in row 0 to nothing in row 7 and widens again to 12 in row
        // 13. Every other row of tiles is shifted by half a tile.
        const w = 2 * Math.abs(linha - 7);
        for (let x = (Math.floor(k / 14) % 2) * 12; x < CEN_CHAO_P; x += 24) {
          g.fillStyle = preta;
          emVolta(g, x + 12 - Math.floor(w / 2), y + k, w, 1);
          if (linha === 0) {
            g.fillStyle = cinza;
            emVolta(g, x, y + k, 24, 1);
          }
        }
      }
    },
  },

  /** Black asphalt, hatched in the colour of the event. */
  asfalto: {
    cor: tingido("#4a4a52"),
    textura: { seed: 29, manchas: 0.12, grao: 0.2, pedras: 0.05, claro: 0.3, haze: 0.12 },
    pinta({ g, Pal, y, faixa }) {
      const tinta = rgbaCor(Pal.c(faixa, 1), 0.75);
      for (let k = 0; k < (y ? 14 : 6); k++)
        for (let x = 0; x < CEN_CHAO_P; x += 24) {
          g.fillStyle = tinta;
          emVolta(g, (x + k) % CEN_CHAO_P, y + 4 + k, 9, 1);
        }
    },
  },
};

/** Paints the ground beyond the outer stripes into a texture: strips of `h` px at row `y`, with pauses. */
export function* beiraCen(
  g: Contexto,
  Pal: PaletaCena,
  festa: Festa | undefined,
  faixas: readonly (readonly [y: number, h: number])[],
): Generator<void> {
  // Without an event, or without a `patio` in it, the ground is concrete.
  const { textura, pinta, ...piso } = PISOS[festa?.patio ?? "concreto"];
  const cor = piso.cor(Pal);
  const t = yield* texturaChaoCen(Pal, { ...textura, base: cor });
  const r = rngCen(93);
  for (const [y, h] of faixas) {
    yield;
    g.drawImage(t.c, 0, y, t.P, h, 0, y, t.P, h);
    // The clip is set and undone between two pauses, so it never stays on `g` while the generator
    // waits.
    g.save();
    g.beginPath();
    g.rect(0, y, t.P, h);
    g.clip();
    pinta({ g, Pal, r, y, h, cor, faixa: festa?.corFaixa ?? "#e8b62a" });
    g.restore();
  }
}
