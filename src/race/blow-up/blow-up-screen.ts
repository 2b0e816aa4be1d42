import { type Contexto, canvasDe, K, type Tela } from "../../platform";
import { clamp, type Race } from "../../core";
import { g0, pxDisco } from "../../shell";
import { OLEO, OLEO_BRILHO } from "./oil-colours";

/** A splash of oil on the screen, virtual pixels. */
export interface RespingoNaTela {
  x: number;
  y: number;
  /** Main radius; discs that make it up; specks around it. */
  R0: number;
  lob: [dx: number, dy: number, r: number][];
  sat: [dx: number, dy: number, lado: number][];
  /** Oil that runs down: offset, px/s, width, length so far. */
  fios: { dx: number; vel: number; w: number; L: number }[];
  t: number;
  vida: number;
  spr?: Tela;
}

const VOLTA = 6.28;
/** s of the impact, while the splash is a little larger. */
const BATE = 0.06;

const varios = <T>(n: number, faz: () => T): T[] => Array.from({ length: n }, faz);

/** The i-th splash on a screen of W × H: the first three are big. */
export function gotaTela(i: number, W: number, H: number): RespingoNaTela {
  const u = Math.random;
  const grande = i < 3 || u() < 0.3;
  const R0 = grande ? 9 + 7 * u() : 4 + 4 * u();
  const lobo = (): [number, number, number] => {
    const a = VOLTA * u();
    const d = R0 * (0.45 + 0.4 * u());
    return [d * Math.cos(a), d * Math.sin(a) * 0.8, R0 * (0.35 + 0.3 * u())];
  };
  const pingo = (): [number, number, number] => {
    const a = VOLTA * u();
    const d = R0 * (1.25 + 1.2 * u());
    return [d * Math.cos(a), d * Math.sin(a), u() < 0.3 ? 2 : 1];
  };
  return {
    R0,
    lob: [[0, 0, R0], ...varios(grande ? 4 : 2, lobo)],
    sat: varios(grande ? 6 + Math.floor(6 * u()) : 2 + Math.floor(3 * u()), pingo),
    fios: varios(grande ? 2 : 1, () => ({
      dx: (u() - 0.5) * R0,
      vel: 10 + 16 * u(),
      w: grande ? 2 + Math.floor(2 * u()) : 1 + Math.floor(2 * u()),
      L: 0,
    })),
    x: 24 + u() * (W - 48),
    y: 16 + u() * 0.55 * H,
    t: 0,
    vida: 3.8 + 2.2 * u(),
  };
}

/** Oil that shot outwards as it hit: rows of discs that get smaller and smaller, most of them short. */
function pontasDe(R0: number): [dx: number, dy: number, r: number][] {
  const n = Math.round(8 + R0 / 2);
  const ponta = (_: unknown, i: number): [number, number, number][] => {
    const a = ((i + 0.9 * Math.random()) * VOLTA) / n;
    const ate = R0 * (1.1 + 0.9 * Math.random() ** 2);
    const base = R0 * (0.16 + 0.2 * Math.random());
    const discos = Math.ceil(2 * ate);
    return Array.from({ length: discos }, (_, j) => {
      const k = (j + 1) / discos;
      return [ate * k * Math.cos(a), ate * k * Math.sin(a), Math.max(0.5, base * (1 - k) ** 0.8)];
    });
  };
  return Array.from({ length: n }, ponta).flat();
}

/** The splash itself in art pixels, its middle in the middle of the picture. */
function sprGotaTela(d: RespingoNaTela): Tela {
  const M = K * (Math.ceil(3 * d.R0) + 4);
  const [c, g] = canvasDe(2 * M, 2 * M);
  const disco = (x: number, y: number, r: number, cor: string): void =>
    pxDisco(g, M + Math.round(K * x), M + Math.round(K * y), Math.max(1, Math.round(K * r)), cor);
  const ret = (x: number, y: number, w: number, h: number, cor: string): void => {
    g.fillStyle = cor;
    g.fillRect(M + Math.round(K * x), M + Math.round(K * y), Math.max(1, Math.round(K * w)), Math.round(K * h));
  };
  const pontas = pontasDe(d.R0);
  for (const [x, y, r] of pontas) disco(x, y, r + 0.5, OLEO[0]);
  for (const [x, y, r] of d.lob) disco(x, y, r + 1, OLEO[0]);
  for (const [x, y, r] of pontas) if (r > 1) disco(x, y + 0.5, r - 0.5, OLEO[1]);
  for (const [x, y, r] of d.lob) disco(x, y + 0.5, r - 0.5, OLEO[1]);
  for (const [x, y, r] of d.lob) disco(x - 0.15 * r, y - 0.2 * r, 0.55 * r, OLEO[2]);
  // One light for the whole splash: one on every lobe would look like eyes.
  const [bx, by] = [-0.5 * d.R0, -0.55 * d.R0];
  ret(bx, by, Math.max(2, 0.45 * d.R0), 1, OLEO_BRILHO);
  ret(bx, by, 1, Math.max(1, 0.3 * d.R0), OLEO_BRILHO);
  ret(bx, by, 1, 1, "#f4e6c0");
  for (const [x, y, lado] of d.sat) ret(x, y, lado, lado, OLEO[0]);
  return c;
}

/** A run leaves the splash broad and gets narrow: extra width on its first rows. */
const FUNIL = [5, 4, 3, 2, 1, 1];

function escorre(g: Contexto, d: RespingoNaTela): void {
  const y = Math.round(d.y + 0.5 * d.R0);
  const borda = Math.round(0.5 * d.R0);
  for (const { dx, w, L } of d.fios) {
    if (L < 1) continue;
    const x = Math.round(d.x + dx);
    const h = Math.round(K * L) / K;
    g.fillStyle = OLEO[0];
    g.fillRect(x - 1, y, w + 2, h);
    FUNIL.forEach((mais, i) => {
      if (borda + i < h) g.fillRect(x - 1 - mais, y + borda + i, w + 2 + 2 * mais, 1);
    });
    g.fillStyle = OLEO[1];
    g.fillRect(x, y, w, h);
    pxDisco(g, x + Math.floor(w / 2), y + h, Math.max(1, w), OLEO[0]);
    g.fillStyle = OLEO_BRILHO;
    g.fillRect(x, y + borda, 1 / K, Math.max(0, h - borda));
    g.fillRect(x, y + h, 1, 1);
  }
}

/** Oil on the screen, over everything, in screen coordinates. */
export function quebraTela(R: Pick<Race, "quebra">, g: Contexto = g0): void {
  for (const d of R.quebra?.tela ?? []) {
    const alfa = Math.min(1, d.t / BATE) * clamp((d.vida - d.t) / 1.4, 0, 1);
    if (alfa <= 0.01) continue;
    d.spr ??= sprGotaTela(d);
    g.globalAlpha = 0.94 * alfa;
    escorre(g, d);
    const lado = (d.spr.width / K) * (d.t < BATE ? 1.15 : 1);
    g.drawImage(d.spr, Math.round(d.x - lado / 2), Math.round(d.y - lado / 2), lado, lado);
  }
  g.globalAlpha = 1;
}
