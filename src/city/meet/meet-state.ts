import { S } from "../../core";

/** How a night ended. */
export interface FimDaNoite {
  /** Slot, owner, car and score of the car of the night. */
  vaga: number;
  eu: boolean;
  nome: string;
  car: string;
  nota: number;
  /** The player's score and place; null and 0 without having competed. */
  minha: number | null;
  lugar: number;
  /** Cars that competed. */
  de: number;
  /** Street fame that the close brought. */
  fama: number;
}

export interface EstadoDoPatio {
  /** Meets visited, and nights won, over the whole career. */
  idas: number;
  vit: number;
  /** The day that the rest belongs to. */
  dia?: number;
  chegou?: boolean;
  /** The car brought; null: on foot. */
  carro?: string | null;
  capo?: boolean;
  fim?: FimDaNoite | null;
}

declare module "../../core/records" {
  interface Save {
    patio?: EstadoDoPatio;
  }
}

/** The player's part in today's meet; a new day starts with nothing. */
export function estadoPatio(): EstadoDoPatio {
  const P = (S.patio ??= { idas: 0, vit: 0 });
  if (P.dia !== S.dia) Object.assign(P, { dia: S.dia, chegou: false, carro: null, capo: false, fim: null });
  return P;
}

/** The car that stands in the player's slot: one that was sold since is gone. */
export const carroNoPatio = ({ carro }: EstadoDoPatio): string | null =>
  carro && S.owned.includes(carro) ? carro : null;
