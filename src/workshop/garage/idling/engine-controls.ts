/*
 * Builds the workshop's controls for an engine running in neutral and connects pointer and
 * keyboard to its throttle. The running state lives in `motorLivre`; the code here reads it and
 * changes it through the start, stop and throttle functions. The bar and text are handed over as
 * `motorLivre.ui`, which the frame tick then writes to.
 */
import { type Build, S } from "../../../core";
import { el } from "../../../platform";
import type { Unidade } from "../../../save";
import { janela, modalAberto, refresh } from "../../../shell";
import { acelera, desligarMotorLivre, ligarMotorLivre, motorLivre } from "./free-engine";

/** Without any of these an engine doesn't start. */
const PRECISA = ["motor", "bateria", "ign", "alim"];

/**
 * Breakage and missing items block only the start; a running engine can still be switched off.
 */
function botaoLigar(car: Unidade, b: Build, ligado: boolean): HTMLElement {
  const quebrado = !!S.quebrado[car];
  const falta = PRECISA.some((k) => b.falta?.includes(k));
  return el(
    "button",
    {
      class: "btn",
      type: "button",
      disabled: !ligado && (quebrado || falta),
      title: !ligado && quebrado && "Motor quebrado não liga",
      onclick: () => {
        if (ligado) desligarMotorLivre();
        else ligarMotorLivre(car, b);
        // Label and disabled states are fixed when the buttons are built, so a start or stop needs
        // a redraw.
        refresh();
      },
    },
    ligado ? "Desligar" : "Ligar o motor",
  );
}

function botaoAcelerar(ligado: boolean): HTMLElement {
  const pe = el(
    "button",
    {
      class: "btn motor-pe",
      type: "button",
      disabled: !ligado,
      title: "Segure (ou segure Espaço) para acelerar",
      onpointerdown: (e: PointerEvent) => {
        e.preventDefault();
        // With the pointer captured, a release outside the button still reaches it; otherwise the
        // throttle could stay held.
        pe.setPointerCapture(e.pointerId);
        acelera(true);
      },
    },
    "Acelerar",
  );
  // One release can fire several of these events, which does no harm because letting go twice
  // changes nothing.
  for (const solta of ["pointerup", "pointercancel", "lostpointercapture"])
    pe.addEventListener(solta, () => acelera(false));
  return pe;
}

/** Starts the engine of a car, revs it, and shows how fast it turns. */
export function controleMotorLivre(car: Unidade, b: Build): HTMLElement {
  // An engine running in another car counts as off here.
  const ligado = !!motorLivre?.ativo && motorLivre.id === car;
  const barra = el("i", { style: { width: "0" } });
  const txt = el("span", { class: "num" }, !ligado && "Motor desligado");
  const controles = el(
    "div",
    { class: "motor-livre" },
    botaoLigar(car, b, ligado),
    botaoAcelerar(ligado),
    el("div", { class: "motor-giro" }, el("div", { class: "barra" }, barra), txt),
  );
  // A redraw makes new elements, so the running engine must be pointed at them or its readings
  // would go to the old ones.
  if (ligado && motorLivre) motorLivre.ui = { barra, txt };
  return controles;
}

const ehPedal = ({ code }: KeyboardEvent): boolean => code === "Space" || code === "ArrowUp";

const ehTexto = (alvo: EventTarget | null): boolean =>
  alvo instanceof HTMLTextAreaElement || (alvo instanceof HTMLInputElement && alvo.type !== "checkbox");

/** Space and the up arrow are the throttle while the engine runs. */
export function instalaMotorLivreNaPagina(): void {
  window.addEventListener("keydown", (e) => {
    // Outside these conditions the keys keep their normal effect, such as scrolling or typing a
    // space.
    if (!ehPedal(e) || !motorLivre || janela !== "oficina" || modalAberto() || ehTexto(e.target)) return;
    e.preventDefault();
    acelera(true);
  });
  // Letting go has no such conditions, so a key released after a window opens still closes the
  // throttle.
  window.addEventListener("keyup", (e) => {
    if (ehPedal(e)) acelera(false);
  });
  // A key released elsewhere is never heard of.
  window.addEventListener("blur", () => acelera(false));
}
