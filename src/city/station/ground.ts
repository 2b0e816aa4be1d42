/*
 * Paints the station's ground in two generators: the forecourt from y 200 to 290, then the kerb
 * and the avenue below it. They yield between steps, so the caller decides when the painting goes
 * on. Both share the scene's `R`, so moving a step that draws from it changes what is painted
 * afterwards. The forecourt has to come first, because the kerb starts at 289 and covers its last
 * row.
 */
import { arco, curva, elipse, pxR, rampa, ruidoEmPartes, traco } from "../art";
import { luzDoPatio } from "./light";
import { pisoIluminado } from "./lit-floor";
import type { CenaDoPosto } from "./scene";

const BORRACHA = "rgba(12,10,14,.32)";

/** Where pumps and engines dripped: x, y and width. */
const OLEO = [
  [64, 210, 14],
  [312, 211, 16],
  [210, 226, 10],
  [520, 222, 9],
] as const;

/** The concrete slabs in front of the pumps, and what cars left on them. */
export function* patioDoPosto(cena: CenaDoPosto): Generator<void> {
  const { g, x0, W, R, A, L } = cena;
  pisoIluminado(g, x0, x0 + W, 200, 290, rampa(A("#8e8b86"), L("#aaa59b")), luzDoPatio);
  yield;
  yield* ruidoEmPartes(g, x0, 200, W, 90, ["#00000018", "#ffffff10", "#00000010"], 0.5, R);
  for (const y of [214, 234, 262]) pxR(g, x0, y, W, 0.5, "#00000038");
  // The joints fan out from x = 320 for perspective: i = 1 runs from 354 at the top to 400 at the
  // bottom.
  for (let i = -14; i <= 14; i++) {
    traco(g, "rgba(0,0,0,.16)", 0.5, [
      [320 + 34 * i, 200],
      [320 + 80 * i, 290],
    ]);
  }
  yield;
  for (const k of [0, 6]) traco(g, BORRACHA, 2.5, curva([30 + k, 288], [120 + k, 236], [250 + k, 252]));
  traco(g, BORRACHA, 2, arco(590, 268, 40, 8, 0, 2 * Math.PI, 64));
  traco(g, "rgba(12,10,14,.19)", 2, arco(596, 270, 34, 6, 0, 2 * Math.PI, 64));
  for (const [x, y, w] of OLEO) manchaDeOleo(cena, x, y, w);
}

function manchaDeOleo({ g, R }: CenaDoPosto, x: number, y: number, w: number): void {
  // Each blot takes five numbers from `R`, in this order. With w = 14 its centre strays up to 7
  // sideways and its half-width lies between 5.6 and 12.6.
  for (let i = 0; i < 5; i++) {
    const cor = `rgba(10,9,14,${(0.14 + 0.14 * R()).toFixed(2)})`;
    const cx = x + (R() - 0.5) * w;
    const cy = y + 3 * (R() - 0.5);
    const rx = w * (0.4 + 0.5 * R());
    elipse(g, cor, cx, cy, rx, 1.5 + 2 * R());
  }
}

/** Kerb, gutter and the avenue in front. */
export function* ruaDoPosto({ g, x0, W, R, A }: CenaDoPosto): Generator<void> {
  pxR(g, x0, 289, W, 3, A("#c4c0b8"));
  pxR(g, x0, 289, W, 0.5, A("#dcd8d0"));
  pxR(g, x0, 292, W, 3, A("#7a7670"));
  pxR(g, x0, 295, W, 2, "#0a0a0e");
  pxR(g, x0, 297, W, 63, A("#2f2e37"));
  yield* ruidoEmPartes(g, x0, 297, W, 63, [A("#3a3946"), A("#26252c")], 0.6, R);
  // Dashes of 11 with gaps of 7; the minimum trims the last one at the screen's edge, to 10 when W
  // is 640.
  for (const y of [326, 329]) for (let x = 0; x < W; x += 18) pxR(g, x0 + x, y, Math.min(11, W - x), 1.5, A("#e0b02a"));
}
