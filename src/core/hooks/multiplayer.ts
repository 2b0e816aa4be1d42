import type { Contexto } from "../canvas";
import type { EstadoCena, Race } from "../records";

/** What other rooms ask of `multiplayer`. Optional: without it the caller goes on with its default. */
export interface GanchosMultiplayer {
  /** The street that free drivers share. */
  RuaOnline?: {
    /** Its cars on the far lane; `cam` in m. */
    desenha?(g: Contexto, cam: number, fx: EstadoCena, R: Race): void;
  };
}
