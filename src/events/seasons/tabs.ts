import type { CatGc } from "./season-tables";

export const ABAS_GC = {
  evento: "Evento",
  calendario: "Calendário",
  classificacao: "Classificação",
  trofeus: "Troféus",
  online: "Online",
} as const;

export type AbaGc = keyof typeof ABAS_GC;

export const ehAbaGc = (v: unknown): v is AbaGc => typeof v === "string" && Object.hasOwn(ABAS_GC, v);

/** The page of the window that is shown, also when it opens again; others turn to one before they open it. */
export let abaGc: AbaGc | null = null;
export const poeAbaGc = (aba: AbaGc | null): void => {
  abaGc = aba;
};

/** The class whose table is shown. */
export let catVistaGc: CatGc | null = null;
export const poeCatVistaGc = (cat: CatGc | null): void => {
  catVistaGc = cat;
};
