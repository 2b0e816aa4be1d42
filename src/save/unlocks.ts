import type { Save } from "../core";

/** Whether the save meets an unlock rule: a story flag, "ato" with an act, or "nv" with a garage level. */
export function liberaOk(lib: string | null | undefined, s: Save | null | undefined): boolean {
  if (!lib) return true;
  if (!s) return false;
  if (s.flags && Object.hasOwn(s.flags, lib) && s.flags[lib]) return true;
  const regra = /^(ato|nv)(\d+)$/.exec(lib);
  if (!regra) return false;
  return ((regra[1] === "ato" ? s.ato : s.nivel) ?? 0) >= Number(regra[2]);
}
