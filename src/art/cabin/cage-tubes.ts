import { clamp } from "../../core";
import type { TonsGaiola } from "./cage-colours";
import type { Rgb } from "../driver/driver-record";
import { type Assento, type Janela, janelasDoVidro, type Vidros } from "../car/glass";
import { OPACO, type Pixels } from "../measure/pixels";
import type { Ponto } from "../measure/silhouette";
import { dentroPolP } from "../drawing/primitives";

/** Half widths of the tubes: main hoop, the others, far or thin ones. */
export interface LargurasDeTubo {
  wP: number;
  wS: number;
  wF: number;
}

/** Where a tube may show: in the driver's window and those ahead of it, behind the main hoop, or anywhere. */
export type Zona = "J" | "T" | null;

/** Everything that tubes are fitted into. */
export interface LugarDaGaiola {
  vid: Vidros;
  assento: Assento | undefined;
  /** The driver's pixels, and whether one sits there. */
  piloto: Uint8Array | null;
  comPiloto: boolean;
  /** Outline of the dashboard. */
  painel: Ponto[] | null;
  /** Column of the main hoop. */
  hx: number;
  larg: LargurasDeTubo;
}

/** The driver's window, and those ahead of it that belong to the same opening. */
interface JanelasDoPiloto {
  dele: Janela;
  /** The one of them that reaches furthest forward. */
  frente: Janela;
  ids: ReadonlySet<number>;
}

export function janelasDoPiloto(v: Vidros, assento: Assento | undefined, w: number): JanelasDoPiloto | null {
  if (!assento || v.W !== w) return null;
  const { rotulo, lista } = janelasDoVidro(v);
  const id = rotulo[Math.round(assento.hy) * v.W + Math.round(assento.hx)];
  const dele = id ? lista.find((j) => j.id === id) : undefined;
  if (!dele) return null;
  const adiante = lista.filter(
    (j) => j !== dele && j.x0 > dele.x0 && j.x1 <= v.x1 + 1 && j.n >= 60 && j.y0 <= dele.y1 && j.y1 >= dele.y0,
  );
  const todas = [dele, ...adiante];
  return {
    dele,
    frente: todas.reduce((a, b) => (b.x1 > a.x1 ? b : a)),
    ids: new Set(todas.map((j) => j.id)),
  };
}

/** Half the width of a tube from which on the floor shows in it, px. */
const LARGO = 5;

/** Light on a round tube at a signed distance from its axis, positive above; `faixa` is the same in whole pixels. */
function luzDoTubo(t: TonsGaiola, sd: number, faixa: number, w: number): Rgb {
  if (Math.abs(sd) > Math.max(0.75, w - 0.6)) return t.cont;
  if (!t.cromo) return sd > 0.25 * w ? t.luz : sd < -0.3 * w ? t.sombra : t.cor;
  // Its strong reflections run along the tube in whole pixels: by the exact distance they would fray into a rope.
  if (faixa > 0.3 * w) return t.luz;
  if (faixa > -0.1 * w) return t.cor;
  // Chrome mirrors the light of the floor: a thin tube would look like two wires with it.
  return w >= LARGO && faixa <= -0.6 * w ? t.cor : t.sombra;
}

type Pode = (x: number, y: number) => boolean;

/** Signed distance to the line through two points, positive above it, or to the left of an upright one. */
function distancia([ax, ay]: Ponto, [bx, by]: Ponto, passos: number): (x: number, y: number) => number {
  let nx = -(by - ay) / passos;
  let ny = (bx - ax) / passos;
  if (ny > 0 || (ny === 0 && nx > 0)) {
    nx = -nx;
    ny = -ny;
  }
  return (x, y) => (x - ax) * nx + (y - ay) * ny;
}

/** Pixels from the axis as it is drawn: rows above a flat tube, columns to the left of a steep one. */
function faixaDoTubo([ax, ay]: Ponto, [bx, by]: Ponto): (x: number, y: number) => number {
  const [dx, dy] = [bx - ax, by - ay];
  if (Math.abs(dx) >= Math.abs(dy)) return (x, y) => Math.round(ay + (dx ? ((x - ax) * dy) / dx : 0)) - y;
  return (x, y) => Math.round(ax + ((y - ay) * dx) / dy) - x;
}

/** Paints tubes into the pixels of a body. */
export class Tubos {
  readonly janelas: JanelasDoPiloto | null;
  /** The last tube that came by a pixel. */
  private readonly visto: Uint16Array;
  private tubos = 0;
  /** First column of the dashboard. */
  private readonly xPainel: number;
  /** 1 for the pixels beside the body that a tube has filled. */
  readonly noAr: Uint8Array;

  constructor(
    readonly corpo: Pixels & { data: Uint8ClampedArray },
    readonly lugar: LugarDaGaiola,
  ) {
    this.janelas = janelasDoPiloto(lugar.vid, lugar.assento, corpo.w);
    this.noAr = new Uint8Array(corpo.w * corpo.h);
    this.visto = new Uint16Array(corpo.w * corpo.h);
    this.xPainel = Math.min(Infinity, ...(lugar.painel ?? []).map((p) => p[0]));
  }

  private dentro(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.corpo.w && y < this.corpo.h;
  }

  vidro(x: number, y: number): boolean {
    const { vid } = this.lugar;
    return this.dentro(x, y) && vid.vidro[y * vid.W + x] > 0;
  }

  naJanela({ id }: Janela, x: number, y: number): boolean {
    const { vid } = this.lugar;
    return this.dentro(x, y) && janelasDoVidro(vid).rotulo[y * vid.W + x] === id;
  }

  /** Beside the body, or where a tube runs beside it. */
  ar(x: number, y: number): boolean {
    if (!this.dentro(x, y)) return false;
    const k = y * this.corpo.w + x;
    return this.noAr[k] === 1 || this.corpo.data[k * 4 + 3] < OPACO;
  }

