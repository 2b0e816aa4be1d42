/*
 * Paints the open dyno bay as seen from the street, and the board with its name. The inside goes
 * first and the frame with the rolled-up door over its edges. Within, the room's back corner and
 * floor line are worked out once, and the machines are placed from them, so they move along with
 * the bay. Light and shade are laid over the finished room.
 */
import type { Contexto } from "../../../platform";
import { pxDisco, pxLinha, pxText } from "../../../shell";
import { caixaHD, degrade, FACH, type Ponto, poligono, pxR, pxRets, somaLuz, traco } from "../../art";

/** The open dyno bay: its frame, what stands inside, the rolled-up door. */
export function boxAberto(g: Contexto, noite: boolean): void {
  const [x, y, w, h] = FACH.box;
  pxR(g, x - 3, y - 3, w + 6, h + 3, "#1a1c22");
  interiorBox(g, x, y, w, h, noite);
  caixaHD(g, x - 2, y - 2, w + 4, 8, "#3a3e48");
  // Four grooves, 1.5 apart, make the roll of the door.
  for (let dy = 0; dy < 6; dy += 1.5) pxR(g, x - 1, y - 1 + dy, w + 2, 0.5, "#2a2c34");
  for (const px of [x, x + w - 3]) {
    pxR(g, px, y + 6, 3, h - 6, "#2a2c34");
    pxR(g, px, y + 6, 0.5, h - 6, "#464a54");
  }
}

export function placaDoBox(g: Contexto): void {
  pxR(g, 108, 89, 64, 12, "#0c0b10");
  pxR(g, 109, 90, 62, 10, "#1a1b20");
  pxText(g, "DINAMOMETRO", 140, 92.5, "#ff8c3a", 1, "center");
  pxR(g, 111, 98.5, 58, 0.5, "#e2661f");
}

/** Inside of the bay, seen from the street. */
export function interiorBox(g: Contexto, x0: number, y0: number, w: number, h: number, noite: boolean): void {
  // The back wall's left edge and top, and the line where it meets the floor. A bay at 100, 100
  // that is 100 high has them at 116, 112 and 178. A side wall shows only at the left; the back
  // wall runs on to the right edge.
  const [bx, by, fy] = [x0 + 16, y0 + 12, y0 + h - 22];
  degrade(g, x0, y0, w, h, "#121318", "#1e2028");
  poligono(g, "#17181e", [
    [x0, y0],
    [bx, by],
    [bx, fy],
    [x0, y0 + h],
  ]);
  poligono(g, "#25272e", [
    [x0, y0 + h],
    [bx, fy],
    [x0 + w, fy],
    [x0 + w, y0 + h],
  ]);
  // Marks on the floor, every other one a unit lower so that they don't form a line.
  for (let k = 0; k < 6; k++) pxR(g, x0 + 18 + 20 * k, y0 + h - 21 + (k % 2), 12, 0.5, "#2e3038");
  pxR(g, bx, fy - 2, x0 + w - bx, 2, "#0c0d10");
  monitor(g, bx, by, noite);
  quadroDeFerramentas(g, bx, by);
  maquinario(g, bx, fy, x0 + w);
  rolosNoChao(g, bx + 50, fy + 6);
  ventilador(g, bx + 94, fy);

  pxR(g, bx + 30, by, 60, 2, "#c8d8e8");
  // The glow is centred under the lamp, which is 60 wide from bx + 30, and is added after the
  // machines so that it lights them as well.
  somaLuz(g, () => {
    const luz = g.createRadialGradient(bx + 60, by, 2, bx + 60, by + 30, 70);
    luz.addColorStop(0, "rgba(160,190,230,.16)");
    luz.addColorStop(1, "rgba(160,190,230,0)");
    g.fillStyle = luz;
    g.fillRect(x0, y0, w, h);
  });
  // The shadow beneath the door must come after the glow, or the light would brighten it.
  degrade(g, x0, y0, w, 26, "rgba(0,0,0,.55)", "rgba(0,0,0,0)");
}

/** Height of the power curve over its base, at i of 12. */
const potencia = (i: number): number => 16 * Math.sin((2.6 * i) / 12) * (i / 12 + 0.25);

