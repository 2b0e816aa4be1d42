/*
 * Draws the frame, seat, steering, engine and cage that appear when a one-piece body is lifted.
 * quadroDe first turns the car's wheels, ground line and driver anchors into one set of points,
 * and the drawing steps read only from that set, so they stay aligned when a car's proportions
 * differ. The steps paint over one another in the order of their calls, with the cage over seat
 * and engine and the hinge on top. The engine is a scaled crop of the dragster's own layer.
 */
import type { ArteDoCarro } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, K } from "../../platform";
import { pxDisco, pxLinha } from "../../shell";
import { dadosVisuais } from "../anchors";
import { dadosDrg } from "../art-records";
import { tonsGaiola } from "../cabin/cage-colours";
import { camadaMotorDrg } from "./dragster-engine";
import { dobradicaFunnyCar, FC_ABRE } from "./funny-car";
import type { Ponto } from "../measure/silhouette";
import { pxA, rgbHexP } from "../drawing/primitives";

// The tube chassis that shows while a one-piece body stands open. Lengths in art pixels.

const CONTORNO = "#0e0d12";

/** Size of the engine against the dragster's, and its gap behind the front axle. */
const FC_MOTOR = { esc: 0.66, frente: 14 };
/** The dragster lends its engine. */
const DRAGSTER = "flecha";

/** Points that the frame runs through. */
interface Quadro {
  g: Contexto;
  tubo: string;
  brilho: string;
  sombra: string;
  /**
   * Rear wheel centre and radius, then the front wheel's x and radius, all in art pixels.
   */
  xr: number;
  cy: number;
  Rr: number;
  xf: number;
  Rf: number;
  /** Lower and upper rail; tail and nose. */
  yB: number;
  yU: number;
  xT: number;
  xN: number;
  /** Cage: rear post, front end and height of the roof, dashboard post. */
  xa: number;
  xb: number;
  yT: number;
  xp: number;
  yP: number;
  /** Driver's head, steering wheel, driver scale. */
  hy: number;
  vx: number;
  vy: number;
  e: number;
}

function quadroDe(g: Contexto, id: string, b: Build, meta: ArteDoCarro): Quadro | null {
  const dados = dadosVisuais(id);
  if (!dados) return null;
  // Wheels come in scene units, so K brings them to art pixels. The rear wheel must be first in
  // the list and the front one second.
  const [tras, frente] = meta.wheels.map(({ cx, cy, r }) => ({ cx: cx * K, cy: cy * K, r: r * K }));
  const [hx, hy] = dados.piloto;
  // Without seat data the driver's scale is 0.8 and the steering wheel sits 18 pixels right of the
  // head and 16 below it.
  const e = dados.assento?.e ?? 0.8;
  const [vx, vy] = dados.assento?.vol ?? [hx + 18, hy + 16];
  // The whole frame takes the cage's colour if the build has one, and plain greys otherwise.
  const tons = b.corGaiola ? tonsGaiola(b, false) : null;
  return {
    g,
    tubo: tons ? rgbHexP(tons.cor) : "#4c4c55",
    brilho: tons ? rgbHexP(tons.luz) : "#74747e",
    sombra: tons ? rgbHexP(tons.sombra) : "#33333b",
    xr: tras.cx,
    cy: tras.cy,
    Rr: tras.r,
    xf: frente.cx,
    Rf: frente.r,
    yB: meta.ground * K - 16,
    yU: Math.round(tras.cy) - 8,
    xT: tras.cx - tras.r - 34,
    xN: frente.cx + frente.r + 26,
    xa: hx - 34,
    xb: hx + 30,
    yT: Math.round(hy - 26 * e),
    xp: hx + 52,
    yP: Math.round(hy + 46 * e),
    hy,
    vx,
    vy,
    e,
  };
}

/**
 * Four lines make a round tube: outline, shadow, colour one pixel up, and a highlight near the
 * upper edge. For w = 8 the highlight is 3 pixels up. For w = 4 it lies exactly on the colour line
 * and covers it.
 */
