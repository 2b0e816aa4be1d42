import type { ArteDoCarro } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, liberaCanvas, type Tela } from "../../platform";
import { plotClassico } from "./classic-wraps";
import { metalLiso } from "./smooth-metal";
import { type Bytes, opaco, pintaPixel } from "./sprite-paint";
import {
  type CamadaCarimbo,
  camadasDe,
  ehInteira,
  type GeometriaPlot,
  geoPlot,
  type NumeroDoCarro,
} from "./wrap-layers";
import { type Carimbo, carimboPlot } from "./wrap-stamps";

/** Catches the points that fall on the edge between two pixels. */
const BEIRA = 1e-6;

/** How a layer lies on the body: its anchor, its turn and its mirror. */
function assenta(L: CamadaCarimbo, { xm, yE }: GeometriaPlot) {
  const teta = (L.r * Math.PI) / 180;
  return { ax: xm + L.x, ay: yE - L.y, cos: Math.cos(teta), sen: Math.sin(teta), lado: L.e ? -1 : 1 };
}

/** Pixels of the sprite that a laid stamp can reach: [x0, y0, x1, y1]. */
function alcance({ c, ox, oy }: Carimbo, onde: ReturnType<typeof assenta>, { W, H }: GeometriaPlot) {
  const { ax, ay, cos, sen, lado } = onde;
  const xs: number[] = [];
  const ys: number[] = [];
  for (const u of [-ox, c.width - ox]) {
    for (const v of [-oy, c.height - oy]) {
      xs.push(ax + lado * u * cos - v * sen);
      ys.push(ay + lado * u * sen + v * cos);
    }
  }
  return [
    Math.max(0, Math.floor(Math.min(...xs)) - 1),
    Math.max(0, Math.floor(Math.min(...ys)) - 1),
    Math.min(W - 1, Math.ceil(Math.max(...xs)) + 1),
    Math.min(H - 1, Math.ceil(Math.max(...ys)) + 1),
  ] as const;
}

/** Pastes a layer's stamp into the sprite's pixels `p`, where the body takes paint, in the light of `o`. */
export function colaCarimbo(p: Bytes, o: Bytes, m: Bytes, G: GeometriaPlot, L: CamadaCarimbo, cb: Carimbo): void {
  const { c, ox, oy } = cb;
  const tinta = c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data;
  const onde = assenta(L, G);
  const { ax, ay, cos, sen, lado } = onde;
  const [x0, y0, x1, y1] = alcance(cb, onde, G);
  for (let y = y0; y <= y1; y++) {
    for (let x = x0; x <= x1; x++) {
      const i = (y * G.W + x) * 4;
      if (!opaco(m, i) || !opaco(o, i)) continue;
      const dx = x - ax;
      const dy = y - ay;
      const coluna = Math.floor(lado * (dx * cos + dy * sen) + ox + BEIRA);
      const linha = Math.floor(dy * cos - dx * sen + oy + BEIRA);
      if (coluna < 0 || linha < 0 || coluna >= c.width || linha >= c.height) continue;
      const j = (linha * c.width + coluna) * 4;
      if (opaco(tinta, j)) pintaPixel(p, o, i, tinta[j], tinta[j + 1], tinta[j + 2]);
    }
  }
}

/**
 * Paints a build's wrap over its body sprite, each layer over the ones before it. `m` is the paint mask, `alvo` the
 * paint.
 */
export function* plotagem(
  c: Tela,
  g: Contexto,
  m: Bytes,
  meta: ArteDoCarro,
  b: Build,
  alvo: string,
  num: NumeroDoCarro,
): Generator<void> {
  const camadas = camadasDe(b, alvo, num).filter((L) => L.l !== "la");
  if (!camadas.length) return;
  const { width: W, height: H } = c;
  const G = geoPlot(meta, W, H);
  const luz = g.getImageData(0, 0, W, H).data;
  const liso = metalLiso(m, luz, meta, W, H);
  yield;
  let emObra: ImageData | null = null;
  const grava = (): void => {
    if (emObra) g.putImageData(emObra, 0, 0);
    emObra = null;
  };
  for (const L of camadas) {
    if (L.t === "classico") {
      grava();
      const { m: padrao, c1, c2, dx, e: esp, num: disco } = L;
      yield* plotClassico(c, g, m, meta, { m: padrao, c1, c2, dx, esp, num: disco }, alvo, num, luz, liso);
      continue;
    }
    const cb = carimboPlot(L, G, num);
    if (!cb) continue;
    emObra ??= g.getImageData(0, 0, W, H);
    if (ehInteira(L)) colaCarimbo(emObra.data, liso.luz, liso.m, G, L, cb);
    else colaCarimbo(emObra.data, luz, m, G, L, cb);
    liberaCanvas(cb.c);
    yield;
  }
  grava();
}
