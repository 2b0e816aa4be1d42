import {
  type Familia,
  famDe,
  motorDeFam,
  type Peca,
  type PecaAmpIgn,
  type PecaNitro,
  type PecaTurbo,
} from "../../catalogue";
import type { Build } from "../../core";

/** A part as the catalogue knows it; callers that only have an id hand over just that. */
export type PecaPedida = { id: string } & Partial<Omit<Peca, "id">> &
  Partial<Pick<PecaTurbo, "tipo" | "rotor"> & Pick<PecaNitro, "seco"> & Pick<PecaAmpIgn, "canais">> & {
    motor?: string;
  };

/** One question to the fitting rules: may this part go on that car? */
export interface Pergunta {
  /** The car. */
  id: string;
  cat: string;
  p: PecaPedida;
  b: Build;
  fam: string;
  familia: Familia;
  /** An intercooler follows right after the part. */
  comIc: boolean;
}

/** A refusal in one sentence, or nothing. */
export type Regra = (q: Pergunta) => string | null | undefined | false;

export function pergunta(id: string, cat: string, p: PecaPedida, b: Build, comIc = false): Pergunta {
  const fam = famDe(id, b);
  return { id, cat, p, b, fam, familia: motorDeFam(fam), comIc };
}

/** The first refusal; the order of the rules decides which one the player reads. */
export function primeiraRecusa(regras: readonly Regra[], q: Pergunta): string | null {
  for (const regra of regras) {
    const motivo = regra(q);
    if (motivo) return motivo;
  }
  return null;
}

/** Fields named after a category hold the id of the part fitted there. */
export const pecasDe = (b: Build): Record<string, string | undefined> =>
  b as unknown as Record<string, string | undefined>;
