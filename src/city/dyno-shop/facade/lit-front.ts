/*
 * Paints the lit part of the shop front from the back forwards: stones, warm light, lamps, floor,
 * and then the furniture. The area and some of its pieces take their place from FACH, others have
 * fixed places, so moving a piece can mean changing both. Stones and shelves draw from one random
 * generator, so the goods on the shelves depend on how much the stones used up.
 */
import type { Contexto } from "../../../platform";
import { pxDisco, pxText, sorteia } from "../../../shell";
import { caixaHD, degrade, FACH, pxR, pxRets, rngCena, somaLuz } from "../../art";
import { gaveteiroOficina } from "../../tool-chest";
import { pedrasFachada } from "./stone-wall";
import { painelDeFerramentas } from "./pegboard";

const PEDRAS_CLARAS = ["#8a7658", "#9a8462", "#7a6a50", "#a28c68", "#86725a", "#94805e"];

/** The lit front of the shop: job board, shelves, tools and the computer. */
export function* areaIluminada(g: Contexto): Generator<void> {
  const [x0, y0, w, h] = FACH.luz;
  const R = rngCena(1993);
  // The dark frame sticks out 3 at the left, top and right, but not at the floor.
  pxR(g, x0 - 3, y0 - 3, w + 6, h + 3, "#2a241e");
  yield* pedrasFachada(g, x0, y0, w, h, R, PEDRAS_CLARAS);
  somaLuz(g, () => degrade(g, x0, y0, w, h, "rgba(255,200,110,.30)", "rgba(255,190,100,.12)"));
  for (const dx of [40, 150, 260]) {
    pxR(g, x0 + dx, y0 + 1, 40, 2.5, "#fff6dc");
    pxR(g, x0 + dx, y0 + 3.5, 40, 0.5, "#c8b890");
  }
  pxR(g, x0, y0 + h - 6, w, 6, "#6a6458");
  pxR(g, x0, y0 + h - 6, w, 0.5, "#9a9284");
  quadroDeServicos(g);
  prateleiras(g, R);
  yield;
  painelDeFerramentas(g);
  bancadaDoComputador(g);
  // The dyno room's own chest, further back.
  g.save();
  // Shrinks the chest around the point (500, 200), so its foot stays on the ground: what was at y
  // 150 ends up at 169.
  g.translate(500, 200);
  g.scale(0.62, 0.62);
  g.translate(-500, -200);
  gaveteiroOficina(g, 500);
  g.restore();
  pneu(g, 420, 188);
  // The shade at the top and sides comes last so that it falls on the furniture too.
  degrade(g, x0, y0, w, 10, "rgba(30,20,10,.45)", "rgba(30,20,10,0)");
  for (const x of [x0, x0 + w - 3]) pxR(g, x, y0, 3, h, "rgba(30,20,10,.35)");
}

/** Cards of the job board that are in a hurry. */
const URGENTES = [7, 13];

function quadroDeServicos(g: Contexto): void {
  const [x, y, w, h] = FACH.quadro;
  pxR(g, x + 2, y + 2, w, h, "rgba(0,0,0,.3)");
  caixaHD(g, x, y, w, h, "#f2eee2");
  caixaHD(g, x, y, w, 10, "#c8201a");
  pxText(g, "QUADRO", 256, 114.5, "#f2f0e8", 1, "center");
  // Four rows of five cards. Card 7 is in column 2 of row 1, at 252.6 and 131, and orange because
  // it is urgent.
  for (let i = 0; i < 20; i++) {
    const cx = 237 + 7.8 * (i % 5);
    const cy = 124.5 + 6.5 * Math.floor(i / 5);
    pxR(g, cx, cy, 6, 5, URGENTES.includes(i) ? "#ff8c00" : "#c8c0a8");
    pxR(g, cx, cy, 6, 0.5, "#e8e0cc");
  }
  pxR(g, 255, 109, 2, 3, "#3a3a44");
}

function prateleiras(g: Contexto, R: () => number): void {
  for (const y of [126, 146]) {
    caixaHD(g, 292, y, 92, 3, "#6a4a2e");
    for (const x of [296, 378]) pxR(g, x, y + 3, 2, 5, "#3a3a44");
  }
  // The loop has no step of its own: either branch must move x on, or it wouldn't end. Boxes are
  // 12 to 19 wide and 8 to 13 high, cans 6 by 8, and both stand on the board at 126.
  for (let x = 294; x < 380; ) {
    if (R() < 0.5) {
      const w = 12 + Math.floor(8 * R());
      const h = 8 + Math.floor(6 * R());
      caixaHD(g, x, 126 - h, w, h, sorteia(R, ["#8a5a2a", "#a06a32", "#c89a4a"]));
      pxR(g, x + 2, 129 - h, w - 4, 1, "#efe0b0");
      x += w + 2;
    } else {
      caixaHD(g, x, 118, 6, 8, sorteia(R, ["#e2661f", "#e0b02a", "#1f60c8", "#c8201a"]));
      pxR(g, x + 1, 121, 4, 2, "#f2f0e8");
      x += 8;
    }
  }
  // Six crates, 10 high from 136, so they stand on the lower board at 146.
  for (let x = 296; x < 378; x += 14) {
    caixaHD(g, x, 136, 10, 10, sorteia(R, ["#3a3e48", "#5a1e1a", "#2a4a6a"]));
    pxR(g, x + 2, 139, 6, 1, "#c8c8c0");
  }
}

/**
 * The screen is left dark here; the level meters are drawn over it in every frame.
 */
function bancadaDoComputador(g: Contexto): void {
  const [x, y, w, h] = FACH.pc;
  for (const px of [438, 486]) pxR(g, px, 174, 2.5, 26, "#3a3e48");
  caixaHD(g, 436, 170, 54, 4, "#5a606c");
  caixaHD(g, x, y, w, h, "#2a2c32");
  pxR(g, x + 2, y + 2, w - 4, h - 4, "#06100a");
  caixaHD(g, 462, 172, 8, 3, "#3a3e48");
}

/**
 * Discs from large to small: each covers the middle of the one before, and what is left shows as
 * rings.
 */
function pneu(g: Contexto, x: number, y: number): void {
  for (const [r, cor] of [
    [11, "#0c0c10"],
    [10, "#26262c"],
    [5, "#8a909c"],
    [2, "#3a3a42"],
  ] as const)
    pxDisco(g, x, y, r, cor);
  pxRets(g, [[x - 4, y - 8, 4, 0.5, "#3c3c46"]]);
}
