import { OPC, type Contexto } from "../../platform";
import type { EstadoCena, Race } from "../../core";
import { PPM, sprFumacaCen } from "../../shell";
import { corFumacaBurn } from "./burnout-visuals";
import { rodasNaArte } from "./driven-wheel";
import { CHAO_CA, OYC, xDoCarro } from "./scene-geometry";
import { deslizando } from "../run/tyre-slide";
import type { Fumaca } from "../types";

/** Tyre smoke on the screen, the oldest first; every phase starts without any. */
export const smokeParts: Fumaca[] = [];

const MAXIMO = 280;

/** How smoke leaves the tyre: puffs per second, then [least, spread] of each draw; px and s. */
const JEITO = {
  burnout: { taxa: 52, rMax: [20, 18], vida: [2.4, 1.6], sobe: 24 },
  passada: { taxa: 40, rMax: [14, 14], vida: [1.1, 0.8], sobe: 12 },
} as const;

const entre = ([de, mais]: readonly [number, number]): number => de + Math.random() * mais;

/** Speed of the car with its sign, m/s. */
const velocidade = (R: Race): number => (R.fase === "burnout" ? R.burnV : R.s.gear < 0 ? -R.s.v : R.s.v);

/** Screen x of the tyre that smokes, and its radius: with four-wheel drive the other axle smokes too. */
function pneuQueSolta({ s }: Race): { x: number; r: number } | null {
  const rodas = rodasNaArte(s);
  if (!rodas) return null;
  const { cx, r } = (s.awd && Math.random() < 0.4 && rodas.livre) || rodas.motriz;
  return { x: xDoCarro(s) + cx, r };
}

function sopra(R: Race, quanto: number): void {
  const pneu = pneuQueSolta(R);
  if (!pneu) return;
  const noBurnout = R.fase === "burnout";
  const { rMax, vida, sobe } = noBurnout ? JEITO.burnout : JEITO.passada;
  const vento = noBurnout
    ? -45 - Math.random() * 60 - R.burnV * PPM * 0.3
    : -velocidade(R) * PPM * 0.85 - 20 - Math.random() * 30;
  smokeParts.push({
    x: pneu.x - pneu.r * 0.7 + entre([-5, 10]),
    y: CHAO_CA - 2 + OYC - Math.random() * 6,
    r: entre([4, 4]),
    rMax: entre(rMax),
    a: Math.min(1, 0.6 + quanto * 0.4),
    vida: entre(vida),
    t: 0,
    vx: vento,
    vy: -6 - Math.random() * sobe,
    tom: Math.random(),
    cor: noBurnout && R.burn ? corFumacaBurn(R.burn) : "",
  });
}

/** Puffs drift, slow down and grow. */
export function flutua(fumaca: Fumaca[], dt: number): void {
  const freiaX = Math.exp(-1.2 * dt);
  const freiaY = Math.exp(-0.6 * dt);
  const cresce = Math.min(1, 1.6 * dt);
  for (const p of fumaca) {
    p.t += dt;
    p.x += p.vx * dt;
    p.y += p.vy * dt;
    p.vx *= freiaX;
    p.vy *= freiaY;
    p.r += (p.rMax - p.r) * cresce;
  }
}

/** The road takes the smoke with it; in the run the wind does most of it. */
function move(R: Race, dt: number): void {
  flutua(smokeParts, dt);
  const chao = velocidade(R) * PPM * (R.fase === "burnout" ? 1 : 0.15) * dt;
  for (const p of smokeParts) p.x -= chao;
}

/** Drops what has faded or left the screen, in place: a frame makes no new list. */
function varre(): void {
  let n = 0;
  for (const p of smokeParts) if (p.t <= p.vida && p.x >= -60) smokeParts[n++] = p;
  smokeParts.length = n;
  if (n > MAXIMO) smokeParts.splice(0, n - MAXIMO);
}

/** One frame of tyre smoke. */
export function passoFumaca(R: Race, dt: number): void {
  const noBurnout = R.fase === "burnout";
  const quanto = noBurnout ? R.fritando : deslizando(R);
  if (quanto > 0.05 && OPC.fumaca) {
    R.acumFum += dt * (noBurnout ? JEITO.burnout : JEITO.passada).taxa * Math.min(1, quanto);
    for (; R.acumFum >= 1; R.acumFum--) sopra(R, quanto);
  }
  move(R, dt);
  varre();
}

/** Large puffs grow in steps of two pixels: new pictures cost time in the middle of a launch. */
const raioDaImagem = (r: number): number => (r > 8 ? 2 * Math.round(r / 2) : Math.max(1, Math.round(r)));

/** Radii that the puffs of a run pass through, and one `tom` for each of their shades and shapes. */
const RAIOS = [4, 5, 6, 7, 8, 10, 12, 14, 16, 18, 20, 22, 24, 26];
const TONS = [0, 340, 670].flatMap((k) => [0, 1, 2, 3].map((forma) => (k + forma + 0.5) / 997));

/** Paints the smoke of a run ahead. */
export function* adiantaFumaca(pal: EstadoCena["pal"]): Generator<void> {
  if (!OPC.fumaca) return;
  for (const r of RAIOS) {
    for (const tom of TONS) sprFumacaCen(r, tom, pal);
    yield;
  }
}

/** Draws every second puff, from the first or from the second on: one half lies behind the car, one before it. */
export function desenhaFumaca(g: Contexto, { pal }: EstadoCena, metade: 0 | 1): void {
  for (let i = metade; i < smokeParts.length; i += 2) {
    const p = smokeParts[i];
    const k = 1 - p.t / p.vida;
    const alfa = p.a * k * k * 0.55;
    if (alfa < 0.02) continue;
    const r = raioDaImagem(p.r);
    g.globalAlpha = Math.min(1, alfa);
    g.drawImage(sprFumacaCen(r, p.tom, pal, p.cor), Math.round(p.x) - r - 1, Math.round(p.y) - r - 1);
  }
  g.globalAlpha = 1;
}
