import { type Contexto, hexRgb } from "../../platform";
import { pxDisco, pxLinha } from "../../shell";
import { novoCanvas } from "../device-pixels";
import { linhasDaForma, type OpcoesForma, type TipoForma } from "../shapes";
import { soLinhas } from "./case-shapes";
import { plastico, type Textura } from "./case-textures";

// Gives the flat shapes of a case depth. Light falls from the upper left, in flat steps of one px each.

const { floor, max, min, round, sqrt } = Math;

/** Which pixels of a case belong to a part: 1 for each of them, all inside a box. */
interface Mascara {
  W: number;
  H: number;
  px: Uint8Array;
  x0: number;
  x1: number;
  y0: number;
  y1: number;
}

/** Marks the pixels of a shape, or clears them. */
export type Molde = (m: Mascara, v: 0 | 1) => void;

function linha(m: Mascara, y: number, de: number, ate: number, v: 0 | 1): void {
  const [a, b] = [max(0, de), min(m.W, ate)];
  if (y < 0 || y >= m.H || b <= a) return;
  m.px.fill(v, y * m.W + a, y * m.W + b);
  m.x0 = min(m.x0, a);
  m.x1 = max(m.x1, b);
  m.y0 = min(m.y0, y);
  m.y1 = max(m.y1, y + 1);
}

/** What `forma` fills. */
export const chapa =
  (x: number, y: number, w: number, h: number, tipo: TipoForma, o: OpcoesForma, k = 0): Molde =>
  (m, v) =>
    linhasDaForma(round(w), round(h), tipo, o, k, (yy, de, ate) =>
      linha(m, round(y) + yy, round(x) + de, round(x) + ate, v),
    );

/** What `pxDisco` fills. */
export const disco =
  (x: number, y: number, r: number): Molde =>
  (m, v) => {
    const [cx, cy, R] = [round(x), round(y), round(r)];
    for (let yy = -R; yy <= R; yy++) {
      const meia = floor(sqrt(R * R - yy * yy + 0.6 * R));
      linha(m, cy + yy, cx - meia, cx + meia + 1, v);
    }
  };

/** A shape with openings. */
export const vazada =
  (molde: Molde, ...vaos: readonly Molde[]): Molde =>
  (m) => {
    molde(m, 1);
    for (const vao of vaos) vao(m, 0);
  };

export interface Relevo {
  textura?: Textura;
  /** Width of the rounded edge, px. */
  canto?: number;
  /** Let in instead of standing out. */
  fundo?: boolean;
  /** How far its shadow falls, px. */
  cai?: number;
}

/** Light and shade of one px of the edge, and the darkness of a shadow. */
const LUZ = 26;
const SOMBRA = 0.13;
const PENUMBRA = 90;

/** Rows that are being painted: a relief takes long, and what lies outside isn't worked out. */
let aberta: readonly [de: number, ate: number] = [0, Infinity];

/** Paints the rows from `de` up to `ate` of a case. */
export function pintaLinhas(g: Contexto, W: number, de: number, ate: number, pinta: () => void): void {
  aberta = [de, ate];
  try {
    soLinhas(g, W, de, ate, pinta);
  } finally {
    aberta = [0, Infinity];
  }
}

/** A moulded part in its colour and texture: one edge in the light, the other in the shade. */
export function molda(g: Contexto, W: number, H: number, molde: Molde, cor: string, o: Relevo = {}): void {
  const { textura, canto = 2, fundo = false, cai = 0 } = o;
  const m: Mascara = { W, H, px: new Uint8Array(W * H), x0: W, x1: 0, y0: H, y1: 0 };
  molde(m, 1);
  const { px, x0 } = m;
  const y0 = max(m.y0, aberta[0]);
  const larg = min(W, m.x1 + cai) - x0;
  const alto = min(H, m.y1 + cai, aberta[1]) - y0;
  if (larg <= 0 || alto <= 0) return;

  // With an empty border no neighbour has to be looked for outside.
  const borda = Math.ceil(max(0, canto, cai));
  const passo = W + 2 * borda;
  const tem = new Uint8Array(passo * (H + 2 * borda));
  for (let y = m.y0; y < m.y1; y++) tem.set(px.subarray(y * W, (y + 1) * W), (y + borda) * passo + borda);
  const paraLuz = (fundo ? 1 : -1) * (passo + 1);
  const sombraLonge = cai * passo + (cai >> 1);
  const sombraPerto = (cai >> 1) * passo + (cai >> 2);

  const [r, v, a] = hexRgb(cor);
  const [c, gc] = novoCanvas(larg, alto);
  const img = gc.createImageData(larg, alto);
  const { data } = img;
  for (let q = 0, y = y0; y < y0 + alto; y++) {
    let p = (y + borda) * passo + borda + x0;
    for (let x = x0; x < x0 + larg; x++, p++, q += 4) {
      if (!tem[p]) {
        if (cai && (tem[p - sombraLonge] || tem[p - sombraPerto])) data[q + 3] = PENUMBRA;
        continue;
      }
      let luz = 0;
      let tom = textura ? textura(x, y) : 1;
      for (let i = 1; i <= canto; i++) {
        if (!tem[p + i * paraLuz]) luz += LUZ;
        if (!tem[p - i * paraLuz]) tom -= SOMBRA;
      }
      data[q] = r * tom + luz;
      data[q + 1] = v * tom + luz;
      data[q + 2] = a * tom + luz;
      data[q + 3] = 255;
    }
  }
  gc.putImageData(img, 0, 0);
  g.globalCompositeOperation = "source-atop";
  g.drawImage(c, x0, y0);
  g.globalCompositeOperation = "source-over";
}

/** Frame along the edge of a case, from layer `de` to layer `ate`. */
export function moldura(
  g: Contexto,
  W: number,
  H: number,
  tipo: TipoForma,
  o: OpcoesForma,
  [de, ate]: readonly [number, number],
  cor: string,
  textura = plastico,
): void {
  const anel = vazada(chapa(0, 0, W, H, tipo, o, de), chapa(0, 0, W, H, tipo, o, ate));
  molda(g, W, H, anel, cor, { textura, canto: 3, cai: 4 });
}

/** Seat of a dial, let into the case: `larg` px round it. */
export function poco(
  g: Contexto,
  W: number,
  H: number,
  [x, y, r]: readonly [x: number, y: number, r: number],
  larg: number,
  cor = "#1a1b1f",
): void {
  const molde = disco(x * W, y * H, round(r * H) + larg);
  molda(g, W, H, molde, cor, { textura: plastico, canto: min(4, larg - 2), fundo: true });
}

/** Screws in the four corners, d px from the edges. */
export function parafusos(g: Contexto, W: number, H: number, d: number): void {
  const cantos = [
    [d, d],
    [W - 1 - d, d],
    [d, H - 1 - d],
    [W - 1 - d, H - 1 - d],
  ];
  cantos.forEach(([x, y], i) => {
    pxDisco(g, x, y, 4, "#050506");
    pxDisco(g, x, y, 3, "#6c7078");
    pxDisco(g, x - 1, y - 1, 2, "#9a9ea6");
    const [dx, dy] = [Math.cos(2 * i), Math.sin(2 * i)].map((v) => 3 * v);
    pxLinha(g, x - dx, y - dy, x + dx, y + dy, "#26272c");
  });
}
