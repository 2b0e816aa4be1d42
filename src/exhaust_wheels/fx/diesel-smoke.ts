import { type Build, clamp, type EstadoCena, type Tune } from "../../core";
import { type Contexto, K } from "../../platform";
import { leituraDiesel } from "../../powertrain";
import { PPM, sprFumacaCen, chamaReduzida } from "../../shell";
import { defaultTune } from "../../sim";
import type { BocaEscape } from "../hooks";
import { type ComSemente, chamaRng, estadoDe, PASSO_FX, relogioFx } from "./effect-owner";
import { poeTufo } from "./flame-smoke";
import { recorteRodas } from "./outlet-pose";

const { cos, exp, max, min, PI, round, sin } = Math;

/** Smoke from which a car shows a veil, grey clouds and black ones; most puffs for the player's car and for others. */
export const FUMACA_DZ = { min: 0.08, veu: 0.3, preta: 0.6, jogador: 60, rival: 30 };

/** 0 none, 1 a veil, 2 grey-black, 3 black. */
export type NivelDeFumaca = 0 | 1 | 2 | 3;

export function nivelFumacaDiesel(v: number): NivelDeFumaca {
  if (v < FUMACA_DZ.min) return 0;
  return v < FUMACA_DZ.veu ? 1 : v <= FUMACA_DZ.preta ? 2 : 3;
}

/** Scene units from the body's corner, s. */
interface Tufo {
  x: number;
  y: number;
  vx: number;
  vy: number;
  r: number;
  rMax: number;
  t: number;
  vida: number;
  n: NivelDeFumaca;
  tom: number;
  /** From under the car, and the road that keeps it up. */
  baixo: boolean;
  chao: number | null;
  /** Vertical speed that it settles at, px/s, and how fast it grows. */
  sobe: number;
  abre: number;
}

export interface EstadoFumacaDiesel extends ComSemente {
  ps: Tufo[];
  acum: number;
  ult: number;
  /** Whose turn it is among the mouths. */
  boca: number;
  trocaAnt: boolean;
  /** s on the launch limiter. */
  t2: number;
}

/** The thickest smoke of a build; 0 for petrol. */
export const fumacaDaMontagem = (id: string, b: Build, t: Tune = defaultTune(id, b)): number =>
  leituraDiesel(id, b, t)?.fumaca ?? 0;

const novoEstado = (): EstadoFumacaDiesel => ({
  ps: [],
  acum: 0,
  ult: -1,
  sem: 20261116,
  boca: 0,
  trocaAnt: false,
  t2: 0,
});

const FUMACA_DZ_ESTADOS = new WeakMap<object, EstadoFumacaDiesel>();
const FUMACA_DZ_SOLTA = novoEstado();

export const estadoFumacaDiesel = (dono?: object): EstadoFumacaDiesel =>
  dono ? estadoDe(FUMACA_DZ_ESTADOS, dono, novoEstado) : FUMACA_DZ_SOLTA;

/** How a level of smoke comes and goes: [least, spread] of life (s) and final radius (px), radius at the mouth. */
const JEITO = [
  { vida: [0, 0], rMax: [0, 0], r: 0, abre: 0, media: 1 },
  { vida: [0.55, 0.35], rMax: [7, 6], r: 0.5, abre: 2.4, media: 0.72 },
  { vida: [1.25, 0.45], rMax: [13, 10], r: 1.5, abre: 1.7, media: 1.5 },
  { vida: [2.7, 0.7], rMax: [22, 14], r: 4, abre: 0.85, media: 3.05 },
] as const;

/** Puffs a second; a full cloud stays under its ceiling. */
function taxa(v: number, nivel: NivelDeFumaca, maximo: number): number {
  const base = nivel === 1 ? 8 + 30 * (v - FUMACA_DZ.min) : nivel === 2 ? 22 + 50 * (v - FUMACA_DZ.veu) : 20;
  return min(base, maximo / JEITO[nivel].media);
}

/** A pipe that points at the sky. */
const paraCima = ({ baixo, ang }: BocaEscape): boolean => !baixo && sin(ang) < -0.55;

/** One puff of strength f out of a mouth. */
function sopra(st: EstadoFumacaDiesel, q: BocaEscape, f: number, n: NivelDeFumaca, maximo: number): void {
  const sorte = ([de, mais]: readonly [number, number]): number => de + mais * chamaRng(st);
  const { vida, rMax, r, abre } = JEITO[n];
  const ergue = st.t2 > 0 || paraCima(q);
  const ang = q.baixo ? PI / 2 + 0.85 : q.ang;
  const v = sorte([24, 30]) * (n === 3 ? 1.2 : 1);
  if (st.ps.length >= maximo) st.ps.shift();
  st.ps.push({
    vida: sorte(vida),
    rMax: sorte(rMax) * (0.85 + 0.3 * f) * (1 + min(0.5, 0.12 * st.t2)),
    x: q.x / K + sorte([-1, 2]),
    y: q.y / K + sorte([-1, 2]),
    vx: v * cos(ang),
    vy: v * sin(ang) - (ergue ? sorte([26, 22]) : 0),
    r: max(2, (1.1 * q.r) / K + r),
    t: 0,
    n,
    tom: chamaRng(st),
    baixo: !!q.baixo,
    chao: q.baixo && q.chao !== undefined ? q.chao / K : null,
    sobe: q.baixo ? 0 : ergue ? -sorte([30, 26]) : -sorte([8, 16]),
    abre,
  });
}

