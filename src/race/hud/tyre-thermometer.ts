/*
 * Draws the tyre heat of the burnout as a bar of three zones, with a filled line, a white marker
 * and a word for the state.
 */
import { clamp } from "../../core";
import type { Contexto } from "../../platform";
import { pxCaixa, pxText } from "../../shell";
import { BURN } from "../run/burnout";

/** End of the scale. */
const MAXIMO = 1.6;
export const ALTURA_TERMOMETRO = 26;

/** Tyre heat of the burnout, with the band in which the tyre grips best. */
export function termometroPneu(g: Contexto, x: number, y: number, w: number, calor: number): void {
  const [de, ate] = BURN.tempIdeal;
  const x0 = x + 4;
  const larg = w - 8;
  // With w 180 the bar is 172 wide: heat 0.8 falls at 86, and anything above 1.6 stays at 172.
  const px = (v: number): number => Math.round((clamp(v, 0, MAXIMO) / MAXIMO) * larg);
  const barra = (cor: string, a: number, b: number, dy: number, h: number): void => {
    g.fillStyle = cor;
    g.fillRect(x0 + a, y + dy, b - a, h);
  };
  pxCaixa(g, x, y, w, ALTURA_TERMOMETRO, "rgba(8,8,14,.88)", "#2a2d36");
  pxText(g, "TEMPERATURA DO PNEU", x0, y + 3, "#a9a5bb");
  barra("#1d3a66", 0, px(de), 13, 7);
  barra("#1f6e35", px(de), px(ate), 13, 7);
  barra("#6e1f1f", px(ate), larg, 13, 7);

  // Both edges of the band count as ideal; the comparison uses the heat before clamping.
  const [texto, cor] = calor > ate ? ["QUENTE", "#ff5a4a"] : calor < de ? ["FRIO", "#7ec8ff"] : ["NO PONTO", "#39ff14"];
  barra(cor, 0, px(calor), 15, 3);
  barra("#ffffff", px(calor) - 1, px(calor) + 1, 11, 11);
  pxText(g, texto, x + w - 4, y + 3, cor, 1, "right");
}
