/*
 * Draws a box with a two-digit speed display, a row of bars, red lamps and two status lamps.
 * desenhaTresStep lays down a cached picture in which everything is unlit, then paints over it
 * what the reading lights. Both passes take positions from _layout3 for the same width and height,
 * which keeps lit parts on their sockets. aparelho3Step adds a smoothed display speed held in
 * tresVis, while iconeTresStep renders a fixed reading to a data URL.
 */
import { clamp } from "../core";
import { type Contexto, K, type Tela } from "../platform";
import { pxAnel, pxDisco } from "../shell";
import { arteCache } from "./art-cache";
import { _art, novoCanvas } from "./device-pixels";
import { fonteModOk, largL, txtL } from "./module-font";
import { rRect } from "./shapes";
import { digitosAcesos, largSeg3, seg7azul } from "./slanted-digits";
import { _layout3, ASP_3STEP, type LayoutTresStep } from "./three-step-layout";

/** 0 off, 1 lit, 2 flashing. */
export type LuzTresStep = 0 | 1 | 2;

export interface LeituraTresStep {
  /** Shown on the display. */
  rpm: number;
  /** Engine speed that bars and red lamps follow. */
  rpmLuz?: number;
  /**
   * Limiter speed. From 120 below it, the bars and red lamps all light and flash together.
   */
  lim: number;
  shift: number;
  pre: LuzTresStep;
  burn: LuzTresStep;
  /** Fixed time of a still picture, ms. */
  agora?: number;
}

const { round, max } = Math;

type Parada = readonly [onde: number, cor: string];

function degrade(g: Contexto, y0: number, y1: number, paradas: readonly Parada[]): CanvasGradient {
  const cor = g.createLinearGradient(0, y0, 0, y1);
  for (const [onde, c] of paradas) cor.addColorStop(onde, c);
  return cor;
}

interface Placa3 {
  r: number;
  cor: CanvasGradient;
  borda: string;
  luz: string;
}

/** A rounded plate with a dark outline and a light one inside it. */
function chapa(g: Contexto, d: number, W: number, H: number, { r, cor, borda, luz }: Placa3): void {
  // At d = 0.5 the one-pixel outline falls on whole pixels instead of being spread over two.
  rRect(g, d, d, W - 2 * d, H - 2 * d, r);
  g.fillStyle = cor;
  g.fill();
  g.strokeStyle = borda;
  g.stroke();
  rRect(g, d + 1, d + 1, W - 2 * d - 2, H - 2 * d - 2, r - 1);
  g.strokeStyle = luz;
  g.stroke();
}

function caixa(g: Contexto, W: number, H: number, { r, b }: LayoutTresStep): void {
  const carcaca: Parada[] = [
    [0, "#3a3b42"],
    [0.12, "#25262b"],
    [0.6, "#16171a"],
    [1, "#0a0a0c"],
  ];
  g.lineWidth = 1;
  chapa(g, 0.5, W, H, { r, cor: degrade(g, 0, H, carcaca), borda: "#030304", luz: "rgba(255,255,255,.13)" });
  const painel = degrade(g, b, H - b, [
    [0, "#141518"],
    [1, "#0b0b0d"],
  ]);
  chapa(g, b, W, H, { r: 0.7 * r, cor: painel, borda: "#050506", luz: "rgba(255,255,255,.05)" });
}

function soquetes(g: Contexto, L: LayoutTresStep): void {
  for (const x of L.reds) {
    pxDisco(g, x, L.ledY, L.rl + 1, "#050505");
    pxDisco(g, x, L.ledY, L.rl, "#3a0c0a");
    g.fillStyle = "rgba(255,255,255,.18)";
    g.fillRect(x - 1, L.ledY - L.rl + 1, 1, 1);
  }
  for (const { x, h } of L.bars) {
    g.fillStyle = "#050505";
    // Bars stand on chao and grow upwards, hence the top at chao - h; the dark frame adds one
    // pixel on each side.
    g.fillRect(x - 1, L.chao - h - 1, L.bw + 2, h + 2);
    g.fillStyle = "#0e1a3a";
    g.fillRect(x, L.chao - h, L.bw, h);
  }
}

