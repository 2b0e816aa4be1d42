/*
 * Paints a car's cabin on a separate canvas and blends it into the body's pixels where there is
 * glass. `interiorNaJanela` chooses between two routes. When the windows carry the glass colours,
 * it works out one `Colocacao`, which the painters of dashboard, seats and fitted parts share, and
 * `atrasDoVidro` mixes the layer in tone by tone. Otherwise `interiorSemRampa` places simpler
 * parts at fixed pixel offsets from the driver's head point. On both routes later parts cover
 * earlier ones, so the order of the calls matters, and the layer is released only after it has
 * been blended.
 */
import type { Build } from "../../core";
import { type Contexto, canvasDe, K, LIDA, liberaCanvas, type Tela } from "../../platform";
import { pxDisco } from "../../shell";
import { dadosVisuais } from "../anchors";
import { arteDe } from "../art-records";
import { porTrasDoVidro } from "../car/behind-glass";
import { type Cabine, cabineDe } from "./cabin";
import type { Rgb } from "../driver/driver-record";
import { assentoDe, painelDxPx, TONS_VIDRO, type Vidros } from "../car/glass";
import type { Ponto } from "../measure/silhouette";
import { linhaA, poligonoA, pxA } from "../drawing/primitives";
import { volanteNaJanela } from "./steering-wheel";

/** The lining: where it stays bare, one sees through to the far windows. */
const COR_FORRO = "#15171d";
/**
 * The same colour as `COR_FORRO` in bytes (0x15 = 21, 0x17 = 23, 0x1d = 29); change both together.
 * `atrasDoVidro` takes a pixel of exactly this colour for empty space, so no cabin part may be
 * painted in it.
 */
const FORRO: Rgb = [21, 23, 29];
const PRETO = "#0b0a10";

/** How much the glass hides: at its common tone, and more for every lighter one. */
const VIDRO_OPACO = 0.64;
/**
 * Three tones above the common one give 0.64 + 3 × 0.07 = 0.85, which is already the cap.
 */
const VIDRO_REFLEXO = 0.07;
const VIDRO_MAX = 0.85;

/** Glass narrower than this shows no cabin, px. */
const VIDRO_MIN = 20;

/** Base and light colour of a fitted dashboard. */
const COR_PAINEL_INT: Readonly<Record<string, readonly [string, string]>> = {
  liso: ["#8d939d", "#c9ced6"],
  fibra: ["#101116", "#2a2c34"],
};

/** Where things stand in a cabin, px. */
interface Colocacao {
  /** Rounds a length of the driver's scale to pixels. */
  E: (v: number) => number;
  hx: number;
  hy: number;
  vx: number;
  vy: number;
  /** Lowest row that is seen through the windows. */
  cinta: number;
  /** The dashboard: how far ahead of the steering wheel it begins, and where it ends. */
  pd: number;
  xf: number;
  /** The front seat, and how much lower than the head's place seats stand. */
  banco: number;
  /**
   * In the driver's units, not yet scaled: it is added to an offset before `E` rounds the sum.
   */
  desce: number;
}

/** Outline of the dashboard; nothing else is seen below it. */
export const contornoDoPainel = ({
  E,
  vx,
  vy,
  pd,
  xf,
  cinta,
}: Pick<Colocacao, "E" | "vx" | "vy" | "pd" | "xf" | "cinta">): Ponto[] => [
  [vx + pd, cinta],
  [vx + pd, vy + E(4)],
  [vx + pd + E(3), vy - E(1)],
  [vx + pd + E(9), vy - E(3)],
  [vx + pd + E(16), vy - E(1)],
  [xf, vy + E(6)],
  [xf, cinta],
];

/** Row of the belt line and far end of the dashboard. */
export const limitesDoPainel = (v: Vidros, vx: number, pd: number, e: number): { cinta: number; xf: number } => ({
  cinta: v.y1 + 3,
  xf: Math.max(vx + pd + Math.round(23 * e), v.x1 + 12),
});

/**
 * Offsets from the seat's column and the head's row, in the driver's units. "cinta" pins a point
 * to the belt line instead, so a seat reaches down to it at any scale and however far it is
 * lowered. At scale 0.5 with `desce` 7, [2, 14] lands 1 px right and 11 px down.
 */
type PontoDeBanco = readonly [dx: number, dy: number | "cinta"];

const BANCO_CONCHA: readonly PontoDeBanco[] = [
  [-9, "cinta"],
  [3, "cinta"],
  [2, 14],
  [6, 9],
  [3, 3],
  [1, -13],
  [-2, -16],
  [-10, -16],
  [-13, -12],
  [-13, 8],
];

