import type { ArteDoCarro } from "../../catalogue";
import { type Contexto, K, liberaCanvas, type Tela } from "../../platform";
import { img, ready } from "../../shell";
import { MAN } from "../../core";
import { arteLateral, mascaraLateral } from "../art-records";
import { tingir } from "../paint";
import { type GeomFibra, geomFibra } from "./body-geometry";
import { OPACO } from "../measure/pixels";

/** A body's pixels while its fibre part is worked into them. */
interface Lataria {
  W: number;
  H: number;
  data: Uint8ClampedArray;
  /** Paintable metal. */
  metal: (x: number, y: number) => boolean;
}

const VIZINHOS = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
] as const;

/** Multiplies a pixel's light; the buffer clamps and rounds. */
function escala({ data, W }: Lataria, x: number, y: number, k: number): void {
  const i = (y * W + x) * 4;
  for (let n = 0; n < 3; n++) data[i + n] *= k;
}

type Marca = (x: number, y: number) => void;

/** The bonnet's skin: thicker where it stands higher above the arch. */
function marcaCapo({ capo, yArco }: GeomFibra, marca: Marca): void {
  for (const [x, topo] of capo) {
    const pele = Math.max(2 * K, Math.round(0.17 * Math.max(0, yArco - topo)));
    for (let y = topo; y < topo + pele; y++) marca(x, y);
  }
}

/** Everything ahead of the door, bumper included. */
function marcaFrente({ W, H }: Lataria, { capo, porta, xPorta }: GeomFibra, marca: Marca): void {
  const [x0, y0] = capo[0];
  for (let x = Math.max(0, xPorta - 6 * K); x < W; x++) {
    const topo = x < x0 ? y0 : (capo[x - x0]?.[1] ?? 0);
    for (let y = topo; y < H; y++) if (x > porta[y]) marca(x, y);
  }
}

function partesDeFibra(l: Lataria, geom: GeomFibra, fibra: string): Uint8Array {
  const parte = new Uint8Array(l.W * l.H);
  const marca: Marca = (x, y) => {
    if (l.metal(x, y)) parte[y * l.W + x] = 1;
  };
  if (fibra === "capo") marcaCapo(geom, marca);
  else if (fibra === "frente") marcaFrente(l, geom, marca);
  return parte;
}

/** The part's own paint: the art in that colour, so that the car's doesn't matter to it. */
function pintaFibra(data: Uint8ClampedArray, parte: Uint8Array, meta: ArteDoCarro, cor: string, acab?: string): void {
  const arte = img(arteLateral(meta.model));
  const mascara = img(mascaraLateral(meta.model));
  if (!ready(arte) || !ready(mascara)) return;
  const [c, g] = tingir(arte, mascara, meta.base, cor, acab);
  const tinta = g.getImageData(0, 0, c.width, c.height).data;
  liberaCanvas(c);
  parte.forEach((tem, i) => {
    if (tem) data.set(tinta.subarray(i * 4, i * 4 + 3), i * 4);
  });
}

/** A dark line where the fibre ends, and light on the metal's edge beside it. */
function pintaEmenda(l: Lataria, parte: Uint8Array): void {
  const { W, H, metal } = l;
  const pares: [x: number, y: number, vx: number, vy: number][] = [];
  for (let y = 1; y < H - 1; y++) {
    for (let x = 1; x < W - 1; x++) {
      if (!parte[y * W + x]) continue;
      const lado = VIZINHOS.find(([dx, dy]) => !parte[(y + dy) * W + x + dx] && metal(x + dx, y + dy));
      if (lado) pares.push([x, y, x + lado[0], y + lado[1]]);
    }
  }
  for (const [x, y, vx, vy] of pares) {
    escala(l, x, y, 0.3);
    escala(l, vx, vy, 1.14);
  }
}

/** A bonnet pin with its shadow and the tether that keeps its clip. */
function pino(l: Lataria, cx: number, cy: number): void {
  const { data, W, metal } = l;
  for (let dy = -3; dy <= 3; dy++) {
    for (let dx = -3; dx <= 3; dx++) {
      const d2 = dx * dx + dy * dy;
      if (d2 > 10 || !metal(cx + dx, cy + dy)) continue;
      const v = d2 <= 1 ? 30 : d2 >= 8 ? 70 : 215 - 10 * (dx + dy);
      data.set([v, v + 2, v + 6], ((cy + dy) * W + cx + dx) * 4);
    }
  }
  const sombra = (x: number, y: number, k: number): void => {
    if (metal(x, y)) escala(l, x, y, k);
  };
  for (const [dx, dy] of [
    [4, 1],
    [3, 3],
    [1, 4],
  ]) {
    sombra(cx + dx, cy + dy, 0.55);
  }
  for (let k = 0; k < 6; k++) sombra(cx - 3 - k, cy + 2 + Math.floor(k / 2), 0.45);
}

/**
 * Replaces a body's bonnet ("capo") or whole front ("frente") by one of fibreglass, in a paint of its own if given, with
 * the car's finish.
 */
export function frenteFibraPintada(
  c: Tela,
  g: Contexto,
  m: Uint8ClampedArray,
  meta: ArteDoCarro,
  fibra: string,
  corFibra?: string,
  acab?: string,
): void {
  const geom = geomFibra(meta.model);
  if (!geom?.capo.length) return;
  const { width: W, height: H } = c;
  const imagem = g.getImageData(0, 0, W, H);
  const { data } = imagem;
  const metal = (x: number, y: number): boolean => {
    const i = (y * W + x) * 4 + 3;
    return x >= 0 && y >= 0 && x < W && y < H && m[i] >= OPACO && data[i] >= OPACO;
  };
  const l: Lataria = { W, H, data, metal };
  const parte = partesDeFibra(l, geom, fibra);
  const cores = MAN?.paints ?? {};
  if (corFibra && Object.hasOwn(cores, corFibra)) pintaFibra(data, parte, meta, cores[corFibra], acab);
  for (let i = 0; i < parte.length; i++) {
    if (!parte[i]) continue;
    const x = i % W;
    const y = (i - x) / W;
    // The weave of the cloth.
    if ((Math.floor(x / 2) + Math.floor(y / 2)) % 2 === 0) escala(l, x, y, 0.965);
  }
  pintaEmenda(l, parte);
  const { capo } = geom;
  if (capo.length > 20) {
    for (const onde of [0.18, 0.8]) {
      const [x, y] = capo[Math.round((capo.length - 1) * onde)];
      pino(l, x, y + 5);
    }
  }
  g.putImageData(imagem, 0, 0);
}
