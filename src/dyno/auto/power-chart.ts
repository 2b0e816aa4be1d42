/*
 * Paints pulls onto a 2D canvas: drawDyno the whole picture of power, torque and lambda,
 * drawLambda the lambda strip alone in large. Both first work out one set of borders and scales in
 * canvas pixels, and the helpers turn engine speeds and values into positions through it. Nothing
 * is kept between calls, so each call paints from the points it is given. What is painted later
 * lies on top, which is why the grid comes first and the peak labels last. Points carry engine
 * power; the figure at the wheels is that times `ef`.
 */
import type { Contexto } from "../../platform";
import { clamp, fmt1, fmt2 } from "../../core";
import { faixaLam } from "../../save";
import type { E } from "../../sim";
import { COR, LETRA_TELAO } from "./big-screen";
import { bate, kgfm, picoCv, picoT, type PontoDino, pobre } from "./pull-points";
import type { PuxadaAnterior } from "./stored-pulls";

/** Width of the picture for which the sizes below are meant. */
const LARGURA = 640;
const RPM_INI = 1500;
/** Lambda at the top and at the foot of its strip: of petrol, and of a diesel, which always has air to spare. */
const LAM = [0.7, 1.1] as const;
/**
 * Used as it stands, whereas the petrol range is first multiplied by the `k` of the fuel.
 */
const LAM_DIESEL = [1, 2] as const;

const BATENDO = "rgba(224, 67, 58, 0.28)";
const MAGRO = "rgba(240, 200, 49, 0.2)";
const ALVO = "rgba(58, 192, 138, 0.3)";

/** Where everything stands, canvas px. */
interface Grafico {
  g: Contexto;
  /**
   * Canvas px for one unit of the 640 wide picture: 1 at 640 px, 2 at 1280. Sizes, gaps and line
   * widths are multiplied by it.
   */
  F: number;
  L: number;
  R: number;
  T: number;
  B: number;
  /** The lambda strip, and what stands at its ends. */
  S0: number;
  S1: number;
  lam: readonly number[];
  rpmMax: number;
  cvMax: number;
  kgMax: number;
}

/**
 * With L 58, R 578 and rpmMax 6500, 4000 rpm lands at 58 + 2500 / 5000 × 520 = 318. The lower
 * bound of 1 avoids a division by zero when rpmMax equals the start.
 */
const xDe = (q: Grafico, rpm: number): number =>
  q.L + ((rpm - RPM_INI) / Math.max(1, q.rpmMax - RPM_INI)) * (q.R - q.L);
/**
 * Canvas y grows downwards, so 0 cv lies on B and cvMax on T.
 */
const yCv = (q: Grafico, cv: number): number => q.B - (cv / q.cvMax) * (q.B - q.T);
const yKg = (q: Grafico, kg: number): number => q.B - (kg / q.kgMax) * (q.B - q.T);
/**
 * Values off the scale are held at its edge: on a strip from 0.7 to 1.1, 0.9 falls in the middle
 * and 1.3 runs along the foot.
 */
const yLam = ({ S0, S1, lam: [topo, pe] }: Grafico, lam: number): number =>
  S0 + ((clamp(lam, topo, pe) - topo) / (pe - topo)) * (S1 - S0);

/**
 * Keeps the labels few: a top of 168 is split by 50, one of 350 by 100. The limits themselves
 * belong to the smaller step.
 */
const passoCv = (topo: number): number => (topo > 600 ? 200 : topo > 300 ? 100 : 50);
const passoKg = (topo: number): number => (topo > 60 ? 20 : topo > 30 ? 10 : 5);

/**
 * Leaves font, alignment and colour set on the context, and legenda measures with that font
 * afterwards. The vertical baseline is the caller's to set.
 */
function escreve(q: Grafico, t: string, x: number, y: number, px: number, cor: string, lado: CanvasTextAlign): void {
  q.g.font = `${Math.round(px * q.F)}px ${LETRA_TELAO}`;
  q.g.textAlign = lado;
  q.g.fillStyle = cor;
  q.g.fillText(t, x, y);
}

