/*
 * Paints the pixel sign of a door, its moving parts, and the club's own sign over the doors. The
 * still picture comes from the grids in SINAIS; the moving parts are laid over it in the same
 * cells, so both take their corner from cantoDoSinal. Every painter draws straight onto the canvas
 * it is given and keeps no state.
 */
import type { Contexto } from "../../platform";
import { brilhoEm, pxR, pxRets } from "../art";
import { misCor, pxText } from "../../shell";
import { LUZ_DA_PORTA } from "./colours";
import type { Area, PortaDoClube } from "./plan";

/** A few large pixels that say what the room is: "#" in the room's light, the letters in colours of their own. */
const SINAIS: Readonly<Record<PortaDoClube, readonly string[]>> = {
  racha: [
    ".oo...oo.", //
    "....#....",
    ".aa.#.aa.",
    "....#....",
    ".aa.#.aa.",
    "....#....",
    ".aa.#.aa.",
    "....#....",
    ".gg.#.gg.",
    ".rr.#.rr.",
  ],
  ranking: [
    "..#####..", //
    ".#######.",
    "#########",
    "#oo##oo##",
    "#ok##ok##",
    "#########",
    "#########",
    "#########",
    "##.###.##",
    "#...#...#",
  ],
  camp: [
    "#########", //
    "#.#oo##.#",
    "#.#o###.#",
    "#.#o###.#",
    ".#.###.#.",
    "...###...",
    "....#....",
    "....#....",
    "..#####..",
    "..#####..",
  ],
  equipe: [
    "#########", //
    "####o####",
    "####o####",
    "#ooooooo#",
    "##ooooo##",
    "##oo#oo##",
    ".#o###o#.",
    ".#######.",
    "..#####..",
    "....#....",
  ],
  chat: [
    ".#######.", //
    "#########",
    "#########",
    "#k##k##k#",
    "#########",
    "#########",
    ".#######.",
    "..##.....",
    "..#......",
    ".........",
  ],
  conta: [
    "..#####..", //
    ".#######.",
    "##o######",
    "##ookkkkk",
    "##okkkkkk",
    "####kkkkk",
    "#########",
    ".########",
    ".#####...",
    ".........",
  ],
};

/**
 * "#" has no entry here on purpose: the lookup then falls back to the light of the door.
 */
const TONS: Readonly<Record<string, string>> = {
  o: "#ffffff",
  k: "#0b0912",
  a: "#ffc21e",
  g: "#39e07a",
  r: "#ff4634",
};

/**
 * Side of a grid cell in scene units; the 9 columns make a sign 18 wide.
 */
const PIXEL = 2;
/** The sign hangs so far under the shutter. */
const SOB_O_ROLO = 14;

/**
 * The 9 is half of those 18 units. A door at x 9 that is 100 wide gives 59 - 9 = 50, so its sign
 * runs from 50 to 68.
 */
const cantoDoSinal = ({ x, y, w }: Area): [number, number] => [Math.round(x + w / 2) - 9, y + SOB_O_ROLO];

export function sinalDaPorta(g: Contexto, qual: PortaDoClube, area: Area): void {
  const luz = LUZ_DA_PORTA[qual];
  const linhas = SINAIS[qual];
  const [x0, y0] = cantoDoSinal(area);
  brilhoEm(g, x0 + 9, y0 + 9, luz, 26, 0.8);
  // Visits the cells that aren't empty. `acima` tells that nothing lies over the cell, which also
  // holds for the top row, where there is no row to look up.
  const cada = (faz: (px: number, py: number, c: string, acima: boolean) => void): void => {
    linhas.forEach((l, j) => {
      [...l].forEach((c, i) => {
        if (c !== ".") faz(x0 + PIXEL * i, y0 + PIXEL * j, c, (linhas[j - 1]?.[i] ?? ".") === ".");
      });
    });
  };
  // The dark outline needs a pass of its own: it reaches beyond its cell, 2 units below it, and
  // would cover neighbours that already have their colour.
  cada((px, py) => pxR(g, px - 1, py - 0.5, PIXEL + 2, PIXEL + 2.5, "#0a0810"));
  cada((px, py, c, acima) => {
    const cor = TONS[c] ?? luz;
    pxR(g, px, py, PIXEL, PIXEL, cor);
    if (acima) pxR(g, px, py, PIXEL, 0.5, misCor(cor, "#ffffff", 0.6));
  });
}

