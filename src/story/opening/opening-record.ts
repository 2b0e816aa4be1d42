/** The car that the player loses, as it is chosen. */
export interface EscolhaAbertura {
  /** Model. */
  base: string;
  paint: string;
  roda?: string;
  /** Null: the wheel's own finish. */
  corRoda?: string | null;
}

/** An opening under way. */
export interface Abertura extends EscolhaAbertura {
  /** The game as it stood before: what the opening does is undone. */
  snap: string;
  fase: "cena" | "monte" | "racha" | "derrota";
  /** The last race was won. */
  venceu?: boolean;
}

declare module "../../core/records" {
  interface Save {
    /** Only while the opening runs. */
    abertura?: Abertura;
    /** The car of the last opening, for seeing it again. */
    aberturaCarro?: EscolhaAbertura;
  }
}

export const PADRAO_ABERTURA: EscolhaAbertura = {
  base: "fernao",
  paint: "branco",
  roda: "petala8",
  corRoda: "dourado",
};

const RODA = "petala8";

/** The choice alone, complete. */
export const escolhaDe = ({ base, paint, roda, corRoda }: EscolhaAbertura): Required<EscolhaAbertura> => ({
  base,
  paint,
  roda: roda || RODA,
  corRoda: corRoda || null,
});
