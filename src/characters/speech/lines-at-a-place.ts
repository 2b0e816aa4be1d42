import type { LinhaCena } from "./scene-records";

export const fundoDaCorrida = (local: string): string => (local === "rua" ? "rua" : "autodromo");

/** Somebody stands at the race's place and says something. */
export const falaNoLugar = (local: string, q: string, t: string): LinhaCena[] => [
  { cena: fundoDaCorrida(local), palco: [q] },
  { q, t },
];
