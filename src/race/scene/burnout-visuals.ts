import type { Contexto } from "../../platform";
import { clamp, type Race } from "../../core";
import { chamaReduzida, PPM, VW } from "../../shell";
import { BURN } from "../run/burnout";
import type { BurnRival } from "../rival/rival-burnout";
import type { Burn } from "../types";

/** Most droplets and marks; reach of the puddle behind and ahead of the driven wheel, m. */
export const BURN_VIS = { gotas: 18, marcas: 20, poca: [1, 0.8] } as const;

/** Rubber on the ground from `a` to `b` m: its darkness 0..1 and how wet it was when laid. */
interface Marca {
  a: number;
  b: number;
  k: number;
  m: number;
}

/** m, m/s, s; `g` is its size in pixels. */
interface Gota {
  x: number;
  y: number;
  vx: number;
  vy: number;
  t: number;
  g: 1 | 2;
}

/** What one car's burnout leaves on the ground and throws up. */
export interface BurnVis {
  gotas: Gota[];
  /** The oldest first. */
  marcas: Marca[];
  /** s of spinning tyres. */
  tFrita: number;
  /** Droplets still to spawn. */
  acum: number;
  /** The puddle along the track, m. */
  poca: [de: number, ate: number] | null;
  /** The driven wheel's offset from the nose, m. */
  dxRoda: number | null;
}

declare module "../../core/records" {
  interface Race {
    _bv?: BurnVis;
  }
}

/** Tyres spin when they run this much faster than the road, m/s. */
const GIRA = 1.5;
const GRAVIDADE = 9.8;
/** s that a droplet flies at most. */
const VIDA_GOTA = 0.9;

export const novoBurnVis = (): BurnVis => ({ gotas: [], marcas: [], tFrita: 0, acum: 0, poca: null, dxRoda: null });

/** The state of a car that is about to burn out: on the track its driven wheel will stand in the water. */
export function burnVisDe(dxRoda: number | null, naPista: boolean): BurnVis {
  const v = { ...novoBurnVis(), dxRoda };
  if (!naPista || dxRoda === null) return v;
  const x = BURN.agua + dxRoda;
  v.poca = [x - BURN_VIS.poca[0], x + BURN_VIS.poca[1]];
  return v;
}

/** Droplets, and other small moving things, are held back. */
export const burnVisReduzido = (): boolean => chamaReduzida();

/** What is known of a burnout whose car keeps no record of it. */
interface Frita {
  x: number;
  v: number;
  fritando: number;
  rpm: number;
  temp: number;
  alinhando: boolean;
  r: number;
  relacao: number;
}

function faseDoBurn(o: Frita, gira: boolean, molhado: number): Burn["fase"] {
  if (o.alinhando) {
    if (o.v < -0.05) return "re";
    return Math.abs(o.x - BURN.linha) < 0.06 ? "alinhado" : "parando";
  }
  if (gira) return molhado > 0.25 ? "agua" : "seco";
  return Math.abs(o.v) > 0.1 ? "parando" : "entrando";
}

function burnDe(o: Frita, tFrita: number): Burn {
  const vCarro = Math.abs(o.v);
  const gira = o.fritando > 0.05;
  const vMotor = ((o.rpm * 2 * Math.PI) / 60 / Math.max(1, o.relacao)) * o.r;
  const molhado = clamp(1 - tFrita / 2.5 - Math.max(0, o.temp - 0.3) * 0.6, 0, 1);
  return {
    jogo: false,
    fase: faseDoBurn(o, gira, molhado),
    xm: o.x,
    vRoda: gira ? Math.max(vCarro, vMotor) : vCarro,
    vCarro: o.v,
    tPneu: o.temp,
    molhado,
    giro: o.rpm,
  };
}

/** The player's burn record in the burnout, null outside. */
export function burnPiloto(R: Race): Burn | null {
  if (R.fase !== "burnout") return null;
  R._bv ??= novoBurnVis();
  if (R.burn?.jogo) return R.burn;
  const { s } = R;
  R.burn = burnDe(
    {
      x: R.x0,
      v: R.burnV,
      fritando: R.fritando,
      rpm: R.burnRpm,
      temp: R.temp ?? 0,
      alinhando: R.alinhando,
      r: s.r || 0.3,
      relacao: s.gears.length ? s.gears[0] * s.final : 12,
    },
    R._bv.tFrita,
  );
  return R.burn;
}

/** The same for the offline rival. */
export function burnPilotoRival(R: Race, B: BurnRival): Burn | null {
  if (R.fase !== "burnout") return null;
  B._bv ??= novoBurnVis();
  if (B.burn?.jogo) return B.burn;
  B.burn = burnDe(
    {
      x: B.x,
      v: B.v,
      fritando: B.fritando,
      rpm: B.rpm,
      temp: B.temp ?? Math.min(1.1, B._bv.tFrita / 4),
      alinhando: B.fase === "para" || B.fase === "re" || B.fase === "pronto",
      r: 0.3,
      relacao: 12,
    },
    B._bv.tFrita,
  );
  return B.burn;
}