/** Wide enough for clouds that trail behind the car, px. */
const NUVEM = { x: 1000, w: 2600 };

function move(st: EstadoFumacaDiesel, dt: number, v: number): void {
  const vento = -0.9 * v * PPM - 5;
  const [kx, ky] = [1 - exp(-dt / 0.22), 1 - exp(-dt / 0.5)];
  let n = 0;
  for (const p of st.ps) {
    p.t += dt;
    p.vx += (vento - p.vx) * kx;
    p.vy += (p.sobe - p.vy) * ky;
    p.x += p.vx * dt;
    p.y += p.vy * dt;
    p.r += (p.rMax - p.r) * min(1, dt * p.abre);
    if (p.chao !== null && p.y > p.chao - 0.4 * p.r) {
      p.y = p.chao - 0.4 * p.r;
      p.vy = min(0, p.vy);
    }
    if (p.t < p.vida && p.x > -900 && p.x < 1400) st.ps[n++] = p;
  }
  st.ps.length = n;
}

/** Tone and alpha of a puff of that level, a share k of its life old. */
function tomEm(n: NivelDeFumaca, k: number): [cor: string, alfa: number] {
  if (n === 1) return ["dz2", 0.34 * (1 - k)];
  const [a, b] = n === 2 ? [0.26, 0.62] : [0.42, 0.78];
  if (k < a) return ["dz0", 1];
  if (k < b) return ["diesel", 0.94 - (0.3 * (k - a)) / (b - a)];
  return ["dz2", 0.62 * (1 - (k - b) / (1 - b))];
}

function desenha(g: Contexto, x: number, y: number, ps: Tufo[], baixo: boolean, pal: EstadoCena["pal"]): void {
  const antes = g.globalAlpha;
  for (const p of ps) {
    if (p.baixo !== baixo) continue;
    const [cor, alfa] = tomEm(p.n, p.t / p.vida);
    if (alfa < 0.02) continue;
    g.globalAlpha = antes * alfa;
    poeTufo(g, sprFumacaCen(max(1, round(p.r)), p.tom, pal, cor), x + p.x, y + p.y);
  }
  g.globalAlpha = antes;
}

/** What a frame of diesel smoke is made of. */
export interface OpcoesDeFumaca {
  dono?: object;
  /** How thick it is, 0..1. */
  valor: number;
  /** m/s. */
  v?: number;
  /** Most puffs. */
  max?: number;
  /** The launch limiter holds the engine. */
  caso?: "2step" | "";
  troca?: boolean;
  pedal?: number;
  pal?: EstadoCena["pal"];
  agora?: number;
}

/** Steps and draws the smoke of one car, whose body's corner is (x, y); answers how many puffs live. */
export function fumacaDiesel(g: Contexto, x: number, y: number, bocas: BocaEscape[], o: OpcoesDeFumaca): number {
  const st = estadoFumacaDiesel(o.dono);
  if (!bocas.length || chamaReduzida()) {
    Object.assign(st, { acum: 0, ult: -1, t2: 0 });
    st.ps.length = 0;
    return 0;
  }
  const agora = o.agora ?? relogioFx();
  const parou = st.ult < 0 || agora - st.ult > 0.5;
  const dt = parou ? 0 : clamp(agora - st.ult, 0, PASSO_FX);
  st.ult = agora;

  const escapes = bocas.filter((b) => b.tipo !== "wg");
  const saidas = escapes.length ? escapes : bocas;
  const maximo = o.max ?? FUMACA_DZ.jogador;
  const proxima = (): BocaEscape => saidas[st.boca++ % saidas.length];

  let v = clamp(o.valor, 0, 1);
  st.t2 = o.caso === "2step" ? st.t2 + dt : 0;
  if (o.caso === "2step") v = max(v, min(0.9, 0.42 + 0.2 * st.t2));
  const nivel = nivelFumacaDiesel(v);

  if (o.troca && !st.trocaAnt && (o.pedal ?? 1) > 0.4) {
    const f = max(v, 0.42);
    for (let i = 0; i < 3 * saidas.length; i++) sopra(st, proxima(), f, nivelFumacaDiesel(f), maximo);
  }
  st.trocaAnt = !!o.troca;

  st.acum = nivel ? st.acum + dt * taxa(v, nivel, maximo) : 0;
  for (; st.acum >= 1; st.acum--) sopra(st, proxima(), v, nivel, maximo);
  move(st, dt, o.v ?? 0);
  if (!st.ps.length) return 0;

  const deBaixo = saidas.find((b) => b.baixo && b.rodas);
  g.save();
  if (deBaixo) recorteRodas(g, x, y, deBaixo, NUVEM);
  desenha(g, x, y, st.ps, true, o.pal);
  g.restore();
  desenha(g, x, y, st.ps, false, o.pal);
  return st.ps.length;
}