function grade(q: Grafico): void {
  const { g, F, L, R, T, B, S0, S1 } = q;
  g.fillStyle = "#0b111c";
  g.fillRect(L, S0, R - L, S1 - S0);
  for (let rpm = 2000; rpm <= q.rpmMax; rpm += 1000) {
    const x = Math.round(xDe(q, rpm));
    g.fillStyle = COR.linha;
    g.fillRect(x, T, F, B - T);
    g.fillRect(x, S0, F, S1 - S0);
    escreve(q, `${rpm / 1000}k`, x, S1 + 12 * F, 15, COR.texto, "center");
  }
  // Only power draws level lines; torque has just numbers at the right, at heights of its own. Its
  // loop starts one step up, so zero is written once, at the left. A cvMax of 168 gives 0, 50, 100
  // and 150.
  for (let cv = 0; cv < q.cvMax; cv += passoCv(q.cvMax)) {
    const y = Math.round(yCv(q, cv));
    g.fillStyle = COR.linha;
    g.fillRect(L, y, R - L, F);
    escreve(q, String(cv), L - 6 * F, y, 15, COR.roda, "right");
  }
  for (let kg = passoKg(q.kgMax); kg < q.kgMax; kg += passoKg(q.kgMax))
    escreve(q, String(kg), R + 6 * F, yKg(q, kg), 15, COR.torque, "left");
  escreve(q, "cv", L - 6 * F, T - 9 * F, 15, COR.roda, "right");
  escreve(q, "kgfm", R + 6 * F, T - 9 * F, 15, COR.torque, "left");
}

/** The scale of the strip, and the band that a petrol engine aims at, whose name stands clear of the curve. */
function faixaAlvo(q: Grafico, E: E): void {
  const [topo, pe] = q.lam;
  const fmt = E.fuel.k === 1 ? fmt1 : fmt2;
  for (const lam of [topo, (topo + pe) / 2, pe])
    escreve(q, fmt(lam), q.L - 6 * q.F, yLam(q, lam), 13, COR.lambda, "right");
  if (E.diesel) return;
  // The band is scaled by the same `k` as the ends of the strip; without that it would lie beside
  // the curve for a fuel whose `k` isn't 1.
  const alvo = faixaLam(E).verde.map((lam) => lam * E.fuel.k);
  const [y0, y1] = alvo.map((lam) => yLam(q, lam));
  q.g.fillStyle = ALVO;
  // A very narrow band still gets 2 px, so it stays visible.
  q.g.fillRect(q.L, y0, q.R - q.L, Math.max(2, y1 - y0));
  escreve(q, `λ alvo ${alvo.map(fmt2).join("–")}`, q.R - 4 * q.F, q.S0 - 10 * q.F, 14, COR.lambda, "right");
}

interface Traco {
  cor: string;
  larg: number;
  traco?: readonly number[];
  alfa?: number;
}

function curva<P extends { rpm: number }>(
  q: Grafico,
  pts: readonly P[],
  y: (p: P) => number,
  { cor, larg, traco = [], alfa = 1 }: Traco,
): void {
  const { g, F } = q;
  if (!pts.length) return;
  // The dash pattern and the transparency last for this curve only; restore puts back what the
  // context had.
  g.save();
  g.globalAlpha = alfa;
  g.strokeStyle = cor;
  g.lineWidth = larg * F;
  g.lineJoin = "round";
  g.setLineDash(traco.map((v) => v * F));
  g.beginPath();
  // The first lineTo on an empty path just sets the starting point, so no moveTo is needed.
  for (const p of pts) g.lineTo(xDe(q, p.rpm), y(p));
  g.stroke();
  g.restore();
}

/** Marks where the engine knocks, and where it is lean. */
function perigos(q: Grafico, pts: readonly PontoDino[]): void {
  const { g, F, T, B } = q;
  for (const p of pts) {
    if (!bate(p) && !pobre(p)) continue;
    // A point that both knocks and is lean gets the colour for knocking. The stripes are
    // translucent, so where close points overlap the colour grows stronger.
    g.fillStyle = bate(p) ? BATENDO : MAGRO;
    g.fillRect(xDe(q, p.rpm) - 4 * F, T, 8 * F, B - T);
  }
}

interface Caixa {
  x: number;
  y: number;
  w: number;
  h: number;
}

const cobre = (a: Caixa, b: Caixa): boolean => a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h;