/** Height and corner of the two display digits. */
function _dig3({ disp }: LayoutTresStep): { h: number; x: number; y: number } {
  // visor and desenhaTresStep both place digits through this result, so that the lit ones land on
  // the unlit 88.
  const h = max(9, round(0.78 * disp.h));
  return { h, x: round(disp.x + (disp.w - largSeg3("88", h)) / 2), y: round(disp.y + (disp.h - h) / 2) };
}

function visor(g: Contexto, H: number, L: LayoutTresStep): void {
  const { x, y, w, h } = L.disp;
  g.fillStyle = "#000";
  g.fillRect(x - 2, y - 2, w + 4, h + 4);
  g.fillStyle = "#04071a";
  g.fillRect(x, y, w, h);
  const d = _dig3(L);
  seg7azul(g, d.x, d.y, "88", d.h, "#0a1131");
  g.fillStyle = "rgba(255,255,255,.06)";
  g.fillRect(x, y, w, max(1, round(0.08 * h)));
  txtL(g, "RPM x 100", x + w / 2, y + h + 0.105 * H, 0.085 * H, "#ececf0", 700, "center");
}

function luzesDeEstado(g: Contexto, H: number, { luz }: LayoutTresStep): void {
  const linhas = [
    ["PRE-STAGE", luz.pre],
    ["BURN-OUT", luz.burn],
  ] as const;
  for (const [nome, y] of linhas) {
    pxDisco(g, luz.x, y, luz.r + 1, "#000");
    pxDisco(g, luz.x, y, luz.r, "#3a0c0a");
    txtL(g, nome, luz.x + luz.r + 0.035 * H, y + 0.024 * H, 0.066 * H, "#d9d9de");
  }
}

function produto(g: Contexto, W: number, H: number): void {
  const y = 0.492 * H;
  const tres = max(7, round(0.2 * H));
  const step = max(7, round(0.16 * H));
  const x = 0.57 * W;
  txtL(g, "3", x, y, tres, "#4486ff", 700, "left", true);
  // The width is measured with the same size, weight and last flag as the drawing; if they differ,
  // STEP no longer follows the 3 at the intended gap.
  const xStep = x + largL(g, "3", tres, 700, true) + 0.035 * H;
  txtL(g, "STEP", xStep, y, step, "#f4f4f6", 700, "left", true);
  const fim = xStep + largL(g, "STEP", step, 700, true);
  txtL(g, "FX-3", fim, y + 0.078 * H, max(6, round(0.066 * H)), "#9b9ca6", 700, "right", true);
}

const RAIO: readonly (readonly [x: number, y: number])[] = [
  [0.25, -0.75],
  [-0.45, 0.12],
  [-0.02, 0.12],
  [-0.25, 0.75],
  [0.45, -0.12],
  [0.02, -0.12],
];

function marca(g: Contexto, W: number, H: number): void {
  const cx = round(0.15 * W);
  const cy = round(0.765 * H);
  const mr = max(3, round(0.06 * H));
  pxAnel(g, cx, cy, mr - max(1, round(0.28 * mr)), mr, "#e8e8ec");
  g.fillStyle = "#ffb21a";
  g.beginPath();
  // On an empty path the first lineTo only sets the start point, and fill closes the outline, so
  // neither moveTo nor closePath is needed.
  for (const [x, y] of RAIO) g.lineTo(cx + x * mr, cy + y * mr);
  g.fill();

  const px = max(7, round(0.11 * H));
  const x = cx + mr + 0.03 * H;
  txtL(g, "FAÍSCA", x, cy + 0.035 * H, px, "#f0f0f3", 700, "left", true);
  if (H < 120) return;
  const sub = "I G N I Ç Ã O";
  const pxSub = max(6, round(0.045 * H));
  // Half the spare width centres the small line under the name; a line wider than the name starts
  // at x instead of sticking out to the left.
  const sobra = largL(g, "FAÍSCA", px, 700, true) - largL(g, sub, pxSub, 600);
  txtL(g, sub, x + max(0, sobra / 2), cy + 0.095 * H, pxSub, "#8d8e98", 600);
}

