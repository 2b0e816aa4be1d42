import { clamp } from "../core";
import { type Contexto, K, type Tela } from "../platform";
import {
  A0,
  A1,
  aroDoRelogio,
  type Face,
  faceGuardada,
  numeroNoRaio,
  pisca,
  pxAnel,
  pxDisco,
  pxLarg,
  pxLinha,
  pxText,
  raio,
  telaDeFace,
} from "../shell";
import { arteCache } from "./art-cache";
import { _art, novoCanvas } from "./device-pixels";

const { PI } = Math;

export const CARCARA = { acesa: "#ffa000", apagada: "#5a3206", ponteiro: "#ff6a1a" };

/** Needle of the big tachometer: rpm shown, and the peak that it shows until a moment (ms of the page's clock). */
export const giroVis = { v: 0, picoAte: 0, pico: 0 };

/** Highest rpm of each car's last run, while the page is open. */
export const PICO_GIRO = new Map<string, number>();

/** Makes the needle climb to `rpm` and stay there. */
export function mostraPicoGiro(rpm: number, ms = 0): void {
  giroVis.pico = rpm;
  giroVis.picoAte = performance.now() + (ms || 2000);
}

/** Where the instrument stands, scene units: corner of its face, radius, side, shift lamp. */
export interface LugarCarcara {
  x: number;
  y: number;
  r: number;
  tam: number;
  /** Height of a desk stand under the face. */
  pe?: number;
  /** `halo`: how far its light reaches, in its radii. */
  luz: { x: number; y: number; r: number; halo?: number };
}

export interface LeituraGiro {
  rpm: number;
  /** Engine speed that the shift lamp follows. */
  rpmLuz?: number;
  lim: number;
  shift: number;
  /** End of the scale. */
  max: number;
}

export interface EstadoCarcara {
  /** 0 off, 1 shift, 2 limiter; whether the lamp is lit in this frame; rpm shown. */
  est: 0 | 1 | 2;
  acesa: boolean;
  v: number;
  max: number;
  /** Where the yellow and the red band start. */
  amar: number;
  verm: number;
  /** Centre of the dial, scene units. */
  cx: number;
  cy: number;
}

/** What a shift lamp says: 0 nothing, 1 shift, 2 limiter. */
export function luzTrocaCarcara(d: Pick<LeituraGiro, "rpm" | "rpmLuz" | "lim" | "shift">): 0 | 1 | 2 {
  if (d.rpm >= d.lim - 120) return 2;
  return (d.rpmLuz ?? d.rpm) >= d.shift - 120 ? 1 : 0;
}

export interface FaceCarcara extends Face {
  max: number;
  amar: number;
  verm: number;
}

/** Marks of the scale: length in radii, width and colour. */
function marcas(g: Contexto, c: number, R: number, f: Pick<FaceCarcara, "max" | "ang">): void {
  const finura = R < 44 ? 1000 : R < 60 ? 500 : 250;
  for (let v = 0; v <= f.max; v += finura) {
    const maior = v % 1000 === 0;
    const L = Math.round((maior ? 0.2 : v % 500 === 0 ? 0.13 : 0.08) * R);
    raio(g, c, c, f.ang(v), R - L - 2, R - 3, maior ? "#f4f4f4" : "#a4a8b2", maior ? (R >= 44 ? 3 : 2) : 1);
  }
}

/** The bitmap font has no accents: Carcará gets its own. */
function marca(g: Contexto, c: number, topo: number, e: number): void {
  const cor = "#f2a51c";
  pxText(g, "CARCARA", c, topo, cor, e, "center");
  const xa = Math.round(c + pxLarg("CARCARA", e) / 2) - 2 * e;
  g.fillStyle = cor;
  g.fillRect(xa, topo - 2 * e, e, e);
  g.fillRect(xa - e, topo - e, e, e);
}

function letreiro(g: Contexto, c: number, R: number, pequeno: boolean): void {
  // Large letters need more room than the large numbers of the scale leave at first.
  const grande = R >= 80 ? 2 : 1;
  if (R >= 30) marca(g, c, c - Math.round(R * (pequeno ? 0.42 : 0.36)) - 2 * grande, grande);
  const e = R >= 70 ? 2 : 1;
  // Between the first and the last number of the smallest faces there is no room.
  const y = c + Math.round((R < 34 ? 0.5 : 0.36) * R);
  pxText(g, "RPM", c, y, "#d8dae0", e, "center");
  if (!pequeno) pxText(g, "X1000", c, y + (e === 2 ? 13 : 7), "#8d919c", 1, "center");
}

