/*
 * Draws round oil and fuel pressure dials with a moving needle and a blinking warning. What stands
 * still is painted once for each type and radius and kept by faceGuardada; relogioPainel lays that
 * face down, then adds the lit warning and the needle. The face also hands back its angle function
 * and lamp position, so the moving parts use the same geometry. Needle positions live in relVis
 * between calls.
 */
import { clamp } from "../core";
import { type Contexto, K, type Tela } from "../platform";
import {
  A0,
  A1,
  aroDoRelogio,
  desenhaFace,
  emPxDaFace,
  type Face,
  faceCreme,
  faceGuardada,
  icone,
  numeroNoRaio,
  pisca,
  pxAnel,
  pxDisco,
  pxText,
  raio,
  telaDeFace,
} from "../shell";
import { arteCache } from "./art-cache";
import { novoCanvas } from "./device-pixels";

export type TipoRelogio = "oleo" | "comb8" | "comb1";

interface Escala {
  max: number;
  /** Steps of the numbered and of the finest marks. */
  passo: number;
  fino: number;
  nome: string;
  un: string;
  icone: string;
  /** End of the red zone. */
  verm?: number;
}

/**
 * comb1 gets no middle marks: half of its 0.5 step is 0.25, and the multiples of that which 0.1
 * steps reach, 0, 0.5 and 1, already count as long marks.
 */
export const ESC_REL: Readonly<Record<TipoRelogio, Escala>> = {
  oleo: { max: 10, passo: 2, fino: 0.5, nome: "OLEO", un: "KGF/CM²", icone: "oleo", verm: 1 },
  comb8: { max: 8, passo: 2, fino: 0.5, nome: "COMB.", un: "BAR", icone: "comb" },
  comb1: { max: 1, passo: 0.5, fino: 0.1, nome: "COMB.", un: "BAR", icone: "comb" },
};

/** Needles, by the first four letters of their scale: both fuel scales share one. */
export const relVis = new Map<string, number>();

const especie = (tipo: string): string => tipo.slice(0, 4);

interface FaceRel extends Face {
  /** Warning lamp, face px. */
  led: { x: number; y: number; r: number };
}

const { round, max } = Math;

/** On smaller dials, px, the numbers would run into the hub. */
const R_NUMEROS = 24;

/**
 * Compares with a tolerance because 3 * 0.1 gives 0.30000000000000004, which an exact remainder
 * test would reject.
 */
const multiplo = (v: number, de: number): boolean => Math.abs(v / de - round(v / de)) < 1e-6;

function marcas(g: Contexto, c: number, R: number, e: Escala, ang: (v: number) => number, pequeno: boolean): void {
  for (let i = 0; i <= round(e.max / e.fino); i++) {
    const v = i * e.fino;
    const maior = multiplo(v, e.passo);
    const meia = !maior && multiplo(v, e.passo / 2);
    if (pequeno && !maior && !meia) continue;
    const L = round(R * (maior ? 0.24 : meia ? 0.15 : 0.09));
    raio(g, c, c, ang(v), R - L - 2, R - 3, maior || meia ? "#0b0b0b" : "#3c3c3c", maior ? (R >= 40 ? 3 : 2) : 1);
  }
}

function numeros(g: Contexto, c: number, R: number, e: Escala, ang: (v: number) => number, pequeno: boolean): void {
  const rn = R - round(0.24 * R) - 4;
  // Small faces get 0 and full scale alone. The tolerance keeps the last number when summed steps
  // land a hair above e.max.
  for (let v = 0; v <= e.max + 1e-6; v += pequeno ? e.max : e.passo) {
    numeroNoRaio(g, c, ang(v), rn, String(round(100 * v) / 100).replace(".", ","), R >= 50 ? 2 : 1, "#0a0a0a");
  }
}

const escalaDoTipo = (tipo: string): Escala => (Object.hasOwn(ESC_REL, tipo) ? ESC_REL[tipo as "oleo"] : ESC_REL.oleo);

