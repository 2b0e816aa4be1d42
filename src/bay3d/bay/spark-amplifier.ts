import type { Build } from "../../core";
import type { Solido } from "../renderer";

/** The spark amplifier on the firewall, and its wires to the coils, which move with the engine. */
export const ampIgn3 = (
  _id: string,
  _b: Build,
  _vao: readonly Solido[],
  _motor: readonly Solido[],
): { caixa: Solido[]; fios: Solido[] } => ({ caixa: [], fios: [] });
