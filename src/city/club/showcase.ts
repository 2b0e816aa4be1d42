import type { Contexto } from "../../platform";
import { brilhoEm, pxR, pxRets } from "../art";
import type { Area } from "./plan";

/** The wall of fame: a lit glass case in a wooden frame, the warmest spot of the hall. */
export function vitrine(g: Contexto, { x, y, w, h }: Area): void {
  brilhoEm(g, x + w / 2, y + h / 3, "#ff9a3a", Math.round(w * 0.62), 0.7);
  pxRets(g, [
    [x - 1, y - 1, w + 2, h + 3, "#0a0608"],
    [x, y, w, h, "#6a3d20"],
    [x, y, w, 1, "#b87a42"],
    [x, y, 1, h, "#9a6234"],
    [x + w - 1, y, 1, h, "#43240f"],
    [x, y + h - 1, w, 1, "#38200e"],
  ]);
  // The grain of the wood.
  for (let i = 0; i < w; i += 7) pxR(g, x + 2 + i, y + 1.5 + (i % 3) / 2, 5, 0.5, "#834f2a");
  const [dx, dy, dw, dh] = [x + 4, y + 4, w - 8, h - 8];
  pxR(g, dx - 0.5, dy - 0.5, dw + 1, dh + 1, "#1c0f08");
  for (const [i, cor] of ["#3b2416", "#321e14", "#291912", "#21140f", "#1a100d"].entries()) {
    const de = Math.round((dh * i) / 5);
    pxR(g, dx, dy + de, dw, dh - de, cor);
  }
  pxR(g, dx, dy, dw, 1.5, "#fff2cf");
  pxR(g, dx, dy + 1.5, dw, 1, "#ffbe62");
  pxRets(g, [
    [x + 3, y + h, 5, 2, "#1c0f08"],
    [x + w - 8, y + h, 5, 2, "#1c0f08"],
  ]);
}
