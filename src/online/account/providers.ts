import { CAMINHOS } from "../../contract";
import { RQ_CONFIG } from "../../core";
import { Plataforma } from "../../platform";
import { msgErro, semServidor } from "./blocked-page";
import { ligado } from "./cloud-state";
import { conectar } from "./connection";
import { desafio } from "./provider-return";

const PROVEDORES = { google: "Google", discord: "Discord" } as const;
export type Provedor = keyof typeof PROVEDORES;

export const nomeProvedor = (p: Provedor): string => PROVEDORES[p];

const LOCAL = ["localhost", "127.0.0.1", "[::1]"];

/** The game's own site, and what stands below it. A server that hands out the page names its own. */
function siteOficial({ hostname: host, origin }: Location): boolean {
  if (RQ_CONFIG.backend?.site) return origin === RQ_CONFIG.backend.site;
  const { site, jogar } = RQ_CONFIG.apoio ?? {};
  return [site, jogar].some((endereco) => {
    if (!endereco) return false;
    const oficial = new URL(endereco).hostname.replace(/^www\./, "");
    return host === oficial || host.endsWith("." + oficial);
  });
}

/** A provider's page returns to the official site alone, and never into a frame. */
export function oauthAqui(): boolean {
  try {
    return (
      Plataforma.so === "web" &&
      window.top === window &&
      !!crypto.subtle &&
      (LOCAL.includes(location.hostname) || siteOficial(location))
    );
  } catch {
    return false;
  }
}

let lista: Promise<Provedor[]> | null = null;

async function pergunta(): Promise<Provedor[]> {
  const cliente = await conectar();
  if (!cliente) throw new Error("sem rede");
  const externos = await cliente.provedores();
  return (Object.keys(PROVEDORES) as Provedor[]).filter((p) => externos[p] === true);
}

/** Who else can sign a player in here. The server is asked once. */
export async function provedores(): Promise<Provedor[]> {
  if (!oauthAqui() || !ligado()) return [];
  lista ??= pergunta();
  return lista.catch(() => {
    lista = null;
    return [];
  });
}

/** Leaves for a provider's page. */
export async function entrarCom(p: Provedor): Promise<{ ok: true; indo: true } | { erro: string }> {
  if (!Object.hasOwn(PROVEDORES, p) || !oauthAqui()) return { erro: "Esse login não está disponível aqui." };
  const cliente = await conectar();
  if (!cliente) return { erro: semServidor(ligado()) };
  try {
    const q = new URLSearchParams({ volta: location.origin + location.pathname, desafio: await desafio() });
    location.assign(`${cliente.endereco}${CAMINHOS.conta}provedor/${p}?${q}`);
    return { ok: true, indo: true };
  } catch (e) {
    return { erro: msgErro(e) };
  }
}
