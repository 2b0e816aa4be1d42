import type { Sessao } from "../../contract";

/** Where the sign-in stays while the game is closed. */
export interface GuardaDaSessao {
  le(): string | null;
  grava(texto: string | null): void;
}

const ehSessao = (v: unknown): v is Sessao => {
  const s = v as Sessao | null;
  return typeof s === "object" && typeof s?.acesso === "string" && typeof s.usuario?.id === "string";
};

export function leSessao(guarda: GuardaDaSessao): Sessao | null {
  try {
    const v: unknown = JSON.parse(guarda.le() ?? "null");
    return ehSessao(v) ? v : null;
  } catch {
    return null;
  }
}

const MIN_MS = 60_000;
const MAX_MS = 50 * 60_000;

/** How long to use a session before the next one is bought, ms. Device clocks may be hours off. */
export const validadeDa = (s: Sessao): number =>
  Math.min(MAX_MS, Math.max(MIN_MS, s.vence * 1000 - Date.now() - MIN_MS));
