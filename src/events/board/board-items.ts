import type { Tune } from "../../core";
import type { Build } from "../../core/records";
import type { PilotoDaEscada } from "../../rules";
import type { ItemQuadro } from "../../save";

declare module "../../save/records" {
  interface ItemQuadro {
    tipo: "racha" | "bracket" | "indice" | "noprep" | "enc";
    /** A letter for the kind, the day, and for a street race its difficulty. */
    id: string;
    /** Reais. */
    premio: number;
    /** Won, or delivered. */
    feito?: boolean;
  }
}

/** A customer's car for the bench, with a fault in its tune. */
export interface ItemDeBancada extends ItemQuadro {
  tipo: "enc";
  cliente: string;
  car: string;
  build: Build;
  tune: Tune;
  alvo: { cv: number; limpo: boolean };
  defeito: string;
  sintoma: string;
}

export const ehBancada = (it: ItemQuadro): it is ItemDeBancada => it.tipo === "enc";
export const ehCorrida = (it: ItemQuadro): it is ItemDeCorrida => !ehBancada(it);

/** A race against somebody who came with a car of the rival ladder. */
export interface ItemDeCorrida extends ItemQuadro, PilotoDaEscada {
  tipo: "racha" | "bracket" | "indice" | "noprep";
  /** On the street or at the track, as the race is. */
  fama: number;
  /** Street races. */
  dificuldade?: "facil" | "dificil";
  /** Predicted time of the rival's car, s: street races and brackets. */
  et?: number;
  /** s. */
  indice?: number;
}
