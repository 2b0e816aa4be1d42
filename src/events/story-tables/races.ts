import type { ClimaPedido } from "../fixed-climate";

/** What the races of the story have in common. */
interface ProvaHistoria {
  titulo: string;
  /** Text of the board card; ends with a full stop. */
  desc: string;
  local: "pista" | "rua";
  /** Key of `REGRAS`. */
  regras: string;
  readonly inscricao: number;
  premio: number;
  famaPista?: number;
  /** 402 for the quarter mile. */
  dist?: number;
  noprep?: boolean;
  /** Venue id. */
  cenario?: string;
  noite?: boolean;
  /** Fixed weather; what is missing comes from the day. */
  clima?: ClimaPedido;
  /** Scenes by key. */
  antes?: string;
  vitoria?: string;
  derrota?: string;
}

/** A part that the rival puts on the bonnet, and what he wants to see beside it. */
export interface ApostaDePeca {
  cat: string;
  id: string;
  /** Condition, %. */
  cond: number;
  /** Least value of the player's part, and the money that does instead. */
  minimo: number;
  dinheiro: number;
}

export interface EventoHistoria extends ProvaHistoria {
  /** Key of `RIVAIS`. */
  rival: string;
  famaRua?: number;
  /** The rival's time over 201 m in a standard run, s; also in races over 402 m. */
  et?: number;
  rolando?: boolean;
  /** One run with the story's extras, a best of several on one night, or a dial-in race. */
  formato?: "unica" | "serie" | "bracket";
  /** Runs to win in a "serie"; absent: 2. */
  vitorias?: number;
  /** Key of `ENTRE_SERIE`: what the rival says between the runs. */
  entre?: string;
  /** It needs a wet track. */
  chuva?: boolean;
  peca?: ApostaDePeca;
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
  readonly repetivel?: boolean;
  nivel?: number;
}

/** A night of eight drivers, the player one of them. */
export interface EliminatoriaHistoria extends ProvaHistoria {
  famaRua?: number;
  rolando?: boolean;
  dist: 201 | 402;
  /** The seven others: key of `RIVAIS`, and time over 201 m, s. */
  pilotos: readonly (readonly [rival: string, et: number])[];
  /** What each says before a run against the player, by character. */
  falas: Readonly<Record<string, string>>;
}

/** A rival who can be challenged again, by character. */
export interface Revanche {
  local: "pista" | "rua";
  car: string;
  paint: string;
  /** The mission after which he can. */
  apos: string;
  /** What he says: the offer, after losing and after winning. */
  oi: string;
  perde: string;
  ganha: string;
}

/** A line of the rival for every undecided score, the player's wins first. */
export type FalasEntrePassadas = Readonly<Partial<Record<"1x0" | "0x1" | "1x1", string>>>;
