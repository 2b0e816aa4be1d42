import { lumi } from "../../platform/canvas/canvas";
import { OPACO, type Pixels } from "./pixels";

/** Windows are painted in exactly these colours and nothing else is: tone 1 is the darkest. */
export const TONS_VIDRO: readonly (readonly [r: number, g: number, b: number])[] = [
  [30, 41, 46],
  [38, 52, 57],
  [42, 56, 62],
  [58, 78, 84],
  [70, 94, 100],
  [92, 116, 122],
  [112, 138, 144],
];

/** By so much some browsers falsify what a page reads from a canvas, so that nobody is known by it. */
const DISFARCE = 2;

/** Tone 1..7 of a window colour, else 0. */
export const tomVidro = (r: number, g: number, b: number): number =>
  1 +
  TONS_VIDRO.findIndex(
    (t) => Math.abs(r - t[0]) <= DISFARCE && Math.abs(g - t[1]) <= DISFARCE && Math.abs(b - t[2]) <= DISFARCE,
  );

/** Fewer pixels of the window colours than this: the art was painted without them. */
const MIN_RAMPA = 60;
const TOM_SEM_RAMPA = 4;
/** Side of the square that a real window holds and a mere reflection doesn't. */
const QUADRADO = 10;

/** One group of connected window pixels with its bounding box. */
export interface Janela {
  id: number;
  n: number;
  x0: number;
  x1: number;
  y0: number;
  y1: number;
}

export interface Janelas {
  /** Window of every pixel, 0 for none. */
  rotulo: Uint16Array;
  lista: Janela[];
}

/** Where the glass of a body is. */
export interface Vidros {
  /** Tone 1..7 of every pixel, 0 off the glass. */
  vidro: Uint8Array;
  /** Box of all the windows that count; x1 < x0 without any. */
  x0: number;
  x1: number;
  y0: number;
  y1: number;
  W: number;
  H: number;
  /** The art uses the exact window colours. */
  rampa: boolean;
  /** Most frequent tone. */
  tomBase: number;
  /** The separate windows, once somebody asked for them. */
  janelas?: Janelas;
}

type Conta = (i: number) => void;

/** Groups of marked pixels that touch, diagonals included, in the order in which their first pixel is met. */
function grupos(marca: Uint8Array, W: number, H: number, rotulo: Uint16Array, cada?: (id: number) => Conta): Janela[] {
  const lista: Janela[] = [];
  const pilha: number[] = [];
  for (let inicio = 0; inicio < marca.length; inicio++) {
    if (!marca[inicio] || rotulo[inicio]) continue;
    const j: Janela = { id: lista.length + 1, n: 0, x0: W, x1: 0, y0: H, y1: 0 };
    const conta = cada?.(j.id);
    rotulo[inicio] = j.id;
    pilha.push(inicio);
    while (pilha.length) {
      const i = pilha.pop()!;
      const y = Math.floor(i / W);
      const x = i - y * W;
      conta?.(i);
      j.n++;
      j.x0 = Math.min(j.x0, x);
      j.x1 = Math.max(j.x1, x);
      j.y0 = Math.min(j.y0, y);
      j.y1 = Math.max(j.y1, y);
      for (let ny = Math.max(0, y - 1); ny <= Math.min(H - 1, y + 1); ny++) {
        for (let nx = Math.max(0, x - 1); nx <= Math.min(W - 1, x + 1); nx++) {
          const k = ny * W + nx;
          if (!marca[k] || rotulo[k]) continue;
          rotulo[k] = j.id;
          pilha.push(k);
        }
      }
    }
    lista.push(j);
  }
  return lista;
}

/** Marks the pixels of the window colours, or of a bluish dark glass where the art doesn't use them. */
function marcaVidro(
  { w, h, data: p }: Pixels,
  m: Uint8ClampedArray | Uint8Array,
): { vidro: Uint8Array; rampa: boolean } {
  const vidro = new Uint8Array(w * h);
  const podeSer = (i: number): boolean => p[i + 3] >= 200 && m[i + 3] < OPACO;
  let n = 0;
  for (let k = 0; k < vidro.length; k++) {
    const i = k * 4;
    if (podeSer(i) && (vidro[k] = tomVidro(p[i], p[i + 1], p[i + 2]))) n++;
  }
  if (n >= MIN_RAMPA) return { vidro, rampa: true };
  vidro.fill(0);
  for (let k = 0; k < Math.ceil(0.62 * h) * w; k++) {
    const i = k * 4;
    const [r, g, b] = [p[i], p[i + 1], p[i + 2]];
    const l = lumi(r, g, b);
    if (podeSer(i) && b >= r + 8 && g >= r + 6 && l > 35 && l < 150) vidro[k] = TOM_SEM_RAMPA;
  }
  return { vidro, rampa: false };
}

