/*
 * Paints a round pressure dial in two parts: a face requested under a key that holds its radius,
 * and a needle drawn over it on every call. Scale marks, numerals and needle share one
 * value-to-angle mapping, so they stay aligned. The displayed value is module state, shared by all
 * gauges drawn here.
 */
import { clamp } from "../../core";
import { type Contexto, K } from "../../platform";
import { A0, A1, desenhaFace, emPxDaFace, type Face, faceGuardada, raio, telaDeFace } from "./dial-face";
import { aroDoRelogio, faceCreme, numeroNoRaio } from "./gauge-face";
import { pxDisco } from "./primitives";
import { pxText } from "./text";

/**
 * One kgf/cm² is 0.980665 bar, so 1 bar reads about 1.02.
 */
export const KGF_POR_BAR = 1 / 0.980665;

/** What the needle shows, in kgf/cm². */
export let manoVis = 0;
export const poeManoVis = (v: number): void => {
  manoVis = v;
};

/** The needle may rest a little below 0 and above 4. */
const ang = (v: number): number => A0 + (clamp(v, -0.06, 4.12) / 4) * (A1 - A0);

function marcas(g: Contexto, c: number, R: number): void {
  for (let i = 0; i <= 40; i++) {
    // Steps are tenths; multiples of 10 are tested first because they also divide by 5.
    const [parte, w] = i % 10 === 0 ? [0.26, 3] : i % 5 === 0 ? [0.18, 2] : [0.1, 1];
    raio(g, c, c, ang(i / 10), R - Math.round(parte * R) - 2, R - 3, w > 1 ? "#0b0b0b" : "#3c3c3c", w);
  }
}

function numeros(g: Contexto, c: number, R: number): void {
  // Uses the long marks' 0.26, landing 2 px inside their inner ends: at R = 50, 33 against 35.
  const rn = R - Math.round(0.26 * R) - 4;
  for (let v = 0; v <= 4; v++) numeroNoRaio(g, c, ang(v), rn, v, R >= 44 ? 2 : 1, "#0a0a0a");
}

/** White boost gauge, 0 to 4 kgf/cm². */
export function faceManometro(r: number): Face {
  return faceGuardada("manoPardal:" + r, () => {
    const { tela, g, c, R } = telaDeFace(r);
    aroDoRelogio(g, c, R);
    faceCreme(g, c, R);
    marcas(g, c, R);
    numeros(g, c, R);
    pxText(g, "PARDAL", c, c - Math.round(0.34 * R), "#b3141a", 1, "center");
    const y = c + Math.round(0.5 * R);
    pxText(g, R < 46 ? "TURBO" : "TURBO PRESS", c, y, "#2a2a2a", 1, "center");
    pxText(g, "KGF/CM²", c, y + 7, "#2a2a2a", 1, "center");
    return { c: tela, cx: r + 4, cy: r + 4, ang, Q: K };
  });
}

export function manometroBranco(g: Contexto, x: number, y: number, r: number, bar: number): void {
  // Closes 45% of the gap per call, not per second: 1 bar from rest shows 0.46, then 0.71.
  manoVis += (clamp(bar, 0, 4.2) * KGF_POR_BAR - manoVis) * 0.45;
  const f = faceManometro(r);
  const R = r * K;
  const a = ang(manoVis);
  desenhaFace(g, f, x, y);
  emPxDaFace(g, f, x, y, (cx, cy) => {
    raio(g, cx + 1, cy + 2, a, -8, R - 5, "rgba(0,0,0,.28)", 3);
    raio(g, cx, cy, a, -8, R - 5, "#d8141c", 3);
    raio(g, cx, cy, a, 0.45 * R, R - 6, "#ff4a40", 1);
    // Painted after the needle to cover its pivot.
    pxDisco(g, cx, cy, Math.max(5, Math.round(0.15 * R)), "#0b0b0d");
    pxDisco(g, cx - 1, cy - 1, 2, "#4a4c52");
  });
}