function teclas(g: Contexto, H: number, { bot, rb }: LayoutTresStep): void {
  for (const { x, y, t } of bot) {
    pxDisco(g, x, y, rb + 1, "#030303");
    pxDisco(g, x, y, rb, "#26272c");
    pxDisco(g, x, y, max(1, rb - 2), "#101113");
    g.fillStyle = "rgba(255,255,255,.22)";
    g.fillRect(x - round(0.4 * rb), y - rb + 1, max(1, round(0.7 * rb)), 1);
    txtL(g, t, x, y + rb + 0.075 * H, 0.062 * H, "#e4e4e8", 700, "center");
  }
}

/** Everything that stands still. */
const _base3 = (W: number, H: number): Tela =>
  arteCache(["3s", W, H, fonteModOk ? 1 : 0].join(":"), () => {
    // The cache key carries fonteModOk, so a picture painted before that flag changes is not
    // reused afterwards.
    const L = _layout3(W, H);
    const [c, g] = novoCanvas(W, H);
    caixa(g, W, H, L);
    soquetes(g, L);
    visor(g, H, L);
    luzesDeEstado(g, H, L);
    produto(g, W, H);
    marca(g, W, H);
    teclas(g, H, L);
    return c;
  });

/** Light round a lamp. */
function _brilho3(g: Contexto, x: number, y: number, r: number, cor: string): void {
  const luz = g.createRadialGradient(x, y, 0, x, y, r);
  luz.addColorStop(0, cor);
  luz.addColorStop(1, "rgba(0,0,0,0)");
  // Adds the glow to what lies below. The mode must go back to source-over, or later solid fills
  // would be added too.
  g.globalCompositeOperation = "lighter";
  g.fillStyle = luz;
  g.fillRect(x - r, y - r, 2 * r, 2 * r);
  g.globalCompositeOperation = "source-over";
}

/** What is lit by the engine speed: bars by their number, and the red lamps. */
export function luzesTresStep({ rpm, rpmLuz = rpm, lim, shift }: LeituraTresStep): {
  barras: number;
  vermelhas: boolean;
} {
  // Within 120 of lim everything lights, judged by rpm and not rpmLuz. Below that, shift = 5500
  // lights bars at 4380, 4630, 4880 and 5130, and the red lamps at 5380.
  if (rpm >= lim - 120) return { barras: 4, vermelhas: true };
  return {
    barras: clamp(Math.floor((rpmLuz - (shift - 1120)) / 250) + 1, 0, 4),
    vermelhas: rpmLuz >= shift - 120,
  };
}

function giro(g: Contexto, X: number, Y: number, L: LayoutTresStep, d: LeituraTresStep): void {
  const { barras, vermelhas } = luzesTresStep(d);
  // Bars light from the highest k downwards: one bar means k >= 3, two mean k >= 2.
  const acesas = L.bars.filter(({ k }) => k >= 4 - barras);
  const y = Y + L.ledY;
  // All glows go down before the solid bars and lamps, since a neighbour's additive light would
  // otherwise bleach their colours.
  for (const { x, h } of acesas) {
    _brilho3(g, X + x + L.bw / 2, Y + L.chao - h / 2, max(4, 1.3 * h), "rgba(60,110,255,.55)");
  }
  if (vermelhas) for (const x of L.reds) _brilho3(g, X + x, y, 2.6 * L.rl, "rgba(255,50,25,.6)");
  for (const { x, h } of acesas) {
    g.fillStyle = "#3f7bff";
    g.fillRect(X + x, Y + L.chao - h, L.bw, h);
    g.fillStyle = "#b4caff";
    g.fillRect(X + x, Y + L.chao - h, L.bw, 1);
  }
  if (!vermelhas) return;
  const { rl } = L;
  for (const x of L.reds) {
    pxDisco(g, X + x, y, rl, "#ff2a1a");
    g.fillStyle = "#ffd2c4";
    g.fillRect(
      X + x - max(1, round(0.45 * rl)),
      y - max(1, round(0.6 * rl)),
      max(1, round(0.6 * rl)),
      max(1, round(0.5 * rl)),
    );
  }
}

