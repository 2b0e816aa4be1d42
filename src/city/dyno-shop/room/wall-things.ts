/*
 * Paints the things on the dyno room's wall, each at fixed stage coordinates except the
 * extinguisher, whose place the caller gives. Shapes are layered from back to front, so the order
 * of the calls within a painter matters. Only the brand's board draws from the room's shared
 * generator, and the axle's board goes through a sprite of its own.
 */
import type { Contexto } from "../../../platform";
import { pxAnel, pxDisco, pxText } from "../../../shell";
import { caixaHD, curva, pxR, pxRets, ruido, sprHD, tomCor, traco } from "../../art";
import { logoPistarra, txtInclinado } from "../../station";
import type { CenaDaSala } from "./room-scene";

export function quadroDaMarca({ g, R }: CenaDaSala): void {
  pxR(g, 17, 23, 184, 58, "rgba(0,0,0,.25)");
  caixaHD(g, 14, 20, 184, 58, "#17181c", { luz: false });
  pxR(g, 15, 21, 182, 1, "#2a2c32");
  // Takes numbers from the shared R, so moving this board among the room's painters changes the
  // noise of whatever is painted after it.
  ruido(g, 15, 21, 182, 56, ["#1c1d22", "#131418"], 0.5, R);
  logoPistarra(g, 32, 29, 4.5);
  for (const x of [17, 193]) {
    for (const y of [23, 73]) {
      pxR(g, x, y, 2, 2, "#3a3c44");
      pxR(g, x, y, 1, 1, "#6a6e78");
    }
  }
}

export function extintorParede(g: Contexto, x: number, y: number): void {
  caixaHD(g, x - 3, y - 12, 18, 8, "#c8201a");
  pxText(g, "EXT", x + 6, y - 10.5, "#f2f0e8", 1, "center");
  pxR(g, x + 1, y - 1, 10, 2, "#2a2c32");
  caixaHD(g, x + 1, y + 6, 10, 26, "#c8201a");
  pxR(g, x + 2, y + 7, 1.5, 24, "#ee5a4a");
  caixaHD(g, x + 2, y + 13, 8, 7, "#f2f0e8");
  pxR(g, x + 3.5, y + 15, 5, 0.5, "#8a8a90");
  pxR(g, x + 3.5, y + 17, 5, 0.5, "#8a8a90");
  caixaHD(g, x + 3, y + 1, 6, 6, "#14131c");
  pxR(g, x + 8, y + 2, 5, 1.5, "#14131c");
  pxR(g, x + 6, y + 3, 1, 1, "#e0b02a");
  // The hose bulges out to the right and comes back to the cylinder's side.
  traco(g, "#14131c", 1, curva([x + 12, y + 3], [x + 16, y + 18], [x + 12, y + 26]));
}

export function proibidoFumar(g: Contexto): void {
  caixaHD(g, 327, 64, 50, 18, "#f2f0e8");
  pxDisco(g, 335, 73, 5, "#c8201a");
  // The smaller light disc leaves a red ring 2 px wide, which the slash then crosses.
  pxDisco(g, 335, 73, 3, "#f2f0e8");
  traco(g, "#c8201a", 1, [
    [332, 76],
    [338, 70],
  ]);
  pxText(g, "PROIBIDO", 358.5, 67, "#c8201a", 1, "center");
  pxText(g, "FUMAR", 358.5, 74, "#14131c", 1, "center");
}

export function lema(g: Contexto): void {
  txtInclinado(g, "ACREDITAR E", 216, 127, 1, "#c8ccd4", [], 0.3);
  txtInclinado(g, "REALIZAR O IMPOSSIVEL", 220, 135, 1.5, "#f2f0e8", [], 0.3);
}

export function carretelDeMangueira(g: Contexto): void {
  pxRets(g, [
    [358, 138, 20, 4, "#0c0c12"],
    [359, 139, 18, 2, "#5a5f6c"],
    [360, 141, 2, 10, "#3a3d48"],
    [374, 141, 2, 10, "#3a3d48"],
  ]);
  pxDisco(g, 368, 151, 9, "#0c0c12");
  pxDisco(g, 368, 151, 8, "#5a5f6c");
  pxDisco(g, 368, 151, 7, "#c8201a");
  for (const r of [3, 4.5, 6]) pxAnel(g, 368, 151, r, r, "#7a140c");
  pxDisco(g, 368, 151, 2.5, "#8a909c");
  pxR(g, 367.5, 150.5, 2, 2, "#3a3d48");
}

/** The axle that the dyno measures, on a board at the wall. */
export function placaDoEixo(g: Contexto, dianteiro: boolean): void {
  const [cor, txt] = dianteiro ? ["#1f60c8", "EIXO FRONTAL · FWD"] : ["#e2661f", "EIXO TRASEIRO · RWD"];
  // The text is part of the key, so the front and the rear axle never share a sprite.
  const spr = sprHD("eixo|" + txt, 176, 20, (p) => {
    // Lets the painter use stage coordinates: the sprite covers x 20 to 196 and y 82 to 102, which
    // leaves room for the shadow that ends at 195 and 101.
    p.translate(-20, -82);
    pxR(p, 23, 85, 172, 16, "#00000060");
    caixaHD(p, 20, 82, 172, 16, cor);
    pxR(p, 21, 83, 170, 0.5, tomCor(cor, 1.3));
    pxText(p, txt, 106, 87, "#ffffff", 1, "center");
  });
  g.drawImage(spr, 20, 82, 176, 20);
}
