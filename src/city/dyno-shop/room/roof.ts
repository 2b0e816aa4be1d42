/*
 * Paints the roof from back to front: metal sheets, light sheets, trusses, beams, and in a
 * separate call the lamps. The sheets are drawn one pixel row at a time, with a share `t` that
 * runs from 0 at the top towards 1 at the lower edge and drives colour and perspective. The lamps'
 * positions are shared with the floor, which paints their reflections.
 */
import type { Contexto } from "../../../platform";
import { misCor } from "../../../shell";
import { caixaHD, type Ponto, pxR, pxRets, traco } from "../../art";

/** Translucent sheets that let the light in: x and width. */
const TELHAS_CLARAS = [
  [226, 48],
  [454, 40],
  [-90, 40],
  [690, 44],
] as const;
const LUZ_DO_DIA = ["#cfdccf", "#e8f0ec"] as const;
const LUZ_DA_NOITE = ["#121830", "#18203a"] as const;

/** Corrugated roof on steel trusses; W is the screen's width, ox where the stage begins on it. */
export function telhadoGalpao(g: Contexto, W: number, ox: number, noite = false): void {
  const telhas = noite ? LUZ_DA_NOITE : LUZ_DO_DIA;
  const x0 = -ox;
  for (let y = -80; y < -8; y++) {
    const t = (y + 80) / 72;
    // The divisor falls from 5 to about 2 on the way down, so the ribs get narrower with distance;
    // the first is 5 rows high.
    const impar = Math.floor((y + 80) / (2 + 3 * (1 - t))) % 2 === 1;
    pxR(g, x0, y, W, 1, impar ? misCor("#a8aaa8", "#80827f", t) : misCor("#8e908d", "#6c6e6b", t));
  }
  for (const [x, w] of TELHAS_CLARAS) {
    for (let y = -80; y < -10; y++) {
      const t = (y + 80) / 70;
      const cor = telhas[Math.floor((y + 80) / 3) % 2];
      // Sheets lean away from x = 320 and widen towards the top. The one at 226 starts at 216.5
      // with a width of 48 and ends near 226 with a width of 31.
      pxR(g, Math.round(2 * (x + (x - 320) * 0.1 * (1 - t))) / 2, y, Math.round(w * (1 - 0.35 * t)), 1, cor);
    }
  }
  // Trusses are 40 px wide and 40 px apart, so their feet meet in one zigzag across the screen.
  for (let x = x0 - 160; x < x0 + W; x += 160) for (let k = 0; k < 4; k++) trelica(g, x + 40 * k);
  // The beams come last because they cover the peaks at y = -58 and the feet at y = -12.
  pxRets(g, [
    [x0, -60, W, 4, "#2c3038"],
    [x0, -60, W, 1, "#4a505a"],
    [x0, -14, W, 6, "#22262c"],
    [x0, -14, W, 1.5, "#4a505a"],
    [x0, -9, W, 1, "#16181c"],
  ]);
}

function trelica(g: Contexto, x: number): void {
  const pernas: readonly Ponto[] = [
    [x, -12],
    [x + 20, -58],
    [x + 40, -12],
  ];
  traco(g, "#2c3038", 2.5, pernas);
  traco(g, "#4a505a", 0.8, [
    [x + 0.5, -13],
    [x + 20, -58],
  ]);
}

/** x of the tubes over the floor. */
export const LUZES_DO_TETO = [110, 290, 470] as const;

/**
 * Call it after the roof: the hangers start at y = -9, on the lower beam, which would otherwise
 * paint over their tops.
 */
export function luzesDoTeto(g: Contexto): void {
  for (const x of LUZES_DO_TETO) {
    for (const dx of [10, 50]) pxR(g, x + dx, -9, 0.5, 4, "#16181c");
    caixaHD(g, x, -5, 60, 5, "#c8ccd4");
    pxR(g, x + 2, -1, 56, 1.5, "#f4fbff");
    pxR(g, x + 2, -1, 56, 0.5, "#ffffff");
  }
}
