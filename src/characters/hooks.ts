import type { Tela } from "../platform";
import type { hexDe, rgbDe } from "./colours/colour";
import type { rampa } from "./colours/ramps";
import type { Visual } from "./look/look";
import type { OPCOES } from "./look/options";
import type { Cor, CorDeCabelo } from "./look/palettes";
import type { Numero, Vista } from "./pictures/draw-person";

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
  /** An older record says in `trat` what `tracos` says today: mended in place. */
  unificaTratamento<T>(v: T): T;
  /** A fresh copy of the default player's look. */
  padraoJogador(): VisualPersonagem;
  /** The picture of a look, with a number on its chest. */
  renderiza(v: VisualPersonagem, vista: Vista, numero?: Numero): Tela;
  /** Its address; may throw. `lugar` names a picture that the device keeps until the next start. */
  url(v: VisualPersonagem, vista?: Vista, numero?: Numero, lugar?: string): string;
  /** The same in parts, so that no frame waits for it. */
  urlEmPartes(v: VisualPersonagem, vista?: Vista, numero?: Numero, lugar?: string): Generator<void, string>;
  /** A random look, drawn from numbers 0..1 of the generator; `tracos` may be settled. */
  sortear(gera?: () => number, fixo?: { tracos?: string }): VisualPersonagem;
  ELENCO: Readonly<Record<string, VisualPersonagem>>;
  /** What each part of a look can be, and what it is when nothing is said. */
  OPCOES: typeof OPCOES;
  PADRAO: Readonly<Visual>;
  /** Skin ramps, light to dark. */
  PELES: readonly (readonly Tom[])[];
  NOMES_PELE: readonly string[];
  /** Hair colours: a ramp of six, or one colour to make it from. */
  CABELOS: Readonly<Record<string, CorDeCabelo>>;
  OLHOS: Readonly<Record<string, string>>;
  /** Of tops and headwear, trousers, shoes and ear protectors. */
  CORES: readonly Cor[];
  CORES_CALCA: readonly Cor[];
  CORES_SAPATO: readonly Cor[];
  CORES_PROTETOR: readonly Cor[];
  rampa: typeof rampa;
  hexDe: typeof hexDe;
  rgbDe: typeof rgbDe;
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
