/*
 * Draws the round instruments: two tachometers, a speedometer and a boost gauge. Each asks
 * `faceRelogio` for a face, draws it, and lays the needle over it, with the value clamped to the
 * scale; lamps, readouts and the cut warning are placed from the face's centre. The big tachometer
 * alone keeps state, the smoothed needle value in `tachVis`, which moves on with every call.
 */
import { clamp } from "../../core";
import { type Contexto, OPC } from "../../platform";
import { desenhaFace, type Face, type Faixa, faceRelogio, ponteiro } from "./dial-face";
import { pxCaixa, pxDisco, pxLinha } from "./primitives";
import { pisca, shiftCanhao } from "./shift-light";
import { pxText } from "./text";

/** Top of a tachometer's scale. */
export const topoGiros = (lim: number): number => Math.ceil((lim + 800) / 1000) * 1000;

/**
 * The red band reaches the top of the scale, which lies at least 800 above the limit: 7200 gives
 * 8000, but 7300 gives 9000.
 */
const faixasGiros = (lim: number, shift: number, vermelho: string): Faixa[] => [
  [shift, lim, "#e0b02a"],
  [lim, topoGiros(lim), vermelho],
];

function avisoCorte(g: Contexto, cx: number, topo: number, fundo: string, borda: string, cor: string): void {
  pxCaixa(g, cx - 14, topo, 28, 11, fundo, borda);
  pxText(g, "CORTE", cx, topo + 3, cor, 1, "center");
}

/** Shift lamp on an arm: lit from the shift point, blinking just under the limit. */
function lampadaShift(g: Contexto, cx: number, topo: number, r: number, rpm: number, lim: number, shift: number): void {
  const x = cx + Math.round(0.78 * r);
  const y = topo + 9;
  // With shift 6500 and limit 7000 the lamp burns steadily from 6500 and follows `pisca` from 6950
  // on.
  const acesa = rpm >= shift && (rpm < lim - 50 || pisca(60));
  pxLinha(g, cx + 0.5 * r, topo + 10, x, y, "#2a2d36", 3);
  pxDisco(g, x, y, 9, "#2a2d36");
  pxDisco(g, x, y, 7, acesa ? "#ff3b1e" : "#4a1410");
  if (!acesa) return;
  pxDisco(g, x, y, 4, "#ff8a5a");
  g.fillStyle = "#fff3e0";
  g.fillRect(x - 2, y - 2, 2, 2);
  // The halo is a translucent square laid over the finished lamp, so it tints the lamp as well as
  // its surroundings.
  g.fillStyle = "rgba(255,80,40,.25)";
  g.fillRect(x - 14, y - 13, 28, 26);
}

export function contaGiros(
  g: Contexto,
  x: number,
  y: number,
  r: number,
  rpm: number,
  lim: number,
  shift: number,
  corte: boolean,
): void {
  const topo = topoGiros(lim);
  const f = faceRelogio("rpm", r, topo, 1000, "RPM X1000", faixasGiros(lim, shift, "#c8313a"), 1000);
  desenhaFace(g, f, x, y);
  lampadaShift(g, x + f.cx, y, r, rpm, lim, shift);
  // This needle takes the engine speed directly, without the smoothing of `monsterTach`.
  ponteiro(g, f, x, y, clamp(rpm, 0, topo), r, "#ff6a2a");
  if (corte) avisoCorte(g, x + f.cx, y + f.cy - Math.round(0.45 * r), "#3a1606", "#e0b02a", "#e0b02a");
}

/** `v` is the speed in the player's unit. */
export function velocimetro(g: Contexto, x: number, y: number, r: number, v: number): void {
  const mph = OPC.unidade === "mph";
  // Top and step change together so that the step divides the scale evenly: 180 by 60, 280 by 70.
  const max = mph ? 180 : 280;
  const f = faceRelogio("vel" + OPC.unidade, r, max, mph ? 60 : 70, mph ? "MPH" : "KM/H", null, 1, 0, {
    fonte: 1,
    rotY: -0.42,
  });
  desenhaFace(g, f, x, y);
  ponteiro(g, f, x, y, clamp(v, 0, max), r, "#f2f2f2");
  const cx = x + f.cx;
  const topo = y + f.cy + Math.round(0.48 * r);
  pxCaixa(g, cx - 13, topo, 26, 11, "#05070b", "#2a2d36");
  // The number is not clamped: at 300 km/h the needle rests at 280 while the window reads 300.
  // Padding to three characters keeps shorter numbers from shifting.
  pxText(g, String(Math.round(v)).padStart(3), cx, topo + 3, "#9cff9c", 1, "center");
}

const FAIXAS_BOOST: readonly Faixa[] = [
  [-0.6, 0, "#2f6fd0"],
  [1.8, 2.5, "#c8313a"],
];

export function manometro(g: Contexto, x: number, y: number, r: number, bar: number): void {
  // The scale's ends, -0.5 and 2.5, must match the clamp of the needle below.
  const f = faceRelogio("boost", r, 2.5, 0.5, "BAR", FAIXAS_BOOST, 1, -0.5);
  desenhaFace(g, f, x, y);
  ponteiro(g, f, x, y, clamp(bar, -0.5, 2.5), r, "#ff6a2a");
}

/** What the needle of the big tachometer shows. */
export let tachVis = 0;

function janelaMarcha(g: Contexto, f: Face, x: number, y: number, r: number, marcha: string): void {
  const cx = x + f.cx;
  const topo = y + f.cy + Math.round(0.34 * r);
  pxCaixa(g, cx - 12, topo, 24, 26, "#050506", "#3a3a40");
  pxText(g, marcha, cx, topo + 6, "#ffffff", 3, "center");
}

/** The big tachometer with its shift light and gear window. */
export function monsterTach(
  g: Contexto,
  x: number,
  y: number,
  r: number,
  rpm: number,
  lim: number,
  shift: number,
  corte: boolean,
  marcha: string | number,
): void {
  // An idling engine never holds its needle still.
  const alvo = rpm < 1600 ? rpm + (Math.random() * 2 - 1) * 70 : rpm;
  // The needle covers 55% of the gap when rising and 25% when falling: from 2000 towards 4000 it
  // reaches 3100, from 4000 towards 2000 only 3500. The step counts calls, not time, so a second
  // call in the same frame would hurry it.
  tachVis += (alvo - tachVis) * (alvo > tachVis ? 0.55 : 0.25);

  const topo = topoGiros(lim);
  const faixas = faixasGiros(lim, shift, "#ff0000");
  const f = faceRelogio("mtach", r, topo, 1000, "RPM X1000", faixas, 1000, 0, { fonte: 3 });
  desenhaFace(g, f, x, y);
  // Drawn before the needle, which may therefore sweep across the gear window.
  janelaMarcha(g, f, x, y, r, String(marcha));
  ponteiro(g, f, x, y, clamp(tachVis, 0, topo), r, "#ff6a1a", true);
  if (corte) avisoCorte(g, x + f.cx, y + f.cy - Math.round(0.62 * r), "#3a0000", "#ff0000", "#ff4040");
  // The shift light gets the true `rpm`, not `tachVis`, so it does not lag behind with the needle.
  shiftCanhao(g, x + f.cx, y + f.cy - r - 1, rpm, shift, lim);
}
