import type { Solido } from "./renderer/solids";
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
    /** The open bay of a car, made at once: some 100 ms when it is new. Windows ask `pedeCofre` instead. */
    cofreRender?(unidade: string, b: Build): Cofre3;
    /**
     * The open bay of a car, drawn in short slices between the frames. A bay that was drawn before comes back at once,
     * before this call returns. Returns what gives the request up; a closed window doesn't have to.
     */
    pedeCofre?(unidade: string, b: Build, pronto: (cofre: Cofre3) => void): () => void;
    /** Glowing outline of the pixels that belong to these categories, as large as the picture; null without any. */
    destaqueCofre?(cofre: Cofre3, cat: string | readonly string[]): Tela | null;
    /** Keeps a canvas on the page, that already shows the bay, moving while the car's engine runs. */
    cofreVivo?(onde: Tela, cofre: Cofre3, unidade: string, b: Build, destaque?: Tela | null, fonte?: FonteVivo): void;
    /** The small live bay beside the dyno screen; null for a car without its engine. */
    cofreVivoDino?(onde: HTMLElement, unidade: string, b: Build): HTMLElement | null;
    /** The engine alone, 220 × 170, as a picture address; "" while there is none. */
    motorSrcDe?(unidade: string, b: Build): string;
    /** The same, drawn in short slices between the frames, like `pedeCofre`. */
    pedeMotorSrc?(unidade: string, b: Build, pronto: (src: string) => void): () => void;
    /** Ways of the charge pipe that the engine leaves open; fewer than two: nothing to choose. */
    caminhosPress3?(unidade: string, b: Build): readonly CaminhoPress[];
    /** Adds the nitrous parts to an engine's solids. */
    nitroNoMotor?(unidade: string, b: Build, fam: string, P: Solido[]): void;
  }
}

/** Whose running engine moves a live bay: the workshop's free-revving one or the dyno's. */
export type FonteVivo = "oficina" | "dino";
