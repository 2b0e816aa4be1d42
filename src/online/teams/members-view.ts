/*
 * Builds the head of a team page and the list of its drivers. `pilotosDaEquipe` takes two flags
 * and hands them to each row: `propria` adds the online light, and together with `capitania` it
 * also brings the captain's buttons. The rows keep no state but a CSS class that opens the
 * buttons; these start the actions, which ask before they call the server.
 */
import { oa } from "../../characters";
import { fmt3 } from "../../core";
import { chipCategoria } from "../../events";
import { el, type Filho } from "../../platform";
import { ESTADO } from "../account/cloud-state";
import { nomeCarro } from "../window/drivers-times";
import { bt } from "../window/pieces";
import { passar, tirar } from "./actions";
import { emblema, nomeDoEmblema } from "./badge";
import { type Equipe, tag } from "./chip";
import { F } from "./form";
import type { Membro } from "./own-team";
import { estaOnline } from "./team-channel";

export const cabecalho = (eq: Equipe, membros: readonly Membro[]): HTMLElement =>
  el(
    "header",
    { class: "eq-cabeca" },
    emblema(eq, 64),
    el(
      "div",
      null,
      el("b", { class: "eq-nome" }, eq.nome ?? ""),
      el(
        "div",
        { class: "eq-sobre" },
        tag(eq, "grande"),
        el("span", { class: "chip" }, `${membros.length}/12 pilotos`),
        el("span", { class: "mut" }, nomeDoEmblema(eq.emblema)),
      ),
    ),
  );

/**
 * Takes a function instead of the row, because the row is still being built when its buttons are
 * made; it is asked for only on a click.
 */
function acoes(m: Membro, linha: () => HTMLElement): Filho {
  const abre = bt("▼", () => linha().classList.toggle("aberta"), {
    cls: "icone eq-abre",
    title: `Passar capitania ou tirar ${m.apelido}`,
  });
  return [
    el(
      "div",
      { class: "eq-acoes" },
      bt("Passar capitania", () => passar(m), { off: F.ocupado, cls: "peq" }),
      bt("Tirar", () => tirar(m), { off: F.ocupado, cls: "peq pe" }),
    ),
    abre,
  ];
}

function linhaMembro(m: Membro, propria: boolean, capitania: boolean): HTMLElement {
  // Also keeps the buttons off the player's own row, so captains can't remove themselves or hand
  // over to themselves here.
  const eu = m.id === ESTADO.usuario?.id;
  // Entries that don't apply are false and drop out before the join, so no stray dots appear.
  const sobre = [
    eu && "você",
    m.capitao && (eu ? oa("capitão", "capitã") : "capitão"),
    m.carro ? nomeCarro(m.carro) : "sem carro no ranking",
  ];
  const classes = ["linha eq-membro", eu && "sel", m.capitao && "capitao"].filter(Boolean).join(" ");
  // The explicit type is needed because the initialiser mentions `linha` itself, in the callback
  // for the buttons.
  const linha: HTMLElement = el(
    "div",
    { class: classes },
    propria && el("i", { class: estaOnline(m.id) ? "eq-luz acesa" : "eq-luz", "data-conta": m.id }),
    el(
      "div",
      { class: "linha-txt" },
      el(
        "b",
        { class: "onl-quem" },
        el("span", { translate: "no" }, m.apelido),
        el("span", null, `\u00a0#${m.numero}`, m.capitao && el("i", { title: "Capitão da equipe" }, " ★")),
      ),
      el("small", null, sobre.filter(Boolean).join(" · ")),
    ),
    el(
      "div",
      { class: "onl-tempo" },
      m.et === null ? el("span", { class: "mut" }, "sem tempo") : el("b", { class: "num" }, `${fmt3(m.et)} s`),
      chipCategoria(m.categoria) ?? el("small", { class: "mut" }, "na pista"),
    ),
    propria && capitania && !eu && acoes(m, () => linha),
  );
  return linha;
}

/**
 * A missing flag counts as false, so without options the list shows neither lights nor buttons.
 */
export const pilotosDaEquipe = (
  membros: readonly Membro[],
  o: { propria?: boolean; capitania?: boolean } = {},
): HTMLElement =>
  el(
    "section",
    { class: "eq-pilotos onl-rola" },
    el("h3", null, "Pilotos da equipe"),
    el(
      "div",
      { class: "lista" },
      membros.map((m) => linhaMembro(m, !!o.propria, !!o.capitania)),
    ),
    el(
      "p",
      { class: "mut" },
      "O melhor tempo de cada um nos 201 m da pista (o recorde publicado no ranking) e o carro dessa passada.",
    ),
  );
