/** What a race is by its kind; a new kind is one row here. */
export interface EspecieDeCorrida {
  /** Its runs are inspected: what the car lacks disqualifies it. */
  oficial?: true;
  /** The level of difficulty makes its rival slower or faster. */
  dificuldade?: true;
  /** Only practice: no stake, prize or day, and nobody counts it. */
  treino?: true;
  /** The window that it was entered from, and goes back to; absent: the event board. */
  janela?: { id: string; voltar: string };
}

const LINHAS = {
  treino: { treino: true },
  livre: {},
  abertura: {},
  // ── the event board ──
  racha: { dificuldade: true },
  bracket: { oficial: true, dificuldade: true },
  indice: { oficial: true, dificuldade: true },
  noprep: { oficial: true, dificuldade: true },
  lista: { oficial: true, dificuldade: true },
  // ── the story ──
  evento: { oficial: true, dificuldade: true },
  camp: { oficial: true, dificuldade: true },
  serie: {},
  prova: {},
  revanche: {},
  // ── competitions ──
  circuito: { janela: { id: "circuito", voltar: "Voltar ao circuito" } },
  agenda: { oficial: true },
  elim: { oficial: true },
  etapa_tomada: { oficial: true },
  etapa_chave: { oficial: true, dificuldade: true },
  cba: { oficial: true },
  gc_tomada: { oficial: true },
  gc_chave: { oficial: true },
  gc_tudo: { oficial: true },
  gco_tomada: {},
  gco_chave: {},
} satisfies Record<string, EspecieDeCorrida>;

export type TipoCorrida = keyof typeof LINHAS;

export const CORRIDAS: Readonly<Record<TipoCorrida, EspecieDeCorrida>> = LINHAS;
