/*
 * Finds where a ray enters a box, ball, cylinder or capsule. `alvo3` picks the class for the
 * solid, which works out once what depends only on the shared direction; `acerta` is then called
 * per ray origin and writes into the single `ACERTO`. That record must be read before the next
 * call, and only after a call that returned true. A class fills just the fields its shape has, so
 * the others keep values from earlier solids. The direction must have length 1, and t isn't tested
 * against zero, so rays should start well outside the solid.
 */
import type { Acerto3 } from "./solid-marks";
import type { Caixa3, Cil3, Esf3, Solido, Tubo3 } from "./solids";
import { type Ponto3, vD, vS } from "./vectors";

type Mutavel = [number, number, number];

/** The latest hit. One record for all: hundreds of thousands of rays leave nothing behind. */
export const ACERTO = {
  /** Along the ray. */
  t: Number.NaN,
  n: [0.5, 0.5, 0.5] as Mutavel,
  l: [0.5, 0.5, 0.5] as Mutavel,
  face: 0 as 0 | 1 | 2,
  sg: 1 as -1 | 1,
  y: Number.NaN,
  cap: false as boolean,
  s: 1 as -1 | 1,
  rad: [0.5, 0.5, 0.5] as Mutavel,
} satisfies Acerto3 & { t: number; n: Ponto3 };

/** A solid made ready for rays of one direction. `acerta` tells whether a ray from that point hits, into `ACERTO`. */
export interface Alvo3 {
  acerta(ox: number, oy: number, oz: number): boolean;
}

class AlvoEsfera implements Alvo3 {
  constructor(
    private readonly p: Esf3,
    private readonly d: Ponto3,
  ) {}

  acerta(ox: number, oy: number, oz: number): boolean {
    const { c, r } = this.p;
    return acertaEsfera(ox, oy, oz, this.d, c, r, 0);
  }
}

/** `folga`: what the discriminant must exceed. */
function acertaEsfera(ox: number, oy: number, oz: number, d: Ponto3, c: Ponto3, r: number, folga: number): boolean {
  const x = ox - c[0];
  const y = oy - c[1];
  const z = oz - c[2];
  const b = x * d[0] + y * d[1] + z * d[2];
  const h = b * b - (x * x + y * y + z * z - r * r);
  // With `folga` 0 a ray that just touches the ball, h = 0, still counts as a hit.
  if (h < folga) return false;
  const t = -b - Math.sqrt(h);
  const { n } = ACERTO;
  ACERTO.t = t;
  n[0] = (x + t * d[0]) / r;
  n[1] = (y + t * d[1]) / r;
  n[2] = (z + t * d[2]) / r;
  return true;
}

const PARALELO = 1e-9;

class AlvoCaixa implements Alvo3 {
  private readonly ld: Ponto3;

  constructor(
    private readonly p: Caixa3,
    d: Ponto3,
  ) {
    this.ld = [vD(d, p.ax[0]), vD(d, p.ax[1]), vD(d, p.ax[2])];
  }

  acerta(ox: number, oy: number, oz: number): boolean {
    const { c, h, ax } = this.p;
    const { l, n } = ACERTO;
    const x = ox - c[0];
    const y = oy - c[1];
    const z = oz - c[2];
    let perto = -1e9;
    let longe = 1e9;
    let face: 0 | 1 | 2 = 0;
    let sg: 1 | -1 = -1;
    for (let k = 0 as 0 | 1 | 2; k < 3; k++) {
      const e = ax[k];
      const lo = x * e[0] + y * e[1] + z * e[2];
      const ld = this.ld[k];
      l[k] = lo;
      // Such a ray never crosses this pair of faces: it runs between them all the way or misses,
      // and dividing by ld would give useless distances.
      if (Math.abs(ld) < PARALELO) {
        if (Math.abs(lo) > h[k]) return false;
        continue;
      }
      // t1 enters and t2 leaves the slab whatever the sign of ld. With h 2, lo 10 and ld −0.5: t1
      // = (2 − 10) / −0.5 = 16 and t2 = (−2 − 10) / −0.5 = 24.
      const t1 = ((ld > 0 ? -h[k] : h[k]) - lo) / ld;
      const t2 = ((ld > 0 ? h[k] : -h[k]) - lo) / ld;
      if (t1 > perto) {
        perto = t1;
        face = k;
        sg = ld > 0 ? -1 : 1;
      }
      if (t2 < longe) longe = t2;
      // The latest entry lies past the earliest exit, so the ray is never inside all three slabs
      // at once.
      if (perto > longe) return false;
    }
    const e = ax[face];
    ACERTO.t = perto;
    ACERTO.face = face;
    ACERTO.sg = sg;
    n[0] = e[0] * sg;
    n[1] = e[1] * sg;
    n[2] = e[2] * sg;
    // Until here l held the ray's origin in box axes; now it moves to the hit point.
    l[0] += this.ld[0] * perto;
    l[1] += this.ld[1] * perto;
    l[2] += this.ld[2] * perto;
    return true;
  }
}

/** The common part of cylinder and capsule: the endless tube around their axis. */
class Tubo {
  readonly ba: Ponto3;
  readonly baba: number;
  readonly bad: number;
  readonly k2: number;
  /** Seen exactly end on: only the facing end can be hit. */
  readonly deFrente: boolean;

  constructor(
    readonly p: Cil3 | Tubo3,
    readonly d: Ponto3,
  ) {
    this.ba = vS(p.b, p.a);
    this.baba = vD(this.ba, this.ba);
    this.bad = vD(this.ba, d);
    // Squared axis length times the squared sine of the angle between axis and ray: 0 when seen
    // end on, where the divisions by k2 would fail.
    this.k2 = this.baba - this.bad * this.bad;
    this.deFrente = this.k2 <= this.baba * PARALELO;
  }
}

