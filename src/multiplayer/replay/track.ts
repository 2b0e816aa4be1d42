import { clamp } from "../../core";
import type { MemoriaDeMarcha } from "../../art";
import type { Fumaca } from "../../race";
import { type Horizonte, type NoInstante, noInstante } from "./motion";
import { type Guardada, guarda, numeroDe } from "./received-sample";
import type { FormaDoCarro } from "./remote-shape";
import { F } from "./flags";

/** Least and most that playback stays behind the sender, ms; where calm matters more than nearness, the second most. */
export const ATRASO_MIN = 100;
export const ATRASO_MAX = 260;
const ATRASO_CALMO = 1150;
/** ms past the newest sample: until then the car goes on as it did, then glides, then stands. */
export const EXTRAP_MAX = 250;
export const DESLIZA_MAX = 600;

const CORRENDO: Horizonte = { extrapola: EXTRAP_MAX, desliza: DESLIZA_MAX };
const CALMO: Horizonte = { extrapola: ATRASO_CALMO, desliza: ATRASO_CALMO };

/** ms by which playback may be off before it jumps, and while the car stands still. */
const RESYNC = 1000;
const RESYNC_PARADO = 80;
/** s in which a correction fades to a third, and m from which it is shown as a jump. */
const TAU_CORR = 0.2;
const SALTO = 60;
const JANELA = 40;
const MAX_AMOSTRAS = 160;
/** A sample so far behind the moment shown is of no use, ms. */
const VELHA = 2000;
/** ms of the sample interval that a run waits for. */
const ESPERA_PASSADA = 130;
const FOLGA = 15;
const PARADO = 0.05;
/** m past the finish from which the run-out counts as calm. */
const PASSOU = 3;

/** Where the car may be, m, and where its run ends. With an end of its own the road has neither burnout nor finish. */
export interface LimitesDoTraco {
  xMin?: number;
  xMax?: number;
  chegada?: number;
}

/** The remote car as it is drawn now. */
export interface NoQuadro extends NoInstante {
  /** Speed on the screen, m/s. */
  vs: number;
  /** ms since the frame before. */
  dt: number;
}

/**
 * One remote car: what its device told of it, and where it is now. It is shown a little late, as late as its line is
 * uneven, so that there is nearly always a sample on either side of the moment shown.
 */
export class Traco {
  readonly xMin: number;
  readonly xMax: number;
  readonly chegada: number;
  private readonly semFim: boolean;

  /** Samples by their sender's clock. */
  A!: Guardada[];
  /** Maps the run time of older senders to this device's clock. */
  baseT!: number | null;
  /** How late the last samples came by both clocks, the least of it, and how unevenly they come; ms. */
  lags!: number[];
  lagBase!: number;
  jit!: number;
  /** ms between two samples. */
  intervalo!: number;
  /** Moment shown, on the sender's clock, and the frame before, on this one. */
  tp!: number | null;
  uq!: number | null;
  /** Last place shown, speed of playback, and the correction that still fades, m. */
  xs!: number | null;
  vs!: number;
  off!: number;
  /** A sample came since the last frame. */
  novo!: boolean;

  /** More samples are to come: a silent car has no signal. */
  esperado!: boolean;
  /** Shown over the car. */
  rotulo!: string | null;
  /** Without the voice of its engine. */
  mudo!: boolean;

  // ── what its picture remembers between frames ──
  /** Angle of the driven wheel; smoothed acceleration and body travel for senders that don't tell it. */
  angD!: number;
  aF!: number;
  zFs!: number;
  zRs!: number;
  /** The state drawn last, and the driver's last gear change. */
  ult!: NoQuadro | null;
  pil!: MemoriaDeMarcha | null;
  /** Smoke in the air, parts of puffs still to come from tyres and diesel, and the last step, ms. */
  fum!: Fumaca[];
  acum!: number;
  acumD = 0;
  extT!: number;
  /** Its make outlives the run. */
  geo: FormaDoCarro | null = null;

  constructor({ xMin = -30, xMax, chegada = 201 }: LimitesDoTraco = {}) {
    this.xMin = xMin;
    this.xMax = xMax ?? 800;
    this.chegada = chegada;
    this.semFim = xMax !== undefined;
    this.zera();
  }

  /** Forgets the car's way. */
  zera(): void {
    this.A = [];
    this.baseT = null;
    this.lags = [];
    this.lagBase = this.jit = this.vs = this.off = 0;
    this.intervalo = 100;
    this.tp = this.uq = this.xs = null;
    this.novo = false;
    this.esperado = true;
    this.rotulo = null;
    this.mudo = false;
    this.angD = this.aF = this.zFs = this.zRs = this.acum = this.extT = 0;
    this.ult = this.pil = null;
    this.fum = [];
  }

  private get ultima(): Guardada | undefined {
    return this.A[this.A.length - 1];
  }

