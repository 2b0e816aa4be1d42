import type { ItemEstoque } from "../../save";

/** What the player puts on the bonnet: money, or a part of the stock. */
export type Aposta = { dinheiro: number } | Pick<ItemEstoque, "cat" | "id" | "cond">;

/** The rival's part against the player's stake. */
export interface ApostaDaNoite {
  minha: Aposta | null;
  dele: Pick<ItemEstoque, "cat" | "id" | "cond">;
}

/** The story race that runs over one evening: at most one at a time. */
export interface SerieEmCurso {
  ev: string;
  /** Runs to win, and those that each side has won. */
  alvo: number;
  eu: number;
  ele: number;
  /** Runs finished, also the one that was left half-way. */
  n: number;
  molhada: boolean;
  dia: number;
  aposta: ApostaDaNoite | null;
  /** Money staked in a scene. */
  apostaDin?: number;
  /** The run that left the lobby and has no result. */
  largou?: number | null;
}
