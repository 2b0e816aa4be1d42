/*
 * Loads another team by its id into `VISTA.vendo`, from the loading state to the page or an error,
 * and redraws at both ends.
 */
import { chama, semFuncao } from "../account/connection";
import { redesenha } from "../window/window";
import { limpa } from "./chip";
import { membrosDe } from "./own-team";
import { guarda } from "./tags";
import { VISTA } from "./view-state";

const ACABOU = "Essa equipe não existe mais.";

/** Opens another team's page. */
export async function ver(id: string): Promise<void> {
  VISTA.aba = "ver";
  const vendo = { id, estado: "carregando" } as const;
  VISTA.vendo = vendo;
  redesenha(true);
  const r = await chama("equipe_info", { p_equipe: id });
  // Compared as the object itself: a newer click, even on the same team, or a change of account
  // has replaced it, and this late answer must not overwrite that.
  if (VISTA.vendo !== vendo) return;
  const equipe = limpa(r.data?.equipe);
  if (!r.data || !equipe) VISTA.vendo = { id, estado: "erro", erro: r.erro && !semFuncao(r) ? r.erro : ACABOU };
  else {
    const membros = membrosDe(r.data.membros, r.data.equipe.capitao);
    VISTA.vendo = { id, estado: "ok", equipe, membros };
    for (const m of membros) guarda(m.id, equipe);
  }
  redesenha();
}
