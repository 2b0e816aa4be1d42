/*
 * Turns the state of a gearbox into warnings for two places: the workshop, as a row with a button,
 * and the card before a race, as a level and a text. Both compare the engine's peak torque with
 * what the box takes at its present condition, and both return null when there is nothing to
 * report.
 */
import { caixaCambio } from "../../catalogue";
import { type Build, ganchos, S, type Tune, brl } from "../../core";
import { el } from "../../platform";
import { condDe } from "../../save";
import { refresh } from "../../shell";
import { linhaDeAviso } from "../panel-rows";
import { caixaPodeQuebrar, capacidadeCx, picoDeTorque } from "./gearbox-capacity";
import { nomeCaixaNaFrase } from "./gearbox-fit";
import { consertarCambio, precoConsertoCambio } from "./gearbox-repair";

/** Condition under which a gearbox is worth a warning, %. */
const GASTA = 40;

/**
 * The price is the one booked when the box broke, so later changes to the car don't alter it.
 */
function avisoQuebrado(car: string, motivo: string): HTMLElement {
  const preco = precoConsertoCambio(car);
  return linhaDeAviso(
    "Câmbio quebrado",
    "pe",
    `${motivo} `,
    el(
      "button",
      {
        type: "button",
        class: "btn pri",
        disabled: S.money < preco,
        // Redraws only if the repair went through; a refused payment leaves the page as it is.
        onclick: () => void (consertarCambio(car) && refresh()),
      },
      `Consertar o câmbio por ${brl(preco)}`,
    ),
  );
}

/** What the workshop says of the gearbox of the player's car; null when there is nothing to say. */
export function avisoCambio(car: string, b: Build, t: Tune): HTMLElement | null {
  // A breakage hides the torque warning, because the car can't run until it is repaired.
  const quebra = S.cxQuebrado?.[car];
  if (quebra) return avisoQuebrado(car, quebra.motivo);
  const pico = picoDeTorque(car, b, t);
  const aguenta = capacidadeCx(car, b);
  if (pico <= aguenta) return null;
  return linhaDeAviso(
    "Câmbio no limite",
    "pe",
    `${pico} Nm no pico: passa do que o ${nomeCaixaNaFrase(caixaCambio(b))} aguenta (≈ ${aguenta} Nm). Cada passada castiga as engrenagens; passando muito, ele quebra. `,
    ganchos.mostraNaOficina &&
      el(
        "button",
        {
          type: "button",
          class: "btn",
          onclick: () => {
            ganchos.mostraNaOficina?.("pecas", "caixa");
            refresh();
          },
        },
        "Ver os câmbios",
      ),
  );
}

/** What the card before a race says of the gearbox. */
export function avisoCambioLobby(car: string, b: Build, t: Tune): readonly ["pe" | "al", string] | null {
  // Without an engine the card stays silent about wear too, not just about torque.
  if (b.falta?.includes("motor")) return null;
  const pico = picoDeTorque(car, b, t);
  const aguenta = capacidadeCx(car, b);
  // With a capacity of 400 Nm, a peak of 400 passes, 401 to 520 warns of wear, and from 521 the
  // text says that the box may break, as the limit is 1.3 × 400.
  if (pico > aguenta) {
    const mais = caixaPodeQuebrar(car, b, t)
      ? "Passando tanto assim, ela pode quebrar nesta passada."
      : "Cada passada castiga as engrenagens.";
    return [
      "pe",
      `Câmbio no limite: o motor faz ${pico} Nm e a caixa aguenta ≈ ${aguenta} Nm. ${mais} Câmbio mais forte na Oficina.`,
    ];
  }
  // Reached only when the torque fits. The test uses the unrounded condition, so 39.6 warns and is
  // shown as 40%.
  const cond = condDe(car, "caixa");
  return cond < GASTA
    ? ["al", `Câmbio com ${Math.round(cond)}%: aguenta menos torque. Conserto ou troca na Oficina.`]
    : null;
}
