import { type Build, S, type Tune } from "../../core";
import { Idioma } from "../../i18n";
import { chaveSim } from "../../save";

export type AbaRef = "acerto" | "preparo" | "online";

/** The mentor's reference window: its tab, and what was worked out for it. */
export const REF: { aba: AbaRef; cache: Map<string, unknown> } = { aba: "acerto", cache: new Map() };

const CABEM = 60;

/** Reference setup ("a"), best shift and launch ("p"), stages ("e"): each by all that changes it, and in its language. */
export function chaveRef(tipo: "a" | "p" | "e", id: string, b: Build, t: Tune): string {
  const mais = tipo === "a" ? S.dia : tipo === "e" ? JSON.stringify([S.estoque, S.liberadas ?? []]) : "";
  return [tipo, Idioma.atual, chaveSim(id, b, t), S?.nivel ?? 0, mais].join("|");
}

export function lembraRef<T>(chave: string, faz: () => T): T {
  if (REF.cache.has(chave)) return REF.cache.get(chave) as T;
  if (REF.cache.size > CABEM) REF.cache.clear();
  const v = faz();
  REF.cache.set(chave, v);
  return v;
}
