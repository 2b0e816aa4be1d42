import type { Corrida, Race } from "../../core";
import { protege } from "../../shell";
import { LEN, type Sim } from "../../sim";
import type { ItemSeg } from "../../workshop";

/** A finished run while it is being settled. Each step reads what the earlier ones worked out. */
export interface PassadaFeita {
  R: Race;
  s: Sim;
  c: Corrida;
  /** Reaction, s; null after a foul and without a start. */
  rt: number | null;
  /** A 402 m run. */
  longa: boolean;
  et201: number | null;
  /** Time over the distance of the run; null when the car never got there. */
  et: number | null;
  /** Reaction and time. */
  total: number | null;
  venceu: boolean;
  linhaRes: string;
  /** Front suspension or tyre gave out, and the run keeps no time. */
  suspFora: boolean;
  pneuFora: boolean;
  /** Safety items that time and speed ask for and the car lacks. */
  segFalta: readonly ItemSeg[];
  /** The front rose too high without a wheelie bar. */
  empFora: boolean;
  /** Disqualified by the inspection. */
  segDq: boolean;
  /** Result lines: gains, costs, records, notices. */
  ganhos: string[];
  /** The car has a new record. */
  recorde: boolean;
  /** A mission was done by it. */
  valeuMissao: boolean;
  /** Stake that this run settled. */
  aposta: number;
  /** Highest engine speed, where the car has the big tachometer to keep it. */
  pico: number | null;
}

export function passadaFeita(R: Race, c: Corrida): PassadaFeita {
  const { s } = R;
  const largou = !R.foul && !R.semLargada && R.released !== null && R.greenAt !== null;
  const rt = largou ? R.released! - R.greenAt! : null;
  const longa = R.dist > LEN + 1;
  const et = (longa ? s.tFim : s.t201) ?? null;
  return {
    R,
    s,
    c,
    rt,
    longa,
    et201: s.t201 ?? null,
    et,
    total: et !== null && rt !== null ? et + rt : null,
    venceu: false,
    linhaRes: "Passada concluída",
    suspFora: !!s.emp?.quebrou && s.emp.semTempo,
    pneuFora: !!s.pn?.estourou && (s.pn.semTempo || R.pneuFora > 0),
    segFalta: [],
    empFora: false,
    segDq: false,
    ganhos: [],
    recorde: false,
    valeuMissao: false,
    aposta: 0,
    pico: null,
  };
}

/** One piece of the settlement: its failure costs neither the pieces after it nor the result. */
export const tenta = <T>(faz: () => T): T | null => protege("fim da passada", faz);
