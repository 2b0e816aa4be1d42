import { type Build, fmt3, type Tune } from "../core";
import { predictETEmPartes, SEM_TEMPO } from "../sim";
import { soCorre402 } from "./power-limits";

/** A forecast run on the prepared track, over the distance that the car races there. */
export interface PassadaNaPista {
  dist: 201 | 402;
  t60: number;
  et: number;
  /** Speed at the finish, m/s. */
  vel: number;
  /** What breaks on the way. */
  broke: string | null;
  /** The front rises too far: the run doesn't count. */
  empina: boolean;
}

type Tempo = Pick<PassadaNaPista, "et" | "broke"> & Partial<Pick<PassadaNaPista, "empina">>;

/** A run with a time that counts. */
export const valeTempo = ({ et, broke, empina }: Tempo): boolean => !broke && !empina && et < SEM_TEMPO;

/** What a car is told to run on the track. `como`: a car of the same comparison, which all of it follows. */
export function* passadaNaPista(id: string, b: Build, t: Tune, como = { b, t }): Generator<void, PassadaNaPista> {
  const longa = soCorre402(id, como.b, como.t);
  const p = yield* predictETEmPartes(id, b, t, "pista", longa ? 402 : null, "assistido");
  const { t60, broke, empFora: empina } = p;
  return longa
    ? { dist: 402, t60, et: p.etFim, vel: p.vFim, broke, empina }
    : { dist: 201, t60, et: p.et, vel: p.vmax, broke, empina };
}

/** Its times, or why there are none. */
export function textoDaPassada({ dist, t60, et, broke, empina }: Omit<PassadaNaPista, "vel">): string {
  if (broke) return `quebra: ${broke}`;
  if (empina) return "sem tempo: empina além do limite";
  return et < SEM_TEMPO ? `60 pés ${fmt3(t60)} s · ${dist} m ${fmt3(et)} s` : "não chega ao fim da pista";
}