/** The face for a radius, a full scale and the starts of the yellow and red bands. */
export function faceCarcara(r: number, max: number, amar: number, verm: number): FaceCarcara {
  const inicio = (v: number): number => Math.round(clamp(v, 0, max) / 50) * 50;
  const [deAmar, deVerm] = [inicio(amar), inicio(verm)];
  return faceGuardada(["carcara", r, max, deAmar, deVerm].join(":"), () => {
    const { tela, g, c, R } = telaDeFace(r);
    const ang = (v: number): number => A0 + clamp(v / max, -0.012, 1.02) * (A1 - A0);
    const pequeno = R < 44;

    aroDoRelogio(g, c, R);
    pxDisco(g, c, c, R, "#0b0b0e");
    pxAnel(g, c, c, R - 2, R, "#050506", 1.05 * PI, 1.95 * PI);
    const dentro = R - Math.max(3, Math.round(0.09 * R)) - 2;
    if (deVerm > deAmar) pxAnel(g, c, c, dentro, R - 3, "#e0b02a", ang(deAmar), ang(deVerm));
    if (max > deVerm) pxAnel(g, c, c, dentro, R - 3, "#e02626", ang(deVerm), ang(max));

    marcas(g, c, R, { max, ang });
    const rn = R - Math.round(0.2 * R) - 4;
    for (let v = 0; v <= max; v += pequeno ? 2000 : 1000) {
      numeroNoRaio(g, c, ang(v), rn, v / 1000, R >= 64 ? 2 : 1, "#f6f6f6");
    }
    letreiro(g, c, R, pequeno);
    return { c: tela, cx: r + 4, cy: r + 4, ang, Q: K, max, amar: deAmar, verm: deVerm };
  });
}

/** Stem and foot that hold the instrument on a desk; T is the side of the face, `alto` the stand's height. */
function pedestal(g: Contexto, X: number, Y: number, T: number, alto: number): void {
  const cx = X + Math.round(T / 2);
  const wp = Math.round(0.4 * T);
  const haste = Math.round(0.44 * wp);
  const xh = cx - Math.round(haste / 2);
  const topo = Y + T - 6;
  const base = Y + T + alto;
  const caixa = (cor: string, x: number, y: number, w: number, h: number): void => {
    g.fillStyle = cor;
    g.fillRect(x, y, w, h);
  };
  caixa("#040405", xh - 1, topo, haste + 2, base - topo);
  caixa("#3a3c44", xh, topo, haste, base - topo);
  caixa("#5c5f69", xh + 2, topo, 2, base - topo);
  const xp = cx - Math.round(wp / 2);
  caixa("#040405", xp - 1, base - 5, wp + 2, 6);
  caixa("#1b1c21", xp, base - 4, wp, 4);
  caixa("#4a4d56", xp + 2, base - 4, wp - 4, 1);
  for (const lado of [-1, 1]) {
    const x = cx + lado * Math.round(0.36 * wp);
    caixa("#000", x - 1, base - 3, 3, 2);
    caixa("#8a8e99", x, base - 3, 1, 1);
  }
}

const raioLente = (lr: number): number => Math.max(2, lr - Math.max(2, Math.round(0.28 * lr)));

/** The housing of the shift lamp with its lens off. */
function lampada(g: Contexto, x: number, y: number, lr: number): void {
  const fu = Math.max(2, Math.round(0.45 * lr));
  pxDisco(g, x - fu, y - Math.round(0.6 * fu), lr, "#040405");
  pxDisco(g, x - fu, y - Math.round(0.6 * fu), lr - 2, "#15161a");
  pxDisco(g, x, y, lr + 2, "#040405");
  pxDisco(g, x, y, lr, "#1b1c21");
  pxAnel(g, x, y, lr - 1, lr, "#3a3c44");
  pxAnel(g, x, y, lr - 1, lr, "#6a6d78", PI, 1.6 * PI);
  const lente = raioLente(lr);
  pxDisco(g, x, y, lente, CARCARA.apagada);
  pxAnel(g, x, y, lente - 1, lente - 1, "#3a2004", PI, 1.9 * PI);
  const lado = Math.max(1, Math.round(0.25 * lr));
  const d = Math.round(0.35 * lr);
  g.fillStyle = "#8a5a1a";
  g.fillRect(x - d, y - d, lado, lado);
}

function braco(g: Contexto, cx: number, cy: number, R: number, lx: number, ly: number, lr: number): void {
  const a = Math.atan2(ly - cy, lx - cx);
  const bx = cx + Math.cos(a) * (R + 4);
  const by = cy + Math.sin(a) * (R + 4);
  pxLinha(g, lx, ly, bx, by, "#040405", Math.max(4, Math.round(0.9 * lr)));
  pxLinha(g, lx, ly - 1, bx, by - 1, "#2b2d34", Math.max(2, Math.round(0.45 * lr)));
}

/** A painted piece and its corner from the instrument's corner, px. */
interface Peca {
  c: Tela;
  dx: number;
  dy: number;
}

/** The lamp's offset from the corner and its radius, px. */
const lampadaDe = (P: LugarCarcara): [x: number, y: number, r: number] => [
  Math.round(P.luz.x * K) - Math.round(P.x * K),
  Math.round(P.luz.y * K) - Math.round(P.y * K),
  Math.round(P.luz.r * K),
];

