/** A character's look as other rooms read it. Colours are "#rrggbb"; what is missing takes the default look's value. */
export interface VisualPersonagem {
  corpo?: string;
  tracos?: string;
  /** Row of `PELES`. */
  pele?: number;
  cabelo?: string;
  corCabelo?: string;
  barba?: string;
  /** Absent: the hair's colour. */
  corBarba?: string | null;
  chapeu?: string;
  corChapeu?: string;
  oculos?: string;
  corOculos?: string;
  roupa?: string;
  corRoupa?: string;
  corRoupa2?: string;
  corCalca?: string;
}

type Tom = readonly [r: number, g: number, b: number];

/** The cast and what its looks are made of. */
export interface PersonagensDoJogo {
  /** The look with everything that was missing or unknown replaced. */
  normaliza(v?: VisualPersonagem | null): Required<VisualPersonagem>;
  /** A fresh copy of the default player's look. */
  padraoJogador(): VisualPersonagem;
  /** Address of the picture of a look, with a number on its chest; may throw. */
  url(v: VisualPersonagem, vista: "corpo" | "retrato", numero?: number | ""): string;
  /** A random look, drawn from numbers 0..1 of the generator. */
  sortear(gera: () => number): VisualPersonagem;
  ELENCO: Readonly<Record<string, VisualPersonagem>>;
  /** Skin ramps, light to dark. */
  PELES: readonly (readonly Tom[])[];
  /** Hair colours: a ramp of six, or one colour to make it from. */
  CABELOS: Readonly<Record<string, { r?: readonly string[]; cor?: string }>>;
}

/** What other rooms ask of `characters`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Address of the drawn full-body picture or portrait of a character; null when there is none. */
    charImgGerada?(id: string): string | null;
    charRetGerada?(id: string): string | null;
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
