/*
 * Builds the rivals' page from the scoreboard in the save and from the missions now active. Keys
 * of both sources are merged, reduced to rivals with a name, ranked, and turned into one row each,
 * with the totals above them and the rival team's ladder below. The first read of the scoreboard
 * may create it in `S`, so a game has to be loaded before any row is built.
 */
import { el, type Filho } from "../../platform";
import { S, fmt3, contado } from "../../core";
import { enumera, frase } from "../../i18n";
import { painelZardel } from "../ladder/ladder-rows";
import { degrausZardel, desafiarZardel } from "../ladder/ladder-state";
import { ativas } from "../missions/missions";
import { proximaRevanche, rivaisDaMissao } from "./rematches";
import { nomeRival, papelRival, retratoRival, temNome } from "./rival-names";
import { doPlacar, type PlacarDoRival, rivaisSave } from "./scoreboard";

/**
 * Joins the parts that are known: a win by 0.123 at "Avenida" on day 2 gives "Venceu por 0,123 s ·
 * Avenida · dia 2". An empty place or a null day drops out together with its separator.
 */
export function ultimoResultado({ v, d, ult }: PlacarDoRival): string {
  // Wins or defeats can stand here without a last race, so the counts decide which of the two
  // texts fits.
  if (!ult) return v || d ? "Placar das corridas da história." : "Ainda não correram.";
  const { r, dia, onde, m, placar } = ult;
  const como =
    (r === "v" ? "Venceu" : "Perdeu") + (m != null ? ` por ${fmt3(m)} s` : "") + (placar ? ` (${placar})` : "");
  return [como, onde, dia !== null && `dia ${dia}`].filter(Boolean).join(" · ");
}

interface LinhaRival {
  k: string;
  r: PlacarDoRival;
  prox: ReturnType<typeof proximaRevanche>;
}

/** Whoever can be raced now stands first, then old acquaintances. */
function rivaisNaOrdem(): LinhaRival[] {
  const chaves = new Set([...Object.keys(rivaisSave()), ...ativas().flatMap(rivaisDaMissao)]);
  // Ranks by an active `prox`, then by races run, then by key: 2 wins and 1 defeat (3) come before
  // 1 and 1 (2). Keys are unique after the Set, so the comparison needs no 0. The zero score of a
  // newcomer is made for the row and isn't stored.
  return [...chaves]
    .filter(temNome)
    .map((k) => ({ k, r: doPlacar(k) ?? { v: 0, d: 0 }, prox: proximaRevanche(k) }))
    .sort(
      (a, b) =>
        Number(!!b.prox.ativa) - Number(!!a.prox.ativa) || b.r.v + b.r.d - a.r.v - a.r.d || (a.k < b.k ? -1 : 1),
    );
}

const linha = ({ k, r, prox }: LinhaRival): HTMLElement =>
  el(
    "li",
    { class: prox.ativa ? "linha rival sel" : "linha rival" },
    el("span", { class: "linha-ic" }, el("img", { src: retratoRival(k), alt: "", loading: "lazy" })),
    el(
      "span",
      { class: "linha-txt" },
      el("b", null, nomeRival(k)),
      el("small", null, papelRival(k)),
      el("small", { class: "rival-ult" }, ultimoResultado(r)),
    ),
    el(
      "span",
      {
        class: "rival-placar",
        role: "img",
        "aria-label": enumera([contado(r.v, "vitória"), contado(r.d, "derrota")], "e"),
      },
      el("span", { class: "chip ok" }, frase("{0} V", r.v)),
      el("span", { class: "chip pe" }, frase("{0} D", r.d)),
    ),
    el(
      "span",
      { class: "rival-prox" },
      el("small", null, "Próxima revanche"),
      el("span", { class: prox.ativa && "ok-txt" }, prox.txt),
    ),
  );

/** The rival team, once one of them can be raced. */
function equipeRival(): Filho {
  // Yields `false` in place of the panel while every step is locked.
  const estado = degrausZardel();
  return estado.some((d) => d.estado !== "travado") && painelZardel({ estado, aoDesafiar: desafiarZardel });
}

/** Everybody with a name whom the player has met: the score, and when they race again. */
export function renderRivais(): Filho {
  if (!S) return null;
  const rivais = rivaisNaOrdem();
  if (!rivais.length)
    return el(
      "p",
      { class: "vazio" },
      "Nenhum rival com nome ainda. Eles aparecem aqui depois do primeiro racha da história.",
    );
  // Adds up the listed rivals only: a score whose key `temNome` rejects is left out here too.
  const soma = (campo: "v" | "d"): number => rivais.reduce((total, { r }) => total + r[campo], 0);
  return [
    el(
      "div",
      { class: "aviso rivais-total" },
      el("span", { class: "chip" }, `${rivais.length} rivais`),
      el(
        "span",
        null,
        `Contra rivais com nome: ${contado(soma("v"), "vitória")} e ${contado(soma("d"), "derrota")}. ` +
          "Quem perde volta com carro mais forte.",
      ),
    ),
    el("ul", { class: "lista rivais" }, rivais.map(linha)),
    equipeRival(),
  ];
}
