/*
 * Builds a layer of drifting clouds on a tile 1024 px wide. The palette settles the three tones,
 * then the first painting draws each cloud on a small canvas and keeps it with its position in a
 * list held by the closure. Later paintings find that list filled and stamp it again, so they show
 * the same clouds and leave the random generator alone.
 */
import { type Contexto, canvasDe, type Tela } from "../../platform";
import { pxDisco, type PaletaCena, pxElipse, retCen } from "../../shell";
import { camadaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";

const P = 1024;
const ALTURA = 190;
const NA_CHUVA = 16;

type Tons = readonly [sombra: string, corpo: string, luz: string];

const TONS: Readonly<Record<string, Tons>> = {
  dia: ["#d6e2f0", "#f4f8fc", "#ffffff"],
  anoitecer: ["#7a4a78", "#d8807a", "#ffc49a"],
  noite: ["#141634", "#1d2046", "#33365e"],
};
const TONS_DE_CHUVA: Tons = ["#5c626e", "#767d88", "#8a919b"];

const tonsDe = (Pal: PaletaCena): Tons => {
  if (Pal.chuva) return TONS_DE_CHUVA.map((cor) => Pal.c(cor)) as unknown as Tons;
  // A period without tones of its own gets the night ones; the own-key test keeps inherited names
  // such as "toString" from passing as a period.
  return Object.hasOwn(TONS, Pal.periodo) ? TONS[Pal.periodo] : TONS["noite"];
};

/** One cloud w px wide on a canvas of its own: puffs on a common base, lit from the upper left, cut flat below. */
function nuvem(r: () => number, w: number, hh: number, [sombra, corpo, luz]: Tons): Tela {
  const [c, g] = canvasDe(w + 40, 3 * hh + 10);
  const ox = 20;
  const oy = 2 * hh;
  const tufos = Array.from({ length: 6 + Math.floor(w / 30) }, () => {
    const x = Math.round(ox + r() * w);
    const y = Math.round(oy - r() * 0.7 * hh);
    return { x, y, raio: Math.round(4 + r() * hh) };
  });
  const camada = (cor: string, dx: number, dy: number): void => {
    pxElipse(g, ox + (w >> 1) + dx, oy + dy, w >> 1, Math.round(0.4 * hh), cor);
    for (const { x, y, raio } of tufos) pxDisco(g, x + dx, y + dy, raio, cor);
  };
  // The order makes the light: the body lies 1 px right of the light copy and 2 px below it, so it
  // leaves a bright rim at the upper left.
  camada(sombra, 0, 2);
  camada(luz, 0, 0);
  camada(corpo, 1, 2);

  const corte = oy + Math.round(0.45 * hh);
  g.clearRect(0, corte, c.width, c.height - corte);
  // From here paint only lands on pixels the cloud already has. With hh = 10 the base is row 20
  // and the cut row 25; the faint band spans rows 20 to 29, yet the cleared rows from 25 down stay
  // empty.
  g.globalCompositeOperation = "source-atop";
  retCen(g, sombra, 0, corte - 1, c.width, 1);
  g.globalAlpha = 0.3;
  retCen(g, sombra, 0, corte - 1 - Math.round(0.4 * hh), c.width, hh);
  return c;
}

/** Layer of drifting clouds; rain has its own number of them. */
export function nuvensCen(Pal: PaletaCena, seed: number, qt: number): PinturaEmPartes {
  const tons = tonsDe(Pal);
  const nuvens: [c: Tela, x: number, y: number][] = [];
  const sopra = (r: () => number): void => {
    for (let i = Pal.chuva ? NA_CHUVA : qt; i > 0; i--) {
      const x = Math.floor(r() * P);
      const y = Math.floor(30 + r() * 120);
      const w = Math.floor(40 + r() * (Pal.chuva ? 170 : 110));
      const hh = Math.floor(7 + r() * (Pal.chuva ? 16 : 10));
      // Nothing may pass the left edge: only the right one goes on in the next tile.
      nuvens.push([nuvem(r, w, hh, tons), x, y - 2 * hh]);
    }
  };
  const pinta = (g: Contexto, r: () => number): void => {
    if (!nuvens.length) sopra(r);
    for (const nuvem of nuvens) g.drawImage(...nuvem);
  };
  return camadaCen(P, ALTURA, [{ seed, pinta }]);
}
