import { temCorreia } from "../../../sim";
import type { Build } from "../../../core";
import { condDe } from "../../../save";
import { ehDonoDoBuild } from "../../bay/saved-build";

export type EstadoCorreia = "boa" | "gasta" | "arrebentada";

/** A timing belt below this condition looks worn. */
const CORREIA_GASTA3 = 30;

declare module "../../../core/records" {
  interface Build {
    /** Set on the copy that a bay is drawn from: the timing belt at that moment. */
    _correia?: EstadoCorreia;
  }
}

/** The timing belt of a car; a build that isn't the saved one shows a good one. */
export function estadoCorreia3(id: string, b: Build): EstadoCorreia {
  if (b._correia) return b._correia;
  if (!ehDonoDoBuild(id, b) || !temCorreia(id, b)) return "boa";
  const cond = condDe(id, "correia");
  if (cond <= 0) return "arrebentada";
  return cond < CORREIA_GASTA3 ? "gasta" : "boa";
}
