import type { Contexto } from "../platform/canvas/canvas";
import type { EstadoCena, Race } from "../core/records";

/** What other rooms ask of `multiplayer`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The street that free drivers share. */
    RuaOnline?: {
      entrar?(R: Race): boolean;
      sair?(): void;
      /** Adds its buttons to the action bar, and reopens its panel. */
      ui?(R: Race, acoes: HTMLElement): void;
      /** Its overlays over the instruments. */
      hud?(R: Race, g: Contexto): void;
      /** Refuses a waiting invitation or closes the panel; false when neither was open. */
      fechaAberto?(): boolean;
      /** Its cars on the far lane; `cam` in m. */
      desenha?(g: Contexto, cam: number, fx: EstadoCena, R: Race): void;
    };
  }
}
