import type { Contexto } from "../../platform";
import { CEN, type PaletaCena, paletaCen } from "../../shell";

/** What every painter of the office gets. */
export interface CenaDaSecretaria {
  g: Contexto;
  /** Lamps are on. */
  noite: boolean;
  /** A colour in the light of the day, and on the lit sign. */
  A(cor: string): string;
  S(cor: string): string;
  R: () => number;
}

/** The light of the track drawn just before. */
export const luzDaPista = (): PaletaCena => CEN.ultimo?.pal ?? paletaCen("dia", false);
