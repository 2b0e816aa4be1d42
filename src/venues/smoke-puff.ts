import type { Tela } from "../core";
import type { PaletaCena } from "./palettes";
import { sprCen } from "./sprites";

/** Smoke puff of radius r, drawn with its corner at (x - r - 1, y - r - 1). `tom` 0..1 picks shade and shape. */
export function sprFumacaCen(r: number, tom: number, _Pal?: PaletaCena | null, cor = ""): Tela {
  return sprCen(`fu${r}|${tom}|${cor}`, 2 * r + 3, 2 * r + 3, () => {});
}

/** Reflection of a light on wet asphalt, frame 0 or 1. */
export function sprReflexoCen(cor: string, v: number): Tela {
  return sprCen("refl" + cor + v, 9, 132, () => {});
}

/** A puddle. */
export function sprPocaCen(Pal: PaletaCena): Tela {
  return sprCen("poca" + Pal.periodo, 72, 12, () => {});
}
