import { type Ponto, reta, rnd, tracaCurva } from "./lines";

/** Planes of one picture size, used by one drawing after the other. */
interface Arena {
  w: number;
  h: number;
  planos: Uint8Array[];
  usados: number;
}

const ARENAS = new Map<string, Arena>();
let arena: Arena | null = null;

const chaveDe = (w: number, h: number): string => `${w}x${h}`;

/**
 * Begins a drawing: every mask of the last one of this size is void. The answer goes on with it after a pause, in which
 * others may have drawn.
 */
export function arenaDe(w: number, h: number): () => void {
  const minha = ARENAS.get(chaveDe(w, h)) ?? { w, h, planos: [], usados: 0 };
  ARENAS.delete(chaveDe(w, h));
  minha.usados = 0;
  arena = minha;
  return () => {
    arena = minha;
  };
}

/** The drawing is done: the next one of its size takes over its planes. */
export function devolveArena(): void {
  if (arena) ARENAS.set(chaveDe(arena.w, arena.h), arena);
}

function planoLimpo(w: number, h: number): Uint8Array {
  if (arena?.w !== w || arena.h !== h) return new Uint8Array(w * h);
  const velho = arena.planos[arena.usados++];
  if (velho) return velho.fill(0);
  const novo = new Uint8Array(w * h);
  arena.planos.push(novo);
  return novo;
}

/** A shape of single pixels. Whoever changes it gets it back, so calls chain; `on` false takes pixels away. */
export class Masc {
  readonly p: Uint8Array;
  /** The box of everything that was ever set; x1 < 0 as long as nothing was. */
  x0: number;
  y0: number;
  x1 = -1;
  y1 = -1;

  constructor(
    readonly W: number,
    readonly H: number,
  ) {
    this.p = planoLimpo(W, H);
    this.x0 = W;
    this.y0 = H;
  }

  private dentro(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.W && y < this.H;
  }

  set(x: number, y: number): this {
    if (!this.dentro(x, y)) return this;
    this.p[y * this.W + x] = 1;
    if (x < this.x0) this.x0 = x;
    if (x > this.x1) this.x1 = x;
    if (y < this.y0) this.y0 = y;
    if (y > this.y1) this.y1 = y;
    return this;
  }

  del(x: number, y: number): this {
    if (this.dentro(x, y)) this.p[y * this.W + x] = 0;
    return this;
  }

  op(x: number, y: number, on: boolean): this {
    return on ? this.set(x, y) : this.del(x, y);
  }

  tem(x: number, y: number): boolean {
    return this.dentro(x, y) && this.p[y * this.W + x] === 1;
  }

  cada(fn: (x: number, y: number) => void): this {
    for (let y = this.y0; y <= this.y1; y++)
      for (let x = this.x0, i = y * this.W + x; x <= this.x1; x++, i++) if (this.p[i]) fn(x, y);
    return this;
  }

  copia(): Masc {
    return this.desloca(0, 0);
  }

  desloca(dx: number, dy: number): Masc {
    const nova = new Masc(this.W, this.H);
    this.cada((x, y) => nova.set(x + dx, y + dy));
    return nova;
  }

  une(o?: Masc | null): this {
    o?.cada((x, y) => this.set(x, y));
    return this;
  }

  tira(o?: Masc | null): this {
    o?.cada((x, y) => this.del(x, y));
    return this;
  }

  corta(o: Masc): this {
    return this.filtra((x, y) => o.tem(x, y));
  }

  filtra(fn: (x: number, y: number) => boolean): this {
    return this.cada((x, y) => {
      if (!fn(x, y)) this.del(x, y);
    });
  }

  vazia(): boolean {
    for (let y = this.y0; y <= this.y1; y++)
      for (let x = this.x0; x <= this.x1; x++) if (this.p[y * this.W + x]) return false;
    return true;
  }

  /** Every pixel of a box whose centre passes the test. */
  private varre(
    xa: number,
    ya: number,
    xb: number,
    yb: number,
    on: boolean,
    em: (px: number, py: number) => boolean,
  ): this {
    const [x0, x1] = [Math.max(0, Math.floor(xa)), Math.min(this.W - 1, Math.ceil(xb))];
    const y1 = Math.min(this.H - 1, Math.ceil(yb));
    for (let y = Math.max(0, Math.floor(ya)); y <= y1; y++)
      for (let x = x0; x <= x1; x++) if (em(x + 0.5, y + 0.5)) this.op(x, y, on);
    return this;
  }

  elipse(cx: number, cy: number, rx: number, ry: number, on = true): this {
    return this.varre(
      cx - rx - 1,
      cy - ry - 1,
      cx + rx + 1,
      cy + ry + 1,
      on,
      (px, py) => ((px - cx) / rx) ** 2 + ((py - cy) / ry) ** 2 <= 1,
    );
  }

  /** A limb: its thickness runs from r0 at the first point to r1 at the second. */
  capsula(x0: number, y0: number, r0: number, x1: number, y1: number, r1: number, on = true): this {
    const [dx, dy] = [x1 - x0, y1 - y0];
    const d2 = dx * dx + dy * dy || 1e-9;
    const r = Math.max(r0, r1) + 1;
    const em = (px: number, py: number): boolean => {
      const t = Math.max(0, Math.min(1, ((px - x0) * dx + (py - y0) * dy) / d2));
      return (px - x0 - t * dx) ** 2 + (py - y0 - t * dy) ** 2 <= (r0 + (r1 - r0) * t) ** 2;
    };
    return this.varre(Math.min(x0, x1) - r, Math.min(y0, y1) - r, Math.max(x0, x1) + r, Math.max(y0, y1) + r, on, em);
  }

  poli(pts: readonly Ponto[], on = true): this {
    const ys = pts.map(([, y]) => y);
    const fim = Math.min(this.H - 1, Math.ceil(Math.max(...ys)));
    for (let y = Math.max(0, Math.floor(Math.min(...ys))); y <= fim; y++) {
      const py = y + 0.5;
      const cortes: number[] = [];
      for (let i = 0; i < pts.length; i++) {
        const [ax, ay] = pts[i];
        const [bx, by] = pts[(i + 1) % pts.length];
        if ((ay <= py && py < by) || (by <= py && py < ay)) cortes.push(ax + ((py - ay) / (by - ay)) * (bx - ax));
      }
      cortes.sort((a, b) => a - b);
      for (let i = 0; i + 1 < cortes.length; i += 2)
        for (let x = Math.ceil(cortes[i] - 0.5); x <= Math.floor(cortes[i + 1] - 0.5); x++) this.op(x, y, on);
    }
    return this;
  }

  ret(x: number, y: number, w: number, h: number, on = true): this {
    for (let j = rnd(y); j < rnd(y + h); j++) for (let i = rnd(x); i < rnd(x + w); i++) this.op(i, j, on);
    return this;
  }

  px(lista: readonly Ponto[], on = true): this {
    for (const [x, y] of lista) this.op(rnd(x), rnd(y), on);
    return this;
  }

  linha(xa: number, ya: number, xb: number, yb: number, on = true): this {
    return this.px(reta(xa, ya, xb, yb), on);
  }

  curva(pts: readonly Ponto[], on = true): this {
    return this.px(tracaCurva(pts), on);
  }
}
