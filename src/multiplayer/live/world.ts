import type { Amostra, Oi, RachaEnviado } from "../../contract";
import type { Race } from "../../core";
import type { CanalDaCorrida, EstadoRacha, Oponente } from "./state";
import type { Palavra, Pergunta } from "./word";

/** The player's own car in a live race. */
export interface PistaPropria {
  /** Opens the race of a run at its burnout; false when it may not be run. */
  abre(st: EstadoRacha): boolean;
  /** Closes it, if it is this race's. */
  fecha(st: EstadoRacha): void;
  /** The race on the screen, if it is this race's. */
  atual(st: EstadoRacha): Race | null;
  amostra(R: Race): Amostra;
  /** Instant of the own clock that the race stands at, ms: that of its last frame. */
  momento(): number;
  /** The car stands in the stage, or never will. */
  naLinha(R: Race): boolean;
  /** The run is decided: its result is shown. */
  mostra(st: EstadoRacha): void;
}

/**
 * All that a live race needs of the world around it. The page has one; tests make thousands, with lines that lose
 * messages and clocks that run apart.
 */
export interface Mundo {
  /** The race under way: late callbacks of another one do nothing. */
  st: EstadoRacha | null;

  /** Monotonic clock, ms. */
  agora(): number;
  depois(ms: number, faz: () => void): void;
  /** The player sees the game. */
  visivel(): boolean;
  canalOk(canal: CanalDaCorrida | null): boolean;

  readonly pista: PistaPropria;

  /** The steps of a new race begin. */
  comeca(): void;
  /** Once a step: what a one-on-one room needs. */
  cuidaDaSala(st: EstadoRacha): void;
  /** Once a step without the own race on the screen. */
  semCorrida(): void;

  /** Model of the own car. */
  meuCarro(): string;
  /** How the player introduces himself. */
  meuOi(st: EstadoRacha): Oi;
  /** What an introduction says, as far as this game knows it; what it leaves open gets a default. */
  leOi(oi: Oi): Pick<Oponente, "apelido" | "numero" | "carro" | "b" | "cv" | "visual" | "et" | "ver">;
  /** The same of somebody who hasn't said hello. */
  leMarca(marca: object): Pick<Oponente, "apelido" | "numero" | "carro">;

  avisa(texto: string, tipo?: "ok" | "pe"): void;
  /** Whatever shows the room is out of date. */
  redesenha(): void;
  /** So are the controls under a result. */
  redesenhaResultado(st: EstadoRacha): void;
  /** The list of rooms, or the group room, takes the place of the race that was closed; who is elsewhere stays there. */
  abreSala(): void;
  /** Gives up the own place in a one-on-one room, behind the player's back. */
  saiDaSala(st: EstadoRacha): void;
  /** The host goes on in a new room like this one, if he still looks at it. */
  salaNova(st: EstadoRacha): void;

  /** Number of the next run of a group room; null when the server gives none. */
  proximaRodada(sala: string): Promise<number | null>;
  /** What the server holds of a run; null when it can't be reached. */
  julga(sala: string, p: Pergunta): Promise<Palavra | null>;
  grava(racha: RachaEnviado): void;
}

export const ehAtual = (st: EstadoRacha): boolean => st.mundo.st === st;
