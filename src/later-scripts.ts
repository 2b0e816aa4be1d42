import { insiste } from "./core";

/**
 * Brings a script into the browser's cache without running it: a module whose import failed once fails again for whoever
 * imports it later.
 */
async function busca(endereco: string): Promise<void> {
  const resposta = await fetch(endereco);
  if (!resposta.ok) throw new Error(`${endereco}: resposta ${resposta.status}`);
  await resposta.arrayBuffer();
}

/**
 * The scripts of the rooms behind the title: all are asked for together, and run one after the other, so that the title
 * goes on between them. The page names them in the order in which they build on each other.
 */
export async function chegamOsScripts(): Promise<void> {
  const nomes = document.querySelector<HTMLMetaElement>('meta[name="scripts-depois"]')?.content.split(" ") ?? [];
  const enderecos = nomes.map((nome) => new URL(nome, document.baseURI).href);
  await Promise.all(enderecos.map((endereco) => insiste(() => busca(endereco))));
  for (const endereco of enderecos) await import(/* @vite-ignore */ endereco);
}
