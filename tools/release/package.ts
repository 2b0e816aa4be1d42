import { createHash, type KeyObject, sign } from "node:crypto";
import { type Zippable, zipSync } from "fflate";
import type { ManifestoOta } from "../../src/platform/updates/manifest.ts";
import { textoAssinado } from "../../src/platform/updates/signed-text.ts";

const JA_COMPRIMIDO = /\.(?:png|jpg|webp|mp3|ogg|woff2?)$/;
/** The same files make the same package, whenever it is made. */
const DATA = "2026-01-01T00:00:00";

/** One ZIP of a web build, names relative to its root. */
export function fazPacote(arquivos: Readonly<Record<string, Uint8Array>>): Uint8Array {
  const entradas = Object.entries(arquivos).map(([nome, dados]): [string, Zippable[string]] => [
    nome,
    [dados, { level: JA_COMPRIMIDO.test(nome) ? 0 : 9, mtime: DATA }],
  ]);
  return zipSync(Object.fromEntries(entradas));
}

export interface Oferta {
  versao: string;
  nativoMinimo?: string;
  /** Where the package lies, as seen from the manifest. */
  arquivo: string;
}

/** What a channel says of a package, signed. */
export function fazManifesto(pacote: Uint8Array, { arquivo, ...oferta }: Oferta, chave: KeyObject): ManifestoOta {
  const dados = { ...oferta, tamanho: pacote.length, sha256: createHash("sha256").update(pacote).digest("hex") };
  const assinatura = sign("sha256", Buffer.from(textoAssinado(dados)), { key: chave, dsaEncoding: "ieee-p1363" });
  return { formato: 1, ...dados, arquivo, assinatura: assinatura.toString("base64") };
}
