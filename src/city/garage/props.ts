/*
 * Draws the small sprites that are laid over the garage in every frame: a trophy and an open box.
 * Each asks sprHD for a picture under a name made of its kind, colour index and night mark, and
 * hands over the steps that paint it. By night both end with the same dark wash.
 */
import type { Contexto, Tela } from "../../platform";
import { caixaHD, poligono, type Ponto, pxR, pxRets, sprHD, tomCor } from "../art";

/** What is drawn over the finished garage has to get dark with it. */
function anoitece(g: Contexto): void {
  // With source-atop the wash lands only where the sprite already has paint, so its empty corners
  // stay clear. The mode stays set, so nothing may be drawn after this.
  g.globalCompositeOperation = "source-atop";
  pxR(g, 0, 0, 32, 32, "rgba(44,52,98,.5)");
}

const OURO = "#e0b02a";
const METAIS = [OURO, "#c9ced6", OURO, "#c87a3a", OURO] as const;

/** Trophy of a place on the shelf: tall and short cups take turns. */
export function sprTrofeu(i: number, noite: boolean): Tela {
  // Places past the fifth start over: i = 6 gives k = 1, a low grey cup.
  const k = i % METAIS.length;
  return sprHD(`trofeu|${k}${noite ? "n" : ""}`, 16, 21, (g) => {
    const metal = METAIS[k];
    const escuro = tomCor(metal, 0.55);
    const claro = tomCor(metal, 1.35);
    const y = k % 2 === 0 ? 1 : 4;
    // The cup shrunk by d on every side: metal at 0.5 over dark at 0 leaves a thin dark rim.
    const copo = (d: number): Ponto[] => [
      [2.5 + d, y + d],
      [13.5 - d, y + d],
      [11.5 - d, y + 8.5 - d],
      [4.5 + d, y + 8.5 - d],
    ];
    pxRets(g, [
      [1, y + 2, 1.5, 5, escuro],
      [14, y + 2, 1.5, 5, escuro],
      [2, y + 1.5, 2, 1, escuro],
      [2, y + 6.5, 2, 1, escuro],
      [13, y + 1.5, 2, 1, escuro],
      [13, y + 6.5, 2, 1, escuro],
    ]);
    poligono(g, escuro, copo(0));
    poligono(g, metal, copo(0.5));
    pxRets(g, [
      [3, y + 0.5, 10, 1, claro],
      [5, y + 2, 1, 5, claro],
      [10.5, y + 2, 1, 5, escuro],
      [7, y + 8.5, 2, 4, escuro],
      [7, y + 8.5, 1, 4, metal],
      [5.5, y + 11.5, 5, 1.5, metal],
    ]);
    // Comes after the cup because it hides the foot of a low one, which starts at 15.5 when y is
    // 4.
    caixaHD(g, 2, 15, 12, 5.5, "#3a2c1c");
    pxR(g, 5, 17, 6, 1.5, metal);
    pxR(g, 5, 17, 6, 0.5, claro);
    if (noite) anoitece(g);
  });
}

const PAPELAO = ["#8a5a2a", "#a06a32", "#7a4e22"] as const;

/** Open cardboard box of one of three browns, for parts in stock. */
export function sprCaixaPeca(k: number, noite: boolean): Tela {
  return sprHD(`caixaPeca|${k}${noite ? "n" : ""}`, 15, 15, (g) => {
    // k isn't wrapped here, so the caller must keep it from 0 to 2.
    const cor = PAPELAO[k];
    pxR(g, 2, 13, 13, 2, "rgba(0,0,0,.35)");
    caixaHD(g, 1, 3, 13, 11.5, cor);
    poligono(g, tomCor(cor, 1.18), [
      [1, 3],
      [3, 0.5],
      [7.5, 0.5],
      [7.5, 3],
    ]);
    poligono(g, tomCor(cor, 0.85), [
      [14, 3],
      [12.5, 1],
      [7.5, 1],
      [7.5, 3],
    ]);
    pxRets(g, [
      [6.5, 3, 2, 11, "#d8c28a"],
      [6.5, 3, 0.5, 11, "#efe0b0"],
      [2.5, 6.5, 3.5, 3, "#f2f0e8"],
      [2.5, 6.5, 3.5, 1, "#c94a0d"],
      [2.5, 8.5, 2.5, 0.5, "#5a5a64"],
      [9.5, 11, 3, 0.5, "#4a3418"],
      [9.5, 12, 2, 0.5, "#4a3418"],
    ]);
    if (noite) anoitece(g);
  });
}
