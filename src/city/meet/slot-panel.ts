/*
 * Builds the close-up panel for one slot of the yard. The slot number leads either to the player's
 * car, with its score and a button for the hood, or to a visitor's car, whose engine and score
 * show only under an open hood. Both ways share the same frame, score line and engine picture, and
 * the picture is filled in later by a callback.
 */
import { pedeCofre } from "../../bay3d";
import { CARS } from "../../catalogue";
import type { Build } from "../../core";
import { comSentido } from "../../i18n";
import { el, type Filho } from "../../platform";
import { buildOf } from "../../save";
import { rotuloMotor } from "../../workshop";
import { type CarroDoEncontro, notaNPC } from "./meet-cars";
import { PATIO } from "./meet-days";
import { alternaCapo } from "./meet-night";
import { type NotaDoPatio, notaDoJogador } from "./meet-score";
import { carroNoPatio, type EstadoDoPatio } from "./meet-state";

/**
 * Each key must exist both in a score and in PATIO.nota, because linhaNota reads the points from
 * one and the maximum from the other.
 */
const PARTES = [
  ["motor", "Motor"],
  ["visual", "Visual"],
  ["capricho", "Capricho"],
  ["nome", "Nome na rua"],
] as const;

/** The score, part by part. */
export const linhaNota = (n: NotaDoPatio): HTMLElement =>
  el(
    "p",
    { class: "patio-nota" },
    el("span", { class: "chip ok" }, `Nota ${n.total}`),
    PARTES.map(([parte, rotulo]) => el("span", { class: "chip" }, `${rotulo} ${n[parte]}/${PATIO.nota[parte]}`)),
  );

/** The engine under the open hood, drawn while the player reads. */
export function capoAbertoPatio(car: string, b: Build, n: NotaDoPatio): HTMLElement {
  const foto = el("canvas", { role: "img", "aria-label": "O motor de capô aberto" });
  const abrindo = el("span", { class: "mut" }, "Abrindo o capô…");
  const moldura = el("div", { class: "patio-cofre" }, foto, abrindo);
  // The panel is returned with an empty canvas and a waiting text, and the callback fills that
  // same canvas. Size comes first: setting a canvas's width or height clears it and resets its
  // context, so smoothing turned off earlier would be on again.
  pedeCofre(car, b, ({ c, W, H }) => {
    abrindo.remove();
    Object.assign(foto, { width: W, height: H });
    const g = foto.getContext("2d");
    if (!g) return;
    g.imageSmoothingEnabled = false;
    g.drawImage(c, 0, 0, W, H);
  });
  return el(
    "div",
    { class: "patio-capo" },
    moldura,
    el("p", null, rotuloMotor(car, b)),
    el(
      "p",
      { class: "patio-nota" },
      el("span", { class: "chip" }, `${n.cv} cv`),
      el("span", { class: "chip" }, `${n.kg} kg`),
    ),
  );
}

const painel = (titulo: string, capo: boolean, ...resto: Filho[]): HTMLElement =>
  el("section", { class: capo ? "patio-painel com-motor" : "patio-painel" }, el("h3", null, titulo), resto);

/**
 * The hood button goes away once the night has a result, since toggling has no effect from then
 * on.
 */
function doJogador(id: string, P: EstadoDoPatio): HTMLElement {
  const nota = notaDoJogador(id);
  return painel(
    comSentido("Seu {0} (carro)").replace("{0}", CARS[id].nome),
    !!P.capo,
    P.capo
      ? capoAbertoPatio(id, buildOf(id), nota)
      : el("p", null, "Capô fechado: ninguém vê o motor e o carro não concorre a carro da noite."),
    linhaNota(nota),
    el(
      "small",
      { class: "mut" },
      "A roda olha o motor (potência por peso), o visual (roda, pintura, pneu, turbina à mostra), o capricho " +
        "(peças em bom estado) e o seu nome na rua.",
    ),
    !P.fim &&
      el(
        "button",
        { class: P.capo ? "btn" : "btn pri", type: "button", onclick: alternaCapo },
        P.capo ? "Fechar o capô" : "Abrir o capô",
      ),
  );
}

/** The car in the chosen slot, from close by. */
export function painelVagaPatio(carros: readonly CarroDoEncontro[], P: EstadoDoPatio, vaga: number): HTMLElement {
  const meu = carroNoPatio(P);
  // If the player's slot is chosen but no car of theirs stands there, the search below finds no
  // visitor in it either and falls back to the first car. The list must therefore hold at least
  // one.
  if (vaga === PATIO.vagaEu && meu) return doJogador(meu, P);
  const c = carros.find((outro) => outro.vaga === vaga) ?? carros[0];
  const titulo = `${CARS[c.car].nome} · ${c.nome}`;
  if (!c.capo)
    return painel(
      titulo,
      false,
      el(
        "p",
        null,
        "Capô fechado: o dono não quis mostrar o motor hoje. Só quem abre o capô concorre a carro da noite.",
      ),
    );
  return painel(titulo, true, capoAbertoPatio(c.car, c.b, notaNPC(c)), linhaNota(notaNPC(c)));
}
