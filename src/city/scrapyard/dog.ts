import { elipse, pxR, pxRets, rngCena } from "../art";
import type { CenaDoDesmanche } from "./light";
import { textoPintadoDesm } from "./painted-lettering";

/** The dog under its own sign, lying and looking to the right. Its tail moves. */
export function cachorro({ g, em }: CenaDoDesmanche): void {
  const C = em(380, 250);
  pxRets(g, [
    [384, 220, 1.5, 30, "#0a0a0e"],
    [366, 210, 40, 11, "#0a0a0e"],
    [367, 211, 38, 9, C("#e8e4d8")],
  ]);
  textoPintadoDesm(g, "CAO MANSO", 386, 213, C("#b3262c"), 1, rngCena(7));

  elipse(g, "rgba(0,0,0,.35)", 373, 251, 16, 2.5);
  elipse(g, "#0a0a0e", 372, 246.5, 12, 5);
  elipse(g, C("#c8843a"), 372, 246.5, 11, 4);
  elipse(g, C("#e0a050"), 371, 244, 8, 1.5);
  pxR(g, 364, 249, 17, 1, C("#f0d8b0"));
  // Front paws, then the head on them.
  pxR(g, 380, 248, 9, 3, "#0a0a0e");
  pxR(g, 380, 248.5, 8.5, 2, C("#f0d8b0"));
  elipse(g, "#0a0a0e", 382.5, 242.5, 4.5, 4.5);
  elipse(g, C("#c8843a"), 382.5, 242.5, 3.5, 3.5);
  pxRets(g, [
    [385, 242, 5, 4, "#0a0a0e"],
    [385, 242.5, 4, 3, C("#f0d8b0")],
    [388, 242, 1.5, 1.5, "#14131c"],
    [379, 238.5, 3, 5, "#0a0a0e"],
    [379.5, 239, 2, 4, C("#a0602a")],
    [383, 242, 2, 0.5, "#14131c"],
  ]);
}
