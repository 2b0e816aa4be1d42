import type { ObjetivoMissao } from "../../rules";
import type { Lugar } from "../../shell";

/** One thing to do next, and where. */
export interface PassoGuia {
  titulo: string;
  txt: string;
  local: Lugar;
  /** The object of that place to press. */
  obj?: string | null;
  /** Runs instead of the way to the object. */
  fn?: () => void;
  /** It tells what to change after a lost race. */
  perdeu?: true;
  /** Progress of a bench job: the current step, from 0, and how many there are. */
  prog?: readonly [passo: number, total: number];
  /** While the main mission waits: the objectives of the one that it means. */
  pedidos?: readonly ObjetivoMissao[];
}
