import { buscaNoCache } from "./core";

/**
 * The scripts of the rooms behind the title: all are asked for together, and run one after the other, so that the title
 * goes on between them. The page names them in the order in which they build on each other.
 */
export async function chegamOsScripts(): Promise<void> {
  const nomes = document.querySelector<HTMLMetaElement>('meta[name="scripts-depois"]')?.content.split(" ") ?? [];
  const enderecos = nomes.map((nome) => new URL(nome, document.baseURI).href);
  await Promise.all(enderecos.map(buscaNoCache));
  for (const endereco of enderecos) await import(/* @vite-ignore */ endereco);
}