/** The name of a peak in a box over its dot, or under it where the other peak's box is in the way. */
function etiqueta(q: Grafico, t: string, x: number, y: number, cor: string, outra?: Caixa): Caixa {
  const { g, F, L, R, T } = q;
  // The size must equal the 16 given to escreve below, or the box won't fit its text.
  g.font = `${Math.round(16 * F)}px ${LETRA_TELAO}`;
  const w = g.measureText(t).width + 12 * F;
  const h = 19 * F;
  // The box is kept between the sides of the plot and at most 8 units above its top, so near an
  // edge it is no longer centred on its dot.
  const c = { x: clamp(x - w / 2, L, R - w), y: Math.max(T - 8 * F, y - h - 9 * F), w, h };
  // Goes under the dot or 3 units under the other box, whichever is lower. With F 1, a dot at y
  // 100 has its box at 72; if that hits a box from 70 to 89, it moves to 109.
  if (outra && cobre(c, outra)) c.y = Math.max(y + 9 * F, outra.y + outra.h + 3 * F);
  g.fillStyle = COR.fundo;
  g.fillRect(c.x, c.y, w, h);
  g.strokeStyle = cor;
  g.lineWidth = 1.5 * F;
  g.strokeRect(c.x, c.y, w, h);
  escreve(q, t, c.x + w / 2, c.y + h / 2 + F, 16, cor, "center");
  g.fillStyle = COR.claro;
  g.fillRect(x - 3 * F, y - 3 * F, 6 * F, 6 * F);
  return c;
}

function legenda(q: Grafico, comAnterior: boolean): void {
  const { g, F } = q;
  const itens: [nome: string, cor: string, traco: number[]][] = [
    ["Na roda", COR.roda, []],
    ["No motor", COR.roda, [4, 3]],
    ["Torque", COR.torque, []],
    ["Lambda", COR.lambda, [4, 3]],
    ...(comAnterior ? [["Anterior", COR.claro, [4, 3]] as [string, string, number[]]] : []),
  ];
  let x = q.L + 8 * F;
  const y = 9 * F;
  for (const [nome, cor, traco] of itens) {
    g.strokeStyle = cor;
    g.lineWidth = 2.5 * F;
    g.setLineDash(traco.map((v) => v * F));
    g.beginPath();
    g.moveTo(x, y);
    g.lineTo(x + 16 * F, y);
    g.stroke();
    // Back to a solid line, or the frames of the peak labels, stroked after the legend, would come
    // out dashed.
    g.setLineDash([]);
    escreve(q, nome, x + 20 * F, y, 15, COR.claro, "left");
    // 20 units to the text and 12 behind it, plus the width of the name in the font that escreve
    // has just set.
    x += 32 * F + g.measureText(nome).width;
  }
}

/** Lambda and knocking alone, across the lower half of a screen that is a hand wide: rich at the top, lean at the foot. */
export function drawLambda(cv: HTMLCanvasElement, pts: readonly PontoDino[], E: E): void {
  const g = cv.getContext("2d");
  if (!g || !pts.length) return;
  const { width: W, height: H } = cv;
  const [S0, S1] = [0.52 * H, 0.94 * H];
  // The plot and the strip share one area here, so the marks for knocking fill the strip. F is
  // fixed at 3 and doesn't follow the canvas width; cvMax and kgMax play no part, since neither
  // power nor torque is drawn.
  const q: Grafico = {
    ...{ g, F: 3, L: 0.17 * W, R: 0.96 * W, T: S0, B: S1, S0, S1 },
    lam: E.diesel ? LAM_DIESEL : LAM.map((lam) => lam * E.fuel.k),
    rpmMax: pts[pts.length - 1].rpm,
    ...{ cvMax: 1, kgMax: 1 },
  };
  g.fillStyle = COR.grade;
  g.fillRect(q.L, S0, q.R - q.L, S1 - S0);
  if (!E.diesel) {
    const [y0, y1] = faixaLam(E).verde.map((lam) => yLam(q, lam * E.fuel.k));
    g.fillStyle = ALVO;
    g.fillRect(q.L, y0, q.R - q.L, y1 - y0);
  }
  perigos(q, pts);
  curva(q, pts, (p) => yLam(q, p.lam), { cor: COR.lambda, larg: 3 });
  escreve(q, "rico", q.L - 14, S0 + 18, 14, COR.texto, "right");
  escreve(q, "pobre", q.L - 14, S1 - 18, 14, COR.texto, "right");
}

