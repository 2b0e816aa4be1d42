import type { Canal, Elo, Lugar, Oi, PresencaDeSala, ResumoDeBuild } from "../../contract";
import type { Mundo } from "../live/world";
import type { CorridaNaTV, Faixa } from "../tv/state";
import type { ConviteDaSala, EstadoSala } from "./state";
import type { chama } from "../../online";

/** The own car as others draw it. */
export interface MeuCarro {
  carro: string;
  build: ResumoDeBuild;
  pintura: string | null;
}

/** All that a group room needs of the world around it. The page has one; tests fill a room with sixteen. */
export interface MundoDaSala {
  /** The room that the player is in: late callbacks of another one do nothing. */
  st: EstadoSala | null;
  /** What is under way, such as joining; "" when nothing is. */
  ocupado: string;
  /** The player's live races, and what those need of the world. */
  readonly corridas: Mundo;

  readonly chama: typeof chama;
  /** Null without a network. */
  canal<E extends Elo>(nome: string): Promise<Canal<E> | null>;

  /** Account that is signed in. */
  conta(): string | null;
  temJogo(): boolean;
  eu(): { apelido: string; numero: number; nivel: number | null };
  et(local: Lugar): number | null;
  meuCarro(): MeuCarro;
  /** The part of the own presence that takes long to work out. */
  marca(local: Lugar): Omit<PresencaDeSala, "sit" | "em">;
  oi(local: Lugar): Oi;
  /** Why the current car can't race; without a game, that. `forca`: by its power too. */
  impede(forca?: boolean): string | null;
  /** What he is in the middle of, which no race of the room may end; null while he could come. */
  entretido(): "corrida" | "outro" | null;
  /** Lets him end the word that he writes, or the press under way, before a race takes the screen. */
  terminaGesto(): Promise<void>;
  /** The Online window is open. */
  janelaAberta(): boolean;

  /** Shows the room in the Online window, which the player's own press opens. */
  abreJanela(): void;
  /** The room takes the place of whatever shows, also of a field that the player has just typed in. */
  mostraSala(): void;
  /** Joins a one-on-one room. */
  entraNoRacha(codigo: string): void;
  /** Shows a challenge over whatever is on the screen; null takes it away. */
  mostraConvite(convite: ConviteDaSala | null, sala: EstadoSala): void;
  /** The seconds left of what the player waits for. */
  contaSegundos(sala: EstadoSala): void;
  balao(nome: string, i: number, lado: "eu" | "ele"): void;
  barraFrases(): HTMLElement;
  /** A strip of the TV has moved; nothing else has. */
  moveFaixa(tv: CorridaNaTV, faixa: Faixa): void;
}

export const OCUPADO = "Termine o que está fazendo antes.";

/** Why the player can't come to the track now. */
export const impedeAgora = ({ mundo }: EstadoSala): string | null =>
  mundo.impede() ?? (mundo.entretido() ? OCUPADO : null);

export const ehAtual = (st: EstadoSala): boolean => st.mundo.st === st;
export const agora = (st: EstadoSala): number => st.mundo.corridas.agora();
export const redesenha = (st: EstadoSala): void => st.mundo.corridas.redesenha();
export const avisa = (st: EstadoSala, texto: string, tipo?: "ok" | "pe"): void => st.mundo.corridas.avisa(texto, tipo);

/** After a wait, if the room is still the player's. */
export const depois = (st: EstadoSala, ms: number, faz: () => void): void =>
  st.mundo.corridas.depois(ms, () => ehAtual(st) && faz());

/** The player races in this room, or looks at the result. */
export const correndo = (st: EstadoSala): boolean => st.mundo.corridas.st?.grupo === st.g;
