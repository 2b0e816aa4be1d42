import type { Contexto } from "../canvas";

/** What other rooms ask of `city`. Optional: without it the caller goes on with its default. */
export interface GanchosCity {
  /** The hub's current place. */
  local?(): string;
  desenhaLugar?(lugar: string, t: number): void;
  renderHub?(): void;
  menuJogo?(): void;
  /** Drops the cached base layer of the city map. */
  invalidaMapa?(): void;
  /** Backdrops of story scenes, from the hub's art. */
  fundoPosto?(g: Contexto): void;
  fundoDesmanche?(g: Contexto): void;
}