/** Tells whether a marked 10 × 10 square begins at a pixel, from sums over all rectangles that start at the corner. */
function quadradosCheios(marca: Uint8Array, W: number, H: number): (i: number) => boolean {
  const soma = new Int32Array((W + 1) * (H + 1));
  for (let y = 0; y < H; y++) {
    let linha = 0;
    for (let x = 0; x < W; x++) {
      if (marca[y * W + x]) linha++;
      soma[(y + 1) * (W + 1) + x + 1] = soma[y * (W + 1) + x + 1] + linha;
    }
  }
  return (i) => {
    const y = Math.floor(i / W);
    const x = i - y * W;
    if (x + QUADRADO > W || y + QUADRADO > H) return false;
    const a = y * (W + 1) + x;
    const b = a + QUADRADO * (W + 1);
    return soma[b + QUADRADO] - soma[b] - soma[a + QUADRADO] + soma[a] === QUADRADO * QUADRADO;
  };
}

/** The windows wide and high enough to see a cabin through; slivers of the quarter lights don't stretch the box. */
function janelasQueContam(
  todas: Janela[],
  comQuadrado: ReadonlySet<number>,
  W: number,
  H: number,
  rampa: boolean,
): Janela[] {
  if (!todas.length) return [];
  const maior = todas.reduce((a, b) => (b.n > a.n ? b : a));
  const teto = maior.y0 + 0.5 * (maior.y1 - maior.y0);
  return todas.filter((j) => {
    const fresta = rampa && (j.x0 + j.x1) / 2 > W / 2 && j !== maior && !comQuadrado.has(j.id);
    const caixa = (j.x1 - j.x0 + 1) * (j.y1 - j.y0 + 1);
    return !fresta && j.n >= 60 && j.y1 - j.y0 >= 8 && j.y0 < 0.45 * H && j.y0 <= teto && j.n >= 0.12 * caixa;
  });
}

function tomMaisComum(vidro: Uint8Array): number {
  const n = new Uint32Array(8);
  for (const t of vidro) n[t]++;
  let tom = 0;
  for (let t = 1; t <= 7; t++) if (n[t] > (tom ? n[tom] : 0)) tom = t;
  return tom || TOM_SEM_RAMPA;
}

/** Finds the glass of a painted body; `m` are the bytes of its effective paint mask. */
export function medeVidros(corpo: Pixels, m: Uint8ClampedArray | Uint8Array): Vidros {
  const { w: W, h: H } = corpo;
  const { vidro, rampa } = marcaVidro(corpo, m);
  const cheio = quadradosCheios(vidro, W, H);
  const comQuadrado = new Set<number>();
  const rotulo = new Uint16Array(W * H);
  const todas = grupos(vidro, W, H, rotulo, (id) => (i) => {
    if (!comQuadrado.has(id) && cheio(i)) comQuadrado.add(id);
  });
  const aceitas = janelasQueContam(todas, comQuadrado, W, H, rampa);
  if (!rampa) {
    const ids = new Set(aceitas.map((j) => j.id));
    for (let i = 0; i < vidro.length; i++) if (vidro[i] && !ids.has(rotulo[i])) vidro[i] = 0;
  }
  return {
    vidro,
    x0: Math.min(W, ...aceitas.map((j) => j.x0)),
    x1: Math.max(0, ...aceitas.map((j) => j.x1)),
    y0: Math.min(H, ...aceitas.map((j) => j.y0)),
    y1: Math.max(0, ...aceitas.map((j) => j.y1)),
    W,
    H,
    rampa,
    tomBase: tomMaisComum(vidro),
  };
}

/** The separate windows of a glass map, found on the first call. */
export function janelasDoVidro(v: Vidros): Janelas {
  if (!v.janelas) {
    const rotulo = new Uint16Array(v.W * v.H);
    v.janelas = { rotulo, lista: grupos(v.vidro, v.W, v.H, rotulo) };
  }
  return v.janelas;
}
