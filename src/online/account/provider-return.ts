import type { Sessao } from "../../contract";
import type { Cliente } from "../client";
import { veioDoProvedor } from "../doors/account";
import { ESTADO } from "./cloud-state";
import { redeErro } from "./error-texts";

/** What a provider's page adds to the address it returns to. */
const DA_VOLTA = ["code", "error", "error_code", "error_description", "state"];

const CHAVE_VERIFICADOR = "rq2_sb_verificador";

const verificador = {
  le: (): string | null => {
    try {
      return sessionStorage.getItem(CHAVE_VERIFICADOR);
    } catch {
      return null;
    }
  },
  poe: (v: string | null): void => {
    if (v) sessionStorage.setItem(CHAVE_VERIFICADOR, v);
    else sessionStorage.removeItem(CHAVE_VERIFICADOR);
  },
};

const base64url = (bytes: Uint8Array): string =>
  btoa(String.fromCharCode(...bytes))
    .replace(/\+/g, "-")
    .replace(/\//g, "_")
    .replace(/=+$/, "");

/** Keeps a secret on this page and gives the proof of it that leaves with the player. */
export async function desafio(): Promise<string> {
  const segredo = base64url(crypto.getRandomValues(new Uint8Array(32)));
  const prova = await crypto.subtle.digest("SHA-256", new TextEncoder().encode(segredo));
  verificador.poe(segredo);
  return base64url(new Uint8Array(prova));
}

/** Takes the provider's words out of the address, and keeps what went wrong for the player. */
function limpaVolta(): void {
  try {
    const url = new URL(location.href);
    const erro = url.searchParams.get("error_description") ?? url.searchParams.get("error");
    if (erro)
      ESTADO.erroVolta = /cancel|denied/i.test(erro)
        ? "O login foi cancelado."
        : "Não deu para entrar com essa conta agora. Tente de novo ou use e-mail e senha.";
    for (const chave of DA_VOLTA) url.searchParams.delete(chave);
    history.replaceState(history.state, "", url);
  } catch {
    // An address that can't be changed still works.
  }
}

const PAUSA_MS = 3_000;
/** The code that came back is good for ten minutes; nobody waits so long at the title. */
const TENTATIVAS = 30;

/** The code is there once: it isn't given up because the server starts again at this moment. */
async function troca(cliente: Cliente, code: string, segredo: string, tentativas = TENTATIVAS): Promise<Sessao> {
  try {
    return await cliente.conta("trocar", { code, verificador: segredo });
  } catch (e) {
    if (!redeErro(e) || !tentativas) throw e;
    await new Promise((segue) => setTimeout(segue, PAUSA_MS));
    return troca(cliente, code, segredo, tentativas - 1);
  }
}

/** Signs in with what the provider's page sent along. */
export async function trocaVolta(cliente: Cliente): Promise<void> {
  const [code, segredo] = [new URLSearchParams(location.search).get("code"), verificador.le()];
  if (!veioDoProvedor()) return;
  limpaVolta();
  // The login began in another tab: only that one can end it.
  if (!segredo) return;
  try {
    if (code) cliente.poeSessao(await troca(cliente, code, segredo));
  } catch (e) {
    console.warn("[nuvem]", e);
    ESTADO.erroVolta = "Não deu para entrar com essa conta agora. Tente de novo ou use e-mail e senha.";
  }
  verificador.poe(null);
}
