/*
 * Paints round dials from a resolved dial record. faceDial lays down rim, discs, coloured zones,
 * marks, numbers and words in that order, each over the one before, and returns the boxes of what
 * it printed. ponteiroDial paints the needle separately, so a face can be kept while the needle
 * moves. Both turn values into angles with anguloDial, and raioCubo gives the hub size to the
 * needle and to the number layout alike. faceDial also stores the radius in the record for the
 * number layout to read.
 */
import { clamp } from "../core";
import type { Contexto, Tela } from "../platform";
import { larg7, pxAnel, pxDisco, pxLarg, pxText, raio, txt7 } from "../shell";
import type { DialPronto, Zona } from "./cluster-record";
import { arteCache } from "./art-cache";
import { novoCanvas } from "./device-pixels";
import { anguloDial } from "./dial-scale";
import { _apaga } from "./shapes";

const { PI, round, max, min, abs } = Math;

/** From this radius on, px, a needle throws a shadow. */
const R_SOMBRA = 30;
/**
 * The needle is 3 px wide from this radius on, but major marks get their second pixel just above
 * it, so at exactly 40 px they are still 1 px.
 */
const R_GRANDE = 40;
/**
 * Slack for comparing mark values, which are built by multiplying fractional steps and may miss a
 * round number by a rounding error.
 */
const ERRO = 1e-6;

/**
 * Hub radius in px, at least 2. With the default share of 0.12, a dial of 40 px gets round(4.8) =
 * 5.
 */
export const raioCubo = (m: Pick<DialPronto, "rc">, R: number): number => max(2, round(R * (m.rc ?? 0.12)));

function aro(g: Contexto, cx: number, cy: number, R: number, m: DialPronto): void {
  if (!m.aro) return;
  if (m.aro !== "cromo") {
    pxAnel(g, cx, cy, R, R + (m.aroL ?? 2), m.aro);
    return;
  }
  // The dark disc goes first because the chrome rings lie on it. The face later covers its middle;
  // a dial with a null face keeps it as background.
  pxDisco(g, cx, cy, R + 4, "#141417");
  pxAnel(g, cx, cy, R + 1, R + 3, "#8e9199");
  // Angles run clockwise from the right, so this highlight sits at the upper left and the shade
  // below it at the lower right.
  pxAnel(g, cx, cy, R + 2, R + 3, "#e8eaee", 1.05 * PI, 1.65 * PI);
  pxAnel(g, cx, cy, R + 1, R + 3, "#4d5057", 0.1 * PI, 0.7 * PI);
}

function discos(g: Contexto, cx: number, cy: number, R: number, m: DialPronto): void {
  if (m.face) pxDisco(g, cx, cy, R, m.face);
  if (m.face2) pxDisco(g, cx, cy, round(R * m.face2[0]), m.face2[1]);
  if (m.face3) {
    const r = round(R * m.face3[0]);
    pxAnel(g, cx, cy, r, r + 1, m.face3[1]);
  }
}

/** An arc between two angles, which may run counter-clockwise. */
function arco(g: Contexto, cx: number, cy: number, r0: number, r1: number, cor: string, de: number, ate: number): void {
  pxAnel(g, cx, cy, r0, r1, cor, min(de, ate), max(de, ate));
}

/**
 * Paints a zone as a stair, about one step per minor division, thickening towards its end from the
 * rim inwards. For 6000 to 8000 with sub 500 and R = 50, the base thickness is 5 and the four
 * steps are 6, 8, 9 and 11 px.
 */
function degraus(g: Contexto, cx: number, cy: number, R: number, m: DialPronto, [de, ate, cor]: Zona): void {
  const th = espessura(R, m);
  const n = max(1, round((ate - de) / (m.sub || 250)));
  for (let i = 0; i < n; i++) {
    const e = round(th * (0.8 + (1.4 * (i + 1)) / n));
    const [a, b] = [i, i + 1].map((k) => anguloDial(m, de + ((ate - de) * k) / n));
    // The gap takes the sign of the sweep, so that steps shrink at both ends on dials that run
    // counter-clockwise too.
    const folga = a < b ? 0.012 : -0.012;
    arco(g, cx, cy, R - 2 - e, R - 2, cor, a + folga, b - folga);
  }
}

