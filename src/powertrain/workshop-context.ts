import type { Build, Tune } from "../core";
import type { Filho } from "../platform";

/** The car on the workshop bench. */
export interface ContextoOficina {
  id: string;
  b: Build;
  t: Tune;
}

/** What the workshop's detail page hands to a panel. */
export interface ContextoPainel extends ContextoOficina {
  cat: string;
  add(...filhos: Filho[]): void;
  /** Adds the side view with an effect line and returns what redraws both; `extra` gives more text for that line. */
  vistaEfeito(extra?: () => string): () => void;
  refresh(): void;
}
