import { clamp } from "../core";
import { type Contexto, K, tabelaDeArte } from "../platform";
import { aroDoRelogio, desenhaFace, emPxDaFace, type Face, pxAnel, pxDisco, pxText, telaDeFace } from "../shell";
import { RAD } from "./device-pixels";

/** Ten lamps from lean to rich. */
export const HALL = {
  leds: 10,
  /** Lambda of the first and of the last lamp. */
  pobre: 1.15,
  rica: 0.75,
  /** Degrees of the first and of the last lamp, clockwise from the right. */
  a0: 172,
  a1: 368,
  /** Swings a second under part load, and the load from which the reading is firm. */
  danca: 3,
  firme: 0.85,
  /** ms of a warning flash and of a tremble step. */
  pisca: 120,
  passo: 110,
};

interface CorHall {
  acesa: string;
  apagada: string;
  arco: string;
  fora: string;
  dentro: string;
}

/** Lean, right, rich. */
export const HALL_COR: readonly CorHall[] = [
  { acesa: "#ff2a1a", apagada: "#4c110e", arco: "#7a1a15", fora: "#ff2a1a26", dentro: "#ff2a1a3a" },
  { acesa: "#39ff14", apagada: "#12421a", arco: "#1c6a26", fora: "#39ff1426", dentro: "#39ff143a" },
  { acesa: "#ffcc00", apagada: "#463a0c", arco: "#75600f", fora: "#ffcc0026", dentro: "#ffcc003a" },
];

/** First lamp of each zone, and the end. */
const ZONAS = [0, 3, 7, HALL.leds];

/** Lamps off the true one, step by step, while the reading is firm. */
export const HALL_TREME = [0, 0, 1, 0, -1, 0, 0, -1, 1, 0, 1, 0, 0, -1, 0, 1, -1, 0, 0, 1, 1, -1, 0, -1];

const BALANCO = [0, 1, 0, -1];

export const ledHall = (lam: number): number =>
  clamp(Math.round(((HALL.pobre - lam) / (HALL.pobre - HALL.rica)) * (HALL.leds - 1)), 0, HALL.leds - 1);

export const zonaHall = (i: number): 0 | 1 | 2 => (i < ZONAS[1] ? 0 : i < ZONAS[2] ? 1 : 2);

/** Lambda that the lamps show. */
export let hallVis = 1;
export const poeHallVis = (v: number): void => {
  hallVis = v;
};

interface FaceHall extends Face {
  /** Centres and radius of the lamps, face px. */
  leds: readonly (readonly [x: number, y: number])[];
  rl: number;
}

export const FACES_HALL = tabelaDeArte<FaceHall, number>("hallmeter");

const PASSO = (HALL.a1 - HALL.a0) / (HALL.leds - 1);
const { round, max, PI } = Math;

/** The face for a radius in scene units. */
export function faceHall(r: number): FaceHall {
  const pronta = FACES_HALL.get(r);
  if (pronta) return pronta;
  const { tela, g, c, R } = telaDeFace(r);
  aroDoRelogio(g, c, R);
  pxDisco(g, c, c, R, "#0a0a0d");
  pxAnel(g, c, c, R - 1, R, "#1b1c22");
  pxAnel(g, c, c, R - 2, R - 2, "#24262d", 1.08 * PI, 1.42 * PI);

  const rl = max(3, round(0.105 * R));
  const ra = R - rl - max(3, round(0.11 * R));
  const ang = (i: number): number => (HALL.a0 + i * PASSO) * RAD;
  HALL_COR.forEach(({ arco }, z) => {
    pxAnel(g, c, c, ra - rl - 3, ra - rl - 3, arco, ang(ZONAS[z] - 0.4), ang(ZONAS[z + 1] - 0.6));
  });
  const leds = Array.from({ length: HALL.leds }, (_, i): [number, number] => [
    round(c + ra * Math.cos(ang(i))),
    round(c + ra * Math.sin(ang(i))),
  ]);
  leds.forEach(([x, y], i) => {
    pxDisco(g, x, y, rl + 1, "#000");
    pxDisco(g, x, y, rl, HALL_COR[zonaHall(i)].apagada);
  });

  const yP = leds[0][1] + rl + 4;
  if (R >= 34) pxText(g, "PARDAL", c, c - round(0.26 * R), "#d8141c", 1, "center");
  pxText(g, "POBRE", c - round(0.44 * R), yP, "#ff6a5c", 1, "center");
  pxText(g, "RICA", c + round(0.47 * R), yP, "#ffd24a", 1, "center");
  pxText(g, R >= 30 ? "HALLMETER" : "HALL", c, max(yP + 8, c + round(0.56 * R)), "#c9ccd2", 1, "center");

  const f: FaceHall = { c: tela, cx: r + 4, cy: r + 4, ang, Q: K, leds, rl };
  FACES_HALL.set(r, f);
  return f;
}

