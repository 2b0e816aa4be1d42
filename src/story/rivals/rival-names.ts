import { avatarNPC } from "../../art";
import { S, MAN } from "../../core";
import { missaoFeita } from "../../events";
import { fila, retratoDe } from "../../characters";

/** The driver behind the black visor. */
export const FANTASMA = "fantasma";
const QUEM_E = "tio_beto";
/** He lifts it in that scene: no list and no result tells who he is before. */
const desvendado = (): boolean => missaoFeita(S, "a5_lenda") && !fila.includes("lenda_fim");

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
