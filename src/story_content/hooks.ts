import type { Clima } from "../sim";
import type { LinhaCena } from "../story";
import type { Build, Save, Tune } from "../core/records";

/** One thing that a mission asks for; `tipo` says which of the other fields it has. */
export interface ObjetivoMissao {
  tipo: string;
  txt?: string;
  /** Ids of a story race, a story championship and a bench job. */
  ev?: string;
  camp?: string;
  enc?: string;
  /** Category of a part to fit, and the parts that will do. */
  cat?: string;
  ids?: readonly string[];
}

/** What the races of the story have in common. */
interface ProvaHistoria {
  titulo: string;
  desc: string;
  local: "pista" | "rua";
  regras: string;
  inscricao: number;
  premio: number;
  famaPista?: number;
  dist?: number;
  noprep?: boolean;
  cenario?: string;
  noite?: boolean;
  /** Fixed weather; what is missing comes from the day. */
  clima?: Partial<Clima>;
  /** Scenes by key. */
  antes?: string;
  vitoria?: string;
  derrota?: string;
}

export interface EventoHistoria extends ProvaHistoria {
  /** Key of `RIVAIS`. */
  rival: string;
  famaRua?: number;
  /** The rival's time over 201 m in a standard run, s. */
  et?: number;
  rolando?: boolean;
  /** A race of the rival team's ladder. */
  zardel?: boolean;
}

/** A knock-out, one rival a round. */
export interface CampeonatoHistoria extends ProvaHistoria {
  rounds: readonly string[];
  /** One scene a round, played before it. */
  cenas?: readonly (string | null)[];
  /** The rivals' times, as in an event. */
  ets?: readonly number[];
  /** Offered outside the story, from a garage level on. */
  repetivel?: boolean;
  nivel?: number;
}

/** A customer's car that a mission brings to the bench. */
export interface EncomendaHistoria {
  cliente: string;
  char: string | null;
  car: string;
  paint?: string;
  build: Build;
  tune?: Partial<Tune>;
  alvo: { cv: number; limpo: boolean };
  premio: number;
  sintoma?: string;
}

/** What other rooms ask of `story_content`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The acts, by number. */
    ATOS?: readonly { nome: string; titulo: string }[];
    /** Scenes by key. */
    CENAS?: Readonly<Record<string, readonly LinhaCena[]>>;
    MISSOES?: readonly {
      id: string;
      obj: readonly unknown[];
      prox?: readonly string[];
      requer?(s: Save): boolean;
      inicio?: string;
    }[];
    EVENTOS?: Readonly<Record<string, EventoHistoria>>;
    CAMPEONATOS?: Readonly<Record<string, CampeonatoHistoria>>;
    ENCOMENDAS?: Readonly<Record<string, EncomendaHistoria>>;
  }
}
