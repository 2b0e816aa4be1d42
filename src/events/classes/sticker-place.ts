import {
  arteLateral,
  CACHE_VIDROS,
  janelasDoVidro,
  mascaraLateral,
  medeVidros,
  type Pixels,
  pixelsDe,
  type Vidros,
} from "../../art";
import type { ArteDoCarro } from "../../catalogue";
import { canvasDe, fazComTelas, K, liberaCanvas, LIDA } from "../../platform";
import { linha, MAN } from "../../core";
import type { Manifesto } from "../../core/records";
import { img, ready } from "../../shell";

/** Centre of the class sticker on a body, art pixels, and what kind of place it is. */
export interface LugarDoAdesivo {
  x: number;
  y: number;
  onde: "manifest" | "vidro" | "atras" | "padrao" | (string & {});
}

type AdesivoDoManifesto = [x: number, y: number] | { x: number; y: number; onde?: string };

declare module "../../art/art-records" {
  interface CarroDaArte {
    /** Where the class sticker stands, when the search would find a poor place. */
    adesivoCat?: AdesivoDoManifesto;
  }
}

/** Bodies whose windows are too small, or too crowded, for the search. */
const ADESIVO_CAT_ARTE: Readonly<Record<string, LugarDoAdesivo>> = {
  altair: { x: 157, y: 34, onde: "vidro" },
  bravio: { x: 180, y: 42, onde: "vidro" },
  lida: { x: 235, y: 38, onde: "vidro" },
  imperial_rural: { x: 227, y: 34, onde: "vidro" },
  fernao_picape: { x: 224, y: 38, onde: "atras" },
  cometa_picape: { x: 215, y: 40, onde: "atras" },
  vertice: { x: 178, y: 25, onde: "vidro" },
  jaguatirica: { x: 269, y: 32, onde: "vidro" },
  jaguatirica_v6: { x: 269, y: 32, onde: "vidro" },
  boiadeira: { x: 313, y: 50, onde: "atras" },
  brisa_picape: { x: 224, y: 44, onde: "vidro" },
  carijo: { x: 250, y: 34, onde: "vidro" },
};

/** A sticker of four letters, by which places are measured. */
const LARG = 38;
const ALT = 16;

/** One window: pixels, box, mean height and width, and how much of its box it fills. */
interface JanelaMedida {
  id: number;
  n: number;
  x0: number;
  x1: number;
  y0: number;
  y1: number;
  cx: number;
  cy: number;
  fill: number;
}

export interface VidrosDoAdesivo {
  W: number;
  H: number;
  /** 1 where the art is solid: read on first use, since most bodies have a window for the sticker. */
  readonly opaco: Uint8Array;
  /** Window of every pixel, 0 off the glass. */
  lab: Uint16Array;
  janelas: JanelaMedida[];
}

const SOLIDO = 200;

function solidos({ data }: Pixels): Uint8Array {
  const opaco = new Uint8Array(data.length / 4);
  for (let i = 0; i < opaco.length; i++) opaco[i] = data[i * 4 + 3] >= SOLIDO ? 1 : 0;
  return opaco;
}

/** The windows of a body's glass map; `base` reads its bare art. */
export function vidrosDoAdesivo(v: Vidros, base: () => Pixels): VidrosDoAdesivo {
  const { W, H } = v;
  const { rotulo: lab, lista } = janelasDoVidro(v);
  const somas = lista.map(() => ({ x: 0, y: 0 }));
  for (let i = 0; i < lab.length; i++) {
    if (!lab[i]) continue;
    const soma = somas[lab[i] - 1];
    soma.x += i % W;
    soma.y += Math.floor(i / W);
  }
  const janelas = lista.map(({ id, n, x0, x1, y0, y1 }, k) => ({
    ...{ id, n, x0, x1, y0, y1, cx: somas[k].x / n, cy: somas[k].y / n },
    fill: n / ((x1 - x0 + 1) * (y1 - y0 + 1)),
  }));
  let opaco: Uint8Array | undefined;
  return {
    ...{ W, H, lab, janelas },
    get opaco() {
      opaco ??= solidos(base());
      return opaco;
    },
  };
}

/** A rectangle around a point lies on the body with all its pixels. */
export function cabeNaArte({ W, H, opaco }: VidrosDoAdesivo, cx: number, cy: number, w: number, h: number): boolean {
  const [dx, dy] = [Math.floor(w / 2), Math.floor(h / 2)];
  if (cx - dx < 0 || cy - dy < 0 || cx + dx > W || cy + dy > H) return false;
  for (let y = cy - dy; y < cy + dy; y++) {
    for (let x = cx - dx; x < cx + dx; x++) if (!opaco[y * W + x]) return false;
  }
  return true;
}

const BUSCA = 39;