/**
 * Rows grow downwards, so a larger `o` makes a lower back: rear seats (8) stand 7 units below
 * front ones (1).
 */
const encosto = (o: number): readonly PontoDeBanco[] => [
  [-8, "cinta"],
  [3, "cinta"],
  [-1, o + 3],
  [-3, o],
  [-10, o],
  [-13, o + 3],
];

const apoioDeCabeca = (o: number): readonly PontoDeBanco[] => [
  [-12, o - 4],
  [-3, o - 4],
  [-2, o - 7],
  [-3, o - 13],
  [-5, o - 15],
  [-10, o - 15],
  [-12, o - 13],
  [-13, o - 7],
];

/** Top of a front and of a rear seat's back. */
const BANCO_FRENTE = 1;
const BANCO_TRAS = 8;

function banco(g: Contexto, p: Colocacao, x: number, cor: string, topo: number | "concha"): void {
  const { E, hy, desce, cinta } = p;
  const pinta = (pontos: readonly PontoDeBanco[]): void =>
    poligonoA(
      g,
      pontos.map(([dx, dy]) => [x + E(dx), dy === "cinta" ? cinta : hy + E(dy + desce)]),
      () => cor,
    );
  // A shell is a single outline that includes its head part, so it needs neither a post nor a
  // separate headrest.
  if (topo === "concha") {
    pinta(BANCO_CONCHA);
    return;
  }
  pinta(encosto(topo));
  // The headrest ends at `o - 4` and the back begins at `o`; this post bridges the gap, and its
  // minimum height keeps it visible at small scales.
  pxA(g, x + E(-8), hy + E(topo - 3 + desce), 2, Math.max(2, E(3)), cor);
  pinta(apoioDeCabeca(topo));
}

function painelFitado(g: Contexto, { E, vx, vy, pd, xf, cinta }: Colocacao, painel: string): void {
  // Names outside the table, "serie" among them, add nothing, and the plain outline painted
  // earlier stays. `Object.hasOwn` keeps inherited names such as "toString" from counting as
  // entries.
  const cores = Object.hasOwn(COR_PAINEL_INT, painel) ? COR_PAINEL_INT[painel] : null;
  if (!cores) return;
  const [base, luz] = cores;
  const x0 = vx + pd + E(3);
  const larg = Math.max(1, xf - x0);
  pxA(g, x0, vy, larg, Math.max(1, cinta - vy), base);
  pxA(g, x0, vy, larg, 1, luz);
  if (painel === "liso") {
    for (let k = 0; k < 3; k++) {
      const x = x0 + E(5) + k * E(7);
      // At scale 1 the shortest dashboard runs 20 px from `x0`. The dials fall at 5, 12 and 19,
      // and the third is dropped because 19 + 2 passes the end.
      if (x + 2 >= xf) break;
      pxDisco(g, x, vy + E(5), Math.max(1, E(2.4)), PRETO);
      pxDisco(g, x, vy + E(5), Math.max(1, E(1.7)), "#f2f0e8");
    }
    return;
  }
  for (let y = vy + 2; y < cinta - 1; y += 3) for (let x = x0 + 2; x < xf; x += 3) pxA(g, x, y, 1, 1, luz);
}

function contaGiros(g: Contexto, { E, vx, vy, pd }: Colocacao): void {
  const cx = vx + pd + E(11);
  const cy = vy - E(6);
  const r = Math.max(2, E(3.4));
  // The post goes first so that the dial covers its top. At scale 1 it fills rows `vy - 4` to `vy
  // - 1` and so stands right on the dashboard.
  pxA(g, cx - 1, cy + r - 1, 2, Math.max(1, E(4)), PRETO);
  pxDisco(g, cx, cy, r, "#3a3c46");
  pxDisco(g, cx, cy, Math.max(1, r - 1), "#08080b");
  pxDisco(g, cx - r, cy - r + 1, Math.max(1, E(1.3)), PRETO);
  pxA(g, cx - r - 1, cy - r, 2, 2, "#ffa000");
}

/** Dashboard, tachometer and harness that were fitted. */
function pecasNaJanela(g: Contexto, p: Colocacao, cab: Cabine): void {
  painelFitado(g, p, cab.painel);
  if (cab.giro) contaGiros(g, p);
  if (!cab.cinto) return;
  const { E, hy, desce, cinta, banco: xb } = p;
  // Includes `desce`, so the straps move down with the seat.
  const yt = hy + E(desce - 10);
  const larg = Math.max(2, E(2.4));
  linhaA(g, xb - E(5), yt, xb + E(1), cinta - 1, "#7e1912", larg);
  linhaA(g, xb - E(9), yt, xb - E(3), cinta - 1, "#6a140f", larg);
}

