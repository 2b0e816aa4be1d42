import type { BancoDeTeste } from "../../banco/testing.ts";
import type { Json } from "../../banco/banco.ts";

/** What the victim owns and others would like to reach. Each subject adds its own things. */
export interface Mundo {
  b: BancoDeTeste;
  vitima: string;
  /** Stands in what nobody else may read. */
  segredo: string;
  direito: number;
  /** Published run. */
  passada: number;
  /** Private room in which the victim is alone, and a race driven there. */
  sala: string;
  racha: number;
  equipe: string;
  /** Said to the team alone. */
  mensagem: number;
  /** Championship that the victim has won, and the match in which. */
  edicao: number;
  confronto: number;
}

/**
 * Who may call a procedure, and how an attacker would call it against the victim. None of the victim's rows may change by
 * it, and the answer may not hold the secret.
 */
export type Ataque =
  /** Only the server itself calls it. */
  | "servidor"
  | {
      para: "conta" | "todos";
      args?: (m: Mundo) => Record<string, Json>;
      /** What the attacker gets: an answer, or the code of the refusal. */
      ganha?: Json;
      recusa?: string;
      /** Tables in which others may rightly change rows that name the victim. */
      muda?: string[];
    };