function tubo({ g, tubo: cor, brilho, sombra }: Quadro, [x0, y0]: Ponto, [x1, y1]: Ponto, w = 6): void {
  pxLinha(g, x0, y0, x1, y1, CONTORNO, w + 4);
  pxLinha(g, x0, y0, x1, y1, sombra, w);
  pxLinha(g, x0, y0 - 1, x1, y1 - 1, cor, w - 2);
  const sobe = Math.floor(w / 2) - 1;
  pxLinha(g, x0, y0 - sobe, x1, y1 - sobe, brilho, 2);
}

function caixa(g: Contexto, x: number, y: number, w: number, h: number, cor: string, luz?: string): void {
  pxA(g, x - 2, y - 2, w + 4, h + 4, CONTORNO);
  pxA(g, x, y, w, h, cor);
  if (luz) pxA(g, x, y, w, Math.max(2, Math.floor(h / 4)), luz);
}

/**
 * The lower rail runs from tail to nose. The upper one stops at the cage's rear post, and from the
 * dashboard post a sloping tube carries on to the nose; the thinner tubes tie these together.
 */
function longarinas(q: Quadro): void {
  const { xr, Rr, xf, Rf, yB, yU, xT, xN, xa, yT, xp, yP } = q;
  const meio = xr + 0.55 * Rr;
  tubo(q, [xT, yB], [xN, yB + 2], 8);
  tubo(q, [xT + 6, yU], [xa, yU - 4]);
  tubo(q, [xp, yP], [xN - 6, yB - 30]);
  for (const x of [xT + 10, meio]) tubo(q, [x, yB], [x + 14, yU], 4);
  tubo(q, [xT + 24, yU], [meio, yB], 4);
  tubo(q, [xa, yT], [xr - 6, yU - 2], 5);
  tubo(q, [xN - 6, yB - 30], [xN - 6, yB], 5);
  tubo(q, [xf - 0.4 * Rf, yB], [xf + 8, yB - 34], 4);
}

/** Battery box in the nose with the switch that cuts it off, and the rear axle's hub. */
function caixaEEixo({ g, xN, yB, xr, cy }: Quadro): void {
  caixa(g, xN - 42, yB - 56, 30, 24, "#8a8f98", "#c2c6ce");
  pxA(g, xN - 32, yB - 62, 8, 6, CONTORNO);
  pxA(g, xN - 30, yB - 60, 4, 4, "#c8201a");
  pxDisco(g, Math.round(xr), Math.round(cy), 13, CONTORNO);
  pxDisco(g, Math.round(xr), Math.round(cy), 10, "#33333b");
}

function banco({ g, xa, yB, hy, e }: Quadro): void {
  const yS = yB - 6;
  const xS = xa + 6;
  // The seat back starts a little above the head's anchor and its height follows the driver's
  // scale, while the cushion keeps a fixed size on the lower rail.
  const ys = Math.round(hy - 10 * e);
  pxA(g, xS - 2, ys - 2, 16, yS - ys + 4, CONTORNO);
  pxA(g, xS, ys, 12, yS - ys, "#22222a");
  pxA(g, xS, ys, 4, yS - ys, "#3d3d47");
  pxA(g, xS - 2, yS - 12, 44, 14, CONTORNO);
  pxA(g, xS, yS - 10, 40, 10, "#22222a");
  pxA(g, xS, yS - 10, 40, 3, "#3d3d47");
}

function direcao({ g, xp, yP, vx, vy }: Quadro): void {
  pxLinha(g, xp - 2, yP + 4, vx + 2, vy + 2, CONTORNO, 7);
  pxLinha(g, xp - 2, yP + 4, vx + 2, vy + 2, "#5c5c66", 3);
  // The steering wheel is seen from the side, so it is a short, slightly tilted bar centred on
  // (vx, vy).
  pxLinha(g, vx - 4, vy - 12, vx + 4, vy + 12, CONTORNO, 8);
  pxLinha(g, vx - 4, vy - 12, vx + 4, vy + 12, "#2a2a31", 4);
  pxA(g, vx - 3, vy - 12, 2, 6, "#8a8f98");
}

