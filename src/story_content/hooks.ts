import type { Save } from "../core/records";
import type { LinhaCena } from "../characters";
import type { EncomendaHistoria, CampeonatoHistoria, EliminatoriaHistoria, EventoHistoria } from "../events";

/** What other rooms ask of `story_content`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The acts, by number. */
    ATOS?: readonly { nome: string; titulo: string }[];
    /** Scenes by key. */
    CENAS?: Readonly<Record<string, readonly LinhaCena[]>>;
    /** Brings the scenes that aren't here yet; null when all are. */
    cenasQueFaltam?(): Promise<void> | null;
    MISSOES?: readonly {
      id: string;
      obj: readonly unknown[];
      prox?: readonly string[];
      requer?(s: Save): boolean;
      inicio?: string;
    }[];
    EVENTOS?: Readonly<Record<string, EventoHistoria>>;
    CAMPEONATOS?: Readonly<Record<string, CampeonatoHistoria>>;
    /** Nights of eight drivers. */
    ELIM_HIST?: Readonly<Record<string, EliminatoriaHistoria>>;
    ENCOMENDAS?: Readonly<Record<string, EncomendaHistoria>>;
  }
}
