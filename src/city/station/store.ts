/*
 * Paints the shop front in layers: façade, door, window, fridge, then the skirting with the ice
 * chest. The fridge stands inside the window's pane, so it must follow the window. Door, window
 * and fridge use plain colours instead of `L`, which keeps the interior bright whatever the light
 * outside. Window and fridge fill their shelves from the scene's shared `R`, so swapping them, or
 * changing how many numbers one takes, alters the goods and whatever later draws from it.
 */
import { pxText, sorteia } from "../../shell";
import { pxR, pxRets, tomCor } from "../art";
import type { CenaDoPosto } from "./scene";

const PACOTES = ["#c8201a", "#1f60c8", "#e0b02a", "#2f9a4a", "#e2661f", "#7a3aa8", "#f2f0e8", "#3a3a44"];
/**
 * Red is listed twice and so holds two of the four places in the draw.
 */
const GARRAFAS = ["#c8201a", "#2f9a4a", "#e0b02a", "#c8201a"];

function fachada({ g, L }: CenaDoPosto): void {
  pxRets(g, [
    [600, 104, 3, 96, "#00000044"],
    [478, 100, 122, 6, L("#6a6670")],
    [478, 100, 122, 1, L("#a8a4ae")],
    [479, 106, 120, 16, "#1f8a3a"],
    [479, 106, 120, 0.5, "#5ad07a"],
    [479, 121, 120, 1, "#0e4a1e"],
    [479, 122, 120, 78, L("#e2ded4")],
    [582, 107, 16, 13, "#ffd23a"],
    [582, 107, 16, 0.5, "#fff0a8"],
  ]);
  pxText(g, "CONVENIENCIA", 530, 109, "#ffd23a", 1, "center");
  pxText(g, "PAO DE QUEIJO  CAFE", 530, 115, "#d8f0dc", 1, "center");
  pxText(g, "24H", 590, 111, "#14131c", 1, "center");
}

/** Slanted streaks on glass, one step of half a pixel to the side a row. */
function reflexo({ g }: CenaDoPosto, x: number, y: number, passos: number, w: number): void {
  // From x = 506, fourteen steps end at 486.5, still inside the door's pane, which begins at 481.
  for (let i = 0; i < passos; i++) pxR(g, x - i * 1.5, y + i * 3, w, 3, "rgba(255,255,255,.28)");
}

function porta(cena: CenaDoPosto): void {
  const { g } = cena;
  pxRets(g, [
    [480, 127, 30, 73, "#2a2830"],
    [481, 128, 28, 72, "#ffeec0"],
    [481, 178, 28, 22, "#f0d89a"],
    [494.5, 128, 1, 72, "#8a8070"],
    [492, 160, 1, 12, "#5a5448"],
    [497, 160, 1, 12, "#5a5448"],
    [483, 135, 25, 9, "#14131c"],
    [483.5, 175, 23, 13, "#2ab0a0"],
  ]);
  pxText(g, "ABERTO", 495.5, 137, "#ff5a4a", 1, "center");
  pxText(g, "PIX", 495, 176, "#ffffff", 1, "center");
  pxText(g, "AQUI", 495, 182, "#ffffff", 1, "center");
  reflexo(cena, 506, 146, 14, 1);
}

function vitrine(cena: CenaDoPosto): void {
  const { g, R } = cena;
  pxR(g, 511, 127, 88, 62, "#2a2830");
  pxR(g, 512, 128, 86, 60, "#fff1cc");
  pxR(g, 512, 128, 86, 3, "#ffffff");
  for (const y of [140, 153, 166, 179]) {
    pxR(g, 514, y, 64, 1.5, "#b88a4a");
    pxR(g, 514, y + 1.5, 64, 1, "#e8cf98");
    for (let x = 516; x <= 575; x += 3) {
      // About 15 in 100 places stay empty. A gap takes a single number from `R`, a packet takes
      // more, so this threshold also shifts the goods that follow.
      if (R() >= 0.85) continue;
      // Heights run from 3 to 6, and the packet is drawn upwards from y so that it stands on its
      // shelf.
      const h = 3 + Math.floor(4 * R());
      const cor = sorteia(R, PACOTES);
      pxR(g, x, y - h, 2, h, cor);
      pxR(g, x, y - h, 2, 0.5, tomCor(cor, 1.4));
    }
  }
}

function geladeira(cena: CenaDoPosto): void {
  const { g, R } = cena;
  pxR(g, 578.5, 129.5, 18, 57, "#3a4a5a");
  pxR(g, 579, 130, 17, 56, "#b8d8f4");
  for (const y of [143, 157, 171, 184]) {
    pxR(g, 579, y, 17, 1, "#7a9ab8");
    for (let x = 581; x <= 593; x += 3) {
      if (R() >= 0.8) continue;
      const cor = sorteia(R, GARRAFAS);
      pxR(g, x, y - 5, 2, 5, cor);
      pxR(g, x + 0.5, y - 6.5, 1, 1.5, "#e8e8f0");
    }
  }
  // The bars come after the goods to stand in front of them; the second ends at 578.5, exactly
  // where the fridge's frame begins.
  for (const x of [545, 577]) pxR(g, x, 128, 1.5, 60, "#2a2830");
  for (const [x, w] of [
    [540, 2],
    [536, 1],
    [572, 2],
  ])
    reflexo(cena, x, 130, 18, w);
}

function rodape({ g, L }: CenaDoPosto): void {
  pxR(g, 479, 188, 2, 12, L("#8a8a94"));
  pxR(g, 509, 188, 90, 12, L("#8a8a94"));
  pxR(g, 509, 188, 90, 0.5, L("#c0c0ca"));
  for (let x = 516; x < 599; x += 8) pxR(g, x, 188, 0.5, 12, "#00000044");
  // The chest rises to 176, above the skirting's edge at 188, and so overlaps the window; painted
  // earlier, it would lose that part.
  pxRets(g, [
    [549, 199, 43, 3, "#00000055"],
    [550, 176, 40, 24, L("#e8ecf0")],
    [550, 176, 40, 2, L("#ffffff")],
    [588, 178, 2, 22, L("#b0b8c4")],
    [550, 183, 40, 9, L("#1f60c8")],
  ]);
  pxText(g, "GELO", 570, 185, "#ffffff", 1, "center");
}

/** The convenience store beside the canopy. */
export function lojaDoPosto(cena: CenaDoPosto): void {
  fachada(cena);
  porta(cena);
  vitrine(cena);
  geladeira(cena);
  rodape(cena);
}
