import type { Perfil, Usuario } from "../../contract";
import { RQ_CONFIG } from "../../core";
import type { Cliente } from "../client";

export { ligado } from "../../entrance";

/** Where the account and its saves stand; every screen that speaks of them reads it here. */
export const ESTADO = {
  cliente: null as Cliente | null,
  usuario: null as Usuario | null,
  /** The row that other players see; null until it was read. */
  perfil: null as Perfil | null,
  /** In the player's words. */
  status: "desligada",
  /** What went wrong at a provider's page; told once. */
  erroVolta: "",
};

/** The server has ended the last sign-in: nothing goes to the cloud until the next one. */
export const expirou = (): boolean => !ESTADO.usuario && ESTADO.cliente?.sessaoVencida === true;
export const SESSAO_EXPIROU = "Sua sessão expirou: entre de novo na conta para salvar na nuvem.";

const ouvintes = new Set<() => void>();

/** Hears of every change of account, profile and status; the result ends it. */
export function ouvir(fn: () => void): () => void {
  ouvintes.add(fn);
  return () => void ouvintes.delete(fn);
}

export function avisa(): void {
  for (const fn of [...ouvintes]) {
    try {
      fn();
    } catch (e) {
      console.warn("[nuvem]", e);
    }
  }
}

export function diz(status: string): void {
  ESTADO.status = status;
  avisa();
}

/** New accounts confirm their address by a code. */
export const comEmail = (): boolean => !!RQ_CONFIG.backend?.email;

export const recuperaSenha = (): boolean => comEmail() || RQ_CONFIG.backend?.recuperar !== false;

/** Signed in without an address: nobody but this device can return to the account. */
export const convidado = (): boolean => !!ESTADO.usuario && (ESTADO.usuario.is_anonymous || !ESTADO.usuario.email);
