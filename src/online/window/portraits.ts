import { avatarNPC } from "../../art";
import { normaliza, url } from "../../characters";
import { ehRegistro } from "../../core/kinds";

/** The picture of a driver's looks; null for what no looks are. */
export function retratoDe(visual: unknown, numero?: number): string | null {
  if (!ehRegistro(visual)) return null;
  try {
    return url(normaliza(visual), "retrato", numero || undefined);
  } catch {
    return null;
  }
}

/** A helmet for somebody whose looks nobody knows, always the same. */
export const avatar = (semente: string): string => avatarNPC(`online|${semente}`);