function motor({ g, xf, yB }: Quadro, b: Build): void {
  const d = dadosDrg(DRAGSTER);
  // Dividing by the dragster's own art scale keeps the engine the same size whatever resolution
  // that art has. With `escala` 1.5, k is 0.44 and an engine 300 wide comes out 132 wide.
  const k = FC_MOTOR.esc / (d?.escala ?? 1);
  const mw = d ? Math.round(d.motor.w * k) : 150;
  const mh = d ? Math.round(d.motor.h * k) : 140;
  const x1 = Math.round(xf - FC_MOTOR.frente);
  const x0 = x1 - mw;
  // The mounts come before the engine so that it covers their tops. They are drawn even while its
  // art loads or when the build has none, with 150 by 140 as the size if there is no dragster
  // data.
  for (const x of [x0 + Math.round(0.36 * mw), x1 - Math.round(0.14 * mw)]) {
    caixa(g, x, yB - 44, 6, 44, "#8a8f98", "#c2c6ce");
    caixa(g, x - 8, yB - 12, 22, 8, "#33333b");
  }
  // No tyre stands before it here.
  const camada = d && camadaMotorDrg(DRAGSTER, b, 0.01);
  // The radius passed above is 0.01 and not 0, because camadaMotorDrg takes 0 as not given and
  // would cut out the dragster's own rear tyre.
  if (!camada) return;
  const { x, y, w, h } = d.motor;
  g.imageSmoothingEnabled = false;
  // The layer is as large as the dragster's whole art, so only the engine's rectangle is copied.
  // Its right edge lands at x1 and its bottom 6 pixels below the lower rail's line.
  g.drawImage(camada, x, y, w, h, x0, yB + 6 - mh, mw, mh);
}

function gaiola(q: Quadro): void {
  const { yB, xa, xb, yT, xp, yP } = q;
  tubo(q, [xa, yB], [xa, yT], 7);
  tubo(q, [xa, yT], [xb, yT + 2], 7);
  tubo(q, [xb, yT + 2], [xp, yP], 7);
  tubo(q, [xp, yP], [xp + 8, yB]);
  tubo(q, [xa, yB - 2], [xb, yT + 6], 4);
  tubo(q, [xa, Math.round((yT + yB) / 2)], [xp + 2, yP + 10], 4);
}

/** The rod that holds the body up, from the frame to the body's inside. */
function vareta({ g, xf, xb, yB, yU }: Quadro, [px, py]: Ponto, aberta: number): void {
  // The rod's upper end is a point fixed to the body, turned about the hinge by the opening angle.
  // Canvas y grows downwards, so these signs lift what lies ahead of the hinge. Fully open, a
  // point 200 ahead and 40 above it moves to about 163 ahead and 123 above.
  const th = FC_ABRE * aberta;
  const [dx, dy] = [xf - 40 - px, yU - 30 - py];
  const tx = Math.round(px + dx * Math.cos(th) + dy * Math.sin(th));
  const ty = Math.round(py - dx * Math.sin(th) + dy * Math.cos(th));
  pxLinha(g, xb + 60, yB - 26, tx, ty, CONTORNO, 5);
  pxLinha(g, xb + 60, yB - 26, tx, ty, "#b9bdc6", 2);
  pxDisco(g, tx, ty, 3, CONTORNO);
}

/** Draws the chassis under a body that is open by `aberta`, 0..1; the art's corner is at the origin. */
export function chassiFunnyCar(g: Contexto, id: string, b: Build, meta: ArteDoCarro, aberta: number): void {
  const q = quadroDe(g, id, b, meta);
  if (!q) return;
  longarinas(q);
  caixaEEixo(q);
  banco(q);
  direcao(q);
  motor(q, b);
  gaiola(q);
  const [px, py] = dobradicaFunnyCar(id, meta);
  // A body that is almost shut gets no rod, but the hinge pin below is drawn at every opening.
  if (aberta > 0.05) vareta(q, [px, py], aberta);
  pxDisco(g, Math.round(px), Math.round(py), 6, CONTORNO);
  pxDisco(g, Math.round(px), Math.round(py), 4, "#c8ccd4");
  pxA(g, px - 1, py - 1, 2, 2, CONTORNO);
}
