/*
 * Paints the rarer wings, one painter for each wing id in a map. A painter gets the context, the
 * model's measured art and the body colour, and works in art pixels from an anchor on the lid or
 * the roof. Except for the roof wing, each is wrapped so that the lid anchor is corrected for
 * hatches and round tails before it paints. Paint is opaque and the order of the calls decides
 * what stands in front: outlines first, then faces, then edges.
 */
import type { Contexto } from "../../platform";
import type { DadosVisuais } from "../anchors";
import { clareia, escurece, pxA } from "../drawing/primitives";
import { CONTORNO_ASA, perfilAsa } from "./wing-section";

// Wings that no shop sells: cars of others wear them, and so do cars of old saves.

type Pintor = (g: Contexto, dados: DadosVisuais, cor: string) => void;

/**
 * Bare metal, for parts that don't take the body's paint.
 */
const ALUMINIO = "#a4abb6";
/** Length of the ducktail. */
const RABO = 40;

/**
 * A lip that is highest at the tail and fades forward: 10 rows at the rear, 3 halfway and 1 at the
 * front end, along a squared curve.
 */
const rabo: Pintor = (g, { tampa: [tx, ty] }, cor) => {
  for (let i = 0; i <= RABO; i++) {
    const x = tx - 5 + i;
    const h = Math.round(1 + 9 * (1 - i / RABO) ** 2);
    pxA(g, x, ty - h - 1, 1, h + 2, CONTORNO_ASA);
    pxA(g, x, ty - h, 1, h, i < 2 ? escurece(cor, 0.7) : cor);
    pxA(g, x, ty - h, 1, 1, clareia(cor, 0.5));
  }
  // The two rearmost columns are both 10 rows high, so one dark strip covers them exactly and
  // forms the rear face.
  pxA(g, tx - 5, ty - 10, 2, 10, escurece(cor, 0.6));
  pxA(g, tx - 6, ty - 11, 1, 11, CONTORNO_ASA);
};

/**
 * Runs back from 6 columns ahead of the roof's end, sinking 0.16 rows a column, 6 rows in all over
 * its 38. The last three columns are thicker and make the trailing lip. It reads the roof anchor
 * itself and so needs no correction.
 */
const noTeto: Pintor = (g, { teto: [ex, ey] }, cor) => {
  for (let i = 0; i <= 38; i++) {
    const x = ex + 6 - i;
    const y = Math.round(ey + 1 + 0.16 * i);
    const e = i > 35 ? 6 : 4;
    pxA(g, x, y - 1, 1, e + 2, CONTORNO_ASA);
    pxA(g, x, y, 1, e, cor);
    pxA(g, x, y, 1, 1, clareia(cor, 0.5));
    pxA(g, x, y + e - 1, 1, 1, escurece(cor, 0.55));
  }
  pxA(g, ex - 33, ey + 6, 3, 6, CONTORNO_ASA);
};

/**
 * Has its own metal colours and ignores the body's.
 */
const pedestal: Pintor = (g, { tampa: [tx, ty] }) => {
  const x0 = tx - 12;
  const a = ty - 26;
  const pe = (x: number, cor: string): void => {
    // Each foot widens downwards over its 20 rows, from 4 columns under the blade to 9 at the lid.
    for (let y = a + 6; y < ty; y++) {
      const w = 4 + Math.round(((y - a - 6) / (ty - a - 6)) * 5);
      pxA(g, x - 1, y, w + 2, 1, CONTORNO_ASA);
      pxA(g, x, y, w, 1, cor);
    }
  };
  // The darker foot goes before the blade and the lighter one after it, which puts one behind the
  // wing and the other in front.
  pe(x0 + 32, "#5d636e");
  perfilAsa(g, x0, a + 6, 54, 7, 5, "#2a2c34", ALUMINIO);
  pe(x0 + 18, "#b8bec8");
  pxA(g, x0 - 2, a - 1, 3, 9, CONTORNO_ASA);
  pxA(g, x0 - 1, a, 1, 7, "#ff8c00");
};

/** A straight blade lit from above. */
function lamina(g: Contexto, x: number, y: number, L: number, e: number, cor: string): void {
  // The outline reaches one pixel beyond the blade on every side, so `x`, `y`, `L` and `e` measure
  // the coloured part alone.
  pxA(g, x - 1, y - 1, L + 2, e + 2, CONTORNO_ASA);
  pxA(g, x, y, L, e, cor);
  pxA(g, x, y, L, 1, clareia(cor, 0.5));
  pxA(g, x, y + e - 1, L, 1, escurece(cor, 0.6));
}

