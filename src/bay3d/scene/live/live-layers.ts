/*
 * Cuts a rendered bay into canvases, so that a frame can be stacked without rendering the scene
 * again. prepCamadas3 leads the work: it takes the full picture, parts the engine from the bay
 * behind it, renders the spinning parts in each phase, tints the hot areas, renders the open
 * throttle and collects the points where particles start. The steps rely on the picture's pid, the
 * index of the solid seen at each pixel or a negative number for none, and on bay solids standing
 * before nBaia in the scene.
 */
import type { Tela } from "../../../platform";
import type { Cofre3 } from "../../hooks";
import {
  ANIM3,
  type EmissorVivo,
  type Imagem3,
  type Passos,
  renderAosPoucos,
  type Solido,
  telaPrim3,
  vD,
} from "../../renderer";
import { desenhaCena, type Render3, ULTIMA3 } from "../bay-picture";
import { soltaCanvas3, telaDePixels } from "../canvas-pixels";

/** A piece of the picture, at its place. */
export interface Recorte3 {
  c: Tela;
  x: number;
  y: number;
}

/** Spinning parts: four phases, then the blurred one. */
export interface Rotativa3 {
  camada: "motor" | "baia";
  x: number;
  y: number;
  q: Tela[];
}

/** A bay taken apart into pictures, which every frame puts together again. */
export interface Camadas3 {
  chave: string;
  W: number;
  H: number;
  /** The bay without the engine, and the engine alone. */
  baia: Tela;
  motor: Tela;
  rot: Rotativa3[];
  /** The glow of hot parts, and the red heat above it. */
  brasa: Tela | null;
  rubro: Tela | null;
  /**
   * Top left corner shared by both heat pictures; it stays at 0, 0 when nothing hot is seen.
   */
  quente: { x: number; y: number };
  /** Where hot parts smoke. */
  quentes: [number, number][];
  /**
   * Starting points by kind, in picture pixels with the engine at rest; whoever releases particles
   * adds the engine's offset.
   */
  emis: Record<EmissorVivo, [number, number][]>;
  /** The throttle, open. */
  boca: Recorte3 | null;
}

export const FASES3 = 4;
/** Drawn around a piece of the picture, so that its shading fits its surroundings. */
const MARGEM = 7;

interface Caixa2 {
  x0: number;
  y0: number;
  x1: number;
  y1: number;
}

const larguraDe = ({ x0, x1 }: Caixa2): number => x1 - x0 + 1;
const alturaDe = ({ y0, y1 }: Caixa2): number => y1 - y0 + 1;

const naTela = ({ x0, y0, x1, y1 }: Caixa2, W: number, H: number, m: number): Caixa2 => ({
  x0: Math.max(0, x0 - m),
  y0: Math.max(0, y0 - m),
  x1: Math.min(W - 1, x1 + m),
  y1: Math.min(H - 1, y1 + m),
});

/** The pixels that some solids of a scene may cover; null when none of them is in the picture. */
function caixaDe({ cena }: Render3, indices: readonly number[], m: number): Caixa2 | null {
  const { prims, cam, cx, cy, W, H } = cena;
  const b: Caixa2 = { x0: W, y0: H, x1: -1, y1: -1 };
  for (const i of indices) {
    const { esq, dir, topo, base } = telaPrim3(prims[i], cam, cx, cy);
    b.x0 = Math.min(b.x0, Math.floor(esq));
    b.x1 = Math.max(b.x1, Math.ceil(dir));
    b.y0 = Math.min(b.y0, Math.floor(topo));
    b.y1 = Math.max(b.y1, Math.ceil(base));
  }
  // Without solids the box stays inside out, from W down to -1, and clipping leaves a box far
  // outside the picture in the same state. Both end as null.
  const c = naTela(b, W, H, m);
  return c.x1 < c.x0 || c.y1 < c.y0 ? null : c;
}

const REPOUSO = { fase: 0, borrao: false, borb: 0 };

/** Runs work with spinning parts turned and throttles set; other pictures made in its pauses never see that. */
function* animado<T>(passos: Passos<T>, como: Partial<typeof REPOUSO>): Passos<T> {
  for (;;) {
    // Set again for every slice, because the pose is taken back before each pause.
    Object.assign(ANIM3, como);
    let r: IteratorResult<void, T>;
    try {
      r = passos.next();
    } finally {
      // In a finally block, so that a render that throws doesn't leave the shared pose turned.
      Object.assign(ANIM3, REPOUSO);
    }
    if (r.done) return r.value;
    yield;
  }
}

function* janelaDe({ cena, sombra }: Render3, j: Caixa2, como: Partial<typeof REPOUSO>): Passos<Imagem3> {
  const { prims, cam, cx, cy } = cena;
  const [W, H] = [larguraDe(j), alturaDe(j)];
  // Moving the centre by the window's corner keeps its pixels in line with the full picture: with
  // j.x0 = 40, what lies at x = 100 there falls on x = 60 here.
  return yield* animado(renderAosPoucos(prims, cam, W, H, cx - j.x0, cy - j.y0, { sombra }), como);
}