  private nasJanelasDele(x: number, y: number): boolean {
    const { vid } = this.lugar;
    return !this.janelas || this.janelas.ids.has(janelasDoVidro(vid).rotulo[y * vid.W + x]);
  }

  /** No tube crosses the driver's face, helmet or not. */
  private noCapacete(x: number, y: number): boolean {
    const { assento, comPiloto } = this.lugar;
    if (!assento || !comPiloto) return false;
    const { hx, hy, e } = assento;
    return ((x - hx) / (16 * e + 1.5)) ** 2 + ((y - (hy - 2 * e)) / (14.5 * e + 1.5)) ** 2 <= 1;
  }

  private livre(x: number, y: number, zona: Zona): boolean {
    const { piloto, painel, hx, larg, vid } = this.lugar;
    if (!this.vidro(x, y) || piloto?.[y * vid.W + x] || this.noCapacete(x, y)) return false;
    if (painel && x >= this.xPainel && dentroPolP(painel, x + 0.5, y + 0.5)) return false;
    if (zona === "J") return this.nasJanelasDele(x, y);
    return zona !== "T" || x <= hx + larg.wP;
  }

  private pinta(x: number, y: number, cor: Rgb): void {
    this.corpo.data.set([...cor, 255], (y * this.corpo.w + x) * 4);
  }

  /** Walks an axis and shades the pixels around each of its points that `eixo` keeps; `eixo` may end the walk. */
  private percorre(a: Ponto, b: Ponto, w: number, t: TonsGaiola, eixo: (x: number, y: number) => Pode | null | "fim") {
    const passos = Math.max(1, Math.ceil(Math.hypot(b[0] - a[0], b[1] - a[1])));
    const sd = distancia(a, b, passos);
    const faixa = faixaDoTubo(a, b);
    const este = ++this.tubos;
    for (let i = 0; i <= passos; i++) {
      const x = Math.round(a[0] + ((b[0] - a[0]) * i) / passos);
      const y = Math.round(a[1] + ((b[1] - a[1]) * i) / passos);
      const pode = eixo(x, y);
      if (pode === "fim") return;
      if (!pode) continue;
      for (let py = y - w; py <= y + w; py++) {
        for (let px = x - w; px <= x + w; px++) {
          if (!this.dentro(px, py) || this.visto[py * this.corpo.w + px] === este) continue;
          this.visto[py * this.corpo.w + px] = este;
          if (pode(px, py)) this.pinta(px, py, luzDoTubo(t, sd(px, py), faixa(px, py), w));
        }
      }
    }
  }

  /** A tube behind the glass. */
  tubo(a: Ponto, b: Ponto, w: number, t: TonsGaiola, zona: Zona = null): void {
    const pode: Pode = (x, y) => this.livre(x, y, zona);
    const { assento } = this.lugar;
    this.percorre(a, b, w, t, (x, y) => {
      if (assento && (!this.vidro(x, y) || (zona === "J" && !this.nasJanelasDele(x, y)))) return null;
      return pode;
    });
  }

  private readonly soNoAr: Pode = (x, y) => {
    if (!this.ar(x, y)) return false;
    this.noAr[y * this.corpo.w + x] = 1;
    return true;
  };

  /** A tube in the open, over a low deck. */
  tuboFora(a: Ponto, b: Ponto, w: number, t: TonsGaiola): void {
    this.percorre(a, b, w, t, () => this.soNoAr);
  }

  /** The part of a tube that runs through the air behind a cab, until it meets the body again. */
  tuboAtrasDaCabine(a: Ponto, b: Ponto, w: number, t: TonsGaiola): void {
    let entrou = false;
    this.percorre(a, b, w, t, (x, y) => {
      const ar = x < this.lugar.vid.x0 && this.ar(x, y);
      if (ar) entrou = true;
      return ar ? this.soNoAr : entrou ? "fim" : null;
    });
  }

  /** A welded plate in a corner, `t` px long; it points by (sx, sy). */
  cantoneira(x: number, y: number, sx: 1 | -1, sy: 1 | -1, tam: number, t: TonsGaiola, zona: Zona): void {
    for (let u = 0; u <= tam; u++) {
      for (let v = 0; u + v <= tam; v++) {
        const [px, py] = [x + sx * u, y + sy * v];
        const borda = tam - u - v;
        if (this.livre(px, py, zona)) this.pinta(px, py, borda === 0 ? t.cont : borda === 1 ? t.sombra : t.cor);
      }
    }
  }

  /** The open end of a tube, seen from the front. */
  ponta(x: number, y: number, r: number, t: TonsGaiola, zona: Zona = null): void {
    for (let dy = -r; dy <= r; dy++) {
      for (let dx = -r; dx <= r; dx++) {
        const d2 = dx * dx + dy * dy;
        if (d2 > r * r + 1 || !this.livre(x + dx, y + dy, zona)) continue;
        const borda = d2 >= (r - 1) ** 2 || d2 <= (r - 2.2) ** 2;
        this.pinta(x + dx, y + dy, borda ? t.cont : dy < 0 ? t.luz : t.cor);
      }
    }
  }

  /** First row of a column with the body in it; the height when it is empty. */
  topoDaLata(x: number): number {
    const { h } = this.corpo;
    let y = 0;
    while (y < h && this.ar(x, y)) y++;
    return y;
  }
}

/** Half widths for a driver of scale `e`. */
export function largurasDeTubo(e: number): LargurasDeTubo {
  const wP = clamp(Math.round(3 * e), 2, 4);
  const wS = Math.max(2, wP - 1);
  return { wP, wS, wF: Math.max(1, wP - 2) };
}
