import type { Save } from "../records";

/** What other rooms ask of `story_content`. Optional: without it the caller goes on with its default. */
export interface GanchosStoryContent {
  /** The acts, by number. */
  ATOS?: readonly { nome: string; titulo: string }[];
  MISSOES?: readonly {
    id: string;
    obj: readonly unknown[];
    prox?: readonly string[];
    requer?(s: Save): boolean;
    inicio?: string;
  }[];
  /** Story championships. */
  CAMPEONATOS?: Readonly<Record<string, { rounds: readonly unknown[]; vitoria?: string; derrota?: string }>>;
}