function luzDeEstado(g: Contexto, x: number, y: number, r: number): void {
  _brilho3(g, x, y, 3 * r, "rgba(255,50,25,.7)");
  pxDisco(g, x, y, r, "#ff2a1a");
  g.fillStyle = "#ffd2c4";
  g.fillRect(x - 1, y - max(1, r - 1), max(1, r - 1), 1);
}

/** The display: engine speed in hundreds, on two places. */
export const txt3Step = (rpm: number): string => String(clamp(round(max(0, rpm) / 100), 0, 99)).padStart(2);

/** Draws the box at device px (X, Y), as its reading says. */
export function desenhaTresStep(g: Contexto, X: number, Y: number, W: number, H: number, d: LeituraTresStep): void {
  // Flips every 62 ms; a fixed agora freezes it, and 0 gives the lit phase.
  const fase = Math.floor((d.agora ?? performance.now()) / 62) % 2 === 0;
  const L = _layout3(W, H);
  g.drawImage(_base3(W, H), X, Y);
  // At the limiter the dark half of the flash comes from painting nothing: the unlit sockets of
  // the base picture show.
  if (fase || d.rpm < d.lim - 120) giro(g, X, Y, L, d);
  const dig = _dig3(L);
  // Speeds under 950 give a leading space, which digitosAcesos leaves blank: 850 shows as 9 with
  // only the unlit 8 before it.
  digitosAcesos(g, X + dig.x, Y + dig.y, txt3Step(d.rpm), dig.h);
  for (const [estado, y] of [
    [d.pre, L.luz.pre],
    [d.burn, L.luz.burn],
  ] as const) {
    if (estado === 1 || (estado === 2 && fase)) luzDeEstado(g, X + L.luz.x, Y + y, L.luz.r);
  }
}

/** Engine speed shown by the box in the strip. */
let tresVis = 0;

/** Draws the box in the strip; its display follows the engine by one frame's share. */
export function aparelho3Step(g: Contexto, x: number, y: number, w: number, h: number, d: LeituraTresStep): void {
  // Closes 40% of the gap in each call: from 0 towards 5000 it shows 2000, then 3200. The value
  // belongs to the module, so every box drawn through here shares it.
  tresVis += (d.rpm - tresVis) * 0.4;
  // The smoothed speed also decides the limiter test, and drives the bars when rpmLuz is absent.
  _art(g, x, y, (X, Y) => desenhaTresStep(g, X, Y, round(w * K), round(h * K), { ...d, rpm: tresVis }));
}

/** Picture of the box for part lists. */
export const iconeTresStep = (): string =>
  arteCache("ícone do 3-step:" + fonteModOk, () => {
    const [c, g] = novoCanvas(144, 144);
    // Lights one bar, since 4500 lies between 4380 and 4630, and no red lamp; agora keeps the
    // cached picture independent of the clock.
    const leitura: LeituraTresStep = { rpm: 4500, lim: 7000, shift: 5500, pre: 1, burn: 0, agora: 0 };
    desenhaTresStep(g, 2, 18, 140, round(140 / ASP_3STEP), leitura);
    return c.toDataURL();
  });
