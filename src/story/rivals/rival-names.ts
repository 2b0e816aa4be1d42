import { avatarNPC } from "../../career";
import { S } from "../../core";
import { MAN } from "../../shell";
import { retratoDe } from "../stage/speakers";

/** The driver behind the black visor: the rivals' page tells who he is once his note was found. */
export const FANTASMA = "fantasma";
const QUEM_E = "tio_beto";
const desvendado = (): boolean => !!S.flags["lenda"];

const doElenco = (k: string) => MAN?.chars.find(({ id }) => id === k);

export function nomeRival(k: string): string {
  if (k !== FANTASMA) return doElenco(k)?.name ?? k;
  return desvendado() ? "O Fantasma (Tio Beto)" : "O Fantasma de Pedra Alta";
}

export function retratoRival(k: string): string {
  if (k !== FANTASMA) return retratoDe(k);
  return desvendado() ? retratoDe(QUEM_E) : avatarNPC(`f8|chefe|${S.criado || 0}`);
}

export const papelRival = (k: string): string => (k === FANTASMA ? "Chefe da Lenda do 201" : (doElenco(k)?.role ?? ""));

/** Somebody whom the rivals' page may show. */
export const temNome = (k: string): boolean => k === FANTASMA || (k !== "jogador" && !!doElenco(k));

/** How he is called between two races. */
export const primeiroNome = (nome: string | undefined): string => nome?.split(",")[0] ?? "o rival";
