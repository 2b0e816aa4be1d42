import type { Equipe } from "./chip";
import type { Membro } from "./own-team";

/** Another team's page. */
export type Vendo =
  | { id: string; estado: "carregando" }
  | { id: string; estado: "erro"; erro: string }
  | { id: string; estado: "ok"; equipe: Equipe; membros: Membro[] };

/** What the team tab shows; it stays while the window is closed. */
export const VISTA = {
  aba: "minha" as "minha" | "ranking" | "ver",
  vendo: null as Vendo | null,
};
