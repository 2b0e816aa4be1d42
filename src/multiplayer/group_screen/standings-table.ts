/*
 * Builds the table of wins, losses and best times of the room from st.tabela, or a hint while that
 * is empty. The rows are sorted anew for each drawing, and the stored order is left alone.
 */
import { fmt3, ganchos } from "../../core";
import { comSentido } from "../../i18n";
import { el } from "../../platform";
import type { EstadoSala } from "../group/state";
import type { LinhaDaTabela } from "../tv/state";

/**
 * Stands in for a missing best time when sorting, so such a driver comes after those with a time
 * below it.
 */
const SEM_TEMPO = 99;

/**
 * More wins first, then the quicker best time, then fewer losses: with 2 wins each, 8.1 s goes
 * before 8.4 s whatever the losses.
 */
const ordem = (a: LinhaDaTabela, b: LinhaDaTabela): number =>
  b.v - a.v || (a.melhor ?? SEM_TEMPO) - (b.melhor ?? SEM_TEMPO) || a.d - b.d;

function linhaDa(st: EstadoSala, l: LinhaDaTabela): HTMLElement {
  // The player's own name and number come from the world and not from the stored row, so a change
  // of them shows at once.
  const { apelido, numero } = l.id === st.eu ? st.mundo.eu() : l;
  return el(
    "tr",
    { class: l.id === st.eu ? "sel" : "" },
    el("td", { translate: "no" }, ganchos.Equipes?.tagDe(l.id), `${apelido} #${numero}`),
    [l.v, l.d, l.melhor === null ? "—" : `${fmt3(l.melhor)} s`].map((t) => el("td", { class: "num" }, t)),
  );
}

/** Who has won how often in this room. */
export function tabelaDaSala(st: EstadoSala): HTMLElement {
  if (!st.tabela.size)
    return el(
      "p",
      { class: "mut" },
      "Ninguém correu nesta sala ainda. Desafie alguém ou, se for o dono, comece uma rodada.",
    );
  const cabeca = ["Piloto", comSentido("V (vitórias)"), comSentido("D (derrotas)"), "Melhor"].map((t, i) =>
    el("th", { class: i ? "num" : "" }, t),
  );
  return el(
    "table",
    { class: "tabela sg-tabela" },
    el("thead", null, el("tr", null, cabeca)),
    el(
      "tbody",
      null,
      [...st.tabela.values()].sort(ordem).map((l) => linhaDa(st, l)),
    ),
  );
}
