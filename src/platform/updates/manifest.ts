import { bytesDe } from "./base64";
import { type Recusa, recusa } from "./refusals";
import { type DadosAssinados, textoAssinado } from "./signed-text";
import { comparaVersao, ehVersao } from "./versions";

/** The file of an update channel: which version it offers and what tells its package from any other. */
export interface ManifestoOta extends DadosAssinados {
  formato: 1;
  assinatura: string;
  /** Where the package lies, as seen from the channel's file. */
  url?: string;
  arquivo?: string;
}

export interface QuemConfere {
  chavePublica?: string;
  /** The version that the offer has to beat. */
  versaoAtual: string;
  ruins: readonly string[];
  /** Version of the installed app, when known. */
  nativo?: string | null;
}

const CURVA = { name: "ECDSA", namedCurve: "P-256" };

const inteiroPositivo = (v: unknown): v is number => typeof v === "number" && Number.isSafeInteger(v) && v > 0;

export function ehManifesto(m: unknown): m is ManifestoOta {
  if (typeof m !== "object" || m === null) return false;
  const { formato, versao, sha256, tamanho, assinatura, nativoMinimo } = m as Record<string, unknown>;
  return (
    formato === 1 &&
    ehVersao(versao) &&
    typeof sha256 === "string" &&
    /^[0-9a-f]{64}$/.test(sha256) &&
    inteiroPositivo(tamanho) &&
    typeof assinatura === "string" &&
    ((nativoMinimo ?? null) === null || ehVersao(nativoMinimo))
  );
}

/** Browsers offer it to secure addresses only. */
const cripto = (): SubtleCrypto | undefined => globalThis.crypto?.subtle;

async function assinaturaConfere(m: ManifestoOta, chavePublica: string, subtle: SubtleCrypto): Promise<boolean> {
  const [chave, assinatura] = [bytesDe(chavePublica), bytesDe(m.assinatura)];
  if (!chave || !assinatura) return false;
  try {
    const publica = await subtle.importKey("spki", chave, CURVA, false, ["verify"]);
    const texto = new TextEncoder().encode(textoAssinado(m));
    return await subtle.verify({ name: "ECDSA", hash: "SHA-256" }, publica, assinatura, texto);
  } catch {
    return false;
  }
}

/** Whether the offered version may be downloaded; the first test that fails answers. */
export async function conferirManifesto(m: unknown, o: QuemConfere): Promise<{ ok: true; versao: string } | Recusa> {
  if (!ehManifesto(m)) return recusa("formato");
  const { versao } = m;
  if (comparaVersao(versao, o.versaoAtual) <= 0) return recusa("velha", { versao });
  if (o.ruins.includes(versao)) return recusa("ruim", { versao });
  if (!o.chavePublica) return recusa("sem_chave");
  const subtle = cripto();
  if (!subtle) return recusa("sem_cripto");
  if (!(await assinaturaConfere(m, o.chavePublica, subtle))) return recusa("assinatura", { versao });
  const nativoMinimo = m.nativoMinimo ?? "0.0.0";
  if (o.nativo && comparaVersao(o.nativo, nativoMinimo) < 0) return recusa("precisa_loja", { versao, nativoMinimo });
  return { ok: true, versao };
}

export async function conferirPacote(
  m: ManifestoOta,
  bytes: Uint8Array<ArrayBuffer> | null | undefined,
): Promise<{ ok: true } | Recusa> {
  if (bytes?.length !== m.tamanho) return recusa("tamanho");
  const subtle = cripto();
  if (!subtle) return recusa("sem_cripto");
  const soma = new Uint8Array(await subtle.digest("SHA-256", bytes));
  const sha256 = Array.from(soma, (b) => b.toString(16).padStart(2, "0")).join("");
  return sha256 === m.sha256 ? { ok: true } : recusa("sha");
}
