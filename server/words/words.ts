import { separaNomes, temPalavrao } from "./bad-words.ts";
import { temContato } from "./contacts.ts";
import { temLink } from "./links.ts";
import { LIDO_MAX, limpa } from "./reading.ts";

export type RecusaDoTexto = "link" | "contato" | "palavrao";

/** Why others may not read that text, whether somebody says it or is called so; null when they may. */
export function recusaDoTexto(inteiro: string): RecusaDoTexto | null {
  const texto = inteiro.slice(0, LIDO_MAX);
  const limpo = limpa(texto).replace(/\s+/g, " ").trim();
  const separado = separaNomes(texto);
  const feio = temPalavrao(limpo) || (separado !== texto && temPalavrao(limpa(separado)));
  // An e-mail address ends like a link, and "put@ria" looks like one.
  if (!feio && /@|arroba|\bat\b/.test(limpo) && temContato(limpo)) return "contato";
  if (temLink(limpo)) return "link";
  if (feio) return "palavrao";
  return temContato(limpo) ? "contato" : null;
}
