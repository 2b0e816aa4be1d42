import type { Area } from "../../city";
import type { Estilo } from "../../platform";
import { telaDe } from "../../shell";

/** Where a part of the hall lies in the window. Held upright, the hall is a list and takes no notice. */
export function caixaNaTela({ x, y, w, h }: Area): Estilo {
  const [x0, y0] = telaDe(x, y);
  const [x1, y1] = telaDe(x + w, y + h);
  const px = (v: number): string => `${Math.round(v)}px`;
  return { "--x": px(x0), "--y": px(y0), "--w": px(x1 - x0), "--h": px(y1 - y0) };
}
