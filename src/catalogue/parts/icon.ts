import type { Peca } from "./record";

/** Gives the parts of a category their common picture; a row that names its own keeps it. */
export const comIcone = <P extends Peca>(icone: string, pecas: P[]): P[] => pecas.map((p) => ({ icone, ...p }));
