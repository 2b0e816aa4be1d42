import { ehAwd, type RodaDoCarro } from "../../catalogue";
import { type Build, clamp, type EstadoDesenho, ganchos, type Tune, S } from "../../core";
import { type Contexto, K } from "../../platform";
import type { FolhaDeRoda } from "../wheels/wheel-sprite";
import { pxDisco, pxLinha } from "../../shell";
import { modoBarraFwd } from "../../sim";
import { dadosVisuais } from "../anchors";
import { tem } from "../car/body-key";
import { acertoDe } from "../car/saved-car";

/** How far the bar's wheels reach behind the rear edge of the art, beyond the mount's gap. */
export const ATRAS_BARRA = 30;

/** Radius of the bar's small wheels. */
const RODINHA = 2.5;
/** Scene units in a centimetre. */
const PX_CM = 0.6;

/** The bar of a front-drive car: rear lift, clearance of its wheels, load 0..1. */
export interface BarraFwd {
  alt: number;
  folga: number;
  carga: number;
}

/** Lift of the front wheels at which the bar meets the road. */
export const capBarra = (b: Build, t: Tune | undefined): number =>
  b.barra === "ajustavel" ? 1.6 + 0.85 * (t?.barraAlt ?? 5) : 3.2;

/** Gap between the body's rear edge and what is mounted there. */
export const recuoDeTras = (id: string): number => (dadosVisuais(id)?.para[2] ?? 5 * K) / K;

export function barraFwdVis(id: string, b: Build, st: EstadoDesenho): BarraFwd {
  const { modo, cm, folga } = modoBarraFwd(b, acertoDe(id, b) ?? ({} as Tune));
  const alt = st.trasAlt === undefined ? cm * PX_CM : Math.max(0, st.trasAlt);
  const noChao = st.empina?.encostada ?? modo !== "dedo";
  return { alt, folga: noChao || alt > 0 ? 0 : folga * PX_CM, carga: st.empina?.cargaBarra || 0 };
}

type Ponto = readonly [x: number, y: number];

interface Medidas {
  /** Rear axle on screen, tyre radius, rotation of the body. */
  E: Ponto;
  Rt: number;
  rot: number;
  chao: number;
}

/** Where the bar's wheel is, whether it touches and its clearance at rest. */
interface RodaDaBarra {
  bx: number;
  by: number;
  toca: boolean;
  folga: number;
}

/** Rigid with the body: the small wheel reaches the road exactly when the nose has risen by `capBarra`. */
function rodaDaBarra({ E, Rt, rot, chao }: Medidas, X: number, teta: number, fwd: BarraFwd | null): RodaDaBarra {
  const h = Math.min((Rt - RODINHA - X * Math.sin(teta)) / Math.cos(teta), Rt - RODINHA - 0.6);
  const L = Math.hypot(X, h);
  if (fwd) {
    const by = chao - RODINHA - fwd.folga;
    const dy = by - E[1];
    return {
      bx: E[0] - Math.sqrt(Math.max(0.6 * X * X, L * L - dy * dy)),
      by,
      toca: fwd.folga <= 0.05,
      folga: fwd.folga,
    };
  }
  const a = Math.PI - Math.atan2(h, X) + rot;
  const y = E[1] + L * Math.sin(a);
  const toca = y > chao - RODINHA - 0.01;
  return { bx: E[0] + L * Math.cos(a), by: toca ? chao - RODINHA : y, toca, folga: Rt - RODINHA - h };
}

/** A tube with outline, light above and shade below; `dobra` bends its middle upwards. */
function tubo(g: Contexto, p: Ponto, q: Ponto, cor: string, luz: string, dobra = 0): void {
  if (dobra) {
    const meio: Ponto = [Math.round((p[0] + q[0]) / 2), Math.round((p[1] + q[1]) / 2) - dobra];
    tubo(g, p, meio, cor, luz);
    tubo(g, meio, q, cor, luz);
    return;
  }
  pxLinha(g, p[0], p[1], q[0], q[1], "#0e0e12", 5);
  pxLinha(g, p[0], p[1], q[0], q[1], "#4a4e59", 3);
  pxLinha(g, p[0], p[1], q[0], q[1], cor, 1);
  pxLinha(g, p[0], p[1] - 1, q[0], q[1] - 1, luz, 1);
}

const entre = (p: Ponto, q: Ponto, t: number, sobe: number): Ponto => [
  p[0] + (q[0] - p[0]) * t,
  p[1] + (q[1] - p[1]) * t - sobe,
];

function caixaDaRodinha(g: Contexto, x: number, y: number, regulavel: boolean): void {
  const ret = (dx: number, dy: number, w: number, h: number, cor: string): void => {
    g.fillStyle = cor;
    g.fillRect(x + dx, y + dy, w, h);
  };
  ret(-1, -9, 7, 9, "#0e0e12");
  ret(0, -8, 5, 7, "#5d636e");
  ret(0, -8, 5, 1, "#a4abb6");
  if (!regulavel) return;
  ret(1, -14, 3, 6, "#0e0e12");
  ret(2, -13, 1, 5, "#d6dbe4");
  ret(0, -11, 5, 2, "#c8201a");
}