function monitor(g: Contexto, bx: number, by: number, noite: boolean): void {
  pxR(g, bx + 40, by + 6, 52, 28, "#050608");
  pxR(g, bx + 42, by + 8, 48, 24, noite ? "#0c1626" : "#0a1220");
  // Thirteen points, 3.7 apart, span 44.4 of the screen's 48. The curve starts at height 0, peaks
  // at nearly 15 around i = 9 and falls to about 10, so it stays inside the screen.
  const curva = Array.from({ length: 13 }, (_, i): Ponto => [bx + 44 + 3.7 * i, by + 29 - potencia(i)]);
  traco(g, "#e2661f", 1, curva);
  pxR(g, bx + 38, by + 3, 56, 1, "#ff3b30");
}

/** Offset and length of the tools on the board. */
const FERRAMENTAS = [
  [6, 14],
  [10, 16],
  [14, 12],
  [20, 18],
  [25, 10],
] as const;

/**
 * The tools hang from one line, by + 9; the longest, 18, ends 3 above the board's lower edge.
 */
function quadroDeFerramentas(g: Contexto, bx: number, by: number): void {
  pxR(g, bx + 2, by + 6, 30, 24, "#22242c");
  for (const [dx, comp] of FERRAMENTAS) pxR(g, bx + dx, by + 9, 1.5, comp, "#4a4e58");
}

/** A machine on its legs at the left, the red cabinet at the right. */
function maquinario(g: Contexto, bx: number, fy: number, xd: number): void {
  pxRets(g, [
    [bx + 4, fy - 20, 18, 12, "#3a3e48"],
    [bx + 6, fy - 24, 14, 4, "#4a4e58"],
    [bx + 8, fy - 8, 2, 8, "#2a2c32"],
    [bx + 17, fy - 8, 2, 8, "#2a2c32"],
    [bx + 6, fy - 18, 4, 3, "#8a3a2a"],
    [xd - 30, fy - 22, 28, 22, "#5a1e1a"],
    ...[17, 12, 7, 2].map((dy) => [xd - 29, fy - dy, 26, 0.5, "#2a0e0c"] as const),
    [xd - 32, fy - 24, 32, 2, "#3a3c44"],
  ]);
}

function rolosNoChao(g: Contexto, rx: number, ry: number): void {
  pxR(g, rx - 30, ry - 3, 60, 6, "#0c0c10");
  pxR(g, rx - 29, ry - 2, 58, 4, "#1e2026");
  // Start and direction of two groups of four arrowheads. `s` mirrors the shape: with -1 the tip
  // lies at x - 2, so the left group points left and the right one right.
  for (const [de, s] of [
    [rx - 23, -1],
    [rx + 6, 1],
  ]) {
    for (let k = 0; k < 4; k++) {
      const x = de + 5 * k;
      poligono(g, "#e2661f", [
        [x, ry - 1.5],
        [x + 2 * s, ry],
        [x, ry + 1.5],
        [x + s, ry],
      ]);
    }
  }
}

/**
 * The disc 4 further right is painted first and gives the fan its depth.
 */
function ventilador(g: Contexto, fx: number, fy: number): void {
  const cy = fy - 12;
  pxR(g, fx - 1, cy + 6, 3, 10, "#121216");
  pxR(g, fx - 8, fy - 2, 18, 2.5, "#121216");
  pxDisco(g, fx + 4, cy, 11, "#121216");
  pxDisco(g, fx + 4, cy, 10, "#9a3a0c");
  pxDisco(g, fx, cy, 11, "#121216");
  pxDisco(g, fx, cy, 10, "#e2661f");
  pxDisco(g, fx, cy, 7.5, "#16151c");
  for (let k = 0; k < 5; k++) {
    // 1.2566 is a fifth of a full turn, so the five blades are evenly spread; 0.4 tilts them all.
    const a = 0.4 + 1.2566 * k;
    pxLinha(g, fx, cy, fx + 6 * Math.cos(a), cy + 6 * Math.sin(a), "#4a505c");
  }
  pxDisco(g, fx, cy, 1.5, "#e2661f");
}
