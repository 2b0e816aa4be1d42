/*
 * Tells whether the setup now in the car should run quicker or slower than a reference setup. The
 * reference is module state, kept for one car at a time: `marcaAcertoRef` stores it, and
 * `tendenciaBox` stores one itself when there is none for this car. Both setups are then forecast
 * for the same place and distance, and the two times give the verdict that `textoTendencia` puts
 * into words.
 */
import { SEM_TEMPO } from "../../sim";
import type { Build, Tune } from "../../core";
import { etPrevisto, previsaoDaCorrida } from "../entry/predicted-run";
import type { LocalCorrida } from "../types";

export type OrigemAcerto = "passada" | "box";

/**
 * "mesmo" means the setup is unchanged; "igual" means it changed, but without a difference in time
 * that counts.
 */
export interface Tendencia {
  k: "mesmo" | "ganha" | "perde" | "igual";
  origem: OrigemAcerto;
}

/** The setup that later ones are compared with: that of the last timed run, else the one found when the box opened. */
let acertoRef: { id: string; b: string; t: string; origem: OrigemAcerto } | null = null;

/**
 * Stored as text, so later changes to the live objects can't move the reference.
 */
export function marcaAcertoRef(id: string, b: Build, t: Tune, origem: OrigemAcerto): void {
  acertoRef = { id, b: JSON.stringify(b), t: JSON.stringify(t), origem };
}

/** From here on a difference counts: s, and as a share of the time. */
const LIMIAR_TENDENCIA = { s: 0.05, rel: 0.006 };

/** How one time stands against another; small differences don't count. */
export function tendenciaTempo(antes: number, depois: number): Exclude<Tendencia["k"], "mesmo"> {
  // A missing time comes in as 0 and gives no verdict; NaN fails the same test.
  if (!(antes > 0) || !(depois > 0)) return "igual";
  // At 7 s the share is 0.042, so the floor of 0.05 s holds; at 12 s it is 0.072. From 30 s on the
  // margin stays at 0.18 s.
  const folga = Math.max(LIMIAR_TENDENCIA.s, Math.min(antes, 30) * LIMIAR_TENDENCIA.rel);
  return depois < antes - folga ? "ganha" : depois > antes + folga ? "perde" : "igual";
}

export function tendenciaBox(id: string, b: Build, t: Tune, local: LocalCorrida, dist: number): Tendencia {
  // With no reference for this car the present setup becomes it, so this call answers "mesmo".
  if (acertoRef?.id !== id) marcaAcertoRef(id, b, t, "box");
  const ref = acertoRef!;
  const { origem } = ref;
  if (JSON.stringify(b) === ref.b && JSON.stringify(t) === ref.t) return { k: "mesmo", origem };
  const tempo = (b: Build, t: Tune): number => {
    const et = etPrevisto(previsaoDaCorrida(id, b, t, local, dist), dist);
    // A run without a time becomes 0, which `tendenciaTempo` answers with "igual".
    return et < SEM_TEMPO ? et : 0;
  };
  // The reference is forecast anew instead of keeping its time, so place and distance can't cause
  // the difference.
  return { k: tendenciaTempo(tempo(JSON.parse(ref.b), JSON.parse(ref.t)), tempo(b, t)), origem };
}

/**
 * The nested Record makes the compiler demand a text for every pair of verdict and origin.
 */
export const TXT_TENDENCIA: Record<Tendencia["k"], Record<OrigemAcerto, string>> = {
  mesmo: {
    passada:
      "É o acerto da última passada. Mexa e o box diz se a mudança deve ganhar ou perder tempo; o número sai na pista.",
    box: "Mexa no acerto e o box diz se a mudança deve ganhar ou perder tempo. O número de verdade sai na passada.",
  },
  ganha: {
    passada: "Deve ganhar tempo em relação à última passada.",
    box: "Deve ganhar tempo em relação ao acerto de quando o box abriu.",
  },
  perde: {
    passada: "Deve perder tempo em relação à última passada.",
    box: "Deve perder tempo em relação ao acerto de quando o box abriu.",
  },
  igual: {
    passada: "Pouca diferença em relação à última passada.",
    box: "Pouca diferença em relação ao acerto de quando o box abriu.",
  },
};

export const textoTendencia = ({ k, origem }: Tendencia): string => TXT_TENDENCIA[k][origem];
