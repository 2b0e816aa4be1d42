import type { Build, Tune } from "../../core";
import type { E, Sim } from "../../sim";

/** A car whose carburettor is being set; the fields are live. */
export interface ContextoCarb {
  /** Free drive: nothing counts for the missions. */
  livre: boolean;
  id: string;
  readonly s: Sim;
  readonly b: Build;
  readonly t: Tune;
  readonly E: E;
  /** The engine runs: nothing can be set. */
  readonly ligado: boolean;
  readonly marcha: number | "R";
  layQ: { W: number; H: number; mod: { x: number; y: number; w: number; h: number } };
  aviso(texto: string, tipo?: string): void;
  /** After every change. */
  aposAjuste(): void;
  /** The panel is still in use. */
  vivo(): boolean;
}

/** One curve of a datalog chart. */
export interface CanalLog {
  k: string;
  nome: string;
  cor: string;
  /** Without both ends the range follows what is drawn. */
  min?: number;
  max?: number;
  fmt(v: number): string;
}
