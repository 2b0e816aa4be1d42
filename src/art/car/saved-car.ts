import { type Build, linha, S, type Tune } from "../../core";

/** Copies that only look different, with the build that they were made from. */
const VESTIDOS = new WeakMap<Build, Build>();

/** A copy of a build with other looks: in pictures it stands on the tune and wear of the original. */
export function comOutroVisual(b: Build, visual: Partial<Build>): Build {
  const copia = { ...b, ...visual };
  VESTIDOS.set(copia, b);
  return copia;
}

/** The build belongs to that car of the garage; other copies and other people's cars don't. */
export const ehDoSave = (id: string, b: Build): boolean => !!S && linha(S.builds, id) === (VESTIDOS.get(b) ?? b);

/** Tune and wear that a picture of this build shows: only the player's own car has them. */
export const acertoDe = (id: string, b: Build): Tune | undefined => (ehDoSave(id, b) ? linha(S.tunes, id) : undefined);

export const desgasteDe = (id: string, b: Build): Record<string, number> | undefined =>
  ehDoSave(id, b) ? linha(S.cond, id) : undefined;
