/** Starts a game that has come as far as the fifth act, with money for whatever is on sale. Runs in the page. */
export function jogoEmCurso(): void {
  const { rq } = window;
  rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
  Object.assign(rq.S, { money: 1e6, nivel: 7, ato: 5, dia: 40 });
  Object.assign(rq.S.flags, { ato1: true });
}

/** Makes it the game of somebody who has played for months: a full garage, a full shelf, every phase won. In the page. */
export function jogoDeMeses(): void {
  const { rq } = window;
  const { S } = rq;
  Object.assign(S, { money: 1e9, diamantes: 1e5, ato: 28, dia: 200, famaRua: 900, famaPista: 900 });
  Object.assign(S, { vagasExtra: 9, xp: 9000, stats: { ...S.stats, corridas: 300, vitorias: 200 } });
  Object.assign(S.flags, { cba_podio: true });
  for (const modelo of Object.keys(rq.CARS).slice(1, 14)) rq.levaCarroNovo(modelo);
  for (const { id } of rq.FASES) rq.circFase(id).chefe = true;
  for (const [cat, pecas] of Object.entries(rq.PARTS))
    for (const { id, preco } of pecas.slice(1, 4)) if (preco) S.estoque.push({ cat, id, cond: 80 });
}
