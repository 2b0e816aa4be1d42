import { buscaNoCache } from "./core";

/** Scripts that the page names, in the order in which they build on each other. */
const nomeados = (quais: string): string[] =>
  globalThis.document?.querySelector<HTMLMetaElement>(`meta[name="${quais}"]`)?.content.split(" ") ?? [];

/** They are asked for together, and run one after the other, so that the picture goes on between them. */
async function chegam(quais: string): Promise<void> {
  const enderecos = nomeados(quais).map((nome) => new URL(nome, document.baseURI).href);
  await Promise.all(enderecos.map(buscaNoCache));
  for (const endereco of enderecos) await import(/* @vite-ignore */ endereco);
}

/** The rooms behind the title. */
export const chegamOsScripts = (): Promise<void> => chegam("scripts-depois");

/** The rooms in which players meet. */
export async function chegaOOnline(): Promise<void> {
  await chegam("scripts-online");
  (await import("./online-rooms")).montaOnline();
}
