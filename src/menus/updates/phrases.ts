/*
 * Picks the player's sentence for a status by its phase, and leaves phases without one to the
 * longer text of Atualizacao. That hook must be installed before a call, as it is read unchecked.
 */
import { ganchos } from "../../core";
import { frase } from "../../i18n";
import type { SituacaoOta } from "../../platform";

/** The short phrase beside the tree. */
export function fraseDe(s: SituacaoOta): string {
  // Taken off its object, texto runs without it as "this".
  const { versao, texto } = ganchos.Atualizacao!;
  const qual = s.versao || "nova";
  // Missing or zero progress adds nothing; 40 adds " · 40%".
  const quanto = s.progresso ? ` · ${s.progresso}%` : "";
  switch (s.fase) {
    case "procurando":
      return "Procurando versão nova…";
    case "baixando":
      return frase("Versão {0} chegando{1}", qual, quanto);
    case "abrindo":
      return s.pausado ? `Montando a ${qual} · pausado na corrida` : `Montando a ${qual}${quanto}`;
    case "pronta":
      return s.trocando ? `Trocando para a ${qual}…` : `Versão ${qual} pronta`;
    case "em_dia":
      return `Você está na versão mais nova (${versao})`;
    case "sem_internet":
      return "Sem internet. Procuro de novo quando ela voltar";
    case "erro":
      return `Não deu para baixar agora. O jogo segue na ${versao}`;
    case "voltou":
      return `A ${qual} não abriu e o jogo voltou para a ${versao}. Ninguém perdeu nada`;
    case "loja":
      return `A ${qual} precisa do app novo`;
    default:
      return texto(s);
  }
}
