/*
 * Paints the back wall and the floor of the garage in layers. Both generators pause between
 * stages, so the caller can spread the work, and must run them to the end or the last layers are
 * missing. Stains, cracks and oil take their values from the caller's R in turn, so one call more
 * or less shifts the random details after it.
 */
import type { Contexto } from "../../platform";
import { curva, elipse, GAR, type Ponto, pxR, pxRets, caixaHD, ruido, ruidoEmPartes, traco } from "../art";

/** Where wall and floor meet, and where the painted picture ends. */
const CHAO_Y = 200;
const FIM_Y = 360;

/** Half-pixel step of the place art. */
const meio = (v: number): number => Math.round(2 * v) / 2;

/** Back wall from xe to the gate: plaster that saw many rains over a painted dado. */
export function* paredeGaragem(g: Contexto, xe: number, R: () => number): Generator<void> {
  const w = GAR.portao - xe;
  pxR(g, xe, -4, w, 197, "#d9c690");
  yield* ruidoEmPartes(g, xe, -4, w, 160, ["#d2bf88", "#dfcd99", "#cdb984", "#e2d2a2"], 0.45, R);
  yield;
  for (let i = 0; i < 26; i++) escorrido(g, xe + R() * w, R);
  // Cracks come before the dado, which has to cover their lower ends: the one that starts at y 134
  // runs down to between 152 and 179, and the dado begins at 157.
  for (const onde of RACHADURAS) rachadura(g, onde, R);
  yield;

  pxR(g, xe, 158, w, 35, "#9c5a3e");
  ruido(g, xe, 158, w, 35, ["#a8644a", "#8e5036", "#b06c50"], 0.9, R);
  pxRets(g, [
    [xe, 157, w, 1.5, "#ece2c8"],
    [xe, 158.5, w, 0.5, "#7a4430"],
    [xe, 193, w, 7, "#5e3424"],
    [xe, 193, w, 0.5, "#7a4a34"],
  ]);
}

/** Water that ran down from the roof. */
function escorrido(g: Contexto, x: number, R: () => number): void {
  const h = 8 + R() * 34;
  // Three strands side by side, each shorter than the last: h = 20 gives 20, 14 and 8 px.
  [1, 0.7, 0.4].forEach((parte, i) => {
    pxR(g, meio(x) + i, -2, 1, parte * h, `rgba(120,96,56,${(0.08 + R() * 0.08).toFixed(2)})`);
  });
}

const RACHADURAS: readonly Ponto[] = [
  [150, 4],
  [372, 70],
  [520, 134],
  [-60, 30],
];

function rachadura(g: Contexto, [x, y]: Ponto, R: () => number): void {
  const pontos: Ponto[] = [[x, y]];
  for (let i = 0; i < 9; i++) {
    // With R from 0 to 1 a step goes between 2 px left and 3 px right, so cracks tend to drift
    // right as they fall.
    x += (R() - 0.4) * 5;
    y += 2 + R() * 3;
    pontos.push([x, y]);
  }
  traco(g, "rgba(90,72,44,.5)", 0.5, pontos);
}

/** Concrete floor from xe to xr, worn by the cars that came in. */
export function* pisoGaragem(g: Contexto, xe: number, xr: number, R: () => number): Generator<void> {
  const w = xr - xe;
  const tom = g.createLinearGradient(0, CHAO_Y, 0, FIM_Y);
  tom.addColorStop(0, "#7e7a72");
  tom.addColorStop(1, "#a29c90");
  g.fillStyle = tom;
  g.fillRect(xe, CHAO_Y, w, FIM_Y - CHAO_Y);
  yield;
  yield* ruidoEmPartes(g, xe, CHAO_Y, w, FIM_Y - CHAO_Y, ["#8a857b", "#76726a", "#9a958a", "#827d74"], 0.55, R);
  yield;
  pxR(g, xe, CHAO_Y, w, 1.5, "#4e4a44");

  const junta = "rgba(70,66,60,.55)";
  for (const y of [232, 290]) pxR(g, xe, y, w, 0.5, junta);
  // The joints fan out from x 320 towards the viewer, 44 px apart at the wall and 110 px at the
  // lower edge: i = 2 runs from 408 to 540.
  for (let i = -10; i <= 10; i++) {
    traco(g, junta, 0.5, [
      [320 + 44 * i, CHAO_Y + 1],
      [320 + 110 * i, FIM_Y],
    ]);
  }
  for (let i = 0; i < 8; i++) manchaDeOleo(g, R);
  yield;
  // The rubber fades in from x 160 to 260; beyond its last stop a canvas gradient keeps the end
  // colour, so the marks stay dark up to xr.
  const borracha = g.createLinearGradient(160, 0, 260, 0);
  borracha.addColorStop(0, "rgba(30,28,26,0)");
  borracha.addColorStop(1, "rgba(30,28,26,.22)");
  for (const k of [0, 9]) {
    traco(g, borracha, 3, curva([xr, 226 + k], [470, 238 + k], [160, 262 + k], 60));
  }
  caixaHD(g, 530, 246, 20, 6, "#5a564e");
  for (let x = 532; x <= 546; x += 2) pxR(g, x, 247, 1, 4, "#2a2622");
}

function manchaDeOleo(g: Contexto, R: () => number): void {
  const mx = 200 + R() * 260;
  const my = 236 + R() * 50;
  const rx = 6 + R() * 16;
  const ry = 1.5 + R() * 3.5;
  // Six translucent ellipses overlap around one centre, which makes the middle darkest.
  for (let i = 0; i < 6; i++) {
    const cor = `rgba(30,26,22,${(0.14 + R() * 0.16).toFixed(2)})`;
    const x = mx + (R() - 0.5) * rx;
    const y = my + (R() - 0.5) * ry;
    const raioX = rx * (0.4 + R() * 0.5);
    elipse(g, cor, x, y, raioX, ry * (0.5 + R() * 0.5));
  }
}
