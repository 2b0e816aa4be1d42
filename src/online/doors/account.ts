import { trazOnline } from "./arrival";

/** Without the store's prefix: the beta and the normal game share the sign-in. */
export const CHAVE_SESSAO = "rq2_sb_sessao";

export function sessaoGuardada(): string | null {
  try {
    return localStorage.getItem(CHAVE_SESSAO);
  } catch {
    return null;
  }
}

export const temSessaoGuardada = (): boolean => !!sessaoGuardada();

/** The page was opened by a provider that sends the player back. */
export function veioDoProvedor(): boolean {
  const q = new URLSearchParams(location.search);
  return q.has("code") || q.has("error");
}

/** The title has the start of the game for itself, ms. */
const DEPOIS_DA_ABERTURA = 900;
/** What didn't arrive is asked for again, ms. */
const DE_NOVO = 30_000;

function trazAConta(): void {
  trazOnline().catch((e: unknown) => {
    console.warn("[nuvem]", e);
    setTimeout(trazAConta, DE_NOVO);
  });
}

/** Whoever has an account on this device is connected soon after the title; nobody else is before he asks for it. */
export function iniciar(): void {
  if (veioDoProvedor()) trazAConta();
  else if (temSessaoGuardada()) setTimeout(trazAConta, DEPOIS_DA_ABERTURA);
}
