/** Names what is signed: a signature made for anything else is worth nothing here. */
const PREFIXO = "ronquel-br-atualizacao";

export interface DadosAssinados {
  versao: string;
  nativoMinimo?: string | null;
  tamanho: number;
  sha256: string;
}

/** What the signature of a version covers, the same for who signs and who checks. */
export const textoAssinado = ({ versao, nativoMinimo, tamanho, sha256 }: DadosAssinados): string =>
  [PREFIXO, "1", versao, nativoMinimo ?? "0.0.0", tamanho, sha256].join("\n");