function bancos(g: Contexto, p: Colocacao, xTras: number, v: Vidros, concha: boolean): void {
  // Rear seats are left out unless more than 14 px of glass lie behind their column.
  if (xTras - 14 > v.x0) {
    // In each pair the far seat, 6 px ahead, is painted first so that the near one overlaps it.
    banco(g, p, xTras + 6, "#17181e", BANCO_TRAS);
    banco(g, p, xTras, "#1c1d24", BANCO_TRAS);
  }
  const frente = concha ? "concha" : BANCO_FRENTE;
  banco(g, p, p.banco + 6, "#17181e", frente);
  banco(g, p, p.banco, concha ? "#131219" : "#1c1d24", frente);
}

/** Lays the interior under the glass, which keeps its tint and reflections. */
function atrasDoVidro(g: Contexto, interior: Contexto, v: Vidros): void {
  // Only the rows around the glass are read and written back. `y` therefore counts from `y0`: `k`
  // indexes the full-size glass map, `i` this band.
  const y0 = Math.max(0, v.y0 - 2);
  const h = Math.min(v.H - 1, v.y1 + 2) - y0 + 1;
  const corpo = g.getImageData(0, y0, v.W, h);
  const { data: dentro } = interior.getImageData(0, y0, v.W, h);
  const { data } = corpo;
  // Tones count from 1, hence the `- 1`. The far windows look two tones above the common one, at
  // most 7: a base of 3 gives tone 5, a base of 6 gives 7.
  const alem = TONS_VIDRO[Math.min(7, v.tomBase + 2) - 1];
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < v.W; x++) {
      const k = (y + y0) * v.W + x;
      const tom = v.vidro[k];
      if (!tom) continue;
      const i = (y * v.W + x) * 4;
      const vazio = dentro[i] === FORRO[0] && dentro[i + 1] === FORRO[1] && dentro[i + 2] === FORRO[2];
      // Bare lining shows a far window only if the pixel 4 columns left and 3 rows up is glass
      // too, which leaves a strip of lining along the left and upper edges. The checks on `x` and
      // the row keep the index from wrapping into another row or going negative.
      const janelaLonge = vazio && x >= 4 && y + y0 >= 3 && v.vidro[k - 3 * v.W - 4] > 0;
      const a = Math.min(VIDRO_MAX, VIDRO_OPACO + VIDRO_REFLEXO * Math.max(0, tom - v.tomBase));
      for (let n = 0; n < 3; n++) {
        const fonte = janelaLonge ? alem[n] : dentro[i + n];
        // With `a` at 0.64, an interior value of 21 under glass of 100 gives 7.56 + 64, rounded to
        // 72. Alpha is left alone.
        data[i + n] = Math.round(fonte * (1 - a) + data[i + n] * a);
      }
    }
  }
  g.putImageData(corpo, 0, y0);
}

/** Paints dashboard, steering wheel, seats and fitted parts behind the windows of a body. */
export function interiorNaJanela(c: Tela, g: Contexto, id: string, v: Vidros, b: Build): void {
  const dados = dadosVisuais(id);
  if (!dados || v.x1 - v.x0 < VIDRO_MIN) return;
  const cab = cabineDe(b);
  if (!v.rampa) {
    interiorSemRampa(c, g, dados.piloto, v, cab);
    return;
  }
  const assento = assentoDe(dados, v);
  const { hx, hy, e } = assento;
  const [vx, vy] = assento.vol;
  const E = (n: number): number => Math.round(n * e);
  const pd = painelDxPx(v, vx, e, vy);
  const p: Colocacao = {
    E,
    hx,
    hy,
    vx,
    vy,
    pd,
    ...limitesDoPainel(v, vx, pd, e),
    banco: hx - E(11),
    desce: assento.padrao ? 0 : 7,
  };
  const rodas = arteDe(id)?.wheels;
  // Distance between the wheels, px. Rear seats stand 0.31 of it behind the head: 62 px for 200.
  const entreEixos = rodas ? (rodas[1].cx - rodas[0].cx) * K : 0;

  const [camada, gi] = canvasDe(c.width, c.height, LIDA);
  // Has to come first and cover everything: whatever is still this colour at the end counts as
  // empty.
  pxA(gi, 0, 0, c.width, c.height, COR_FORRO);
  poligonoA(gi, contornoDoPainel(p), () => "#1a1b22");
  // Runs from the steering wheel to the dashboard, before the wheel is drawn over it. Its colour
  // differs from the lining by a single step of red, enough not to be seen through.
  linhaA(gi, vx + E(7), vy + E(2), vx + pd + E(2), vy + E(5), "#16171d", Math.max(2, E(2.6)));
  volanteNaJanela(gi, vx, vy, e, cab.volante);
  bancos(gi, p, hx - Math.round(entreEixos * 0.31), v, cab.concha);
  // After the seats, since the harness lies over them.
  pecasNaJanela(gi, p, cab);
  atrasDoVidro(g, gi, v);
  liberaCanvas(camada);
}

