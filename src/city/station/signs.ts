/*
 * Paints three separate objects at fixed places on the stage: the street sign, the air pump and
 * the price totem. Each stacks rectangles from back to front and writes its text last. Lit parts
 * take their colour from the scene's tones, while displays and the totem's face keep plain
 * colours.
 */
import { pxText } from "../../shell";
import { arco, pxR, pxRets, traco } from "../art";
import { logoPostoBrasil } from "../../venues";
import type { CenaDoPosto } from "./scene";

/** The avenue's name on its post, at the left edge of the stage. */
export function placaDaAvenida({ g, A, S }: CenaDoPosto): void {
  // Each plate is inset by 1 from the one before, which leaves a frame 1 wide showing; the order
  // matters.
  pxRets(g, [
    [9, 106, 4, 94, A("#5a5e68")],
    [9, 106, 1, 94, A("#9a9ea8")],
    [6, 198, 10, 3, A("#3a3e48")],
    [0, 94, 66, 18, "#0c0b10"],
    [1, 95, 64, 16, S("#1f6b3a")],
    [2, 96, 62, 14, S("#f2f0e8")],
    [3, 97, 60, 12, S("#1f6b3a")],
    [4, 112, 42, 9, S("#1f6b3a")],
    [4, 120, 42, 1, "#0c0b10"],
  ]);
  pxText(g, "AV. INDUSTRIAL", 33, 100, S("#f2f0e8"), 1, "center");
  pxText(g, "PEDRA ALTA", 25, 114, S("#d8e8d0"), 1, "center");
}

/** The air pump for the tyres, with its coiled hose. */
export function calibrador({ g, L }: CenaDoPosto): void {
  pxRets(g, [
    [517, 201, 15, 2, "#00000055"],
    [520, 170, 9, 32, L("#8a8e98")],
    [520, 170, 1, 32, L("#c8ccd6")],
    [516, 198, 17, 4, L("#5a5e68")],
    [511.5, 153.5, 26, 21, "#14131c"],
    [512, 154, 25, 20, L("#c8313a")],
    [512, 154, 25, 1, L("#ff7a78")],
    [515, 157, 14, 9, "#0a0b10"],
    [531, 158, 4, 3, L("#f2f0e8")],
    [531, 163, 4, 3, L("#e0b02a")],
  ]);
  pxText(g, "32", 522, 159, "#3ae07a", 1, "center");
  pxText(g, "AR", 522, 168, L("#f2f0e8"), 1, "center");
  traco(g, "#1a1a22", 0.5, [
    [537, 170],
    [539, 174],
  ]);
  // The widest ring has radii 4 and 8, so it spans y 174 to 190: from the end of the short line
  // above to the start of the nozzle below.
  for (const rx of [4, 3, 2]) traco(g, "#1a1a22", 0.5, arco(539, 182, rx, 2 * rx));
  pxR(g, 537.5, 190, 2, 5, L("#c8ccd4"));
}

/**
 * The rows start at 35, 54 and 73, and the last ends at 91 on a panel that ends at 98, so a fourth
 * would hang below it. The glows in station.ts count on the same three rows, 19 apart.
 */
const PRECOS = [
  ["GASOLINA", "5,89"],
  ["ETANOL", "3,99"],
  ["DIESEL", "5,49"],
] as const;

/** The price totem; behind it lies the yard where the cars meet. */
export function totemDePrecos({ g, L }: CenaDoPosto): void {
  for (const x of [603, 626]) {
    pxR(g, x, 98, 5, 102, L("#5a5e68"));
    pxR(g, x, 98, 1, 102, L("#9a9ea8"));
    pxR(g, x - 2, 198, 9, 3, L("#3a3e48"));
  }
  pxR(g, 598, 0, 38, 98, "#14131c");
  pxR(g, 599, 1, 36, 32, "#1f8a3a");
  pxR(g, 599, 1, 36, 0.5, "#5ad07a");
  logoPostoBrasil(g, 610, 4, 2);
  // The dark copy goes first, half a unit right and one down, as the shadow of the yellow one.
  pxText(g, "BRASIL", 617.5, 20.5, "#0e4a1e", 1, "center");
  pxText(g, "BRASIL", 617, 19.5, "#ffd23a", 1, "center");
  for (const [i, [nome, preco]] of PRECOS.entries()) {
    const y = 35 + 19 * i;
    pxR(g, 599, y, 36, 18, "#0a0a10");
    pxR(g, 599, y, 36, 0.5, "#2e2c3a");
    pxText(g, nome, 601, y + 1.5, "#e8e8f0");
    pxText(g, preco, 633, y + 8, "#ff9a2a", 2, "right");
  }
}
