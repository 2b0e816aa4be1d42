import { type Corrida, extensivel } from "../core";
import { LEN, LEN402 } from "../sim";

/** Length of the run, m. */
export const distDe = (c: Corrida | null): number => (c?.dist === 402 && c.local !== "rua" ? LEN402 : LEN);

/** Places a stake on a race; returns what is held now. */
export function apostaDaCorrida(_c: Corrida | null, _valor: number): number {
  return 0;
}

/** Gives the stake back. */
export const devolveAposta = (c: Corrida | null): number => apostaDaCorrida(c, 0);

/** Opens a race in its lobby. */
export const abrirCorrida = extensivel((_c: Corrida): void => {});
