/*
 * Turns environment variables into the settings that the server starts with. leAjustes reads each
 * name through two small helpers, fills in defaults for folders and sender, and then checks the
 * values and how they go together. A bad combination throws here, before anything is opened with
 * it.
 */
import { resolve } from "node:path";
import { SEGREDO_MIN } from "./accounts/secret-file.ts";

/** What who runs the server may set, from the environment. README.md explains each. */
export interface Ajustes {
  porta: number | null;
  anfitriao: string | null;
  /** Database, secret and dumps of this server. */
  pasta: string;
  /** Built game to serve; null: only the service, for games that come from elsewhere. */
  jogo: string | null;
  versoes: string | null;
  banco: string | null;
  redis: string | null;
  correio: string | null;
  remetente: string;
  segredo: string | null;
  /** Mails a code before a new address counts. */
  confirmaEmail: boolean;
  proxy: string | null;
  site: string | null;
  politica: string | null;
  provedores: Record<string, { id: string; segredo: string }>;
}

/**
 * Relative folders count from the one above this file's, wherever the process was started;
 * absolute ones stay as they are.
 */
const raiz = resolve(import.meta.dirname, "..");

export function leAjustes(env: Record<string, string | undefined>): Ajustes {
  // Unset, empty and blank all become null, so a variable left as `HOST=` counts as not set.
  const texto = (nome: string) => env[nome]?.trim() || null;
  const pasta = (nome: string, senao: string) => resolve(raiz, texto(nome) ?? senao);
  const provedores: Ajustes["provedores"] = {};
  for (const nome of ["google", "discord"]) {
    const [id, segredo] = [texto(`${nome.toUpperCase()}_ID`), texto(`${nome.toUpperCase()}_SECRET`)];
    // Half a pair is passed over without an error: the provider is then just not on offer.
    if (id && segredo) provedores[nome] = { id, segredo };
  }
  const a: Ajustes = {
    porta: texto("PORT") === null ? null : Number(texto("PORT")),
    anfitriao: texto("HOST"),
    pasta: pasta("DATA_DIR", "data"),
    jogo: texto("GAME_DIR") === "none" ? null : pasta("GAME_DIR", "dist"),
    versoes: texto("OTA_DIR") && pasta("OTA_DIR", ""),
    banco: texto("DATABASE_URL"),
    redis: texto("REDIS_URL"),
    correio: texto("SMTP_URL"),
    remetente: texto("MAIL_FROM") ?? "Ronquel BR <nao-responda@localhost>",
    segredo: texto("SECRET"),
    confirmaEmail: texto("CONFIRM_EMAIL") === "1",
    proxy: texto("TRUST_PROXY"),
    site: texto("PUBLIC_URL"),
    politica: texto("CONTENT_SECURITY_POLICY"),
    provedores,
  };
  // Number makes NaN of a text like "abc", which isInteger turns down. 0 is allowed and leaves the
  // choice to the system.
  if (a.porta !== null && !(Number.isInteger(a.porta) && a.porta >= 0 && a.porta < 65_536))
    throw new Error("PORT não é uma porta.");
  if (a.segredo && a.segredo.length < SEGREDO_MIN)
    throw new Error(`SECRET precisa de ${SEGREDO_MIN} caracteres ou mais.`);
  // Redis means several servers side by side, and these have to share accounts and secret: an
  // embedded database or a secret of its own would split them.
  if (a.redis && !a.banco) throw new Error("REDIS_URL liga vários servidores: eles precisam do mesmo DATABASE_URL.");
  if (a.redis && !a.segredo) throw new Error("Vários servidores precisam do mesmo SECRET.");
  if (a.confirmaEmail && !a.correio) throw new Error("CONFIRM_EMAIL precisa de SMTP_URL.");
  if (Object.keys(provedores).length && !a.site) throw new Error("O login por provedor precisa de PUBLIC_URL.");
  return a;
}