export interface LeituraHall {
  lam?: number;
  lamRuim?: boolean;
  /** Engine load 0..1. */
  carga?: number;
  /** False: the engine is off. */
  ligado?: boolean;
  /** Fixed time of a still picture, ms. */
  agora?: number;
}

export interface EstadoHall {
  /** Lit lamp, −1 when off; that of the smoothed lambda. */
  led: number;
  base: number;
  /** Swinging under part load, trembling under firm load. */
  danca: boolean;
  treme: boolean;
  /** The mixture is off; the warning lamps are lit in this frame. */
  aviso: boolean;
  pisca: boolean;
  zona: 0 | 1 | 2 | null;
}

function estado(d: LeituraHall, t: number): EstadoHall {
  const base = ledHall(hallVis);
  if (d.ligado === false) {
    return { led: -1, base, danca: false, treme: false, aviso: false, pisca: false, zona: null };
  }
  const danca = (d.carga ?? 1) < HALL.firme;
  const desvio = danca
    ? BALANCO[Math.floor((t * HALL.danca * BALANCO.length) / 1000) % BALANCO.length]
    : HALL_TREME[Math.floor(t / HALL.passo) % HALL_TREME.length];
  const led = clamp(base + desvio, 0, HALL.leds - 1);
  const aviso = !!d.lamRuim;
  const pisca = aviso && Math.floor(t / HALL.pisca) % 2 === 0;
  return { led, base, danca, treme: !danca, aviso, pisca, zona: zonaHall(led) };
}

function acende(g: Contexto, x: number, y: number, rl: number, cor: CorHall): void {
  g.globalCompositeOperation = "lighter";
  pxDisco(g, x, y, rl + 4, cor.fora);
  pxDisco(g, x, y, rl + 2, cor.dentro);
  g.globalCompositeOperation = "source-over";
  pxDisco(g, x, y, rl, cor.acesa);
  const lado = max(1, round(rl / 3));
  const d = max(1, rl - 2);
  g.fillStyle = "#ffffffd0";
  g.fillRect(x - d, y - d, lado, lado);
}

/** Draws the hallmeter with its face's corner at (x, y) and moves its reading by one frame. */
export function hallmeterPainel(g: Contexto, x: number, y: number, r: number, d: LeituraHall): EstadoHall {
  const lam = d.lam || 1;
  hallVis = Number.isFinite(hallVis) ? hallVis + (lam - hallVis) * 0.35 : lam;
  const f = faceHall(r);
  const st = estado(d, d.agora ?? performance.now());
  desenhaFace(g, f, x, y);
  const acesos = new Set(st.pisca ? [0, 1, 2, st.led] : [st.led]);
  emPxDaFace(g, f, x, y, (cx, cy) => {
    const c = f.cx * K;
    f.leds.forEach(([lx, ly], i) => {
      if (acesos.has(i)) acende(g, cx + lx - c, cy + ly - c, f.rl, HALL_COR[zonaHall(i)]);
    });
  });
  hallmeterPainel.ult = st;
  return st;
}
/** The state drawn last. */
hallmeterPainel.ult = null as EstadoHall | null;
