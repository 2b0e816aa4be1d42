/** What changed in one released version: topics with their notes, or a short list. */
export type NotaDaVersao = {
  /** "v", the number, and sometimes a stage: "v2.0.0 Beta". */
  v: string;
  /** Day, month and year. */
  data?: string;
  tit: string;
} & ({ grupos: Grupo[]; itens?: undefined } | { itens: string[]; grupos?: undefined });

/** Notes may name cars by marker: {nome:bravio}, {car:fusca}. */
export interface Grupo {
  tit: string;
  itens: string[];
}
