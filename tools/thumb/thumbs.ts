/*
 * Turns the words shown over lit controls into touches on those controls. On each look the reader
 * compares every control's words with the last ones it saw and schedules a reaction only for a
 * change. That reaction taps, presses, slides or lifts the finger belonging to the control, and
 * the set of held fingers keeps presses and lifts paired.
 */
import type { Page } from "playwright-core";
import { passa } from "../driver";
import { Dedos } from "../fingers";
import { type Maos, OLHADA, REACAO } from "./race";

const CONTROLES = ["t-emb", "t-freio", "t-acel", "t-sobe", "t-para"] as const;
/** Up the pedal, px: from its middle to its top. */
const ACIMA = 60;

/** Does what stands over the lit controls. */
export async function polegares(page: Page): Promise<Maos> {
  const dedos = await Dedos.de(page);
  const lidas = new Map<string, string>();
  const postos = new Set<number>();
  // He aims at the middle of a pedal, until he is told better.
  let alto = 0.5;

  const levanta = async (id: number): Promise<void> => {
    // Deleting tells whether the finger was down, so one already lifted is not lifted again.
    if (postos.delete(id)) await dedos.tira(id);
  };
  const obedece = async (controle: (typeof CONTROLES)[number], chamada: string): Promise<void> => {
    const id = CONTROLES.indexOf(controle);
    if (controle === "t-sobe" || chamada.startsWith("TOQUE")) {
      await levanta(id);
      await dedos.poe(id, `.${controle}`);
      await passa(page, OLHADA);
      await dedos.tira(id);
    } else if (chamada === "SOLTE!") await levanta(id);
    else if (chamada === "NO ALTO") {
      // The new height outlasts this press: later presses of t-acel start there, until everything
      // is let go.
      alto = 0.9;
      if (postos.has(id)) await dedos.arrasta(id, -ACIMA);
    } else if (!postos.has(id)) {
      postos.add(id);
      await dedos.poe(id, `.${controle}`, controle === "t-acel" ? alto : 0.5);
    }
  };

  return {
    le: ({ chamadas }) =>
      CONTROLES.flatMap((controle) => {
        const chamada = chamadas[controle] ?? "";
        // Missing words count as empty, so a call that vanishes and returns is obeyed again.
        if ((lidas.get(controle) ?? "") === chamada) return [];
        lidas.set(controle, chamada);
        return chamada ? [{ em: REACAO, faz: () => obedece(controle, chamada) }] : [];
      }),
    ocupadas: () => postos.size > 0,
    async solta() {
      lidas.clear();
      alto = 0.5;
      for (const id of postos) await levanta(id);
    },
  };
}
