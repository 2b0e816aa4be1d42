/*
 * Paints the places on either side of the petrol station's stage, at fixed scene coordinates: the
 * tyre shop at negative x, the corner with telephone, bench, motorbike and street lamp from about
 * 660 on. Everything is stacked from flat shapes, so within each list and function the later shape
 * covers the earlier one. Glows come last, over what they light.
 */
import { pxText } from "../../shell";
import { arco, brilhoEm, elipse, pxR, pxRets, traco } from "../art";
import type { CenaDoPosto } from "./scene";

// What a wide screen shows beside the stage: a tyre shop on the left, the corner with its telephone on the right.

function pneuEmpilhado(g: CenaDoPosto["g"], x: number, y: number): void {
  // The shapes are given from the tyre's own corner and moved by `x` and `y`. A tyre is 5 high,
  // the step at which the stacks are built.
  pxRets(
    g,
    [
      [0, 0, 16, 5, "#0c0b10"],
      [1, 0.5, 14, 1, "#3a3944"],
      [2, 2.5, 12, 0.5, "#24232c"],
    ],
    x,
    y,
  );
}

/** x of the stack and how many tyres it has. */
const PILHAS = [
  [-84, 5],
  [-66, 3],
  [-136, 2],
] as const;

export function borracharia({ g, A, S }: CenaDoPosto): void {
  pxRets(g, [
    [-152, 118, 114, 3, A("#5a4e40")],
    [-150, 120, 110, 80, A("#8a7a62")],
    [-150, 120, 1, 80, A("#b0a084")],
    [-150, 194, 110, 6, A("#5a4e40")],
    [-146, 126, 102, 12, "#14131c"],
    [-145, 127, 100, 10, S("#e0b02a")],
    [-122, 146, 34, 54, "#0a0a10"],
    [-122, 146, 34, 2, A("#6a6058")],
    // The workbench inside, in the light of its lamp.
    [-118, 178, 26, 2, S("#8a6a3a")],
    [-116, 180, 2, 20, S("#5a442a")],
    [-96, 180, 2, 20, S("#5a442a")],
    [-107, 148, 1, 8, "#3a3944"],
    [-109, 156, 5, 2, "#ffe7a8"],
  ]);
  // Grooves only to the left of the door, which begins at -122; the last is at 186.
  for (let y = 150; y < 198; y += 12) pxR(g, -148, y, 24, 0.5, "#00000030");
  pxText(g, "BORRACHARIA 24H", -95, 130, "#14131c", 1, "center");
  // Counting from 1 puts the lowest tyre at 195, standing on the ground at 200; the top one of
  // five is at 175.
  for (const [x, n] of PILHAS) for (let i = 1; i <= n; i++) pneuEmpilhado(g, x, 200 - 5 * i);
  brilhoEm(g, -106, 158, "#ffd27a", 22, 0.3);
}

function orelhao({ g, A }: CenaDoPosto): void {
  pxRets(g, [
    [668, 146, 3, 54, A("#5a5e68")],
    [664, 198, 11, 3, A("#3a3e48")],
  ]);
  // The dark ellipse is one unit larger all round than the yellow one over it, which leaves an
  // outline.
  elipse(g, "#14131c", 669, 139, 12.5, 13.5);
  elipse(g, A("#e0b02a"), 669, 139, 11.5, 12.5);
  elipse(g, A("#ffdc7a"), 666, 134, 5, 4);
  elipse(g, "#1a1610", 669, 143, 8, 9);
  pxRets(g, [
    [664, 138, 10, 13, A("#2a5a9a")],
    [666, 140, 6, 3, A("#c8ccd4")],
    [666, 145, 6, 4, "#14131c"],
    [674, 139, 2, 9, "#0c0b10"],
    [673, 138, 3, 2, "#0c0b10"],
    [673, 147, 3, 2, "#0c0b10"],
  ]);
}

function banco({ g, A }: CenaDoPosto): void {
  for (const y of [180, 184.5, 190]) {
    pxR(g, 696, y, 34, 3, A("#7a5a3a"));
    pxR(g, 696, y, 34, 0.5, A("#b08a5a"));
  }
  // The legs come after the slats and stand in front of them, down to the ground at 200.
  for (const x of [699, 725]) pxR(g, x, 180, 2, 20, A("#3a3e48"));
}

function moto({ g, A }: CenaDoPosto): void {
  pxR(g, 744, 200, 46, 2, "#00000055");
  // Each wheel is four discs from the outside in. The dark third one leaves only a ring one unit
  // wide of the rim.
  for (const x of [752, 780]) {
    elipse(g, "#0c0b10", x, 193, 8, 8);
    elipse(g, A("#3a3944"), x, 193, 5.5, 5.5);
    elipse(g, "#16151d", x, 193, 4.5, 4.5);
    elipse(g, A("#b8bcc8"), x, 193, 1.5, 1.5);
  }
  const garfo = A("#a8acb8");
  traco(g, garfo, 1.5, [
    [780, 193],
    [773, 174],
  ]);
  traco(g, A("#5a5e68"), 2, [
    [752, 193],
    [764, 190],
    [772, 178],
  ]);
  // Engine, tank and seat cover the ends of the fork and frame strokes, so these must be drawn
  // before.
  pxRets(g, [
    [760, 184, 11, 9, A("#6a6e7a")],
    [761, 186, 9, 0.5, "#14131c"],
    [761, 188, 9, 0.5, "#14131c"],
    [761, 176, 13, 7, A("#c8201a")],
    [762, 176, 10, 1.5, A("#ff7060")],
    [747, 177, 15, 3, "#14131c"],
    [745, 180, 9, 3, A("#c8201a")],
    [774, 175, 6, 5, A("#c8201a")],
    [779, 176, 2.5, 4, A("#fff2c0")],
    [768, 170, 8, 1.5, "#14131c"],
  ]);
  traco(g, A("#c8ccd4"), 1.5, [
    [764, 195],
    [748, 197],
  ]);
  // The front mudguard: radius 9 clears the tyre's 8, and as y grows downwards, angles between π
  // and 2π lie above the hub.
  traco(g, A("#c8201a"), 1.5, arco(780, 193, 9, 9, 1.1 * Math.PI, 1.7 * Math.PI));
}

export function esquinaDoPosto(cena: CenaDoPosto): void {
  const { g, A } = cena;
  orelhao(cena);
  banco(cena);
  moto(cena);
  // The lamp post stands between telephone and bench and comes after both, so that its light falls
  // over them.
  pxR(g, 686, 40, 3, 160, A("#4a4e58"));
  pxR(g, 686, 40, 1, 160, A("#8a8e98"));
  pxR(g, 672, 38, 16, 3, A("#4a4e58"));
  pxR(g, 670, 41, 12, 2, "#ffd8a0");
  brilhoEm(g, 676, 43, "#ffb060", 30, 0.5);
}
