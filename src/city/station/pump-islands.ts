/*
 * Paints the islands listed in `POSTO_ILHAS`, each row giving a left edge, a right edge and the
 * places of its pumps. Shadow and kerb go first, then the striped ends, the pumps and the bollards
 * on top.
 */
import { POSTO_ILHAS, pxR, pxRets } from "../art";
import { bombaPosto } from "./fuel-pump";
import type { CenaDoPosto } from "./scene";

/** Yellow and black, 7 wide, on the end of an island. */
function listras({ g, L }: CenaDoPosto, x: number): void {
  // Pairs of columns alternate: 0 and 1 yellow, 2 and 3 black, 4 and 5 yellow, and 6 black alone.
  for (let i = 0; i < 7; i++) pxR(g, x + i, 193, 1, 8, Math.floor(i / 2) % 2 ? "#14131c" : L("#e0b02a"));
}

function baliza({ g, L }: CenaDoPosto, x: number): void {
  pxRets(
    g,
    [
      [0, 186, 4, 15, L("#e0b02a")],
      [0, 186, 1, 15, L("#ffe07a")],
      [3, 186, 1, 15, L("#a07a1a")],
      [0, 190, 4, 3, "#14131c"],
    ],
    x,
    0,
  );
}

export function ilhasDoPosto(cena: CenaDoPosto): void {
  const { g, L } = cena;
  for (const [de, ate, bombas] of POSTO_ILHAS) {
    const w = ate - de;
    pxR(g, de - 4, 201, w + 10, 2.5, "#00000055");
    pxR(g, de, 193, w, 4, L("#cac6be"));
    pxR(g, de, 193, w, 0.5, L("#f0ece4"));
    pxR(g, de, 197, w, 4, L("#8c8880"));
    listras(cena, de);
    listras(cena, ate - 7);
    // A pump is 46 high, so 147 puts its foot on the kerb at 193. The glow of its display in
    // station.ts is placed to match.
    for (const x of bombas) bombaPosto(g, x, 147, L);
    baliza(cena, de - 5);
    baliza(cena, ate + 2);
  }
  baldeERodo(cena);
}

const baldeERodo = ({ g, L }: CenaDoPosto): void =>
  pxRets(g, [
    [87, 172, 1, 15, L("#8a6a3a")],
    [85, 171, 5, 1.5, "#14131c"],
    [83, 186, 7, 7, L("#1f60c8")],
    [83, 186, 7, 1, L("#6aa0f0")],
    [83.5, 188.5, 6, 0.5, L("#174a9a")],
  ]);
