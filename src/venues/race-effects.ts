import type { ConfigCenario, Contexto, EstadoCena, Race } from "../core";
import { estadoCena } from "./backdrop";

declare module "../core/records" {
  interface Race {
    /** The backdrop of the race, chosen when it is first drawn. */
    _cen?: ConfigCenario;
    /** Smoothed camera lead, px, and the clock of the last frame, ms. */
    _efx?: { lead: number; tAnt: number };
  }
}

/** The scene state of a race frame; called once a frame, before anything is drawn. */
export function fxCorridaCen(R: Race, _s: { v: number; a: number; x: number }): EstadoCena {
  return estadoCena({ corrida: R });
}

/** The strip that passes in front of the cars. */
export function desenhaCenarioFrente(_g: Contexto, _cam: number, _cfg: ConfigCenario, _est: EstadoCena): void {}
