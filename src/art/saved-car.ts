import type { Build, Tune } from "../core";
import { S } from "../shell";

const proprio = <T>(tabela: Record<string, T> | undefined, id: string): T | undefined =>
  tabela && Object.hasOwn(tabela, id) ? tabela[id] : undefined;

/** The build belongs to that car of the garage; copies and other people's cars don't. */
export const ehDoSave = (id: string, b: Build): boolean => !!S && proprio(S.builds, id) === b;

/** Tune and wear that a picture of this build shows: only the player's own car has them. */
export const acertoDe = (id: string, b: Build): Tune | undefined =>
  ehDoSave(id, b) ? proprio(S.tunes, id) : undefined;

export const desgasteDe = (id: string, b: Build): Record<string, number> | undefined =>
  ehDoSave(id, b) ? proprio(S.cond, id) : undefined;
