import type { Save } from "../../core";

export const SAVE_V = 4;

/** The loaded game; null while none is loaded. Loads replace the whole record: never keep a reference. */
export let S: Save = null!;

export const poeS = (save: Save | null): void => {
  S = save!;
};

const registro = (v: unknown): v is Record<string, unknown> => typeof v === "object" && v !== null;

export const ehSave = (v: unknown): v is Save => registro(v) && !!v["piloto"] && !!v["builds"];