/** The point itself when it lies on the window, else the nearest one that does. */
export function ajustaNoVidro(
  { W, H, lab }: VidrosDoAdesivo,
  idJ: number,
  x: number,
  y: number,
  onde: string,
): LugarDoAdesivo {
  const dentro = (px: number, py: number): boolean =>
    px >= 0 && py >= 0 && px < W && py < H && lab[py * W + px] === idJ;
  for (let d = 0; d <= BUSCA; d++) {
    for (let py = y - d; py <= y + d; py++) {
      // Between its first and last row, a ring has only its two ends.
      const passo = d === 0 || Math.abs(py - y) === d ? 1 : 2 * d;
      for (let px = x - d; px <= x + d; px += passo) if (dentro(px, py)) return { x: px, y: py, onde };
    }
  }
  return { x, y, onde };
}

const maior = (janelas: JanelaMedida[], valor: (j: JanelaMedida) => number): JanelaMedida | undefined =>
  janelas.reduce<JanelaMedida | undefined>((a, b) => (a && valor(a) >= valor(b) ? a : b), undefined);

/** Finds the sticker's place: on the rear side window, at the back of a long one, or on the pillar behind the door's. */
export function achaPosAdesivo(meta: Pick<ArteDoCarro, "wheels">, A: VidrosDoAdesivo): LugarDoAdesivo {
  const [r, f] = [...meta.wheels].sort((a, b) => a.cx - b.cx);
  const entre = (f.cx - r.cx) * K;
  const servem = A.janelas.filter(
    (j) => j.n >= 250 && j.y1 - j.y0 >= 14 && j.x1 - j.x0 >= 10 && j.fill >= 0.4 && j.cy < (f.cy - f.r) * K,
  );
  const area = Math.max(0, ...servem.map((j) => j.n));
  const daFrente = maior(
    servem.filter((j) => j.n >= 0.35 * area),
    (j) => j.x1,
  );
  if (!daFrente) {
    return { x: Math.round(r.cx * K + 0.42 * entre), y: Math.round((f.cy - 2.1 * f.r) * K), onde: "padrao" };
  }
  const altura = (j: JanelaMedida): number => Math.round(j.y0 + 0.6 * (j.y1 - j.y0));
  const y = altura(daFrente);
  const largura = daFrente.x1 - daFrente.x0;
  if (largura > 0.62 * entre) {
    return ajustaNoVidro(A, daFrente.id, Math.round(daFrente.x0 + 0.3 * largura), y, "vidro");
  }
  const deTras = maior(
    servem.filter((j) => j !== daFrente && j.x1 < daFrente.x0 + 6 && j.n >= Math.max(400, 0.3 * daFrente.n)),
    (j) => j.x1,
  );
  if (deTras) return ajustaNoVidro(A, deTras.id, Math.round(deTras.cx), altura(deTras), "vidro");
  let x = daFrente.x0 - LARG / 2 + 4;
  for (let passos = 0; passos < LARG && !cabeNaArte(A, x, y, LARG, ALT); passos++) x++;
  return { x, y, onde: "atras" };
}

function doManifesto(m: Manifesto | null, modelo: string): LugarDoAdesivo | null {
  const p = linha(m?.v2?.carros ?? {}, modelo)?.adesivoCat;
  if (!p) return null;
  const [x, y, onde] = Array.isArray(p) ? [...p, undefined] : [p.x, p.y, p.onde];
  return Number.isFinite(x) && Number.isFinite(y) ? { x, y, onde: onde ?? "manifest" } : null;
}

/** The pixels of a picture at its natural size. */
function le(arte: HTMLImageElement): Pixels {
  const [c, g] = canvasDe(arte.naturalWidth, arte.naturalHeight, LIDA);
  g.drawImage(arte, 0, 0);
  const pixels = pixelsDe(c);
  liberaCanvas(c);
  return pixels;
}

/** A body that was painted has its glass mapped already. */
function procura(meta: ArteDoCarro, arte: HTMLImageElement, mascara: HTMLImageElement): LugarDoAdesivo {
  const v = CACHE_VIDROS.get(meta.model) ?? medeVidros(le(arte), le(mascara).data);
  return achaPosAdesivo(
    meta,
    vidrosDoAdesivo(v, () => le(arte)),
  );
}

/** Places found so far, by the body that is drawn. */
const POS_ADESIVO_CAT = new Map<string, LugarDoAdesivo>();

/** Where the class sticker stands on a body; null while its art isn't loaded: ask again on a later frame. */
export function posNaArte(meta: ArteDoCarro): LugarDoAdesivo | null {
  const { model } = meta;
  const sabida = POS_ADESIVO_CAT.get(model);
  if (sabida) return sabida;
  const [arte, mascara] = [img(arteLateral(model)), img(mascaraLateral(model))];
  if (!ready(arte) || !ready(mascara)) return null;
  const { v, inteiro } = fazComTelas(
    () => doManifesto(MAN, model) ?? linha(ADESIVO_CAT_ARTE, model) ?? procura(meta, arte, mascara),
  );
  if (inteiro) POS_ADESIVO_CAT.set(model, v);
  return v;
}
