/*
 * Paints what rushes past the camera: speed streaks in two depths, and dust with leaves. No
 * particle is stored. Each frame works out every position anew from the particle's index, hashed
 * by `hCen`, and from the camera's position, so particles keep their identity without any update
 * step.
 */
import type { Contexto } from "../../platform";
import { clamp, type EstadoCena } from "../../core";
import { PPM, VW } from "../surface";
import { hCen, modP } from "./chance";
import { retCen } from "./sprites";

const TONS = 20;

/** Streak colours from invisible to brightest, by day and under lamps. */
const CEN_RISCO: readonly (readonly [dia: string, noite: string])[] = Array.from({ length: TONS + 1 }, (_, i) => {
  // The strings are made once, so that drawing builds none: step 10 of 20 is alpha 0.150, step 20
  // is 0.300.
  const a = ((0.3 * i) / TONS).toFixed(3);
  return [`rgba(255,255,255,${a})`, `rgba(190,215,255,${a})`];
});

interface Riscos {
  n: number;
  /** Keeps the two sets from lying on the same rows. */
  semente: number;
  linha(h: number): number;
  /**
   * Horizontal speed as a multiple of the camera's: larger factors look nearer.
   */
  f: readonly [de: number, mais: number];
  comprimento: readonly [de: number, k: number, dpx: number];
  brilho: number;
}

const LONGE: Riscos = {
  n: 38,
  semente: 0,
  linha: (h) => 42 + Math.floor(290 * h),
  f: [1.25, 0.8],
  comprimento: [18, 50, 0.7],
  brilho: 14,
};

const PERTO: Riscos = {
  n: 10,
  semente: 1000,
  // Above the cars or below them, never across.
  linha: (h) => (h < 0.5 ? 46 + Math.floor(180 * h) : 336 + Math.floor(112 * (h - 0.5))),
  f: [2.3, 1.4],
  comprimento: [50, 50, 1.2],
  brilho: 19,
};

/** Speed streaks: the far set behind the cars, the near set (`frente`) before everything. */
export function riscosVelocidadeCen(g: Contexto, cam: number, est: EstadoCena, frente: boolean): void {
  const k = est.kVel;
  if (k <= 0.01) return;
  const {
    n,
    semente,
    linha,
    f: [f0, f1],
    comprimento: [c0, c1, c2],
    brilho,
  } = frente ? PERTO : LONGE;
  const noite = est.pal?.ehNoite ? 1 : 0;
  // The index fixes a streak's row and phase, so a change of `k` adds or removes streaks at the
  // high end and leaves the others in place.
  for (let i = Math.round(n * k) - 1; i >= 0; i--) {
    const h2 = hCen(13 * i + 5);
    const h3 = hCen(29 * i + 11);
    const f = f0 + f1 * h2;
    const w = Math.round(c0 + c1 * k * h3 + c2 * f * est.dpx);
    // Subtracting the wrapped distance moves streaks left as `cam` grows; they re-enter at VW +
    // 120. The hash term spreads their phases.
    const x = Math.round(VW + 120 - modP(cam * PPM * f + 7919 * h2, VW + 280));
    retCen(
      g,
      CEN_RISCO[Math.min(TONS, Math.round(brilho * k * (0.45 + 0.55 * h3)))][noite],
      x,
      linha(hCen(7 * i + semente)),
      w,
      1,
    );
  }
}

const A_CADA_FOLHA = 7;
const FOLHA_VERDE = "rgba(90,140,60,0.8)";
const FOLHA_SECA = "rgba(160,120,60,0.8)";

/** Floating dust, with leaves on the street. */
export function poeiraCen(g: Contexto, cam: number, est: EstadoCena, rua: boolean): void {
  const { t } = est;
  const noite = !!est.pal?.ehNoite;
  const k = clamp((est.v - 4) / 30, 0, 1);
  // By day 3 specks at v = 4 or less, 16 at 19, and 29 from 34 on; night adds three.
  const n = Math.round((noite ? 6 : 3) + 26 * k);
  for (let i = 0; i < n; i++) {
    const a = hCen(17 * i + 3);
    const b = hCen(23 * i + 7);
    const c = hCen(31 * i + 1);
    const f = 1.1 + 0.7 * b;
    const linha = a > 0.45 ? 300 + Math.floor(70 * c) : 200 + Math.floor(46 * c);
    // The term in `t` keeps dust drifting left while the camera stands still.
    const x = modP(9001 * a - cam * PPM * f - t * (12 + 20 * b), VW + 40) - 20;
    // The bobbing shrinks from 6 px at rest to 2 px at full `k`.
    const y = Math.round(linha + Math.sin(t * (1.5 + b) + i) * (2 + 4 * (1 - k)));
    if (rua && i % A_CADA_FOLHA === 0) {
      // Every seventh particle is a leaf: 0, 14 and 28 green, 7 and 21 dry. Its height flips
      // between 1 and 2 px, which reads as fluttering.
      retCen(
        g,
        i % (2 * A_CADA_FOLHA) ? FOLHA_SECA : FOLHA_VERDE,
        Math.round(x),
        y,
        2,
        1 + (Math.floor(8 * t + i) % 2),
      );
    } else {
      retCen(
        g,
        noite ? "rgba(255,220,170,0.35)" : "rgba(210,195,170,0.45)",
        Math.round(x),
        y,
        1 + Math.round(0.25 * k * est.dpx * f),
        1,
      );
    }
  }
}
