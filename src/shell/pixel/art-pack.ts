/** The pictures that came in one file: their Base64 by path. */
let figuras = new Map<string, string>();

/** Address under which a picture is loaded: its own file, or itself out of the pack. */
export function enderecoDaFigura(caminho: string): string {
  const figura = figuras.get(caminho);
  return figura ? "data:image/png;base64," + figura : caminho;
}

/** Reads the pack that the page names. Without it every picture comes by itself. */
export async function lePacoteDeArte(): Promise<void> {
  const endereco = document.querySelector<HTMLMetaElement>('meta[name="pacote-de-arte"]')?.content;
  if (!endereco) return;
  try {
    const resposta = await fetch(endereco);
    if (resposta.ok) figuras = new Map(Object.entries((await resposta.json()) as Record<string, string>));
  } catch (e) {
    console.warn("as figuras vêm uma a uma", e);
  }
}