const espessura = (R: number, m: DialPronto): number => max(2, round(R * (m.zl ?? 0.09)));

function zona(g: Contexto, cx: number, cy: number, R: number, m: DialPronto, z: Zona): void {
  const [de, ate, cor, tipo] = z;
  // A tick zone has no area of its own; marcas colours the marks that fall inside it.
  if (ate <= de || tipo === "tick") return;
  if (tipo === "degrau") {
    degraus(g, cx, cy, R, m, z);
    return;
  }
  const [a, b] = [anguloDial(m, de), anguloDial(m, ate)];
  if (tipo === "arco") {
    arco(g, cx, cy, R - 2 - espessura(R, m), R - 2, cor, a, b);
    return;
  }
  // Any other type fills the face in three rings. Neighbouring rings use the same rounded radius,
  // so no gap opens between them.
  arco(g, cx, cy, round(0.42 * R), round(0.62 * R), _apaga(cor, 0.45), a, b);
  arco(g, cx, cy, round(0.62 * R), round(0.82 * R), _apaga(cor, 0.7), a, b);
  arco(g, cx, cy, round(0.82 * R), R - 2, cor, a, b);
}

/**
 * Multiples count from zero and not from the dial's min: a scale from 20 by 10 with passo 20 has
 * major marks at 20, 40, 60. A step of 0, the default for med, matches nothing.
 */
const ehMultiplo = (v: number, de: number): boolean => de > 0 && abs(v / de - round(v / de)) < ERRO;

/** Length of the major marks, px. */
const marcaMaior = (R: number, m: DialPronto): number => max(4, round(R * 0.17 * (m.tl ?? 1)));

function marcas(g: Contexto, cx: number, cy: number, R: number, m: DialPronto): void {
  // With R = 100 and no tl, the marks are 17, 12 and 7 px long.
  const grande = marcaMaior(R, m);
  const media = max(3, round(grande * 0.68));
  const pequena = max(2, round(grande * 0.42));
  const cores = m.zonas.filter(([, , , tipo]) => tipo === "tick");
  const passos = round((m.max - m.min) / m.sub);
  for (let i = 0; i <= passos; i++) {
    const v = m.min + i * m.sub;
    const maior = ehMultiplo(v, m.passo);
    const meia = !maior && ehMultiplo(v, m.med);
    const L = maior ? grande : meia ? media : pequena;
    // Both ends of a zone count as inside, and the first matching zone wins where two meet.
    const daZona = cores.find(([de, ate]) => v >= de - ERRO && v <= ate + ERRO)?.[2];
    const w = maior ? (R > R_GRANDE ? 2 : 1) + (m.tkG ?? 0) : 1;
    raio(g, cx, cy, anguloDial(m, v), R - 2 - L, R - 2, daZona ?? (maior || meia ? m.tk : m.tk2), w);
  }
}

/** Paints the face of a dial, without its needle, and tells where its numbers and words are. */
export function faceDial(g: Contexto, cx: number, cy: number, R: number, m: DialPronto): readonly Caixa[] {
  aro(g, cx, cy, R, m);
  discos(g, cx, cy, R, m);
  for (const z of m.zonas) zona(g, cx, cy, R, m, z);
  if (!m.semMarcas) marcas(g, cx, cy, R, m);
  // Must be set before rotulosDial runs, which needs the full radius for the hub and for numbers
  // outside the rim. This writes into the caller's record.
  m.R0 = R;
  // Marks end at R - 2 minus their length, so the numbers start 2 px further in.
  const numeros = rotulosDial(g, cx, cy, R - 4 - marcaMaior(R, m), m, (v) => anguloDial(m, v));
  const palavras: Caixa[] = [];
  for (const [texto, dx, dy, cor, s = 1] of m.textos ?? []) {
    // The given dy places the top of the word. Half its height is added because boxes are kept by
    // their centre, and taken off again when painting.
    const lugar = { x: dx * R, y: dy * R + 2.5 * s, w: pxLarg(texto, s), h: 5 * s };
    const { x, y } = numeros.reduce(afasta, lugar);
    // A small dial has room for its numbers alone.
    const longe = Math.hypot(x - lugar.x, y - lugar.y) > AFASTA_MAX;
    // A word is dropped if the numbers pushed it too far, or if it would cross the edge of a
    // painted face.
    if (longe || (m.face && atravessa({ ...lugar, x, y }, R))) continue;
    pxText(g, texto, cx + x, cy + y - 2.5 * s, cor, s, "center");
    palavras.push({ ...lugar, x, y });
  }
  return [...numeros, ...palavras];
}