/** The tree's rows from the top, and from when to when each is lit, s of a round. */
const ARVORE = [
  [2, 3, 3.4],
  [4, 3.4, 3.8],
  [6, 3.8, 4.2],
  [8, 4.2, 6],
  [9, 9, 9],
] as const;

/** The start tree comes down, and somebody is typing. `t`: s. */
export function sinaisVivos(g: Contexto, t: number, sinais: readonly (readonly [PortaDoClube, Area])[]): void {
  for (const [qual, area] of sinais) {
    const [x0, y0] = cantoDoSinal(area);
    if (qual === "racha") {
      // A row is bare from `de` up to but not including `ate`, and veiled otherwise. At t = 9.5
      // the round stands at 3.5, so row 4 shines. Row 9 starts at 9, which a round of 6 s doesn't
      // reach, so it stays dark.
      for (const [linha, de, ate] of ARVORE)
        if (t % 6 < de || t % 6 >= ate)
          for (const coluna of [1, 6]) pxR(g, x0 + PIXEL * coluna, y0 + PIXEL * linha, 2 * PIXEL, PIXEL, "#0b0912b4");
    } else if (qual === "chat") {
      // Five steps in 2 s: the dots in columns 1, 4 and 7 turn white in turn, then two steps pass
      // with none. Nothing here turns a dot dark again, so the still sign must be drawn afresh
      // beneath.
      const ponto = Math.floor(t * 2.5) % 5;
      if (ponto < 3) pxR(g, x0 + PIXEL * (1 + 3 * ponto), y0 + PIXEL * 3, PIXEL, PIXEL, "#ffffff");
    }
  }
}

const NOME = "CLUBE";
const NUMERO = "201";
const LETRA = 3;

/** The sign of gold and red tubes, hung from the truss over the middle of the doors. */
export function letreiroDoClube(g: Contexto, meio: number): void {
  const w = 118;
  const x = Math.round(meio - w / 2);
  const y = 42;
  for (const dx of [14, w - 15]) pxR(g, x + dx, 26, 1, 16, "#3a4c78");
  brilhoEm(g, meio - 20, y + 10, "#ffb43a", 46, 0.9);
  brilhoEm(g, meio + 34, y + 10, "#ff3b2a", 40, 0.9);
  pxRets(g, [
    [x - 1, y - 1, w + 2, 23, "#05060c"],
    [x, y, w, 21, "#ffcf6a"],
    [x + 1, y + 1, w - 2, 19, "#140d12"],
    [x + 1, y + 1, w - 2, 0.5, "#3a2620"],
  ]);
  // The shadow goes first, then the same text three times, each clipped to a lower band. The bands
  // are 8 high but 5 apart, so a later tone covers the last 3 units of the one before. Without
  // save and restore the clips would add up and leave only their overlap.
  const letras = (texto: string, lx: number, tons: readonly [string, string, string]): void => {
    pxText(g, texto, lx + 1, y + 4, misCor(tons[2], "#14080c", 0.75), LETRA);
    for (const [i, tom] of tons.entries()) {
      g.save();
      g.beginPath();
      g.rect(lx - 2, y + 3 + 5 * i, 70, 8);
      g.clip();
      pxText(g, texto, lx, y + 3, tom, LETRA);
      g.restore();
    }
  };
  letras(NOME, x + 9, ["#fff0bc", "#ffc53c", "#f5921e"]);
  letras(NUMERO, x + 76, ["#ffc4b4", "#ff5f48", "#df2c20"]);
}
