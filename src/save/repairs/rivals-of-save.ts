import type { Build, Save, Tune } from "../../core";
import { CARS } from "../../catalogue";
import { ehRegistro } from "../../core/kinds";

/** A generated rival that the save keeps: drivers of the yearly championships and of the street list. */
export interface RivalSalvo {
  car: string;
  b: Build;
  t?: Tune;
  /** Typical time, s. */
  et?: number;
}

const ehRival = (v: unknown): v is RivalSalvo =>
  ehRegistro(v) && typeof v["car"] === "string" && v["car"] in CARS && ehRegistro(v["b"]);

/** Drivers stored in their short form have no build: their own room makes them anew. */
export function rivaisDoSave(s: Save): RivalSalvo[] {
  const { temporada, lista } = s as { temporada?: unknown; lista?: unknown };
  const tabelas = [...(ehRegistro(temporada) ? Object.values(temporada) : []), lista];
  return tabelas.flatMap((t) => (ehRegistro(t) && Array.isArray(t["pilotos"]) ? t["pilotos"].filter(ehRival) : []));
}