/** Everything that never moves: stand, arm, face and lamp. */
function corpoCarcara(P: LugarCarcara, f: FaceCarcara): Peca {
  const [lx, ly, lr] = lampadaDe(P);
  const alto = Math.round((P.pe ?? 0) * K);
  const chave = ["carcara", P.r, f.max, f.amar, f.verm, alto, lx, ly, lr].join(":");
  return arteCache(chave, () => {
    const T = f.c.width;
    const folga = 2 * lr + 4;
    const dx = Math.min(0, lx - folga);
    const dy = Math.min(0, ly - folga);
    const [c, g] = novoCanvas(T - dx + 1, Math.max(T + alto, ly + folga) - dy + 1);
    const centro = Math.round(f.cx * K);
    g.translate(-dx, -dy);
    if (alto > 0) pedestal(g, 0, 0, T, alto);
    braco(g, centro, centro, P.r * K, lx, ly, lr);
    g.drawImage(f.c, 0, 0);
    lampada(g, lx, ly, lr);
    return { c, dx, dy };
  });
}

/** Lamp light on the rim: ±0.55 rad round the lamp's direction. */
function reflexo(R: number, a: number): Tela {
  return arteCache(`carcaraReflexo:${R}:${a.toFixed(2)}`, () => {
    const lado = 2 * (R + 6) + 1;
    const [c, g] = novoCanvas(lado, lado);
    pxAnel(g, R + 6, R + 6, R + 3, R + 5, "#ffcf66", a - 0.55, a + 0.55);
    return c;
  });
}

/** The lit lens and its light; x and y are the lamp's centre on the surface. */
function acende(
  g: Contexto,
  x: number,
  y: number,
  lr: number,
  cx: number,
  cy: number,
  R: number,
  est: 1 | 2,
  halo = 4.2,
): void {
  const luz = g.createRadialGradient(x, y, 0.5 * lr, x, y, halo * lr);
  luz.addColorStop(0, est === 2 ? "#ff7a1a99" : "#ffb00088");
  luz.addColorStop(1, "#ffb00000");
  g.globalCompositeOperation = "lighter";
  g.fillStyle = luz;
  g.fillRect(x - halo * lr, y - halo * lr, 2 * halo * lr, 2 * halo * lr);
  g.globalCompositeOperation = "source-over";
  g.drawImage(reflexo(R, Math.atan2(y - cy, x - cx)), cx - R - 6, cy - R - 6);

  // Over its own light, which would wash the amber out.
  const lente = raioLente(lr);
  pxDisco(g, x, y, lente, CARCARA.acesa);
  const d = Math.round(0.25 * lente);
  pxDisco(g, x - d, y - d, Math.max(1, Math.round(0.4 * lente)), "#fff0c4");
}

function ponteiroCarcara(g: Contexto, cx: number, cy: number, R: number, a: number): void {
  const w = R >= 44 ? 3 : 2;
  // Its tail ends under the hub.
  raio(g, cx + 1, cy + 2, a, 0, R - 5, "rgba(0,0,0,.45)", w);
  raio(g, cx, cy, a, 0, R - 5, CARCARA.ponteiro, w);
  if (R >= 44) raio(g, cx, cy, a, 0.4 * R, R - 6, "#ffc27a", 1);
  pxDisco(g, cx, cy, Math.max(4, Math.round(0.17 * R)), "#050506");
  pxDisco(g, cx, cy, Math.max(2, Math.round(0.08 * R)), "#1d1e23");
  pxDisco(g, cx - 1, cy - 1, 1, "#5a5d67");
}

function moveAgulha(rpm: number): void {
  const noPico = performance.now() < giroVis.picoAte;
  const lenta = rpm > 300 && rpm < 1500;
  const alvo = noPico ? giroVis.pico : lenta ? rpm + (Math.random() * 2 - 1) * 45 : rpm;
  giroVis.v = Number.isFinite(giroVis.v) ? giroVis.v + (alvo - giroVis.v) * (alvo > giroVis.v ? 0.62 : 0.4) : alvo;
}

/** Draws the whole instrument and moves its needle by one frame. */
export function carcaraPainel(g: Contexto, P: LugarCarcara, d: LeituraGiro): EstadoCarcara {
  const est = luzTrocaCarcara(d);
  const acesa = est === 1 || (est === 2 && pisca(55));
  moveAgulha(d.rpm);
  const f = faceCarcara(P.r, d.max, d.shift, d.lim);
  const R = P.r * K;
  _art(g, P.x, P.y, (X, Y) => {
    const corpo = corpoCarcara(P, f);
    g.drawImage(corpo.c, X + corpo.dx, Y + corpo.dy);
    const cx = X + Math.round(f.cx * K);
    const cy = Y + Math.round(f.cy * K);
    const [lx, ly, lr] = lampadaDe(P);
    if (acesa) acende(g, X + lx, Y + ly, lr, cx, cy, R, est === 2 ? 2 : 1, P.luz.halo);
    ponteiroCarcara(g, cx, cy, R, f.ang(clamp(giroVis.v, 0, 1.02 * d.max)));
  });
  const { max, amar, verm } = f;
  return { est, acesa, v: giroVis.v, max, amar, verm, cx: P.x + f.cx, cy: P.y + f.cy };
}
