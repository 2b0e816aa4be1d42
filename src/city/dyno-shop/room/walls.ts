/*
 * Paints the room's back wall from top to bottom in steps, handing control back between them so
 * that the work can be spread out. Every random mark comes from the room's one generator, so
 * adding, dropping or reordering a draw changes all the marks after it.
 */
import { degrade, pxR, ruido, ruidoEmPartes } from "../../art";
import { type CenaDaSala, meios } from "./room-scene";

/** White wall over a red band over a dark one, from edge to edge. */
export function* paredesDaSala({ g, x0, W, R }: CenaDaSala): Generator<void> {
  // Two pixels more on either side, so that no gap shows at the screen's edges.
  const [x, w] = [x0 - 2, W + 4];
  const aoLongo = (): number => meios(x + w * R());

  pxR(g, x, -10, w, 124, "#e4e3dc");
  yield* ruidoEmPartes(g, x, -10, w, 122, ["#dcdbd4", "#ebeae4", "#d6d5ce", "#e0dfd8"], 0.5, R);
  yield;
  for (let i = 0; i < 40; i++) {
    const fx = aoLongo();
    // A streak of 50 px is painted 50, 35 and 20 px long from the same top, so its upper 20 px get
    // three layers and look darkest.
    const h = Math.round(6 + 50 * R());
    const larg = R() < 0.5 ? 1 : 2;
    const alfa = 0.05 + 0.08 * R();
    // The dirt runs out in steps.
    for (const parte of [1, 0.7, 0.4])
      pxR(g, fx, -8, larg, Math.round(h * parte), `rgba(110,108,100,${(alfa / 2).toFixed(3)})`);
  }
  for (let i = 0; i < 30; i++) {
    const fx = aoLongo();
    const y = meios(96 + 14 * R());
    pxR(g, fx, y, Math.round(3 + 10 * R()), 0.5, "rgba(60,60,60,.18)");
  }

  degrade(g, x, -8, w, 46, "rgba(28,30,48,.4)", "rgba(28,30,48,0)");

  pxR(g, x, 112, w, 1, "#8a1810");
  pxR(g, x, 113, w, 9, "#c8201a");
  ruido(g, x, 113, w, 8, ["#b81c16", "#d42820"], 0.4, R);
  pxR(g, x, 113, w, 1, "#e8483a");
  pxR(g, x, 121, w, 1, "#7a140c");

  yield;
  pxR(g, x, 122, w, 74, "#3c4047");
  yield* ruidoEmPartes(g, x, 122, w, 74, ["#363a40", "#43474e", "#30343a"], 0.7, R);
  for (let i = 0; i < 50; i++) {
    const fx = aoLongo();
    const y = meios(176 + 18 * R());
    pxR(g, fx, y, Math.round(2 + 10 * R()), 0.5, "rgba(0,0,0,.3)");
  }
  degrade(g, x, 122, w, 8, "rgba(0,0,0,.28)", "rgba(0,0,0,0)");
}
