import type { Build } from "../../core";

/** Categories that the track's inspection looks at. */
export type CatSeg = "gaiola" | "para" | "kitSeg";

/** Ids of each category, the weakest first: a higher level satisfies a lower demand. */
export const ORDEM_SEG: Readonly<Record<CatSeg, readonly string[]>> = {
  gaiola: ["nao", "santo", "a", "b"],
  para: ["nao", "simples", "duplo"],
  kitSeg: ["nao", "basico", "inter", "completo"],
};

export const NOME_SEG: Readonly<Record<string, string>> = {
  "gaiola:santo": "santantônio (ou gaiola)",
  "gaiola:a": "gaiola completa (modelo A)",
  "gaiola:b": "gaiola modelo B",
  "para:simples": "paraquedas",
  "para:duplo": "paraquedas duplo",
  "kitSeg:basico": "kit de segurança básico",
  "kitSeg:inter": "kit de segurança intermediário",
  "kitSeg:completo": "kit de segurança completo",
};

/** Level of a fitted id; empty and unknown ones count as the lowest. */
export const nivelSeg = (cat: CatSeg, id: string | null | undefined): number =>
  Math.max(0, ORDEM_SEG[cat].indexOf(id || ORDEM_SEG[cat][0]));

export const nomeSeg = (cat: CatSeg, id: string): string => NOME_SEG[`${cat}:${id}`] ?? cat;

/** The build carries at least that level. */
export const temNivelSeg = (b: Build, cat: CatSeg, id: string): boolean => nivelSeg(cat, b[cat]) >= nivelSeg(cat, id);
