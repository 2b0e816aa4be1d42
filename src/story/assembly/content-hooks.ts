import type { Elenco } from "../../characters";
import type { PersonagemDoManifesto } from "../../core";
import type { Save } from "../../core/records";
import type { Regra } from "../../rules";
import type { Cenario } from "../../venues";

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

/** A phase of the circuit, or what one lacks: the mission that it waits for, say. */
export interface FaseDoBloco {
  id: string;
  nome: string;
  missao?: string;
}

/** A venue that builds itself, or the words on the big screen of a track. */
export type CenarioDoBloco = Cenario | { nome?: string; texto?: string };

/** What a block hands to other rooms, by id where it is a table. What they have already wins. */
export interface GanchosDoBloco {
  /** Missions that lead the story on, in order. */
  linha?: readonly string[];
  fases?: Readonly<Record<string, Partial<FaseDoBloco>>>;
  /** Venue of each phase of the circuit, and the phases raced at night. */
  cenFase?: Readonly<Record<string, string>>;
  cenFaseNoite?: Readonly<Record<string, boolean>>;
  provas?: readonly ProvaDaAgenda[];
  cenarios?: Readonly<Record<string, CenarioDoBloco>>;
  regras?: Readonly<Record<string, Regra>>;
  /** Looks of people, and what the manifest says of them. */
  elenco?: Elenco;
  chars?: readonly PersonagemDoManifesto[];
}
