import { estadoArref } from "../../powertrain";
import { type Build, S } from "../../core";
import type { Sim } from "../../sim";
import { ehDonoDoBuild } from "./saved-build";

/** Damage that the bay shows. */
export interface EstadoCofre {
  /** A radiator hose has burst. */
  estourada: boolean;
  /** The engine is broken. */
  quebrado: boolean;
}

declare module "../../core/records" {
  interface Build {
    /** Set on the copy that a bay is drawn from: its damage and its coolant level at that moment. */
    _estado?: EstadoCofre;
    _nivelAgua?: number;
  }
}

/** Damage of a car; a build that isn't the saved one shows none. */
export function estadoCofre3(id: string, b: Build): EstadoCofre {
  if (b._estado) return b._estado;
  if (!ehDonoDoBuild(id, b)) return { estourada: false, quebrado: false };
  return {
    estourada: estadoArref(id).mangueira === "estourada",
    quebrado: !!S.quebrado?.[id],
  };
}

/** What the coolant of a running engine does. */
export interface AguaViva {
  fervendo: boolean;
  vazando: boolean;
}

/** The coolant of the workshop's free-revving engine. */
export function aguaViva3(id: string, s: Sim | null): AguaViva {
  const estado = S?.builds?.[id] ? estadoArref(id, s) : null;
  return { fervendo: !!estado?.fervendo, vazando: !!estado?.vazando };
}
