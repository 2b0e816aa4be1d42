/*
 * Settles a race of others and passes the outcome on. verificaTV may be called after any change to
 * the lanes: it returns without effect until the results suffice, and after a decision it does
 * nothing more. Once decided, the result goes to the table, to a notice for the room, to the
 * presence and to the screen.
 */
import { trackPresenca } from "../group/presence";
import type { EstadoSala } from "../group/state";
import { agora, avisa, redesenha } from "../group/world";
import { classifica } from "../live/heat-finish";
import { decide } from "../live/results";
import type { NaLista } from "../live/state";
import { registra } from "./standings";
import type { CorridaNaTV, Faixa, ResultadoNaTV } from "./state";

const naLista = (f: Faixa): NaLista => ({
  id: f.id,
  apelido: f.apelido,
  numero: f.numero,
  carro: f.carro ?? "",
  fim: f.fim,
  saiu: !f.fim,
  pos: null,
});

function resultadoDa({ tipo, r }: CorridaNaTV, lista: NaLista[]): ResultadoNaTV | null {
  if (tipo === "solo") return { r, lista, vencedor: null };
  if (tipo === "rodada") return { r, ...classifica(lista) };
  const [a, b] = lista;
  // A duel of which only one lane is known can't be decided, so it stays open.
  if (!b) return null;
  // The rule speaks from the first racer's side: "eu" stands for a, any other winner for b, and
  // null for no winner.
  const quem = decide(a.fim, b.fim);
  return { r, lista, vencedor: quem && (quem === "eu" ? a.id : b.id) };
}

function anuncia(st: EstadoSala, { d, tipo }: CorridaNaTV, { vencedor, lista }: ResultadoNaTV): void {
  if (tipo === "solo") return;
  const quem = lista.find((l) => l.id === vencedor)?.apelido;
  const texto =
    tipo === "rodada"
      ? quem
        ? `Rodada da sala: ${quem} venceu!`
        : "Rodada da sala sem vencedor."
      : d.startsWith("F")
        ? quem
          ? `${quem} venceu a puxada.`
          : "Puxada sem vencedor."
        : quem
          ? `${quem} venceu o desafio.`
          : "Desafio sem vencedor.";
  avisa(st, texto, "ok");
}

/** Decides a race by the rule of its racers, once all results are in; `forca`: with those that came. */
export function verificaTV(st: EstadoSala, tv: CorridaNaTV, forca = false): void {
  if (tv.resultado || !tv.completa) return;
  const correm = [...tv.faixas.values()].filter((f) => !f.fora);
  const faltam = correm.some((f) => !f.fim && !f.saiu);
  // At least one result is needed even with forca. If one of two racers has finished and the other
  // is still running, only forca decides; if the other has left, it is decided at once.
  if (!correm.some((f) => f.fim) || (faltam && !forca)) return;
  const r = resultadoDa(tv, correm.map(naLista));
  if (!r) return;
  tv.resultado = r;
  tv.fimEm = agora(st);
  if (tv.tipo === "rodada") st.ultimoPlacar = r;
  registra(st, `${tv.d}:${r.r}`, r);
  anuncia(st, tv, r);
  trackPresenca(st, true);
  redesenha(st);
}
