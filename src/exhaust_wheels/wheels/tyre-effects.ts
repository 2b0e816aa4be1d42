import type { PneusVistos } from "../../art";
import { clamp } from "../../core";
import { type Contexto, K } from "../../platform";
import { PPM, chamaReduzida } from "../../shell";
import type { RodaNaTela } from "../hooks";
import { PNEU_VIS } from "./tyre-shape";

const { abs, cos, floor, hypot, max, min, PI, round, sin, sqrt } = Math;

/** Air of a puncture, bit of rubber, smoke of a burst, spark of a rim on the road. */
type Tipo = "a" | "b" | "f" | "s";

/** Scene units, s. */
interface Particula {
  tipo: Tipo;
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** Size of a bit, radius of a puff. */
  w: number;
  h: number;
  r: number;
  t: number;
  dur: number;
  /** Bounces. */
  q: number;
  /** The tread, in one piece. */
  banda: boolean;
}

interface Lado {
  estourado: boolean;
  /** s since something last came out. */
  t: number;
}

interface Clarao {
  x: number;
  y: number;
  r: number;
  t: number;
  dur: number;
}

export interface EfeitosDoPneu {
  ps: Particula[];
  r: Lado;
  f: Lado;
  ult: number;
  clarao: Clarao | null;
  /** Drawings so far: what was burst at the first one bursts no more. */
  n: number;
}

const PNEU_FX = new WeakMap<object, EfeitosDoPneu>();

const G = 520;
const DURA_CLARAO = 0.1;

const entre = (de: number, ate: number): number => de + (ate - de) * Math.random();

function solta(fx: EfeitosDoPneu, p: Partial<Particula> & Pick<Particula, "tipo" | "x" | "y" | "dur">): void {
  fx.ps.push({ vx: 0, vy: 0, w: 1, h: 1, r: 1, t: 0, q: 0, banda: false, ...p });
}

/** A tyre of radius R bursts, its centre at (x, yc), on a road that runs at vPx px/s. */
export function estouraPneuFx(fx: EfeitosDoPneu, x: number, yc: number, R: number, vPx: number, poucos: boolean): void {
  fx.clarao = { x, y: yc, r: 1.25 * R, t: 0, dur: poucos ? 0 : DURA_CLARAO };
  for (let i = 0; i < (poucos ? 5 : 13); i++) {
    const a = entre(-1.1 * PI, 0.1 * PI);
    const v = entre(60, 190);
    solta(fx, {
      tipo: "b",
      x: x + 0.8 * R * cos(a),
      y: yc + 0.8 * R * sin(a),
      vx: v * cos(a) + 0.85 * vPx,
      vy: v * sin(a) - entre(10, 60),
      w: entre(1, 3),
      h: entre(0.5, 1.5),
      dur: entre(0.7, 1.5),
    });
  }
  solta(fx, {
    tipo: "b",
    banda: true,
    x: x - 0.2 * R,
    y: yc - R,
    vx: 0.8 * vPx - 40,
    vy: -150,
    w: 0.9 * R,
    h: 1.5,
    dur: 1.6,
  });
  for (let i = 0; i < (poucos ? 2 : 6); i++) {
    solta(fx, {
      tipo: "f",
      x: x + entre(-0.6, 0.6) * R,
      y: yc + entre(-1, 0.4) * R,
      vx: entre(-25, 15),
      vy: entre(-34, -8),
      r: entre(2.5, 5),
      dur: entre(0.6, 1.1),
    });
  }
}

/** The air of a puncture and the sparks of a rim on the road. */
function escapa(fx: EfeitosDoPneu, { pos, x, Rt, Ri }: RodaNaTela, o: Quadro): void {
  const { pneus, chao, vPx, poucos } = o;
  const e = pneus[pos];
  const lado = fx[pos];
  if (fx.ps.length >= PNEU_VIS.maxFx) return;
  if (e?.furado && !e.estourado && (e.cheio ?? 1) > 0.12 && lado.t > (poucos ? 0.3 : 0.09)) {
    lado.t = 0;
    solta(fx, {
      tipo: "a",
      x: x - 0.55 * Rt,
      y: chao - 0.35 * Rt,
      vx: -entre(35, 70),
      vy: entre(-22, 4),
      r: entre(1, 2),
      dur: entre(0.3, 0.55),
    });
  }
  if (!e?.estourado || !e.gira || lado.t <= (poucos ? 0.12 : 0.03)) return;
  lado.t = 0;
  for (let i = 0; i < (poucos ? 1 : 2); i++) {
    solta(fx, {
      tipo: "s",
      x: x - Ri * entre(0, 0.5),
      y: chao - 1,
      vx: entre(-150, -50) - min(120, 0.2 * vPx),
      vy: entre(-130, -30),
      dur: entre(0.25, 0.6),
    });
  }
}

/** Filled disc in rows of one pixel. */
function disco(g: Contexto, x: number, y: number, r: number): void {
  const R = max(1, round(r));
  for (let j = -R; j <= R; j++) {
    const w = floor(sqrt(R * R - j * j));
    g.fillRect(round(x) - w, round(y) + j, 2 * w + 1, 1);
  }
}

