import { PARTS } from "./catalogue";
import type { PecaDe } from "./record";

/** The part with that id in that category, or nothing: ids come from saves and other players too. */
export function part<C extends string>(categoria: C, id: string | null | undefined): PecaDe<C> | undefined {
  if (!Object.hasOwn(PARTS, categoria)) return undefined;
  return PARTS[categoria].find((p) => p.id === id) as PecaDe<C> | undefined;
}
