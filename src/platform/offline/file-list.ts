/** What the cache worker keeps of one build. */
export interface ListaDeArquivos {
  versao: string;
  /** Identifies the build. */
  id: string;
  /** Path under the page's folder, and the beginning of the file's SHA-256 in hexadecimal digits. */
  arquivos: [caminho: string, soma: string][];
}
