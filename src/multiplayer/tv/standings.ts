/*
 * Keeps the room's table of wins, losses and best times. Races watched on the TV and races that
 * the player ran in both end in registra, which counts each key of race and run only once,
 * whichever way it comes first.
 */
import { nome } from "../group/drivers";
import type { EstadoSala } from "../group/state";
import { ehAtual, redesenha } from "../group/world";
import { valida } from "../live/results";
import type { EstadoRacha, Resultado, ResultadoDaRodada, ResultadoDoRacha } from "../live/state";
import type { LinhaDaTabela, PlacarDaRodada } from "./state";

interface Correu {
  id: string;
  apelido?: string;
  numero: number;
  fim: Resultado | null;
}

function linhaDe(st: EstadoSala, { id, apelido, numero }: Correu): LinhaDaTabela {
  // A new row starts at zero; an existing one takes over a newer nickname but keeps its number.
  const linha = st.tabela.get(id) ?? { id, apelido: nome(st, id), numero, v: 0, d: 0, melhor: null };
  if (apelido) linha.apelido = apelido;
  st.tabela.set(id, linha);
  return linha;
}

/** Counts a result in the room's table, once. */
export function registra(
  st: EstadoSala,
  chave: string,
  { lista, vencedor }: { lista: readonly Correu[]; vencedor: string | null },
): void {
  if (st.contados.has(chave)) return;
  st.contados.add(chave);
  for (const l of lista) {
    const linha = linhaDe(st, l);
    // Without a winner nobody gains a win or a loss, though a valid time still counts below.
    if (vencedor === l.id) linha.v++;
    else if (vencedor) linha.d++;
    // The first valid time is compared with itself; after that 8.2 followed by 7.9 leaves 7.9.
    if (valida(l.fim)) linha.melhor = Math.min(linha.melhor ?? l.fim.et, l.fim.et);
  }
}

/** The result of a race that the player ran in. */
export function registraCorrida(
  st: EstadoSala,
  r: ResultadoDoRacha | ResultadoDaRodada,
  { d, op, eu }: Pick<EstadoRacha, "d" | "op" | "eu">,
): void {
  if (!ehAtual(st)) return;
  const euMesmo: Correu = { id: eu, ...st.mundo.eu(), fim: r.eu };
  const chave = `${d}:${r.rodada}`;
  if (r.modo === "rodada") {
    st.ultimoPlacar = r satisfies PlacarDaRodada;
    registra(st, chave, r);
  } else if (r.modo || !op) registra(st, chave, { lista: [euMesmo], vencedor: null });
  else registra(st, chave, { lista: [euMesmo, { ...op, fim: r.ele }], vencedor: r.vencedor });
  redesenha(st);
}