const portaMalas: Pintor = (g, { hatch, tampa: [tx, ty] }, cor) => {
  // On a hatch the anchor passed in is already the end of the roof, where a shorter blade sits
  // without feet.
  if (hatch) {
    const [x, y] = [tx - 4, ty - 6];
    lamina(g, x, y, 26, 4, cor);
    pxA(g, x - 3, y - 4, 5, 8, CONTORNO_ASA);
    pxA(g, x - 2, y - 3, 3, 6, cor);
    return;
  }
  const [x, y] = [tx - 6, ty - 10];
  // The feet start in the blade's last row and end one row inside the lid, so no gap opens at
  // either end. The blade is painted after them and covers their tops.
  for (const fx of [x + 8, x + 30]) {
    pxA(g, fx, y + 4, 5, ty - y - 3, CONTORNO_ASA);
    pxA(g, fx + 1, y + 4, 3, ty - y - 3, escurece(cor, 0.6));
  }
  lamina(g, x, y, 44, 5, cor);
  pxA(g, x - 3, y - 6, 6, 10, CONTORNO_ASA);
  pxA(g, x - 2, y - 5, 4, 8, cor);
  pxA(g, x - 2, y - 5, 4, 1, clareia(cor, 0.5));
};

/** Side plate with a round rear corner and a slanted front edge. */
function placaLateral(g: Contexto, x0: number, b: number, w: number, h: number, cor: string): void {
  for (let y = 0; y < h; y++) {
    const linha = b - h + 1 + y;
    // The rear corner is a quarter circle of radius 8: the top row is set in by 8 columns, the
    // fifth by 1 and the ninth by none.
    const xi = y < 8 ? x0 + Math.round(8 - Math.sqrt(64 - (8 - y) ** 2)) : x0;
    // The front edge leans back by 0.42 columns a row. On a plate 46 high the top row ends 19
    // columns short and the bottom row at full width.
    const xf = x0 + w - Math.round((h - y) * 0.42);
    pxA(g, xi - 1, linha, xf - xi + 2, 1, CONTORNO_ASA);
    // The first and last rows stay outline.
    if (y === 0 || y === h - 1) continue;
    pxA(g, xi, linha, xf - xi, 1, y < 3 ? clareia(cor, 0.45) : y > h - 4 ? escurece(cor, 0.65) : cor);
  }
  pxA(g, x0 + 2, b - h + 2, w - 24, 1, clareia(cor, 0.6));
  pxA(g, x0 + 8, b - 16, w - 30, 4, escurece(cor, 0.5));
  pxA(g, x0 + 8, b - 16, w - 30, 1, CONTORNO_ASA);
  // Four bolts. The upper front one sits further back than the lower, because the slanted edge
  // would leave it in the air.
  for (const [x, y] of [
    [x0 + 6, b - h + 8],
    [x0 + w - 26, b - h + 8],
    [x0 + 6, b - 6],
    [x0 + w - 12, b - 6],
  ]) {
    pxA(g, x, y, 3, 3, CONTORNO_ASA);
    pxA(g, x, y, 2, 2, "#d6dbe4");
  }
}

const proStreet: Pintor = (g, { tampa: [tx, ty] }, cor) => {
  const [w, h] = [80, 46];
  const [x0, b] = [tx - 22, ty - 8];
  // The feet reach two rows up behind the side plate, which is painted last and hides their tops
  // and much of the blade.
  for (const fx of [x0 + 30, x0 + 52]) {
    pxA(g, fx, b - 2, 5, ty - b + 2, CONTORNO_ASA);
    pxA(g, fx + 1, b - 2, 3, ty - b + 2, ALUMINIO);
  }
  perfilAsa(g, x0 - 4, b - h + 4, w + 6, 8, 5, "#c4cad4", "#f2f4f8");
  placaLateral(g, x0, b, w, h, cor);
};

/** How far up a round tail its lid begins, clear of the lamps on the wings. */
const ACIMA_DAS_LANTERNAS = 24;

/** A tail that is all lid carries its wing higher up, where a boot would end, and a hatch at the end of its roof. */
const naTampa =
  (pintor: Pintor): Pintor =>
  (g, dados, cor) => {
    const { hatch, tampa, teto, top, W } = dados;
    const x = Math.min(W - 1, tampa[0] + ACIMA_DAS_LANTERNAS);
    // Compares the lid with the body's top 24 columns further on. With the lid at row 60, a top at
    // 45 is 15 rows higher, more than 12, so the wing moves there; a top at 50 leaves it in place.
    const redonda = tampa[1] - top[x] > ACIMA_DAS_LANTERNAS / 2;
    // The anchor is changed in a copy, since the measured art belongs to the model and not to this
    // wing. A hatch takes its roof anchor even if its tail is round.
    pintor(g, hatch ? { ...dados, tampa: teto } : redonda ? { ...dados, tampa: [x, top[x]] } : dados, cor);
  };

/** Painters by wing id. */
export const ASAS_RARAS = new Map<string, Pintor>([
  ["ducktail", naTampa(rabo)],
  ["teto", noTeto],
  ["pedestal", naTampa(pedestal)],
  ["portamalas", naTampa(portaMalas)],
  ["prostreet", naTampa(proStreet)],
]);
