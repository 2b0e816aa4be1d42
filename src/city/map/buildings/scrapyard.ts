/*
 * Paints the scrapyard on the city map: stained ground, fence, stacks of wrecks, a heap of tyres,
 * then pallet, forklift and office. The layout comes from fixed tables, while the noise and the
 * marks on the wrecks take their chance from one generator, made anew in each call of
 * miniDesmancheMapa. That generator goes through ruido first and sucata second, so a change in
 * what the first one draws also moves the marks.
 */
import type { Contexto } from "../../../platform";
import { pxR, pxRets, type Ret, rngCena, ruido } from "../../art";
import { carroMapa, loteMapa, pneuCima } from "../small-pieces";

const TERRA = "#6e5d48";
const SEMENTE = 91;

/**
 * The colours go round over all stacks together, not per stack. The third stack gets indices 5, 6
 * and 0: its top car, the eighth, starts the list again.
 */
const LATARIAS = ["#7a3a3a", "#3c5f86", "#8a7a3a", "#b4b8bf", "#2f6b48", "#8a4e2a", "#5a4a6a"] as const;

/** Stacks of wrecks: the corner of the lowest, how many, and whether they face up. */
const PILHAS: readonly (readonly [x: number, y: number, n: number, deitado?: boolean])[] = [
  [510, 166, 3],
  [523, 166, 2],
  [536, 165, 3],
  [549, 167, 2],
  [510, 182, 2, true],
  [519, 184, 1],
  [533, 180, 2],
];

const PNEUS = [
  [553, 186],
  [557, 188],
  [555, 191],
  [560, 192],
  [551, 194],
  [556, 196],
  [561, 186],
] as const;

const OLEO = [
  [528, 200],
  [560, 170],
  [516, 184],
] as const;

function sucata(g: Contexto, R: () => number): void {
  let n = 0;
  for (const [x0, y0, altura, deitado = false] of PILHAS) {
    const [w, h] = deitado ? [6, 11] : [11, 6];
    // Cars go from the bottom up, each 2 units higher and half a unit to the left. The first stack
    // has them at y 166, 164 and 162, so its top car overlaps the fence, and cerca has to run
    // before.
    for (let k = 0; k < altura; k++) {
      const x = x0 - 0.5 * k;
      const y = y0 - 2 * k;
      carroMapa(g, x, y, LATARIAS[n++ % LATARIAS.length], deitado);
      for (let i = 0; i < 4; i++) {
        // Steps of half a unit that keep the mark on the car. With w = 11 and a draw below 1, dx
        // goes from 0 to 9.5, and a mark 1 wide ends at 10.5 at most. Each mark takes two draws, x
        // before y.
        const dx = Math.floor(R() * 2 * (w - 1)) / 2;
        pxR(g, x + dx, y + Math.floor(R() * 2 * (h - 0.5)) / 2, 1, 0.5, "#8a4e2a");
      }
    }
  }
}

/** Corrugated zinc around the yard, with a gap for the trucks. */
function cerca(g: Contexto): void {
  const clara = ["#8c929c", "#787e88"] as const;
  const escura = ["#7d838e", "#6c727c"] as const;
  const chapa = (x: number, y: number, w: number, h: number, [cor, dobra]: readonly [string, string]): void => {
    pxR(g, x, y, w, h, cor);
    // The folds cross the sheet's short side: a sheet 30 by 3 gets 15 upright ones, and one 2 by
    // 43 gets level ones.
    if (w > h) for (let i = 0; i < w; i += 2) pxR(g, x + i, y, 0.5, h, dobra);
    else for (let i = 0; i < h; i += 2) pxR(g, x, y + i, w, 0.5, dobra);
  };
  chapa(506, 162, 84, 3, clara);
  pxR(g, 506, 162, 84, 0.5, "#b4bac4");
  chapa(506, 165, 2, 43, clara);
  chapa(588, 165, 2, 43, escura);
  // The lower side is in two pieces, up to 538 and from 557, which leaves 19 units open.
  chapa(508, 205, 30, 3, escura);
  chapa(557, 205, 31, 3, escura);
  pxR(g, 557, 204.5, 9, 1.5, "#9aa0aa");
  for (const x of [537, 557]) pxR(g, x, 203, 1, 5, "#3a3c46");
}

