import type { Build } from "../core/records";
import type { Tela } from "../platform/canvas/canvas";

/** The picture of an engine bay, with the part category under each of its pixels. Shared: never draw on it. */
export interface Cofre3 {
  c: Tela;
  W: number;
  H: number;
  /** Per pixel, row by row: 0 = nothing, k = the category `cats[k - 1]`. */
  mapa: Uint8Array;
  /** Solids without a category count as one more, undefined entry. */
  cats: (string | undefined)[];
  chave: string;
  /** The car, and its build as it was drawn. */
  id: string;
  b: Build;
}

/** One way of the charge pipe that the player may choose. */
export interface CaminhoPress {
  id: "tras" | "cima";
  nome: string;
}

/** What other rooms ask of `bay3d`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Ways of the charge pipe that the engine leaves open; fewer than two: nothing to choose. */
    caminhosPress3?(unidade: string, b: Build): readonly CaminhoPress[];
  }
}

/** Whose running engine moves a live bay: the workshop's free-revving one or the dyno's. */
export type FonteVivo = "oficina" | "dino";
