import type { Corrida } from "../core";

/** Removes the leave button: the car started. */
export function tiraSair(): void {}

/** Gives the race up, after asking where the ticket demands it. */
export function desistir(): void {}

/** What leaves the race screen for the ticket's destination. */
export function destinoCorrida(_c: Corrida): () => void {
  return () => {};
}
