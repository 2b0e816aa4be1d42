import type { Build } from "../../core";
import type { Solido } from "../renderer";

/** The water-to-air intercooler: its tank stays with the bay, core and hoses move with the engine. */
export const icAgua3 = (
  _id: string,
  _b: Build,
  _vao: readonly Solido[],
  _motor: readonly Solido[],
): { vao: Solido[]; motor: Solido[] } => ({ vao: [], motor: [] });