/**
 * One entry holds all four channels of a pixel. The view starts at the beginning of the buffer, so
 * the colours have to start there too.
 */
const pixels32 = (cor: Uint8ClampedArray<ArrayBuffer>): Uint32Array => new Uint32Array(cor.buffer);

/** The pixels of `de` inside the box for which `serve` holds, opaque; `serve` gets the index in `de`. */
function recorta(de: Imagem3, j: Caixa2, caixa: Caixa2, serve: (i: number, k: number) => boolean): Tela {
  const [w, h] = [larguraDe(caixa), alturaDe(caixa)];
  const cor = new Uint8ClampedArray(w * h * 4);
  const [para, fonte] = [pixels32(cor), pixels32(de.cor)];
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      // The source starts at the corner of `j` and the result at that of `caixa`, so a pixel has a
      // different index in each.
      const i = (y + caixa.y0 - j.y0) * de.W + x + caixa.x0 - j.x0;
      const k = y * w + x;
      if (serve(i, k)) para[k] = fonte[i];
    }
  }
  return telaDePixels(cor, w, h);
}

function* rotativa(r: Render3, camada: Rotativa3["camada"]): Passos<Rotativa3 | null> {
  const { prims, W, H } = r.cena;
  // A spinning solid not marked as the bay's counts as the engine's, so none is left out.
  const dela = prims.map((p) => !!p.gira && (p.camada === "baia") === (camada === "baia"));
  const caixa = caixaDe(
    r,
    prims.flatMap((_, i) => (dela[i] ? [i] : [])),
    1,
  );
  if (!caixa) return null;
  // The margin is rendered but not kept: the pictures are cut to the inner box below.
  const j = naTela(caixa, W, H, MARGEM);
  const quadros: Imagem3[] = [];
  // Runs once more than there are phases: 0, 0.25, 0.5 and 0.75 of a step cycle, then the blurred
  // picture at index FASES3.
  for (let f = 0; f <= FASES3; f++) {
    const borrao = f === FASES3;
    quadros.push(yield* janelaDe(r, j, { fase: borrao ? 0 : f / FASES3, borrao }));
  }
  const [w, h] = [larguraDe(caixa), alturaDe(caixa)];
  // Marks pixels where a spinning part shows at rest or in at least one of the rendered pictures.
  // All of them are cut with this one mask, so each covers the resting part beneath it, even where
  // its own spokes leave a gap.
  const mascara = new Uint8Array(w * h);
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const aqui = (img: Imagem3, dx: number, dy: number): boolean => {
        const i = img.pid[(y + dy) * img.W + x + dx];
        return i >= 0 && dela[i];
      };
      const [dx, dy] = [caixa.x0 - j.x0, caixa.y0 - j.y0];
      // The full picture is indexed from its own corner, the phase pictures from the window's,
      // hence the two different offsets.
      if (aqui(r.imagem, caixa.x0, caixa.y0) || quadros.some((q) => aqui(q, dx, dy))) mascara[y * w + x] = 1;
    }
  }
  yield;
  return { camada, x: caixa.x0, y: caixa.y0, q: quadros.map((q) => recorta(q, j, caixa, (_, k) => !!mascara[k])) };
}

const ehQuente = (p: Solido): boolean =>
  !!p.quente || p.cat === "coletorEsc" || (p.cat === "turbo" && p.mat === "ferrugem");

function calor({ cena, imagem }: Render3): Pick<Camadas3, "brasa" | "rubro" | "quente" | "quentes"> {
  const { prims, nBaia, W, H } = cena;
  // Only engine solids can glow; a hot one among the bay's is ignored.
  const quente = prims.map((p, i) => i >= nBaia && ehQuente(p));
  const b: Caixa2 = { x0: W, y0: H, x1: -1, y1: -1 };
  const quentes: [number, number][] = [];
  imagem.pid.forEach((p, i) => {
    if (p < 0 || !quente[p]) return;
    const [x, y] = [i % W, Math.floor(i / W)];
    b.x0 = Math.min(b.x0, x);
    b.x1 = Math.max(b.x1, x);
    b.y0 = Math.min(b.y0, y);
    b.y1 = Math.max(b.y1, y);
    // Keeps roughly one hot pixel in 23, spread in a slanted pattern: 0, 0 qualifies and so does
    // 1, 3, where 7 + 39 = 46.
    if ((7 * x + 13 * y) % 23 === 0) quentes.push([x, y]);
  });
  if (b.x1 < 0) return { brasa: null, rubro: null, quente: { x: 0, y: 0 }, quentes };
  const [w, h] = [larguraDe(b), alturaDe(b)];
  const brasa = new Uint8ClampedArray(w * h * 4);
  const rubro = new Uint8ClampedArray(w * h * 4);
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const i = (y + b.y0) * W + x + b.x0;
      const p = imagem.pid[i];
      if (p < 0 || !quente[p]) continue;
      const [R, G, B] = imagem.cor.subarray(i * 4, i * 4 + 3);
      const l = (0.3 * R + 0.59 * G + 0.11 * B) / 255;
      // Brightness keeps the shape readable through the tint: a black pixel becomes 110, 18, 14
      // and a white one 250, 68, 34. The second picture also varies its opacity, from 120 to 255.
      brasa.set([110 + 140 * l, 18 + 50 * l, 14 + 20 * l, 255], (y * w + x) * 4);
      rubro.set([255, 120 + 120 * l, 30 + 90 * l, 120 + 135 * l], (y * w + x) * 4);
    }
  }
  return { brasa: telaDePixels(brasa, w, h), rubro: telaDePixels(rubro, w, h), quente: { x: b.x0, y: b.y0 }, quentes };
}

