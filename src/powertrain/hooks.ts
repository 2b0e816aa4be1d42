import type { Filho } from "../platform";
import type { Vidros } from "../art";
import type { Contexto, Tela } from "../platform/canvas/canvas";
import type { Build, Save } from "../core/records";

/** The way out of a warning: what has to be fitted elsewhere, and a button for what can be done on the spot. */
export interface SaidaDoAviso {
  nota?: string;
  t?: string;
  fn?(): void;
  /** One press ends the danger: it is lit beside the way to the line. */
  pri?: boolean;
}

/** A warning of the pre-race card: "pe" danger, "al" attention, "" a tip. */
export type AvisoPre = readonly [tom: "pe" | "al" | "", conteudo: Filho, saida?: SaidaDoAviso | null];

/** What other rooms ask of `powertrain`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Moves gearbox breakdowns out of the list of broken cars. */
    normQuebraCambio?(s: Save): void;
    /** Completes the cooling and oil parts of a build. */
    padraoArref?(id: string, b: Build): Build;
    /** Paints the nitrous bottle behind the glass of a body sprite. */
    garrafaNaJanela?(c: Tela, g: Contexto, m: Uint8ClampedArray, b: Build, v: Vidros): void;
    // ── what the pre-race card warns of ──
    // ── what the instruments show ──
    // ── end of a run; `k` is its weight: 1 for a race, the share of the distance in free drive ──
    // ── what the engine bay shows ──

    // ── gearboxes and belt in the workshop ──
  }
}