  /** Takes a received position; false when it is of no use. */
  chega(m: Readonly<Record<string, unknown>> | null | undefined, agoraMs: number): boolean {
    const x = numeroDe(m?.["x"]);
    if (!m || !(x >= this.xMin && x <= this.xMax)) return false;
    const novo = Number.isFinite(m["ms"]);
    const ms = novo ? (m["ms"] as number) : this.momentoSemRelogio(m["t"], agoraMs);
    if (!this.poe(guarda(m, ms, x, novo))) return false;
    if (this.A.length > MAX_AMOSTRAS) this.A.shift();
    this.medeAtraso(agoraMs - ms);
    this.novo = true;
    return true;
  }

  /** Older senders tell the time of their run, or none. */
  private momentoSemRelogio(t: unknown, agoraMs: number): number {
    const chegou = Math.max(agoraMs, (this.ultima?.ms ?? Number.NEGATIVE_INFINITY) + 30);
    if (typeof t !== "number" || !Number.isFinite(t)) return chegou;
    this.baseT ??= chegou - t * 1000;
    return this.baseT + t * 1000;
  }

  private poe(a: Guardada): boolean {
    const { A, ultima } = this;
    if (ultima && a.ms <= ultima.ms) return this.encaixa(a);
    if (ultima) this.medeIntervalo(a.ms - ultima.ms);
    A.push(a);
    return true;
  }

  /** One that was overtaken on its way. */
  private encaixa(a: Guardada): boolean {
    const { A, tp } = this;
    if (tp !== null && a.ms < tp - VELHA) return false;
    let i = A.length;
    while (i > 0 && A[i - 1].ms > a.ms) i--;
    if (A[i - 1]?.ms === a.ms) return false;
    A.splice(i, 0, a);
    return true;
  }

  /** Rises fast, falls slowly; pauses tell nothing. */
  private medeIntervalo(d: number): void {
    if (d >= 2600) return;
    const falta = clamp(d, 30, 1100) - this.intervalo;
    this.intervalo += falta * (falta > 0 ? 0.5 : 0.15);
  }

  /** The fastest sample of the window stands for the difference of the clocks. */
  private medeAtraso(lag: number): void {
    this.lags.push(lag);
    if (this.lags.length > JANELA) this.lags.shift();
    this.lagBase = Math.min(...this.lags);
    this.jit = Math.max(lag - this.lagBase, 0.97 * this.jit);
  }

  /** Burnout and run-out: a smooth car matters more than a near one. */
  get calmo(): boolean {
    const u = this.ultima;
    if (this.semFim || !u) return false;
    return (u.f & F.burn) !== 0 || ((u.f & F.solto) !== 0 && u.x > this.chegada + PASSOU);
  }

  /** ms that playback stays behind the newest sample. */
  get atraso(): number {
    const { intervalo, jit } = this;
    return this.calmo
      ? clamp(intervalo + jit + FOLGA, ATRASO_MIN, ATRASO_CALMO)
      : clamp(Math.min(intervalo, ESPERA_PASSADA) + jit + FOLGA, ATRASO_MIN, ATRASO_MAX);
  }

  /** The car at a moment of its sender's clock; there must be a sample. */
  em(tp: number): NoInstante {
    return noInstante(this.A, tp, this.calmo ? CALMO : CORRENDO);
  }

  /** Moves playback on by a frame of `dt` ms; true when it had to jump. */
  private toca(agoraMs: number, dt: number): boolean {
    const alvo = agoraMs - this.lagBase - this.atraso;
    const quieto = !this.calmo && Math.abs(this.ultima!.v) < PARADO && Math.abs(this.vs) < PARADO;
    const erro = this.tp === null ? Number.POSITIVE_INFINITY : Math.abs(alvo - this.tp);
    if (this.tp === null || erro > (quieto ? RESYNC_PARADO : RESYNC)) {
      this.tp = alvo;
      return true;
    }
    this.tp += dt * clamp(1 + (alvo - this.tp) / 400, 0.88, 1.12);
    return false;
  }

  /** What new samples change is shown as a glide from where the car was seen. */
  private corrige(x: number, pulou: boolean, s: number): void {
    if (this.xs === null) this.off = 0;
    else if (pulou || this.novo) {
      this.off = this.xs + this.vs * s - x;
      if (Math.abs(this.off) > SALTO) this.off = 0;
    }
    this.novo = false;
    if (s > 0) this.off *= Math.exp(-s / TAU_CORR);
    if (Math.abs(this.off) < 0.002) this.off = 0;
  }

  /** The car to draw now, once a frame; null before its first sample. */
  estado(agoraMs: number): NoQuadro | null {
    if (!this.A.length) return null;
    const dt = this.uq === null ? 0 : clamp(agoraMs - this.uq, 0, 250);
    this.uq = agoraMs;
    const pulou = this.toca(agoraMs, dt);
    const r = this.em(this.tp!);
    const s = dt / 1000;
    this.corrige(r.x, pulou, s);
    const antes = this.xs;
    let x = r.x + this.off;
    if (antes !== null && !(r.f & F.burn) && r.v >= 0) x = Math.max(x, antes);
    const vs = antes !== null && s > 0 ? (x - antes) / s : r.v;
    this.xs = x;
    this.vs = r.v;
    return { ...r, x, vs, dt };
  }
}
