import { el } from "../../platform";
import { comoNome } from "../player-name";

/** A heat as a bracket shows it: both sides and the winner, −1 for the player, null for who isn't known yet. */
export interface LutaNaChave {
  a: number | null;
  b: number | null;
  v: number | null;
}

export interface ColunaDaChave<L extends LutaNaChave> {
  nome: string;
  lutas: readonly L[];
  /** A heat beside the road to the cup, and what it is called. */
  aParte?: readonly [nome: string, luta: L];
}

const JOGADOR = -1;

function lado(i: number | null, v: number | null, nome: string): HTMLElement {
  const fim = v === null ? "" : v === i ? "passou" : "caiu";
  return el("span", { class: `${fim} ${i === JOGADOR ? "eu" : ""}`.trim(), ...comoNome(i === JOGADOR) }, nome);
}

/** The rounds side by side, from the first heats to the final; `agora` is the heat that comes next. */
export function colunasDaChave<L extends LutaNaChave>(
  colunas: readonly ColunaDaChave<L>[],
  nome: (i: number | null) => string,
  agora: L | null,
): HTMLElement {
  const luta = (l: L): HTMLElement =>
    el("div", { class: l === agora && "agora" }, lado(l.a, l.v, nome(l.a)), lado(l.b, l.v, nome(l.b)));
  return el(
    "div",
    { class: "elim-chave" },
    colunas.map(({ nome: titulo, lutas, aParte }) =>
      el(
        "section",
        null,
        el("h3", null, titulo),
        el(
          "ol",
          null,
          lutas.map((l) => el("li", null, luta(l))),
        ),
        aParte && el("div", { class: "a-parte" }, el("h3", null, aParte[0]), luta(aParte[1])),
      ),
    ),
  );
}
