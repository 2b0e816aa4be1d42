import type { Corrida } from "../../core";

/** Race tickets whose runs are inspected: what they lack disqualifies them. Championships add their own kinds. */
export const TIPOS_OFICIAIS: string[] = [
  ...["camp", "evento", "etapa_chave", "etapa_tomada", "elim", "agenda", "lista", "bracket", "indice", "noprep", "cba"],
];

export const passadaOficial = (c: Corrida | null | undefined): boolean =>
  !!c && !c.online && TIPOS_OFICIAIS.includes(c.tipo);
