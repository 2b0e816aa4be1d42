import { cyrb53 } from "../../core";
import { conteudo, criadoEm, leRegistro, salvoEm, textoDaNuvem } from "./cloud-form";

/** The profiles that the cloud keeps. */
export const SLOTS = ["save", "save_2", "save_3"] as const;
export type Slot = (typeof SLOTS)[number];

/** What this device and the cloud last agreed on, for one profile. */
export interface Marca {
  /** When the cloud's copy was written: names that very copy. */
  em: string;
  /** When the game was stored here. */
  salvoEm: number;
  /** Which game it was. */
  criado: number;
  /** Sum of what it said. */
  soma: string;
}

export interface Marcas {
  /** The account that they belong to. */
  uid?: string;
  slots?: Partial<Record<Slot, Marca>>;
  /** Sums of uploads whose answer never came: the cloud may hold one of them. */
  indo?: Partial<Record<Slot, string[]>>;
}

/** Whose game lies in a profile of this device. */
export interface Dono {
  uid: string;
  criado: number;
  /** An account that was asked and doesn't want it in its cloud. */
  recusa?: string;
}
export type Donos = Partial<Record<Slot, Dono>>;

export const somaDe = (texto: string): string => cyrb53(conteudo(texto)).toString(36);

/** The game of this device as a mark of the cloud's copy `em`. */
export function marcaDe(texto: string, em: string): Marca {
  const s = leRegistro(texto);
  return { em, salvoEm: salvoEm(s), criado: criadoEm(s), soma: somaDe(textoDaNuvem(texto)) };
}

/** The game has gone on since the mark. */
export function mudouDesde(m: Marca, texto: string): boolean {
  const s = leRegistro(texto);
  if (salvoEm(s) === m.salvoEm && criadoEm(s) === m.criado) return false;
  return somaDe(textoDaNuvem(texto)) !== m.soma;
}
