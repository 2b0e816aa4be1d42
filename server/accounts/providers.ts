/*
 * Signs players in through Google or Discord. ida builds the address of the provider's page and
 * packs provider, return address and challenge into `state`. volta opens that state, trades the
 * provider's code for the user's data, finds the account and sends the player back with a one-time
 * ticket. The game then exchanges the ticket for a session through trocar, so no session token
 * ever travels in an address.
 */
import { SERVIDOR } from "../banco/banco.ts";
import type { Portaria } from "./operations.ts";
import { novoToken, resumoDe } from "./secrets.ts";

/** Another service where players have a login: authorisation code flow. */
interface Provedor {
  pagina: string;
  troca: string;
  usuario: string;
  escopo: string;
  /** `email` only when the provider calls it verified. */
  le(u: Record<string, unknown>): { id: string; email: string | null; apelido: string };
}

/**
 * Fields of an answer are unchecked, so anything but a string becomes empty.
 */
const texto = (v: unknown) => (typeof v === "string" ? v : "");

export const PROVEDORES: Record<string, Provedor> = {
  google: {
    pagina: "https://accounts.google.com/o/oauth2/v2/auth",
    troca: "https://oauth2.googleapis.com/token",
    usuario: "https://openidconnect.googleapis.com/v1/userinfo",
    escopo: "openid email profile",
    // Only a literal true counts as verified; a missing field or the text "true" gives no address.
    // The nickname falls back to the full name.
    le: (u) => ({
      id: texto(u.sub),
      email: u.email_verified === true ? texto(u.email) : null,
      apelido: texto(u.given_name) || texto(u.name),
    }),
  },
  discord: {
    pagina: "https://discord.com/oauth2/authorize",
    troca: "https://discord.com/api/oauth2/token",
    usuario: "https://discord.com/api/users/@me",
    escopo: "identify email",
    le: (u) => ({
      id: texto(u.id),
      email: u.verified === true ? texto(u.email) : null,
      apelido: texto(u.global_name) || texto(u.username),
    }),
  },
};

export interface Provedores {
  /** Address of this server as players see it. */
  site: string;
  chaves: Record<string, { id: string; segredo: string }>;
}

const LOCAL = new Set(["localhost", "127.0.0.1", "[::1]"]);

/** Players return to the official site, or to a game on their own machine, and nowhere else. */
function voltaServe(volta: string, site: string): boolean {
  if (!URL.canParse(volta)) return false;
  const url = new URL(volta);
  // The whole origin must match, so a longer host that merely begins like the site fails. On the
  // player's own machine each port will do, but only over http.
  return url.origin === new URL(site).origin || (url.protocol === "http:" && LOCAL.has(url.hostname));
}

/**
 * OAuth wants the same redirect address when asking for the code and when trading it, so both
 * places take it from here.
 */
const retorno = (p: Provedores, nome: string) => new URL(`/api/conta/provedor/${nome}/volta`, p.site).href;

const comPergunta = (endereco: string, campos: Record<string, string>) => {
  const url = new URL(endereco);
  // `set` encodes the values and replaces a field of the same name; other fields already in the
  // address stay.
  for (const [k, v] of Object.entries(campos)) url.searchParams.set(k, v);
  return url.href;
};

/** Address of the provider's page, or null when this can't be. */
export async function ida(portaria: Portaria, p: Provedores, nome: string, volta: string, desafio: string) {
  // hasOwn keeps inherited names such as "constructor" from passing for a provider. The challenge
  // must be exactly 43 letters, digits, underscores or hyphens.
  if (!Object.hasOwn(p.chaves, nome) || !voltaServe(volta, p.site) || !/^[\w-]{43}$/.test(desafio)) return null;
  return comPergunta(PROVEDORES[nome].pagina, {
    response_type: "code",
    client_id: p.chaves[nome].id,
    redirect_uri: retorno(p, nome),
    scope: PROVEDORES[nome].escopo,
    state: await portaria.segredos.ida({ nome, volta, desafio }),
  });
}

async function pede(url: string, o: RequestInit): Promise<Record<string, unknown>> {
  // Gives up after ten seconds, and treats a redirect as an error so that the secret or token
  // isn't sent on to another address.
  const r = await fetch(url, { ...o, signal: AbortSignal.timeout(10_000), redirect: "error" });
  if (!r.ok) throw new Error(`o provedor respondeu ${r.status}`);
  return (await r.json()) as Record<string, unknown>;
}

async function contaDe(portaria: Portaria, p: Provedores, nome: string, code: string): Promise<string> {
  const { id, segredo } = p.chaves[nome];
  const corpo = {
    grant_type: "authorization_code",
    code,
    redirect_uri: retorno(p, nome),
    client_id: id,
    client_secret: segredo,
  };
  const { access_token } = await pede(PROVEDORES[nome].troca, { method: "POST", body: new URLSearchParams(corpo) });
  const usuario = PROVEDORES[nome].le(
    await pede(PROVEDORES[nome].usuario, { headers: { authorization: `Bearer ${access_token}` } }),
  );
  // Without this, all players whose answer lacks an id would share the account of the empty id.
  if (!usuario.id) throw new Error("o provedor não disse quem é");
  // An empty address becomes null, so it isn't stored as if it were one.
  const args = {
    p_provedor: nome,
    p_id: usuario.id,
    p_email: usuario.email?.toLowerCase() || null,
    p_apelido: usuario.apelido,
  };
  return (await portaria.banco.chama(SERVIDOR, "conta_do_provedor", args)) as string;
}

/** Where to send a player who comes back from the provider; null when they never left from here. */
export async function volta(portaria: Portaria, p: Provedores, nome: string, q: Record<string, string | undefined>) {
  const estado = await portaria.segredos.leIda(q.state ?? "");
  // The name is compared too, so a state made for one provider can't be used on the return path of
  // another.
  if (!estado || estado.nome !== nome || !Object.hasOwn(p.chaves, nome)) return null;
  const para = estado.volta as string;
  // No code means that the player declined or the provider refused; its reason is passed on to the
  // game.
  if (!q.code)
    return comPergunta(para, { error: q.error ?? "access_denied", error_description: q.error_description ?? "" });
  try {
    const conta = await contaDe(portaria, p, nome, q.code);
    // Only the digest is stored, together with the challenge; the ticket itself exists only in the
    // player's return address.
    const bilhete = novoToken();
    await portaria.banco.chama(SERVIDOR, "volta_cria", {
      p_conta: conta,
      p_resumo: resumoDe(bilhete),
      p_desafio: estado.desafio as string,
    });
    return comPergunta(para, { code: bilhete });
  } catch (e) {
    // The reason stays in the log, and the player's address carries only a general error.
    portaria.log("provedor_falhou", { nome, motivo: (e as Error).message });
    return comPergunta(para, { error: "server_error", error_description: "server_error" });
  }
}
