import { cyrb53 } from "../../core";
import { conteudo, criadoEm, leRegistro, textoDaNuvem } from "./cloud-form";

/** The profiles that the cloud keeps. */
export const SLOTS = ["save", "save_2", "save_3"] as const;
export type Slot = (typeof SLOTS)[number];

/** What this device and the cloud last agreed on, for one profile. */
export interface Marca {
  /** When the cloud's copy was written: names that very copy. */
  em: string;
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

/** A stored game, ready to travel. */
interface Pronto {
  dados: string;
  soma: string;
  criado: number;
}

/** The last ones: a large game takes a phone many milliseconds, and is asked about again and again. */
const PRONTOS = new Map<string, Pronto>();

export function pronto(texto: string): Pronto {
  let p = PRONTOS.get(texto);
  if (!p) {
    const dados = textoDaNuvem(texto);
    p = { dados, soma: somaDe(dados), criado: criadoEm(leRegistro(texto)) };
    if (PRONTOS.size >= SLOTS.length) PRONTOS.delete([...PRONTOS.keys()][0]);
    PRONTOS.set(texto, p);
  }
  return p;
}

/** The game of this device as a mark of the cloud's copy `em`. */
export function marcaDe(texto: string, em: string): Marca {
  const { criado, soma } = pronto(texto);
  return { em, criado, soma };
}

/** The game has gone on since the mark. */
export const mudouDesde = (m: Marca, texto: string): boolean => pronto(texto).soma !== m.soma;
