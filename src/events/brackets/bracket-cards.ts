import type { AdicionaCartao, PoeGrupo } from "../board/card-sources";
import { linha, S, brl, ganchos } from "../../core";
import type { ObjetivoMissao } from "../../rules";
import { abrir } from "../../shell";
import { ELIM_HIST } from "../story-tables/tables";
import { premioDif } from "../../save";
import { bloqueios } from "../../race";
import { elimEmCurso, RODADAS_ELIM } from "./bracket-record";

/** A night of eight drivers that a mission asks for. */
export function cardElimHist(add: AdicionaCartao, setCat: PoeGrupo, o: ObjetivoMissao<"elim">): void {
  const id = o.elim;
  const e = linha(ELIM_HIST, id);
  if (!e) return;
  const { titulo, desc, regras, dist, local, inscricao, premio } = e;
  const E = elimEmCurso();
  const correndo = E?.id === id;
  const preco = brl(inscricao);
  const faltas = inscricao > S.money ? [`Inscrição de ${preco}.`] : [];
  setCat(local);
  add(
    "historia",
    "HISTÓRIA · ELIMINATÓRIA DE 8",
    titulo,
    desc,
    [
      correndo ? `${RODADAS_ELIM[E.rodada]} em andamento` : `Inscrição ${preco}`,
      `Prêmio ${brl(premioDif(premio))}`,
      dist === 402 ? "402 m" : "201 m",
    ],
    null,
    correndo ? [] : [...bloqueios(regras, dist, local), ...faltas],
    correndo ? "Ver a chave" : "Inscrever",
    () => ganchos.entrarElimHist?.(id),
    true,
    o,
  );
}

/**
 * The way back to an elimination: to one that the agenda offered while it runs, to any once it is over. `daSemana`: the
 * offer that has a card of its own.
 */
export function cardElimAberta(add: AdicionaCartao, setCat: PoeGrupo, daSemana?: string): void {
  const E = S.elim;
  if (!E || (!E.resultado && (E.origem !== "agenda" || E.ofertaId === daSemana))) return;
  const ver = (): void => abrir("elim");
  setCat(E.local);
  if (E.resultado) {
    const texto = "A chave terminou. Veja quem passou em cada bateria.";
    add("", "ELIMINATÓRIA DE 8 · RESULTADO", E.titulo, texto, [], null, [], "Ver a chave", ver, false);
  } else {
    const texto = "A chave ainda não acabou: termine as baterias.";
    const det = [RODADAS_ELIM[E.rodada]];
    add("historia", "ELIMINATÓRIA DE 8 · EM ANDAMENTO", E.titulo, texto, det, null, [], "Ver a chave", ver, true);
  }
}