const PALETE: readonly Ret[] = [
  [513, 198, 14, 6, "#00000048"],
  [512, 196, 14, 6, "#8a6a3a"],
  [512, 198, 14, 0.5, "#5e4624"],
  [512, 200, 14, 0.5, "#5e4624"],
  [513.5, 195.5, 4.5, 5, "#5d626e"],
  [513.5, 195.5, 4.5, 0.5, "#9aa0aa"],
  [514.5, 197, 2.5, 1, "#2c2e34"],
  [520, 195.5, 4.5, 5, "#5d626e"],
  [520, 195.5, 4.5, 0.5, "#9aa0aa"],
  [521, 197, 2.5, 1, "#2c2e34"],
];

const EMPILHADEIRA: readonly Ret[] = [
  [541, 197, 10, 4, "#00000048"],
  [540, 194, 7, 5, "#e0b02a"],
  [540, 194, 7, 0.5, "#ffe07a"],
  [541.5, 195, 3, 2.5, "#2c2e34"],
  [547, 192.5, 1, 7, "#3a3c46"],
  [548, 195, 3.5, 0.5, "#b8bcc4"],
  [548, 197.5, 3.5, 0.5, "#b8bcc4"],
  [540.5, 198.5, 2, 1.5, "#14131c"],
  [544.5, 198.5, 2, 1.5, "#14131c"],
];

const ESCRITORIO: readonly Ret[] = [
  [568, 167, 21, 21, "#00000050"],
  [566, 164, 21, 21, "#6a5a4a"],
  [566, 164, 21, 9, "#7f858f"],
  [566, 164, 21, 0.5, "#aab0ba"],
  [569, 166, 1.5, 6, "#9a5a3a"],
  [575, 165, 1, 5, "#9a5a3a"],
  [582.5, 167, 1.5, 6, "#9a5a3a"],
  [566, 173, 21, 0.5, "#2c2520"],
  [568, 174, 17, 3, "#e0b02a"],
  [570, 175, 13, 1, "#5e4624"],
  [569, 178, 5, 7, "#2c2520"],
  [572.5, 181.5, 0.5, 1, "#e0b02a"],
  [577.5, 178.5, 7, 4.5, "#3a2e24"],
  [578, 179, 6, 3.5, "#ffd27a"],
  [580.5, 179, 0.5, 3.5, "#3a2e24"],
];

/** Giovani's scrapyard. */
export function miniDesmancheMapa(g: Contexto): void {
  // A generator of its own, so that the yard takes no draws from the one that pecasDoMapa hands
  // round the town.
  const R = rngCena(SEMENTE);
  loteMapa(g, 506, 162, 84, 46, TERRA);
  ruido(g, 506, 162, 84, 46, ["#7d6a52", "#5e4e3c", "#776550", "#62523f"], 0.35, R);
  // Two overlapping boxes make a puddle with cut corners. They go before the wrecks, which partly
  // cover the one at 516.
  for (const [x, y] of OLEO) {
    pxR(g, x, y, 6, 2, "#3a3026");
    pxR(g, x + 1, y - 0.5, 3.5, 3, "#3a3026");
  }
  cerca(g);
  sucata(g, R);
  for (const [x, y] of PNEUS) {
    // A lighter rim: in the heap one tyre ends where the next begins.
    pxR(g, x - 2.5, y - 1.5, 6, 4, "#4a4854");
    pxR(g, x - 1.5, y - 2.5, 4, 6, "#4a4854");
    pneuCima(g, x, y, TERRA);
  }
  pxRets(g, PALETE);
  pxRets(g, EMPILHADEIRA);
  pxRets(g, ESCRITORIO);
  // Drawn after the office list, so that the folds lie on its roof, which spans y 164 to 173.
  for (let x = 568; x < 587; x += 2) pxR(g, x, 164.5, 0.5, 8, "#6c727c");
}