function marca(v: BurnVis, b: Burn, x: number, dt: number): void {
  const k = Math.max(0.15, Math.min(1, b.tPneu * 0.8 + 0.2)) * (1 - 0.7 * b.molhado);
  const ultima = v.marcas.at(-1);
  if (ultima && x > ultima.a - 0.05 && x < ultima.b + 0.25 && Math.abs(ultima.m - b.molhado) <= 0.35) {
    ultima.a = Math.min(ultima.a, x);
    ultima.b = Math.max(ultima.b, x);
    ultima.k = Math.min(1, Math.max(ultima.k, k) + 0.25 * dt);
    return;
  }
  if (v.marcas.length >= BURN_VIS.marcas) v.marcas.shift();
  v.marcas.push({ a: x - 0.12, b: x + 0.12, k, m: b.molhado });
}

function voamGotas(v: BurnVis, dt: number): void {
  let n = 0;
  for (const p of v.gotas) {
    p.t += dt;
    p.x += p.vx * dt;
    p.y += p.vy * dt;
    p.vy -= GRAVIDADE * dt;
    if (p.y > 0 && p.t <= VIDA_GOTA) v.gotas[n++] = p;
  }
  v.gotas.length = n;
}

function espirra(v: BurnVis, b: Burn, x: number, dt: number): void {
  v.acum += dt * 46 * b.molhado * Math.min(1, b.vRoda / 12);
  for (; v.acum >= 1; v.acum--) {
    if (v.gotas.length >= BURN_VIS.gotas) v.gotas.shift();
    v.gotas.push({
      x: x - 0.18 - 0.1 * Math.random(),
      y: 0.03,
      vx: b.vCarro - (1.2 + 3.4 * Math.random()),
      vy: 0.9 + 2.6 * Math.random(),
      t: 0,
      g: Math.random() < 0.3 ? 2 : 1,
    });
  }
}

/** One step, with the driven wheel at `x` m. */
export function passoBurnVis(v: BurnVis, b: Burn, x: number, dt: number): void {
  const gira = b.vRoda > Math.abs(b.vCarro) + GIRA;
  v.poca ??= [x - BURN_VIS.poca[0], x + BURN_VIS.poca[1]];
  if (gira) v.tFrita += dt;
  if (b.fase === "entrando") v.tFrita = 0;
  if (gira) marca(v, b, x, dt);
  voamGotas(v, dt);
  if (gira && b.molhado > 0.15 && !burnVisReduzido()) espirra(v, b, x, dt);
  else v.acum = 0;
}

/** From metres along the track to the screen. */
export type XNaTela = (m: number) => number;

const naTela = (x0: number, x1: number): boolean => x1 > -4 && x0 < VW + 4;

function desenhaPoca(g: Contexto, x0: number, x1: number, chao: number): void {
  const w = x1 - x0;
  g.fillStyle = "rgba(16,22,34,.42)";
  g.fillRect(x0, chao - 3, w, 5);
  g.fillStyle = "rgba(16,22,34,.28)";
  g.fillRect(x0 + 3, chao - 5, w - 6, 2);
  g.fillStyle = "rgba(190,214,240,.30)";
  g.fillRect(x0 + 6, chao - 2, Math.max(2, Math.round(0.3 * w)), 1);
  g.fillRect(x0 + Math.round(0.55 * w), chao, Math.max(2, Math.round(0.2 * w)), 1);
}

function desenhaMarca(g: Contexto, { k, m }: Marca, x0: number, w: number, chao: number): void {
  if (m > 0.5) {
    g.fillStyle = `rgba(20,28,44,${(0.22 + 0.2 * k).toFixed(2)})`;
    g.fillRect(x0, chao - 1, w, 2);
    return;
  }
  g.fillStyle = `rgba(8,8,10,${(0.25 + 0.45 * k).toFixed(2)})`;
  g.fillRect(x0, chao - 2, w, 3);
  g.fillStyle = `rgba(8,8,10,${(0.12 + 0.2 * k).toFixed(2)})`;
  g.fillRect(x0 + 1, chao - 3, Math.max(1, w - 2), 1);
}

/** Puddle and rubber, behind the car. */
export function desenhaBurnChao(g: Contexto, v: BurnVis, X: XNaTela, chao: number): void {
  if (v.poca) {
    const [x0, x1] = [Math.round(X(v.poca[0])), Math.round(X(v.poca[1]))];
    if (naTela(x0, x1)) desenhaPoca(g, x0, x1, chao);
  }
  for (const m of v.marcas) {
    const [x0, x1] = [Math.round(X(m.a)), Math.round(X(m.b))];
    if (x1 > x0 && naTela(x0, x1)) desenhaMarca(g, m, x0, x1 - x0, chao);
  }
}

/** Droplets, in front of the car. */
export function desenhaBurnRespingo(g: Contexto, v: BurnVis, X: XNaTela, chao: number): void {
  for (const p of v.gotas) {
    const x = Math.round(X(p.x));
    if (!naTela(x, x)) continue;
    g.fillStyle = p.t < 0.25 ? "rgba(232,242,255,.9)" : "rgba(170,200,236,.7)";
    g.fillRect(x, Math.round(chao - p.y * PPM), p.g, p.g);
  }
}

/** Colour name of new burnout smoke: steam at first, burnt rubber in the end. */
export function corFumacaBurn(b: Burn | null | undefined): string {
  if (!b) return "";
  if (b.molhado > 0.6) return "agua";
  if (b.molhado > 0.25) return "mista";
  return b.tPneu > 1.25 ? "queimado" : "borracha";
}
