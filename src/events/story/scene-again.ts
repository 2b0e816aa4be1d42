import { ganchos, linha, S } from "../../core";
import type { ItemFila } from "../../characters";
import type { RivalDoTicket } from "../../rules";

interface ProvaComRival {
  /** Its title, without the score of a night. */
  titulo?: string;
  rival?: Pick<RivalDoTicket, "rid" | "char"> | null;
}

/**
 * The scene before a race. Whoever lost the same race last time has heard it: what is left is the question about the
 * stake, and what answers to the score. Null when that is nothing.
 */
export function cenaAntesDe(id: string, { rival, titulo }: ProvaComRival): ItemFila | null {
  const quem = rival?.rid ?? rival?.char;
  const ult = quem && linha(S.rivais ?? {}, quem)?.ult;
  const linhas = linha(ganchos.CENAS, id);
  if (!linhas || !ult || ult.r !== "d" || ult.onde !== titulo) return id;
  const resta = linhas.filter(({ q, se, escolha }) => !q || se || escolha);
  return resta.some(({ q }) => q) ? resta : null;
}
