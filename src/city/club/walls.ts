/*
 * Paints the hall's shell from the back forwards: the steel wall, the roof with its trusses, and
 * the string of lights. Wall and roof meet at CALHA, and the wall ends at the floor's back edge
 * from the plan. The lights hang across that seam, so they belong on top of both.
 */
import type { Contexto } from "../../platform";
import { brilhoEm, pxR, traco } from "../art";
import { CHAO_DO_CLUBE } from "./plan";

const CALHA = 56;

/** Blue ribbed steel, darker towards the roof. */
export function paredeDeChapa(g: Contexto, W: number): void {
  // Each tone reaches down to the floor and the next covers its lower part, which leaves bands
  // from 56, 74 and 110.
  for (const [y, cor] of [
    [CALHA, "#16233f"],
    [74, "#1a2a4b"],
    [110, "#1d3056"],
  ] as const)
    pxR(g, 0, y, W, CHAO_DO_CLUBE - y, cor);
  for (let x = 0; x < W; x += 4) {
    pxR(g, x, CALHA, 0.5, CHAO_DO_CLUBE - CALHA, "#2c4676");
    pxR(g, x + 2, CALHA, 1, CHAO_DO_CLUBE - CALHA, "#101a30");
  }
  pxR(g, 0, CHAO_DO_CLUBE - 3, W, 3, "#0a1020");
  pxR(g, 0, CHAO_DO_CLUBE - 3, W, 0.5, "#35508a");
}

/** The roof's underside, and the trusses that carry it. */
export function telhado(g: Contexto, W: number): void {
  pxR(g, 0, 0, W, CALHA, "#0b0d18");
  for (let y = 3; y < 40; y += 6) pxR(g, 0, y, W, 0.5, "#131a2e");
  // Trusses further back are lower and darker.
  for (const [y, h, passo, cor, luz] of [
    [18, 12, 18, "#141c33", "#1b2746"],
    [36, 17, 24, "#22335a", "#3d5a96"],
  ] as const) {
    // Starts one step left of the screen so that the zigzag is whole at both edges.
    for (let x = -passo; x < W + passo; x += passo) {
      traco(g, cor, 1.5, [
        [x, y + h],
        [x + passo / 2, y + 1],
      ]);
      traco(g, cor, 1.5, [
        [x + passo / 2, y + 1],
        [x + passo, y + h],
      ]);
    }
    // The beams come after the diagonals and cover their ends.
    for (const yy of [y, y + h]) {
      pxR(g, 0, yy, W, 2.5, cor);
      pxR(g, 0, yy, W, 0.5, luz);
    }
  }
  pxR(g, 0, CALHA, W, 1.5, "#070911");
}

const LUZINHAS = ["#ffd27a", "#ff8c5a", "#8ad0ff", "#ffd27a", "#7ae0a0"] as const;

/** A string of small lights from truss to truss. */
export function varal(g: Contexto, W: number): void {
  const vao = 80;
  for (let x0 = -20; x0 < W; x0 += vao) {
    let antes: [number, number] | null = null;
    for (let i = 0; i <= vao; i += 2) {
      // t runs from -1 to 1 over a span, so the wire hangs at 53 at its ends and at 61 in the
      // middle.
      const t = (2 * i) / vao - 1;
      const p: [number, number] = [x0 + i, 53 + 8 * (1 - t * t)];
      if (antes) traco(g, "#0a0d18", 0.5, [antes, p]);
      antes = p;
      if (i % 10 !== 4) continue;
      // The 40 keeps the index from going negative left of the screen: x -16 gives 38, which is
      // colour 3.
      const cor = LUZINHAS[Math.floor((x0 + i) / 10 + 40) % LUZINHAS.length];
      brilhoEm(g, p[0], p[1] + 1.5, cor, 5, 0.9);
      pxR(g, p[0] - 0.5, p[1] + 0.5, 1.5, 2, cor);
      pxR(g, p[0], p[1] + 0.5, 0.5, 1, "#ffffff");
    }
  }
}
