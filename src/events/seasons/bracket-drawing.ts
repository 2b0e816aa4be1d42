/*
 * Builds the read-only DOM of the bracket from `ev.rod`: each round becomes a section, each heat a
 * list item holding its two sides, and `ev` itself is never changed.
 */
import { el } from "../../platform";
import { fmt3 } from "../../core";
import { comoNome } from "../player-name";
import { nomeDaRodada } from "./bracket";
import { nomePilotoGc } from "./field";
import { EU_GC, type EventoGc, type InscritoGc, type LutaGc } from "./season-record";

/**
 * `v` has three states: null while the heat is open, a driver once it is won, and undefined after
 * `decide` met two empty places. So an empty place reads "vaga livre" only once the heat is
 * settled.
 */
function lado(ev: EventoGc, { v }: LutaGc, k: InscritoGc | null): HTMLElement {
  const decidida = v !== null;
  const fim = decidida && k !== null && v !== undefined && (v === k ? "passou" : "caiu");
  return el(
    "span",
    { class: [fim, k === EU_GC && "eu"].filter(Boolean).join(" "), ...comoNome(k === EU_GC) },
    decidida && k === null ? "vaga livre" : nomePilotoGc(ev, k),
  );
}

/**
 * A note in `obs`, such as "W.O.", takes precedence over the player's time.
 */
function luta(ev: EventoGc, l: LutaGc): HTMLElement {
  const nota = l.obs ?? (l.eu && `você ${fmt3(l.eu.et)} s`);
  const sua = l.a === EU_GC || l.b === EU_GC;
  const agora = sua && l.v === null;
  return el(
    "li",
    null,
    el(
      "div",
      { class: [sua && "agora", agora && "vem"].filter(Boolean).join(" ") },
      nota && el("small", null, nota),
      lado(ev, l, l.a),
      lado(ev, l, l.b),
    ),
  );
}

/** The whole bracket, a column a round; on a small screen it scrolls sideways. */
export const desenhaChaveGc = (ev: EventoGc): HTMLElement =>
  el(
    "div",
    { class: ev.rod && ev.rod.length > 3 ? "gc-chave grande" : "gc-chave" },
    el(
      "div",
      { class: "elim-chave", style: { "--rodadas": ev.rod?.length ?? 0 } },
      (ev.rod ?? []).map((rodada, r) =>
        el(
          "section",
          null,
          el("h3", null, nomeDaRodada(ev, r)),
          el(
            "ol",
            null,
            rodada.map((l) => luta(ev, l)),
          ),
        ),
      ),
    ),
  );
