/*
 * Draws small one-colour icons from rows of 0 and 1, where a 1 becomes one filled pixel and a 0
 * leaves the ground alone. The tyre has no rows and goes to the disc painter, so both the name
 * check and the drawing treat it apart from the table.
 */
import type { Contexto } from "../../platform";
import { pxDisco } from "../../shell";

export type IconeDeAnuncio = "estrela" | "engrenagem" | "chave" | "pneu" | "raio" | "gota";

/** 7 × 7, row by row. The tyre is a disc. */
const DESENHOS: Readonly<Record<Exclude<IconeDeAnuncio, "pneu">, readonly string[]>> = {
  estrela: ["0001000", "0111110", "0111110", "1111111", "0111110", "0111110", "0001000"],
  engrenagem: ["0001000", "0111110", "0111110", "1110111", "0111110", "0111110", "0001000"],
  chave: ["1110000", "1110000", "1110000", "0001000", "0000100", "0000011", "0000011"],
  raio: ["0001100", "0001100", "0011000", "0011000", "0111100", "0001100", "0011000"],
  gota: ["0001000", "0001000", "0011100", "0011100", "0111110", "0111110", "0011100"],
};

/**
 * Object.hasOwn ignores inherited keys, so a name such as "toString" is refused and never reaches
 * the row lookup.
 */
export const ehIcone = (nome: unknown): nome is IconeDeAnuncio =>
  nome === "pneu" || (typeof nome === "string" && Object.hasOwn(DESENHOS, nome));

/** An icon with its corner at (x, y); another name draws nothing. */
export function iconeCen(g: Contexto, tipo: string, x: number, y: number, cor: string): void {
  if (!ehIcone(tipo)) return;
  if (tipo === "pneu") {
    pxDisco(g, x + 3, y + 3, 3, cor);
    return;
  }
  g.fillStyle = cor;
  DESENHOS[tipo].forEach((linha, j) => {
    for (let i = 0; i < 7; i++) if (linha[i] === "1") g.fillRect(x + i, y + j, 1, 1);
  });
  // Punched through whatever lies under it.
  if (tipo === "engrenagem") g.clearRect(x + 3, y + 3, 1, 1);
}
