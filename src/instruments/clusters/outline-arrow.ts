import type { Contexto } from "../../platform";

/** The printed turn arrow, pointing left. */
const _SETA_Q = ["000100000", "001100000", "010111111", "100000001", "010111111", "001100000", "000100000"];

/** Outline arrow centred at (cx, cy), to the left when `dir` is negative; q is the size of its cells. */
export function _setaQ(g: Contexto, cx: number, cy: number, q: number, dir: number, cor: string): void {
  const x = Math.round(cx - 4.5 * q);
  const y = Math.round(cy - 3.5 * q);
  g.fillStyle = cor;
  _SETA_Q.forEach((linha, l) => {
    [...linha].forEach((c, i) => {
      if (c === "1") g.fillRect(x + (dir < 0 ? i : 8 - i) * q, y + l * q, q, q);
    });
  });
}
