import { clamp } from "../../core";

// Wraps come from saves, codes and other players: nothing in them is what it should be until it was read here.

export { ehRegistro, type Registro } from "../../core/kinds";

/** The value when it is a key of the table itself, else `padrao`. */
export const chaveDe = <T extends object>(tabela: T, v: unknown, padrao: keyof T): keyof T =>
  typeof v === "string" && Object.hasOwn(tabela, v) ? (v as keyof T) : padrao;

/** Number that a value stands for: blank reads as 0. Null for what stands for none. */
export function numeroLido(v: unknown): number | null {
  // A record may carry a conversion that throws.
  if (v === undefined || (typeof v === "object" && v !== null)) return null;
  const n = Number(v);
  return Number.isFinite(n) ? n : null;
}

/** The same as a whole number inside its limits. */
export function inteiroLido(v: unknown, [min, max]: readonly [number, number], padrao: number): number {
  const n = numeroLido(v);
  return n === null ? padrao : clamp(Math.round(n), min, max);
}

/** Text as it is, numbers as text, nothing for the rest. */
export const textoLido = (v: unknown): string => (typeof v === "string" || typeof v === "number" ? String(v) : "");