/** Base and light colour of the dashboard of art without the window colours. */
const PAINEL_SEM_RAMPA: Readonly<Record<string, readonly [string, string]>> = {
  serie: ["#34333d", "#55545f"],
  liso: ["#aab0ba", "#e4e8ee"],
  fibra: ["#1c1d24", "#454854"],
};

type Ret = readonly [dx: number, dy: number, w: number, h: number, cor: string];

/**
 * Rectangles in px from the head point, painted in order. Each black one is a pixel larger on
 * every side than the fill that follows, which leaves an outline.
 */
const BANCO_SEM_RAMPA: Record<"concha" | "serie", readonly Ret[]> = {
  concha: [
    [-22, -13, 12, 46, PRETO],
    [-21, -12, 10, 44, "#2a1614"],
    [-21, -12, 3, 44, "#3f201c"],
  ],
  serie: [
    [-20, -11, 9, 12, PRETO],
    [-19, -10, 7, 10, "#3a3944"],
    [-20, 4, 10, 36, PRETO],
    [-19, 5, 8, 34, "#3a3944"],
  ],
};

function painelSemRampa(g: Contexto, hx: number, hy: number, x1: number, painel: string): void {
  // Unknown names fall back to "serie" here, because on this route no plain dashboard has been
  // painted beforehand.
  const [base, luz] = PAINEL_SEM_RAMPA[Object.hasOwn(PAINEL_SEM_RAMPA, painel) ? painel : "serie"];
  const larg = x1 - hx - 20;
  if (larg > 0) {
    pxA(g, hx + 24, hy + 15, larg, 30, PRETO);
    pxA(g, hx + 25, hy + 16, larg, 30, base);
    pxA(g, hx + 25, hy + 16, larg, 2, luz);
  }
  if (painel === "liso") {
    for (let k = 0; k < 3; k++) {
      pxDisco(g, hx + 34 + 9 * k, hy + 23, 3, PRETO);
      pxDisco(g, hx + 34 + 9 * k, hy + 23, 2, "#f2f0e8");
    }
  }
  // Steps of 4 flip this bit each time, so the dots alternate between two rows: `x` = 27 gives 20,
  // 31 gives 22.
  if (painel === "fibra") for (let x = hx + 27; x < x1; x += 4) pxA(g, x, hy + (x & 4 ? 22 : 20), 2, 2, luz);
}

/** A simpler cabin, for art whose windows weren't painted in the glass colours. */
function interiorSemRampa(c: Tela, g: Contexto, [hx, hy]: Ponto, v: Vidros, cab: Cabine): void {
  const [camada, gi] = canvasDe(c.width, c.height, LIDA);
  for (const [dx, dy, w, h, cor] of BANCO_SEM_RAMPA[cab.concha ? "concha" : "serie"]) {
    pxA(gi, hx + dx, hy + dy, w, h, cor);
  }
  if (cab.cinto) {
    linhaA(gi, hx - 15, hy - 4, hx - 2, hy + 30, PRETO, 4);
    // Narrower than the black line beneath it, which stays visible as an edge.
    linhaA(gi, hx - 15, hy - 4, hx - 2, hy + 30, "#c8201a", 2);
  }
  painelSemRampa(gi, hx, hy, v.x1, cab.painel);
  volanteNaJanela(gi, hx + 20, hy + 19, 1, cab.volante);
  if (cab.giro) {
    pxA(gi, hx + 40, hy + 12, 2, 5, PRETO);
    pxDisco(gi, hx + 41, hy + 10, 4, "#3a3c46");
    pxDisco(gi, hx + 41, hy + 10, 3, "#08080b");
    pxDisco(gi, hx + 37, hy + 7, 1, PRETO);
    pxA(gi, hx + 36, hy + 6, 2, 2, "#ffa000");
  }
  // The box holds the seat and the dashboard, whose lowest row is `hy + 45`, and is clamped to the
  // canvas. A part that reaches further needs a larger box.
  const de: Ponto = [Math.max(0, hx - 40), Math.max(0, hy - 30)];
  const ate: Ponto = [Math.min(c.width, v.x1 + 2), Math.min(c.height, hy + 60)];
  porTrasDoVidro(g, gi, v, { de, ate, forca: 0.66 });
  liberaCanvas(camada);
}
