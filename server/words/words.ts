import { temPalavrao } from "./bad-words.ts";
import { temContato } from "./contacts.ts";
import { temLink } from "./links.ts";

export type RecusaDoTexto = "link" | "contato" | "palavrao";

/** Why others may not read that text, whether somebody says it or is called so; null when they may. */
export function recusaDoTexto(texto: string): RecusaDoTexto | null {
  const feio = temPalavrao(texto);
  // An e-mail address ends like a link, and "put@ria" looks like one.
  if (!feio && /@|arroba/i.test(texto) && temContato(texto)) return "contato";
  if (temLink(texto)) return "link";
  if (feio) return "palavrao";
  return temContato(texto) ? "contato" : null;
}