/** Power, torque and lambda of a pull up to an engine speed, with earlier pulls dashed behind it. */
export function drawDyno(
  cv: HTMLCanvasElement,
  pts: readonly PontoDino[],
  upto: number,
  antes: readonly PuxadaAnterior[],
  E: E,
  ef: number,
): void {
  const g = cv.getContext("2d");
  if (!g || !pts.length) return;
  const { width: W, height: H } = cv;
  const F = W / LARGURA;
  // Earlier pulls count towards the top of the scale, so a stronger one behind the present curve
  // still fits.
  const cvs = [...pts, ...antes.flatMap((h) => h.pts)].map((p) => p.cv);
  const B = Math.round(0.7 * H);
  const q: Grafico = {
    ...{ g, F, L: 58 * F, R: W - 62 * F, T: 30 * F, B, S0: B + 26 * F, S1: H - 26 * F },
    lam: E.diesel ? LAM_DIESEL : LAM.map((lam) => lam * E.fuel.k),
    rpmMax: Math.max(pts[pts.length - 1].rpm, ...antes.map((h) => h.pts[h.pts.length - 1].rpm)),
    cvMax: Math.max(100, ...cvs) * 1.12,
    kgMax: Math.max(10, kgfm(picoT(pts))) * 1.18,
  };
  g.setLineDash([]);
  g.fillStyle = COR.fundo;
  g.fillRect(0, 0, W, H);
  g.textBaseline = "middle";
  grade(q);
  faixaAlvo(q, E);

  // Only the curves are cut at `upto`; the scales above come from all points, so the axes stand
  // still while a pull is being drawn.
  const vistos = pts.filter((p) => p.rpm <= upto);
  const naRoda = (p: { cv: number }): number => yCv(q, p.cv * ef);
  // Painted from the last entry to the first, so the first, which is also the strongest in colour,
  // ends up on top.
  for (const [i, h] of [...antes.entries()].reverse())
    curva(q, h.pts, naRoda, { cor: COR.claro, larg: 2, traco: [6, 5], alfa: i ? 0.35 : 0.75 });
  perigos(q, vistos);
  curva(q, vistos, (p) => yKg(q, kgfm(p)), { cor: COR.torque, larg: 2.5 });
  curva(q, vistos, (p) => yCv(q, p.cv), { cor: COR.roda, larg: 2, traco: [5, 4], alfa: 0.55 });
  curva(q, vistos, naRoda, { cor: COR.roda, larg: 4 });
  curva(q, vistos, (p) => yLam(q, p.lam), { cor: COR.lambda, larg: 2.5, traco: [3, 3] });
  // Left out when every point has a duty of 0. Otherwise 0 to 1 spans the full height of the plot,
  // and more than 1 stays at the top.
  if (vistos.some((p) => p.duty > 0))
    curva(q, vistos, (p) => q.B - clamp(p.duty, 0, 1) * (q.B - q.T), { cor: "#b48cff", larg: 1.5, alfa: 0.4 });

  const ultimo = vistos[vistos.length - 1];
  // There is no last point while `upto` is still below the first one.
  if (ultimo) {
    g.fillStyle = COR.claro;
    g.fillRect(xDe(q, ultimo.rpm) - 3 * F, naRoda(ultimo) - 3 * F, 6 * F, 6 * F);
  }
  legenda(q, antes.length > 0);
  // The peaks are named only once every point is on show, so a pull in progress doesn't give its
  // result away.
  if (vistos.length < pts.length) return;
  const [pk, pt] = [picoCv(pts), picoT(pts)];
  // Torque is labelled first and its box handed on, so it is the power label that gives way when
  // the two collide.
  const torque = etiqueta(q, `${fmt1(kgfm(pt))} kgfm @ ${pt.rpm}`, xDe(q, pt.rpm), yKg(q, kgfm(pt)), COR.torque);
  etiqueta(q, `${Math.round(pk.cv * ef)} cv na roda @ ${pk.rpm}`, xDe(q, pk.rpm), naRoda(pk), COR.roda, torque);
}
