import type { Save } from "../../core/records";

/** That mission is done in that game. */
export const missaoFeita = (s: Save | null | undefined, id: string): boolean =>
  !!s?.mis && Object.hasOwn(s.mis, id) && s.mis[id].estado === "feita";
