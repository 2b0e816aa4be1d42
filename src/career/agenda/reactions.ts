/*
 * Supplies the words around a choice: the warning before it, the scene right after it, and the
 * remark that the agenda window shows between choices. They all rest on the count of choices per
 * side in the agenda's lado. In the scene it is the side passed over that speaks, at its own
 * place, and a known rival may follow.
 */
import { linha, S } from "../../core";
import type { LocalCorrida } from "../../race";
import { falaNoLugar, type LinhaCena, oa } from "../../characters";
import { REVANCHES } from "../../events";
import type { Agenda, Oferta } from "./agenda-record";
import { contaPontos } from "./offers";

/** What a choice costs in fame, and with whom. */
export const textoConsequencia = (local: LocalCorrida): string =>
  local === "rua"
    ? "Escolher: +1 fama na rua e −1 na pista. A secretaria do autódromo torce o nariz."
    : `Escolher: +1 fama na pista e −1 na rua. A galera do posto vai te chamar de ${oa("playboy", "patricinha")}.`;

const DEMAIS = 2;

/** Who has something to say about the player's weeks so far, and what. */
export function falaAgenda({ lado }: Pick<Agenda, "lado">): { q: string; t: string } {
  // Positive means more track than street. With 3 track and 1 street choices the gap is 2, enough
  // for the street to complain; 2 against 1 still counts as balanced.
  const d = lado.pista - lado.rua;
  if (d >= DEMAIS)
    return { q: "juninho", t: "Lá vem {o playboy|a patricinha} do autódromo. Esqueceu o caminho do posto?" };
  if (d <= -DEMAIS) return { q: "nelson", t: "A secretaria sente a sua falta, {apelido}. Autódromo também é casa." };
  if (contaPontos())
    return { q: "nelson", t: "Pontos de convite: autódromo vale mais que racha. Escolha bem a semana." };
  return { q: "seu_ze", t: "Rua e pista: quem corre nas duas aprende o dobro." };
}

function falaDoLado(local: LocalCorrida, vezes: number): LinhaCena[] {
  if (local === "rua") {
    const t =
      vezes > 1
        ? "Racha de novo, {apelido}? Desse jeito a federação esquece o seu nome."
        : "Racha, {apelido}? Isso vai para a ficha. A secretaria anota tudo.";
    return [
      { cena: "autodromo", palco: ["nelson"] },
      { q: "nelson", t },
    ];
  }
  const t =
    vezes > 1
      ? "Olha {o playboy|a patricinha} aí. Já nem lembra onde fica o posto."
      : "Autódromo de novo, {playboy|patricinha}? Lá tem até cadeira para sentar, né?";
  return [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t },
  ];
}

/** What the other side says after a choice, and the rival who waits there. */
export function cenaReacao({ local, rival }: Oferta): LinhaCena[] {
  // The new choice is already counted here, so 1 means the first time on this side and anything
  // higher picks the line for a repeat.
  const vezes = S.agenda?.lado[local] || 1;
  const revanche = linha(REVANCHES, rival.rk);
  return [...falaDoLado(local, vezes), ...(revanche ? falaNoLugar(local, rival.rk!, revanche.oi) : [])];
}
