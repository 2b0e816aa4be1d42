/*
 * Turns the results that count into the final result of a heat or a solo run. Both ways end in
 * `decidida`, which stores the result and has it shown; `verificaFim` calls them once the own run
 * is over, so `fimEu` must be set.
 */
import { semEm } from "./finish";
import { somaDe, valida } from "./results";
import type { EstadoRacha, NaLista, Participante, Resultado, ResultadoDaRodada } from "./state";

/** The order of a heat: the smallest sum first. Two equal ones at the top have no winner. */
export function classifica(lista: readonly NaLista[]): { lista: NaLista[]; vencedor: string | null } {
  // Sorts a copy, as sorting works in place. Equal sums fall back on the id, so the order doesn't
  // depend on how the list arrived.
  const ordem = [...lista].sort((a, b) => {
    const [x, y] = [somaDe(a.fim), somaDe(b.fim)];
    return x === y ? (a.id < b.id ? -1 : 1) : x - y;
  });
  const [um, dois] = ordem;
  // With valid sums of 9.1, 9.1 and 9.4 the places are 1, 2 and 3, yet nobody wins.
  const ganhou = !!um && valida(um.fim) && (!dois || somaDe(dois.fim) !== somaDe(um.fim));
  return {
    lista: ordem.map((l, i) => ({ ...l, pos: valida(l.fim) ? i + 1 : null })),
    vencedor: ganhou ? um.id : null,
  };
}

const naLista = (p: Participante, fim: Resultado | null): NaLista => ({
  ...{ id: p.id, apelido: p.apelido, numero: p.numero, carro: p.carro, fim },
  ...{ saiu: p.saiu && !fim, pos: null },
});

/**
 * Once `resultado` is set, `verificaFim` returns early, so a run is counted once.
 */
function decidida(st: EstadoRacha, r: ResultadoDaRodada): void {
  st.feitas++;
  st.resultado = r;
  st.mundo.pista.mostra(st);
}

const comum = (st: EstadoRacha) => ({ rodada: st.rodada, eu: semEm(st.fimEu!), wo: false as const });

/** Decides a heat by the results that count. */
export function fimDaRodada(st: EstadoRacha, fins: Record<string, Resultado> | "conexao"): void {
  const todos = st.quem.flatMap((id) => st.part.get(id) ?? []);
  const pilotos = todos.length;
  // Without a counted own result only the own row is listed, with no place or winner.
  if (fins === "conexao" || !fins[st.eu]) {
    const eu = todos.filter((p) => p.id === st.eu).map((p) => naLista(p, semEm(st.fimEu!)));
    const semGravar = { motivo: "conexao", semGravar: true } as const;
    decidida(st, { modo: "rodada", ...comum(st), lista: eu, vencedor: null, pilotos, ...semGravar });
    return;
  }
  const ordem = classifica(todos.map((p) => naLista(p, fins[p.id] ?? null)));
  decidida(st, { modo: "rodada", ...comum(st), ...ordem, pilotos });
}

/** Against the clock there is nobody to wait for. */
export const fimDoSolo = (st: EstadoRacha): void =>
  decidida(st, { modo: "solo", ...comum(st), lista: [], vencedor: null, pilotos: 1 });
