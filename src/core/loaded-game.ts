import type { Save } from ".";
import { ehRegistro } from "./kinds";

export const SAVE_V = 4;

/** The loaded game; null while none is loaded. Loads replace the whole record: never keep a reference. */
export let S: Save = null!;

export const poeS = (save: Save | null): void => {
  S = save!;
};

export const ehSave = (v: unknown): v is Save => ehRegistro(v) && !!v["piloto"] && !!v["builds"];
