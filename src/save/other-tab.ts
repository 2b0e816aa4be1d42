import { ganchos, type Save } from "../core";
import { modo, quandoLivre } from "../shell";
import { DO_TITULO, progressoSemGravar } from "./persist";
import { SLOT } from "./profiles";
import { S } from "../core/loaded-game";
import { daVisita, naVisita, PREFIXO_LOCAL, store } from "../platform";

const VOLTOU = "rq_outra_aba";

/**
 * The loaded game went on in another tab: played on here, its older state would be written over the newer one. The
 * page opens anew, at the title and with what the other tab has saved. One that only stands at its title, and saves what
 * the account was given, has to wait for whoever plays here.
 */
function continuouEmOutraAba(e: StorageEvent): void {
  if (e.key !== PREFIXO_LOCAL + SLOT || e.newValue === null) return;
  // Something that only this tab has; and a new game takes the profile on purpose.
  if (progressoSemGravar() || modo === "novo") return;
  if (modo === "titulo") ganchos.abrirTitulo?.();
  else if (S && salvoEm() === store.get(DO_TITULO, null)) quandoLivre(() => S && salvoEm() !== S.salvoEm && recomeca());
  else if (S) recomeca();
}

/** When the stored game was saved. */
const salvoEm = (): unknown => store.get<Partial<Save> | null>(SLOT, null)?.salvoEm;

function recomeca(): void {
  naVisita(VOLTOU, "1");
  location.reload();
}

/** The page opened anew because of another tab; said once. */
export function voltouPorOutraAba(): boolean {
  const voltou = daVisita(VOLTOU) !== null;
  if (voltou) naVisita(VOLTOU, null);
  return voltou;
}

export const ouveOutrasAbas = (): void => window.addEventListener("storage", continuouEmOutraAba);
