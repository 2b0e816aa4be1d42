import type { Contexto } from "../platform/canvas/canvas";
import type { Lugar, Serie } from "../contract";
import type { EstadoCena, Race } from "../core/records";

/** How a new room is to be. */
export interface PedidoDeSala {
  local: Lugar;
  publica: boolean;
  serie: Serie;
}

/** What the Online window needs of either kind of room. */
interface ModuloDeSala<P extends PedidoDeSala> {
  /** The room that the player is in. */
  readonly st: object | null;
  /** What is under way, such as a search; "" when nothing is. */
  readonly ocupado: string;
  criar(o: P): unknown;
  entrar(codigo: string): unknown;
  /** The room's screen. */
  render(onde: HTMLElement): void;
}

/** What other rooms ask of `multiplayer`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** One-on-one rooms, and every live race. */
    RachaOnline?: ModuloDeSala<PedidoDeSala> & {
      /** Races for a group room, and the opponent once both have met. */
      readonly st: { readonly grupo?: unknown; readonly op?: { readonly oi?: boolean } | null } | null;
      /** Joins somebody who waits, or opens a room. */
      rapido(local: Lugar, serie: Serie): unknown;
      /** Opens a private room and sends an invitation to it. */
      desafiar(quem: { id: string; apelido: string; numero?: number }, local: Lugar, serie: Serie): unknown;
      /** An invitation was refused, or couldn't be answered. */
      respostaDesafio(m: { de: string; sala?: string; motivo?: string }): void;
      /** Leaves whatever room the player is in. */
      encerrar(): Promise<void> | void;
    };
    /** Rooms of 8 or 16 drivers. */
    SalaOnline?: ModuloDeSala<PedidoDeSala & { vagas: 8 | 16 }>;
    /** The street that free drivers share. */
    RuaOnline?: {
      readonly st?: object | null;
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
