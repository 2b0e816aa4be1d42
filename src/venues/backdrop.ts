import type { ConfigCenario, Contexto, EstadoCena } from "../core";

/** A fresh scene state: defaults with `o` laid over them. */
export function estadoCena(o: Partial<EstadoCena> = {}): EstadoCena {
  return {
    t: performance.now() / 1000,
    v: 0,
    dpx: 0,
    kVel: 0,
    calor: 0,
    marcos: true,
    luzesVis: [],
    astro: null,
    corrida: null,
    ...o,
  };
}

/** The whole backdrop with the camera at `cam` metres. */
export function desenhaCenarioFundo(_g: Contexto, _cam: number, _cfg: ConfigCenario, _est: EstadoCena): void {}

/** Sky and the layers up to parallax `fMax`, over a band of ground. */
export function desenhaCeuCidadeCen(
  _g: Contexto,
  _cam: number,
  _cfg: ConfigCenario,
  _est: EstadoCena,
  _fMax: number,
): void {}
