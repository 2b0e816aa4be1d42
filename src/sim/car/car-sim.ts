import type { Build, Tune } from "../../core";
import type { OpcoesSim, Sim } from "./record";

/** A car at rest on the line. */
export function carSim(_id: string, _b: Build, _t: Tune, _opts: OpcoesSim = {}): Sim {
  throw new Error("carSim");
}
