import { ganchos } from "../core";
import { modo } from "../shell";
import { progressoSemGravar } from "./persist";
import { SLOT } from "./profiles";
import { S } from "../core/loaded-game";
import { PREFIXO_LOCAL } from "../platform";

/**
 * The loaded game went on in another tab: played on here, its older state would be written over the newer one. The
 * page opens anew, at the title and with what the other tab has saved.
 */
function continuouEmOutraAba(e: StorageEvent): void {
  if (e.key !== PREFIXO_LOCAL + SLOT || e.newValue === null) return;
  // Nothing to protect, or something that only this tab has; and a new game takes the profile on purpose.
  if (!S || progressoSemGravar() || modo === "novo") return;
  if (modo === "titulo") ganchos.abrirTitulo?.();
  else location.reload();
}

export const ouveOutrasAbas = (): void => window.addEventListener("storage", continuouEmOutraAba);
