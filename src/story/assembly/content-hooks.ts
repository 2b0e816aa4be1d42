import type { Save } from "../../core/records";

/** A competition that the weekly agenda may offer. */
export interface ProvaDaAgenda {
  id: string;
  nome: string;
  formato: string;
  local: "pista" | "rua";
  regras?: string;
  dist?: 402;
  /** Story act and garage level from which on it is offered. */
  minAto?: number;
  minNivel?: number;
  req?(s: Save): boolean;
  cenario?: string;
  /** Invitation points of a win. */
  pontos: number;
  /** Text of its card. */
  porque: string;
}

/** What a block hands to other rooms. What they have already wins. */
export interface GanchosDoBloco {
  /** Missions that lead the story on, in order. */
  linha?: readonly string[];
  /** Phases of the circuit, by id, and the mission that each waits for. */
  fases?: Readonly<Record<string, { missao: string }>>;
  provas?: readonly ProvaDaAgenda[];
}
