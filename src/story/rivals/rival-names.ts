import { avatarNPC } from "../../career";
import { S } from "../../core";
import { MAN } from "../../shell";
import { missaoFeita } from "../../story_content";
import { retratoDe } from "../speakers";

/** The driver behind the black visor: nobody knows him before he has lost. */
export const FANTASMA = "fantasma";
const QUEM_E = "tio_beto";
const DESVENDA = "a5_lenda";

const doElenco = (k: string) => MAN?.chars.find(({ id }) => id === k);

export function nomeRival(k: string): string {
  if (k !== FANTASMA) return doElenco(k)?.name ?? k;
  return missaoFeita(S, DESVENDA) ? "O Fantasma (Tio Beto)" : "O Fantasma de Pedra Alta";
}

export function retratoRival(k: string): string {
  if (k !== FANTASMA) return retratoDe(k);
  return missaoFeita(S, DESVENDA) ? retratoDe(QUEM_E) : avatarNPC(`f8|chefe|${S.criado || 0}`);
}

export const papelRival = (k: string): string => (k === FANTASMA ? "Chefe da Lenda do 201" : (doElenco(k)?.role ?? ""));

/** Somebody whom the rivals' page may show. */
export const temNome = (k: string): boolean => k === FANTASMA || (k !== "jogador" && !!doElenco(k));

/** How he is called between two races. */
export const primeiroNome = (nome: string | undefined): string => nome?.split(",")[0] ?? "o rival";