function desenhaClarao(g: Contexto, { x, y, r, t, dur }: Clarao): void {
  const k = 1 - t / dur;
  g.fillStyle = `rgba(255,214,150,${0.5 * k})`;
  disco(g, x, y, r * (1.1 - 0.35 * k));
  g.fillStyle = `rgba(255,248,226,${0.9 * k})`;
  disco(g, x, y, r * (0.62 - 0.2 * k));
  for (let i = 0; i < 8; i++) {
    const a = (i * PI) / 4 + 0.3;
    for (let d = 0.7 * r; d < r * (1.5 - 0.3 * k); d++) g.fillRect(round(x + d * cos(a)), round(y + d * sin(a)), 1, 1);
  }
}

const pesa = ({ tipo }: Particula): boolean => tipo === "b" || tipo === "s";

function move(p: Particula, dt: number, { chao, vPx }: Quadro): void {
  if (pesa(p)) p.vy += G * dt;
  if (p.tipo === "b") p.vx *= 1 - min(1, 1.2 * dt);
  // Bits keep their speed over a road that runs past; smoke is soon left behind.
  p.x += (p.vx - (p.tipo === "b" ? vPx : p.tipo === "s" ? 0 : 0.6 * vPx)) * dt;
  p.y += p.vy * dt;
  if (!pesa(p) || p.y < chao - 0.5) return;
  p.y = chao - 0.5;
  if (p.q < 2 && p.vy > 40) {
    p.vy *= -0.42;
    p.vx *= 0.7;
    p.q++;
  } else {
    p.vy = 0;
    p.vx *= 0.85;
  }
}

const naGrade = (v: number): number => round(v * K) / K;

function desenhaPedaco(g: Contexto, { x, y, w, h, t, banda }: Particula, i: number): void {
  // The tread turns over as it flies.
  const largura = max(1 / K, banda ? w * abs(cos(13 * t)) : w);
  g.fillStyle = banda ? "#141418" : i % 2 ? "#25252c" : "#121216";
  g.fillRect(naGrade(x - largura / 2), naGrade(y - h), largura, h);
}

function desenhaFaisca(g: Contexto, { x, y, vx, vy }: Particula, k: number): void {
  const v = hypot(vx, vy) || 1;
  const rastro = max(1, min(4, 0.018 * v));
  g.fillStyle = k < 0.35 ? "#fff3c0" : k < 0.7 ? "#ffb030" : "#d8501a";
  g.fillRect(naGrade(x), naGrade(y - 1), 1, 1);
  g.fillRect(naGrade(x - (rastro * vx) / v), naGrade(y - (rastro * vy) / v), 1 / K, 1 / K);
}

function desenhaTufo(g: Contexto, { tipo, x, y, r }: Particula, k: number): void {
  g.fillStyle = tipo === "f" ? `rgba(60,60,66,${0.5 * (1 - k)})` : `rgba(206,202,190,${0.42 * (1 - k)})`;
  disco(g, x, y, r * (1 + 1.6 * k));
}

/** What one drawing of the effects goes by. */
interface Quadro {
  pneus: PneusVistos;
  chao: number;
  vPx: number;
  poucos: boolean;
}

function deUmaRoda(fx: EfeitosDoPneu, roda: RodaNaTela, o: Quadro, dt: number): void {
  const { pos, x, Rt } = roda;
  const lado = fx[pos];
  const estourado = !!o.pneus[pos]?.estourado;
  if (estourado && !lado.estourado && fx.n) estouraPneuFx(fx, x, o.chao - Rt, Rt, o.vPx, o.poucos);
  lado.estourado = estourado;
  lado.t += dt;
  escapa(fx, roda, o);
}

/** Steps and draws what comes out of the tyres of a car at `v` m/s; `agora` in s. */
export function desenhaPneuFx(
  g: Contexto,
  dono: object,
  pneus: PneusVistos,
  rodas: RodaNaTela[],
  chao: number,
  v: number,
  agora = performance.now() / 1000,
): EfeitosDoPneu {
  let fx = PNEU_FX.get(dono);
  if (!fx) {
    const lado = (): Lado => ({ estourado: false, t: 0 });
    PNEU_FX.set(dono, (fx = { ps: [], r: lado(), f: lado(), ult: agora, clarao: null, n: 0 }));
  }
  const dt = clamp(agora - fx.ult, 0, 0.05);
  fx.ult = agora;
  const o: Quadro = { pneus, chao, vPx: v * PPM, poucos: chamaReduzida() };
  for (const roda of rodas) deUmaRoda(fx, roda, o, dt);
  fx.n++;

  if (fx.clarao && fx.clarao.t < fx.clarao.dur) {
    desenhaClarao(g, fx.clarao);
    fx.clarao.t += dt;
  } else fx.clarao = null;

  let n = 0;
  for (const p of fx.ps) {
    p.t += dt;
    if (p.t >= p.dur) continue;
    move(p, dt, o);
    const k = p.t / p.dur;
    if (p.tipo === "b") desenhaPedaco(g, p, n);
    else if (p.tipo === "s") desenhaFaisca(g, p, k);
    else desenhaTufo(g, p, k);
    fx.ps[n++] = p;
  }
  fx.ps.length = n;
  return fx;
}
