import type { Contexto } from "../platform/canvas/canvas";
import type { CfgCenario, EstadoCena } from "../core/records";

/** What other rooms ask of `venues`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The configuration of a place's backdrop. */
    cenarioPorLocal?(local: string, o: object): CfgCenario;
    /** A fresh state: landmarks, speed in m/s, scroll in pixels a frame, where the sun or moon stands. */
    estadoCena?(o: { marcos?: boolean; v?: number; dpx?: number; astro?: [number, number] | null }): EstadoCena;
    /** Sky, parallax layers and ground for a camera position in metres. */
    desenhaCenarioFundo?(g: Contexto, cam: number, cfg: CfgCenario, est: EstadoCena): void;
    /** Sky and only the layers up to a parallax factor. */
    desenhaCeuCidadeCen?(g: Contexto, cam: number, cfg: CfgCenario, est: EstadoCena, ate: number): void;
  }
}