type Rotulo = readonly [valor: number, texto: string];

/**
 * Marks given in the record replace the computed list. Otherwise values are divided by div,
 * rounded to two decimals and written with a comma: 7500 with div 1000 becomes 7,5.
 */
function rotulos(m: DialPronto): readonly Rotulo[] {
  if (m.marcas) return m.marcas;
  const lista: Rotulo[] = [];
  for (let i = 0; i <= round((m.max - m.min) / m.passo); i++) {
    const v = m.min + i * m.passo;
    if (v === 0 && m.semZero) continue;
    lista.push([v, String(round((v / m.div) * 100) / 100).replace(".", ",")]);
  }
  return lista;
}

/** A box round its centre, px from the dial's. */
export interface Caixa {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** How far a printed word may give way to the numbers, px. */
const AFASTA_MAX = 5;

/** The first box, moved out of the second one by the shorter way. */
function afasta(a: Caixa, b: Caixa): Caixa {
  // Depth of overlap on both axes; zero or less on either means the boxes are apart. Widths of 10
  // with centres 0 and 8 overlap by 2, so the first box moves to -2 if that is the shorter way.
  const x = (a.w + b.w) / 2 - abs(a.x - b.x);
  const y = (a.h + b.h) / 2 - abs(a.y - b.y);
  if (x <= 0 || y <= 0) return a;
  return x < y ? { ...a, x: a.x + (a.x < b.x ? -x : x) } : { ...a, y: a.y + (a.y < b.y ? -y : y) };
}

/** It begins inside a circle and ends outside. */
const atravessa = ({ x, y, w, h }: Caixa, R: number): boolean =>
  Math.hypot(x, y) < R && Math.hypot(abs(x) + w / 2, abs(y) + h / 2) > R;

interface Numero extends Caixa {
  texto: string;
  /** Distance from the dial's centre. */
  d: number;
}

/** Size of the digits, and keeping every k-th number. */
type Tentativa = readonly [s: number, k: number];
/**
 * In order of preference: large digits, then small ones, then small ones with numbers left out.
 * The first attempt that fits is used.
 */
const TENTATIVAS: readonly Tentativa[] = [
  [2, 1],
  [1, 1],
  [1, 2],
  [1, 3],
  [1, 4],
];
/**
 * Small digits with k from 1 to 3.
 */
const SO_PEQUENAS = TENTATIVAS.slice(1, 4);

/**
 * Neighbours collide when they are closer than 2s + 1 px sideways and also closer than s px
 * vertically.
 */
const batem = (a: Numero, b: Numero, s: number): boolean =>
  abs(a.x - b.x) < (a.w + b.w) / 2 + 2 * s + 1 && abs(a.y - b.y) < (a.h + b.h) / 2 + s;

/** Neighbours side by side, in digits of size s, that would read as one number move apart. */
function separa(ns: readonly Numero[], s: number): void {
  for (let i = 1; i < ns.length; i++) {
    const [a, b] = [ns[i - 1], ns[i]];
    // Free space between the two boxes. With s = 2 and 5 px free, 8 are wanted, so both numbers
    // move by 1.5 px. The boxes are changed in place, and a moved number is then compared with its
    // next neighbour.
    const vao = abs(a.x - b.x) - (a.w + b.w) / 2;
    if (abs(a.y - b.y) > a.h / 2 || vao >= 4 * s) continue;
    const passo = ((4 * s - vao) / 2) * Math.sign(b.x - a.x);
    a.x -= passo;
    b.x += passo;
  }
}

/** Places and paints the numbers inside radius `rt`, or outside the rim, and tells where they are. */
export function rotulosDial(
  g: Contexto,
  cx: number,
  cy: number,
  rt: number,
  m: DialPronto,
  ang: (v: number) => number,
): readonly Caixa[] {
  if (m.semNumeros) return [];
  const R0 = m.R0 ?? rt;
  // Numbers on these dials must also clear the hub. If no attempt fits they go without numbers,
  // while other dials fall back on the last attempt.
  const dePonteiroCurto = m.v === "temp" || m.v === "comb";
  const lista = rotulos(m);

  const poe = ([s, k]: Tentativa): Numero[] =>
    lista
      .filter((_, i) => i % k === 0)
      .map(([v, texto]) => {
        const w = larg7(texto, s);
        const h = 7 * s;
        const [cos, sen] = [Math.cos(ang(v)), Math.sin(ang(v))];
        // Reach of the box along its radius, plus 1 px. At the right of the dial a number 12 px
        // wide reaches 7, so with rt = 40 its centre lies at 33 and its edge at 39.
        const ext = (abs(cos) * w) / 2 + (abs(sen) * h) / 2 + 1;
        const d = m.rotFora ? R0 + 2 + ext : rt - ext;
        return { texto, x: cos * d, y: sen * d, w, h, d };
      });

  const cabe = (ns: Numero[], s: number): boolean =>
    (m.rotFora || ns.every((n) => n.d > 0.3 * rt)) &&
    (!dePonteiroCurto || m.rotFora || ns.every((n) => n.d - Math.hypot(n.w, n.h) / 2 >= raioCubo(m, R0) + 1)) &&
    ns.every((n, i) => i === 0 || !batem(ns[i - 1], n, s));

  const tentativas = m.fonte === 1 ? SO_PEQUENAS : TENTATIVAS;
  const feitas = tentativas.map((t) => ({ s: t[0], ns: poe(t) }));
  const boa = feitas.find(({ s, ns }) => cabe(ns, s)) ?? (dePonteiroCurto ? null : feitas[feitas.length - 1]);
  if (!boa) return [];
  separa(boa.ns, boa.s);
  for (const n of boa.ns) txt7(g, n.texto, cx + n.x, cy + n.y - n.h / 2, boa.s, m.num, "center");
  return boa.ns;
}

/** Paints the needle at a value; it may rest just below the start and overshoot the end a little. */
export function ponteiroDial(g: Contexto, cx: number, cy: number, R: number, m: DialPronto, v: number): void {
  const curso = m.max - m.min;
  // On a scale from 0 to 8000 the needle stops at -96 and 8240, whatever value comes in.
  const a = anguloDial(m, clamp(v, m.min - 0.012 * curso, m.max + 0.03 * curso));
  const L = R * (m.pl ?? 0.84);
  // Negative, so the needle is drawn through the centre and its tail sticks out on the other side.
  const tras = -R * (m.pc ?? 0.16);
  const w = m.pw ?? (R >= R_GRANDE ? 3 : 2);
  if (R >= R_SOMBRA) raio(g, cx + 1, cy + 2, a, tras, L, "rgba(0,0,0,.4)", w);
  raio(g, cx, cy, a, tras, L, m.ptr, w);
  if (R >= R_SOMBRA && m.ptr2) raio(g, cx, cy, a, 0.45 * L, 0.95 * L, m.ptr2, 1);
  const rc = raioCubo(m, R);
  // The hub goes last to cover the pivot. The extra pixel in the offset matches the margin in its
  // art: rc = 5 gives a 13 px square with its centre at pixel 6.
  g.drawImage(arteCubo(rc, m.cubo ?? "#16161a", m.cubo2 ?? "#3c3f47"), round(cx) - rc - 1, round(cy) - rc - 1);
}

/** The hub that a needle turns on, with a pixel of room round it. */
const arteCubo = (rc: number, cor: string, brilho: string): Tela =>
  arteCache(["cubo", rc, cor, brilho].join(":"), () => {
    const meio = rc + 1;
    const [c, g] = novoCanvas(2 * meio + 1, 2 * meio + 1);
    pxDisco(g, meio, meio, rc, cor);
    if (rc >= 4) pxDisco(g, meio - 1, meio - 1, Math.floor(rc / 2), brilho);
    return c;
  });