class AlvoCilindro implements Alvo3 {
  private readonly T: Tubo;

  constructor(p: Cil3, d: Ponto3) {
    this.T = new Tubo(p, d);
  }

  acerta(ox: number, oy: number, oz: number): boolean {
    const { p, d, ba, baba, bad, k2, deFrente } = this.T;
    const { a, r } = p;
    const x = ox - a[0];
    const y = oy - a[1];
    const z = oz - a[2];
    const baoc = ba[0] * x + ba[1] * y + ba[2] * z;
    const k1 = baba * (x * d[0] + y * d[1] + z * d[2]) - baoc * bad;
    const k0 = baba * (x * x + y * y + z * z) - baoc * baoc - r * r * baba;
    if (deFrente) return k0 <= 0 && this.ponta(x, y, z, bad > 0 ? -1 : 1, baoc);
    const h2 = k1 * k1 - k2 * k0;
    if (h2 < 0) return false;
    const h = Math.sqrt(h2);
    const t = (-k1 - h) / k2;
    // Place along the axis scaled by baba: 0 at a, baba at b, so f below lies between 0 and 1.
    const ao = baoc + t * bad;
    if (ao > 0 && ao < baba) {
      const f = ao / baba;
      const { n } = ACERTO;
      ACERTO.t = t;
      ACERTO.y = f;
      ACERTO.cap = false;
      n[0] = (x + t * d[0] - ba[0] * f) / r;
      n[1] = (y + t * d[1] - ba[1] * f) / r;
      n[2] = (z + t * d[2] - ba[2] * f) / r;
      return true;
    }
    const s = ao <= 0 ? -1 : 1;
    const tp = ((s < 0 ? 0 : baba) - baoc) / bad;
    // The end is hit only if its plane is crossed between the tube's two roots, where |k1 + k2·t|
    // < h. A ray square to the axis has bad 0, so tp isn't finite and the test fails.
    return Math.abs(k1 + k2 * tp) < h && this.ponta(x, y, z, s, baoc);
  }

  /**
   * Fills in a hit on a flat end and always returns true; the callers have already tested that it
   * lies within the radius.
   */
  private ponta(x: number, y: number, z: number, s: -1 | 1, baoc: number): boolean {
    const { d, ba, baba, bad } = this.T;
    const { n, rad } = ACERTO;
    const fim = s < 0 ? 0 : 1;
    const t = (fim * baba - baoc) / bad;
    const k = s / Math.sqrt(baba);
    ACERTO.t = t;
    ACERTO.y = fim;
    ACERTO.cap = true;
    ACERTO.s = s;
    n[0] = ba[0] * k;
    n[1] = ba[1] * k;
    n[2] = ba[2] * k;
    rad[0] = x + t * d[0] - ba[0] * fim;
    rad[1] = y + t * d[1] - ba[1] * fim;
    rad[2] = z + t * d[2] - ba[2] * fim;
    return true;
  }
}

class AlvoCapsula implements Alvo3 {
  private readonly T: Tubo;

  constructor(p: Tubo3, d: Ponto3) {
    this.T = new Tubo(p, d);
  }

  acerta(ox: number, oy: number, oz: number): boolean {
    const { p, d, ba, baba, bad, k2, deFrente } = this.T;
    const { a, r } = p;
    ACERTO.cap = false;
    if (deFrente) return this.ponta(ox, oy, oz, bad > 0 ? 0 : 1);
    const x = ox - a[0];
    const y = oy - a[1];
    const z = oz - a[2];
    const baoc = ba[0] * x + ba[1] * y + ba[2] * z;
    const B = baba * (x * d[0] + y * d[1] + z * d[2]) - baoc * bad;
    const C = baba * (x * x + y * y + z * z) - baoc * baoc - r * r * baba;
    const h = B * B - k2 * C;
    if (h < 0) return false;
    const t = (-B - Math.sqrt(h)) / k2;
    const ao = baoc + t * bad;
    if (ao <= 0 || ao >= baba) return this.ponta(ox, oy, oz, ao <= 0 ? 0 : 1);
    const f = ao / baba;
    const { n } = ACERTO;
    ACERTO.t = t;
    ACERTO.y = f;
    n[0] = (x + t * d[0] - ba[0] * f) / r;
    n[1] = (y + t * d[1] - ba[1] * f) / r;
    n[2] = (z + t * d[2] - ba[2] * f) / r;
    return true;
  }

  private ponta(ox: number, oy: number, oz: number, fim: 0 | 1): boolean {
    const { p, d } = this.T;
    ACERTO.y = fim;
    // The smallest positive number as `folga` drops a ray that only grazes the ball, h = 0.
    return acertaEsfera(ox, oy, oz, d, fim ? p.b : p.a, p.r, Number.MIN_VALUE);
  }
}

export function alvo3(p: Solido, d: Ponto3): Alvo3 {
  if (p.t === "box") return new AlvoCaixa(p, d);
  if (p.t === "cyl") return new AlvoCilindro(p, d);
  return p.t === "cap" ? new AlvoCapsula(p, d) : new AlvoEsfera(p, d);
}

/** The nearest hit of a ray with a solid, or null. */
export function hit3(p: Solido, o: Ponto3, d: Ponto3): typeof ACERTO | null {
  return alvo3(p, d).acerta(o[0], o[1], o[2]) ? copiaDe(ACERTO) : null;
}

/**
 * The spread alone would share the three arrays with `ACERTO`, and the next hit would overwrite
 * them.
 */
const copiaDe = (h: typeof ACERTO): typeof ACERTO => ({
  ...h,
  n: [...h.n],
  l: [...h.l],
  rad: [...h.rad],
});
