/*
 * Builds the setup controls of a diesel with a stepper supplied by the caller. controlesDiesel
 * resolves the engine once and passes it to three builders, each of which returns null when its
 * setting has nothing to adjust. The steppers read and write the given Tune directly, so a change
 * takes effect on that object.
 */
import { type Build, type Tune, fmt1 } from "../../core";
import type { stepper } from "../../shell";
import { type E, engineSpec, avancoDe, DIESEL, debitoDe, debitoMax, escalaParafuso } from "../../sim";

function textoDebito({ diesel }: E, max: number): string {
  // The assertion on `diesel` holds because controlesDiesel returns early for other engines.
  if (diesel!.inj === "mec") {
    return `Quanto diesel entra em cada queima. Com essa bomba e esses bicos vai até ${max}% do de fábrica.`;
  }
  return diesel!.md
    ? `Quanto diesel entra em cada queima. Com essas peças vai até ${max}% do de fábrica.`
    : "Sem módulo diesel a central só deixa tirar débito: para pôr mais, instale o módulo.";
}

function debito(e: E, t: Tune, passo: typeof stepper): HTMLElement | null {
  const max = debitoMax(e);
  // Without room above the minimum there is nothing to step through.
  if (max <= DIESEL.debMin) return null;
  return passo(
    e.diesel!.inj === "rail" ? "Débito (mapa do módulo diesel)" : "Débito (parafuso da bomba injetora)",
    textoDebito(e, max),
    () => Math.round(debitoDe(e, t) * 100),
    (v) => {
      // Stored in percent, while debitoDe gives a fraction: 1.2 is shown as 120.
      t.debito = v;
    },
    { step: DIESEL.debPasso, min: DIESEL.debMin, max, fmt: (v) => `${v}%` },
  );
}

function avanco(e: E, t: Tune, passo: typeof stepper): HTMLElement | null {
  const { avMin, avMax } = e.diesel!;
  // Equal bounds mean fixed timing.
  if (avMin === avMax) return null;
  return passo(
    "Avanço da injeção",
    "Adiantar esfria o escape e rende em giro alto; demais, castiga os internos.",
    () => avancoDe(e, t),
    (v) => {
      t.avancoD = v;
    },
    { step: 1, min: avMin, max: avMax, fmt: (v) => `${v > 0 ? "+" : ""}${v}°` },
  );
}

function wastegate(e: E, t: Tune, passo: typeof stepper): HTMLElement | null {
  // Needs a turbo that isn't marked `mec`.
  if (!e.turbo || e.turbo.mec) return null;
  return passo(
    "Parafuso da wastegate",
    `Mola de ${fmt1(e.spring)} bar. Mais pressão é mais ar: menos fumaça e escape mais frio.`,
    () => t.parafuso,
    (v) => {
      t.parafuso = v;
    },
    {
      ...escalaParafuso(e),
      // Each turn adds 0.1 bar to the spring: 1.0 bar and 2 turns show 1.2 bar.
      fmt: (v) => `${v} volta${v === 1 ? "" : "s"} · ${fmt1(e.spring + 0.1 * v)} bar`,
    },
  );
}

/** What can be set on a diesel, made with the given stepper; nothing on a petrol engine. */
export function controlesDiesel(id: string, b: Build, t: Tune, passo: typeof stepper): HTMLElement[] {
  const e = engineSpec(id, b);
  if (!e.diesel) return [];
  // Dropping the nulls keeps the remaining controls in this order.
  return [debito(e, t, passo), avanco(e, t, passo), wastegate(e, t, passo)].filter((c) => c !== null);
}
