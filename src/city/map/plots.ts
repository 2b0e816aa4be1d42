import { LUGARES } from "../hub/places";

/** The ground below the parts shop, where its name is written. */
const LETREIRO_NO_CHAO = [214, 324, 45, 10] as const;

/** Whether a house would stick out from under what the town keeps free of houses. */
export function naObra(x: number, y: number, w: number, h: number): boolean {
  const { avenida: _, ...predios } = LUGARES;
  const livres = [LETREIRO_NO_CHAO, ...Object.values(predios).map(({ box }) => box)];
  return livres.some(([lx, ly, lw, lh]) => x <= lx + lw && lx <= x + w && y <= ly + lh && ly <= y + h);
}
