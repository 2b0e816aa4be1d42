import { arredonda, clamp } from "../../core";
import { $, el, OPC } from "../../platform";
import { FUNDO_BARRA, pintaTps, TPS } from "../input";
import { botaoDeToque } from "./touch-buttons";
import { segueDedos } from "./touch-fingers";

/** A track lower than this, px, can't be aimed at. */
const ALTURA_MINIMA = 8;
/** From here on a finger means full throttle. */
const QUASE_CHEIO = 0.95;

/** Throttle of a finger at a height of the track, all in window px: the top of the track is full throttle. */
export function nivelNaBarra(y: number, { bottom, height }: Pick<DOMRect, "bottom" | "height">): number {
  if (height < ALTURA_MINIMA) return 1;
  const v = clamp((bottom - y) / (height * (1 - FUNDO_BARRA)), 0, 1);
  return v > QUASE_CHEIO ? 1 : arredonda(v, 2);
}

function mudou(): void {
  TPS.toque = Math.max(0, ...TPS.dedos.values());
  pintaTps();
}

/** The touch throttle: each finger's height is how far it opens. */
export function barraAcelerador(touch: boolean): HTMLButtonElement {
  const trilho = el(
    "span",
    { class: "tb-trilho" },
    el("i", { class: "tb-nivel" }),
    el("b", { class: "tb-fundo" }, "FUNDO"),
  );
  const barra = botaoDeToque("t-acel", "Acelerador", trilho, el("span", { class: "tb-pct" }, "0%"));
  // A finger may have come down on a bar that was rebuilt since: the one on the screen measures it.
  const nivel = (y: number): number =>
    OPC.acelToque === "botao"
      ? 1
      : nivelNaBarra(y, ($(".toque > .t-acel > .tb-trilho") ?? trilho).getBoundingClientRect());
  segueDedos(barra, touch, {
    desce(dedo, y) {
      TPS.dedos.set(dedo, nivel(y));
      mudou();
    },
    move(dedo, y) {
      if (!TPS.dedos.has(dedo)) return;
      TPS.dedos.set(dedo, nivel(y));
      mudou();
    },
    sobe(dedo) {
      if (TPS.dedos.delete(dedo)) mudou();
    },
    limpa(vivo) {
      for (const dedo of TPS.dedos.keys()) if (!vivo(dedo)) TPS.dedos.delete(dedo);
      mudou();
    },
  });
  return barra;
}