/** The cream face of an oil or fuel pressure gauge. */
export const faceRel = (r: number, tipo: string): FaceRel =>
  faceGuardada(`rel:${tipo}:${r}`, () => {
    const e = escalaDoTipo(tipo);
    const { tela, g, c, R } = telaDeFace(r);
    const pequeno = R < 56;
    // Lets the needle run slightly past both ends and no further: oil at 12 gives 1.2, held at
    // 1.03 of the sweep.
    const ang = (v: number): number => A0 + clamp(v / e.max, -0.015, 1.03) * (A1 - A0);

    aroDoRelogio(g, c, R);
    faceCreme(g, c, R);
    if (e.verm) pxAnel(g, c, c, R - max(3, round(0.12 * R)) - 2, R - 3, "#d8141c", ang(0), ang(e.verm));
    marcas(g, c, R, e, ang, pequeno);
    if (R >= R_NUMEROS) numeros(g, c, R, e, ang, pequeno);

    const q = pequeno ? max(1, round(R / 22)) : 2;
    icone(g, e.icone, c - 3.5 * q, c - R * (pequeno ? 0.5 : 0.3) - 2.5 * q, q, "#b3141a");
    if (!pequeno) {
      pxText(g, e.nome, c, c + round(0.28 * R), "#2a2a2a", 1, "center");
      // Between the last number and the lamp.
      pxText(g, e.un, c, c + round(0.5 * R), "#5a5a5a", 1, "center");
    }

    const led = { x: c, y: c + round(R * (R >= 40 ? 0.74 : 0.66)), r: max(2, round(0.07 * R)) };
    pxDisco(g, led.x, led.y, led.r + 1, "#2a2a2a");
    pxDisco(g, led.x, led.y, led.r, "#4a0c0a");
    return { c: tela, cx: r + 4, cy: r + 4, ang, Q: K, led };
  });

/** Red ring and lit lamp of a gauge that warns; its middle is the dial's centre. */
const alarme = (R: number): Tela =>
  arteCache("relAlarme:" + R, () => {
    // The ring ends at R + 5, so one pixel stays free round it; R = 40 makes a canvas of 93 px.
    const m = R + 6;
    const [c, g] = novoCanvas(2 * m + 1, 2 * m + 1);
    pxAnel(g, m, m, R + 2, R + 5, "#ff3a22");
    return c;
  });

function acendeAviso(g: Contexto, cx: number, cy: number, R: number, x: number, y: number, r: number): void {
  g.drawImage(alarme(R), cx - R - 6, cy - R - 6);
  // Additive light must end before the solid lamp is drawn; left on, it would also brighten the
  // needle that follows.
  g.globalCompositeOperation = "lighter";
  pxDisco(g, x, y, 3 * r, "#ff2a1a55");
  g.globalCompositeOperation = "source-over";
  pxDisco(g, x, y, r, "#ff2a1a");
  g.fillStyle = "#ffd2c4";
  g.fillRect(x, y - r, 1, 1);
}

/** Draws a gauge with its face's corner at (x, y) and moves its needle by one frame. */
export function relogioPainel(
  g: Contexto,
  x: number,
  y: number,
  r: number,
  tipo: TipoRelogio,
  v: number,
  aviso: boolean,
): void {
  // Each call closes 35% of the gap, so a step from 0 to 10 shows 3.5, then 5.775. The first call
  // for a needle, or one after a non-finite value was stored, jumps straight to v.
  const antes = relVis.get(especie(tipo));
  const vis = antes !== undefined && Number.isFinite(antes) ? antes + (v - antes) * 0.35 : v;
  relVis.set(especie(tipo), vis);

  const f = faceRel(r, tipo);
  const R = r * K;
  desenhaFace(g, f, x, y);
  emPxDaFace(g, f, x, y, (cx, cy) => {
    // The lamp is measured from the face's corner, while the callback supplies the centre; taking
    // c off converts one to the other.
    const c = f.cx * K;
    if (aviso && pisca(160)) acendeAviso(g, cx, cy, R, cx + f.led.x - c, cy + f.led.y - c, f.led.r);
    const a = f.ang(vis);
    // A negative start radius carries the needle through the hub to a short tail: R = 50 gives -9.
    const tras = -max(5, round(0.18 * R));
    const w = R >= 36 ? 3 : 2;
    raio(g, cx + 1, cy + 2, a, tras, R - 5, "rgba(0,0,0,.28)", w);
    raio(g, cx, cy, a, tras, R - 5, "#d8141c", w);
    pxDisco(g, cx, cy, max(4, round(0.15 * R)), "#0b0b0d");
    pxDisco(g, cx - 1, cy - 1, 1, "#4a4c52");
  });
}