/** The solid, or another of its group, is seen around a point. */
function aVista({ cena, imagem }: Render3, p: number, x: number, y: number): boolean {
  // A solid without a group can only be matched by itself.
  const { grupo } = cena.prims[p];
  // Searches five by five pixels, so a point just beside the visible part still counts.
  for (let Y = Math.round(y) - 2; Y <= Math.round(y) + 2; Y++) {
    for (let X = Math.round(x) - 2; X <= Math.round(x) + 2; X++) {
      if (X < 0 || Y < 0 || X >= cena.W || Y >= cena.H) continue;
      const i = imagem.pid[Y * cena.W + X];
      if (i === p || (i >= 0 && grupo && cena.prims[i].grupo === grupo)) return true;
    }
  }
  return false;
}

function emissores(r: Render3): Camadas3["emis"] {
  const { prims, nBaia, cam, cx, cy, W, H } = r.cena;
  const emis: Camadas3["emis"] = { wg: [], bov: [], boca: [], vapor: [], jato: [] };
  prims.forEach((p, i) => {
    // Among the bay's solids only steam sources are accepted; the other kinds must belong to the
    // engine.
    if (!p.emite || (i < nBaia && p.emite !== "vapor")) return;
    const q = "c" in p ? p.c : p.b;
    const [x, y] = [vD(q, cam.R) / cam.s + cx, -vD(q, cam.U) / cam.s + cy];
    if (x < 0 || y < 0 || x >= W || y >= H) return;
    // Only this kind has to be in sight; the others release particles even when their source is
    // covered.
    if (p.emite !== "bov" || aVista(r, i, x, y)) emis[p.emite].push([x, y]);
  });
  return emis;
}

function* bocaAberta(r: Render3): Passos<Recorte3 | null> {
  const { prims, W, H } = r.cena;
  const caixa = caixaDe(
    r,
    prims.flatMap((p, i) => (p.borb ? [i] : [])),
    0,
  );
  if (!caixa) return null;
  const j = naTela(caixa, W, H, MARGEM);
  const aberta = yield* janelaDe(r, j, { borb: 1 });
  // Chosen by what the open picture shows, so pixels the closed throttle covered but the open one
  // doesn't are left out.
  const c = recorta(aberta, j, caixa, (i) => aberta.pid[i] >= 0 && !!prims[aberta.pid[i]].borb);
  return { c, x: caixa.x0, y: caixa.y0 };
}

/** Takes a bay apart, with pauses. */
export function* prepCamadas3({ chave, id, b }: Cofre3): Passos<Camadas3> {
  // The last scene drawn is reused when its key matches, which spares a complete render.
  const r = ULTIMA3?.chave === chave ? ULTIMA3 : yield* desenhaCena(chave, id, b);
  const { prims, nBaia, cam, W, H, cx, cy } = r.cena;
  const tudo: Caixa2 = { x0: 0, y0: 0, x1: W - 1, y1: H - 1 };
  // Pixels without a solid are negative and therefore stay with the bay.
  const doMotor = (i: number): boolean => r.imagem.pid[i] >= nBaia;
  const motor = recorta(r.imagem, tudo, tudo, doMotor);
  yield;
  // Renders the bay's solids alone to learn what lies behind the engine, with the same shadow data
  // as the full picture.
  const vazia = yield* renderAosPoucos(prims.slice(0, nBaia), cam, W, H, cx, cy, { sombra: r.sombra });
  // Works on a copy, since the full picture is still read by the steps below and may be used again
  // later. Only pixels covered by the engine are replaced.
  const cor = r.imagem.cor.slice();
  const [para, atras] = [pixels32(cor), pixels32(vazia.cor)];
  for (let i = 0; i < W * H; i++) if (doMotor(i)) para[i] = atras[i];
  const baia = telaDePixels(cor, W, H);
  yield;
  const rot: Rotativa3[] = [];
  for (const camada of ["motor", "baia"] as const) {
    const camadas = yield* rotativa(r, camada);
    if (camadas) rot.push(camadas);
    yield;
  }
  const quente = calor(r);
  yield;
  const boca = yield* bocaAberta(r);
  return { chave, W, H, baia, motor, rot, ...quente, emis: emissores(r), boca };
}

export function soltaCamadas3({ baia, motor, brasa, rubro, boca, rot }: Camadas3): void {
  // Lists every canvas that prepCamadas3 creates; a layer added to Camadas3 has to be added here
  // as well, or it is never given back.
  for (const c of [baia, motor, brasa, rubro, boca?.c, ...rot.flatMap(({ q }) => q)]) soltaCanvas3(c);
}
