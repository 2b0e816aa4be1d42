/** Width over height of the box. */
export const ASP_3STEP = 1.3;

/** Places on the front of the box, px. */
export interface LayoutTresStep {
  /** Corner radius of the case, inset of its face panel. */
  r: number;
  b: number;
  /** Red lamps: x, common height, radius. */
  reds: readonly number[];
  ledY: number;
  rl: number;
  /** Blue bars; `k` 3 lights first, 0 last. They stand on one line. */
  bars: readonly { x: number; h: number; k: number }[];
  bw: number;
  chao: number;
  disp: { x: number; y: number; w: number; h: number };
  /** PRE-STAGE and BURN-OUT lamps. */
  luz: { x: number; pre: number; burn: number; r: number };
  bot: readonly { x: number; y: number; t: string }[];
  rb: number;
}

/** In box heights, but for the column of product name, lamps and keys at the right. */
const BARRAS: readonly (readonly [x: number, h: number])[] = [
  [0.12, 0.075],
  [0.25, 0.1],
  [0.38, 0.125],
  [0.51, 0.15],
];
const VERMELHAS = [0.75, 0.93, 1.11];
const TECLAS: readonly (readonly [x: number, t: string])[] = [
  [0.82, "MODO"],
  [0.98, "−"],
  [1.14, "+"],
];

let feito: { W: number; H: number; L: LayoutTresStep } | null = null;

export function _layout3(W: number, H: number): LayoutTresStep {
  if (feito?.W === W && feito.H === H) return feito.L;
  const u = (v: number): number => Math.round(v * H);
  const kx = W / (ASP_3STEP * H);
  const x = (v: number): number => Math.round(v * H * kx);
  const ledY = u(0.185);
  const rl = Math.max(3, u(0.042));
  const L: LayoutTresStep = {
    r: u(0.09),
    b: Math.max(3, u(0.045)),
    reds: VERMELHAS.map(x),
    ledY,
    rl,
    bars: BARRAS.map(([bx, h], i) => ({ x: x(bx), h: u(h), k: 3 - i })),
    bw: x(0.09),
    chao: ledY + Math.round(0.9 * rl),
    disp: { x: x(0.12), y: u(0.285), w: x(0.47), h: u(0.27) },
    luz: { x: x(0.8), pre: u(0.655), burn: u(0.745), r: Math.max(2, u(0.024)) },
    bot: TECLAS.map(([bx, t]) => ({ x: x(bx), y: u(0.845), t })),
    rb: Math.max(3, u(0.032)),
  };
  feito = { W, H, L };
  return L;
}
