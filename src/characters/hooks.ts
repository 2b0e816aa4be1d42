import type { Visual } from "./look/look";
import type { CorDeCabelo } from "./look/palettes";
import type { Vista } from "./pictures/draw-person";

type Solto<T> = T extends string ? string : T extends number ? number : T extends boolean ? boolean : T;

/**
 * A look as it is stored, sent and read: nothing is checked, and what is missing takes the default's value. Everything
 * but drawing it wants `normaliza` first.
 */
export type VisualPersonagem = { [C in keyof Visual]?: Solto<Visual[C]> };

type Tom = readonly [r: number, g: number, b: number];

/** The cast and what its looks are made of. */
export interface PersonagensDoJogo {
  /** The look with everything that was missing or unknown replaced. */
  normaliza(v?: VisualPersonagem | null): Visual;
  /** A fresh copy of the default player's look. */
  padraoJogador(): VisualPersonagem;
  /** Address of the picture of a look, with a number on its chest; may throw. */
  url(v: VisualPersonagem, vista: "corpo" | "retrato", numero?: number | ""): string;
  /** The same in parts, so that no frame waits for it. */
  urlEmPartes(v: VisualPersonagem, vista: "corpo" | "retrato", numero?: number | ""): Generator<void, string>;
  /** A random look, drawn from numbers 0..1 of the generator; `tracos` may be settled. */
  sortear(gera?: () => number, fixo?: { tracos?: string }): VisualPersonagem;
  ELENCO: Readonly<Record<string, VisualPersonagem>>;
  /** Skin ramps, light to dark. */
  PELES: readonly (readonly Tom[])[];
  /** Hair colours: a ramp of six, or one colour to make it from. */
  CABELOS: Readonly<Record<string, CorDeCabelo>>;
}

declare module "../save/records" {
  interface VisualDoPiloto extends VisualPersonagem {}
}

/** What other rooms ask of `characters`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Address of the drawn full-body picture or portrait of a character; null when there is none. */
    charImgGerada?(id: string): string | null;
    charRetGerada?(id: string): string | null;
    /** The full-body picture once more, drawn for the size of people in the city: 110 × 210 art pixels. */
    charImgNoLugar?(id: string): string | null;
    /** One of these pictures is kept. Else it is painted between the frames: ask again in the next. */
    pessoaPintada?(id: string, vista: Vista): boolean;
    Personagens?: PersonagensDoJogo;
    /** The player's look. */
    visualDoPiloto?(): VisualPersonagem;
    /** Today's id of a character that was renamed. */
    idPersonagem?(id: string): string;
    /** The editor of any look: it changes the record in place and tells after every change. */
    editorVisual?(v: VisualPersonagem, o: { compacto?: boolean; aoMudar?: (v: VisualPersonagem) => void }): HTMLElement;
    /** The editor of the player's look, as a hub window. */
    renderVisualPiloto?(onde: HTMLElement): void;
  }
}
