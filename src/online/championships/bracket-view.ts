/*
 * Draws an edition's matches as a bracket and tells the rest of the championship code which match
 * the player still has to run and who is on the other side. Whose account is whose is read from
 * ESTADO at each call, so the result follows a change of account. The view spreads the matches
 * over one column a round, and each match becomes a note above its two sides. Nothing here asks
 * the server or changes state.
 */
import { fmt3 } from "../../core";
import { el, type Filho } from "../../platform";
import { ESTADO } from "../account/cloud-state";
import { limpaApelido } from "../account/typed-texts";
import type { Confronto, Edicao } from "./panel";
import { quando } from "./words";

/**
 * Counted back from the final: with 3 rounds, round 1 takes index 4 - 3 + 1 - 1 = 1, "Quartas".
 * With more than 4 rounds the names give way to plain numbers.
 */
const RODADAS = ["Oitavas", "Quartas", "Semifinal", "Final"];

/** What a round is called, counted from the first. */
export const nomeDaRodada = (n: number, de: number): string =>
  de <= RODADAS.length ? RODADAS[RODADAS.length - de + n - 1] : `Rodada ${n}`;

const meu = (conta: string | null): boolean => !!conta && conta === ESTADO.usuario?.id;

/** The player's next match, once both sides are known. */
export const meuConfronto = ({ chave }: Edicao): Confronto | undefined =>
  chave.find((c) => !c.decidido && c.a && c.b && (meu(c.a) || meu(c.b)));

/** The other driver of the player's match, and whether the player has run. */
export const ladosDe = (c: Confronto): { outro: string; corri: boolean } =>
  meu(c.a) ? { outro: limpaApelido(c.b_nome), corri: c.a_corre } : { outro: limpaApelido(c.a_nome), corri: c.b_corre };

function lado(c: Confronto, k: "a" | "b"): HTMLElement {
  const conta = c[k];
  // Stays empty until the match is decided, and also for a side that has no account.
  const fim = c.decidido && conta ? (c.vencedor === conta ? "passou" : "caiu") : "";
  const sigla = c[`${k}_sigla`];
  const et = c[`${k}_et`];
  return el(
    "span",
    { class: `${fim} ${meu(conta) ? "eu" : ""}`.trim(), translate: "no" },
    conta
      ? [
          el("i", null, limpaApelido(c[`${k}_nome`])),
          sigla && el("em", null, ` [${sigla}]`),
          et !== null && el("b", null, " · ", fmt3(et)),
        ]
      : el("i", null, c.decidido || c.rodada === 1 ? "vaga livre" : "—"),
  );
}

function nota({ decidido, wo, obs, prazo }: Confronto): string {
  // Comes before the test on decidido, so a walkover shows its own reason instead of "decidido".
  if (wo) return obs || "W.O.";
  return decidido ? "decidido" : `prazo ${quando(prazo)}`;
}

const luta = (c: Confronto): HTMLElement =>
  el(
    "li",
    null,
    el("div", { class: (meu(c.a) || meu(c.b)) && "agora" }, el("small", null, nota(c)), lado(c, "a"), lado(c, "b")),
  );

/** The matches of the player's class, a column a round. */
export function vistaChave({ chave, estado }: Edicao): Filho {
  if (!chave.length)
    return el(
      "p",
      { class: "mut" },
      estado === "tomada"
        ? "A chave sai quando a tomada fechar."
        : "Sem chave na sua categoria (menos de 2 com tempo).",
    );
  // Read from the first match for the whole bracket, which is why the empty list has to return
  // before this.
  const [{ rodadas }] = chave;
  return el(
    "div",
    { class: rodadas > 3 ? "gc-chave grande" : "gc-chave" },
    el(
      "div",
      { class: "elim-chave", style: { "--rodadas": rodadas } },
      Array.from({ length: rodadas }, (_, i) =>
        el(
          "section",
          null,
          el("h3", null, nomeDaRodada(i + 1, rodadas)),
          el("ol", null, chave.filter((c) => c.rodada === i + 1).map(luta)),
        ),
      ),
    ),
  );
}