function rodinhas(g: Contexto, x: number, y: number, giro: number | null): void {
  const R = Math.round(RODINHA * K);
  pxDisco(g, x + 4, y, R, "#0e0e12");
  pxDisco(g, x + 4, y, R - 1, "#2a2c34");
  pxDisco(g, x, y, R, "#0e0e12");
  pxDisco(g, x, y, R - 1, "#3a3c44");
  pxDisco(g, x, y, R - 3, "#9aa0aa");
  g.fillStyle = "#e4e8ee";
  g.fillRect(x, y, 1, 1);
  if (giro === null) return;
  g.fillRect(Math.round(x + (R - 2) * Math.cos(giro)), Math.round(y + (R - 2) * Math.sin(giro)), 1, 1);
}

/** `m` in art pixels: the surface is scaled for it. */
function pintaBarra(
  g: Contexto,
  m: Medidas,
  roda: RodaDaBarra,
  dobra: number,
  regulavel: boolean,
  giro: number | null,
) {
  const E: Ponto = [m.E[0] * K, m.E[1] * K];
  const W: Ponto = [roda.bx * K, roda.by * K];
  const sobe = 0.62 * m.Rt * K;
  const frente = 2 * K;
  const U: Ponto = [
    E[0] + frente * Math.cos(m.rot) + sobe * Math.sin(m.rot),
    E[1] + frente * Math.sin(m.rot) - sobe * Math.cos(m.rot),
  ];
  const pontaBaixo: Ponto = [W[0] + 3, W[1] - 2];
  const pontaAlto: Ponto = [W[0] + 4, W[1] - 7];
  tubo(g, [E[0] - 2, E[1] + 3], pontaBaixo, "#8f96a2", "#d6dbe4", dobra);
  tubo(g, U, pontaAlto, "#8f96a2", "#d6dbe4", Math.round(0.67 * dobra));
  tubo(
    g,
    entre(U, pontaAlto, 0.38, Math.round(0.5 * dobra)),
    entre([E[0], E[1] + 3], pontaBaixo, 0.55, dobra),
    "#6a707c",
    "#a4abb6",
  );
  const [rx, ry] = [Math.round(W[0]), Math.round(W[1])];
  caixaDaRodinha(g, rx, ry, regulavel);
  rodinhas(g, rx, ry, giro);
}

/** Strength of the sparks under a bar that drags. */
function faiscas(st: EstadoDesenho, toca: boolean, carga: number, fwd: boolean): number {
  const hit = st.barHit ?? 0;
  if (!toca || (st.v !== undefined && st.v <= 0.5)) return 0;
  if (fwd) return carga > 0.6 && st.v !== undefined ? Math.min(1, 0.35 + 0.5 * carga) : 0;
  return hit > 0.05 || (st.wheelie ?? 0) > 0.5 ? Math.min(1, 0.35 + 0.25 * hit) : 0;
}

export interface PedidoDaBarra {
  id: string;
  b: Build;
  st: EstadoDesenho;
  /** Left edge of the car and the road, on screen. */
  x: number;
  chao: number;
  roda: RodaDoCarro;
  folha: FolhaDeRoda;
  /** Rotation of the body, negative with the nose up. */
  rot: number;
  /** Wheelbase. */
  wb: number;
  /** Only for front-drive cars. */
  fwd: BarraFwd | null;
}

/** Draws the wheelie bar, which turns with the body and rolls on the road once the front has risen far enough. */
export function wheelieBar(g: Contexto, { id, b, st, x, chao, roda, folha, rot, wb, fwd }: PedidoDaBarra): RodaDaBarra {
  const Rt = folha.Rt;
  const m: Medidas = { E: [x + roda.cx, chao - Rt - (fwd?.alt ?? 0)], Rt, rot, chao };
  const t = S && acertoDe(S.cur, b);
  const teta = Math.atan2(capBarra(b, t), Math.max(60, wb || 150));
  const r = rodaDaBarra(m, roda.cx + recuoDeTras(id) + ATRAS_BARRA, teta, fwd);

  const hit = (st.barHit ?? 0) / 8;
  const carga = !r.toca ? 0 : fwd ? Math.max(fwd.carga, hit) : (st.empina?.cargaBarra ?? hit);
  const rola = r.toca && (st.v ?? 0) > 0.5;
  g.save();
  g.scale(1 / K, 1 / K);
  const dobra = Math.round(clamp(carga, 0, 1) * 3);
  pintaBarra(g, m, r, dobra, b.barra === "ajustavel", rola ? ((st.wheelAng ?? 0) * Rt) / RODINHA : null);
  g.restore();
  ganchos.faiscasRaspando?.(g, b, r.bx - 0.4 * RODINHA, chao, faiscas(st, r.toca, carga, !!fwd), {
    v: st.v,
    agora: st.t,
  });
  return r;
}

/** A wheelie bar shows on cars that two wheels drive. */
export const barraAVista = (b: Build): boolean => tem(b.barra) && !ehAwd(b);
