import type { Contexto } from "../../platform";
import { larg7, txt7 } from "../../shell";

export interface JanelaOdo {
  /** Centre and size, px. */
  cx: number;
  cy: number;
  w: number;
  h: number;
  /** Frame, its width in px, background and digits. */
  aro: string;
  aroL: number;
  fundo: string;
  cor: string;
}

/** Mechanical odometer behind its window: the leading digits that don't fit are left out. */
export function janelaOdo(g: Contexto, { cx, cy, w, h, aro, aroL, fundo, cor }: JanelaOdo, texto: string): void {
  const x = Math.round(cx - w / 2);
  const y = Math.round(cy - h / 2);
  g.fillStyle = aro;
  g.fillRect(x - aroL, y - aroL, w + 2 * aroL, h + 2 * aroL);
  g.fillStyle = fundo;
  g.fillRect(x, y, w, h);
  const s = Math.max(1, Math.floor((h - 2) / 7));
  while (texto.length > 3 && larg7(texto, s) > w - 4) texto = texto.slice(1);
  txt7(g, texto, cx, y + (h - 7 * s) / 2, s, cor, "center");
}
