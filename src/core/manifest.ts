import { ganchos } from "./hooks";
import type { Manifesto } from "./records";

declare module "./records" {
  interface Manifesto {
    chars: PersonagemDoManifesto[];
    /** Paint id → "#rrggbb". */
    paints: Record<string, string>;
    /** Part art id → its label and category. */
    parts: Record<string, { label: string; cat: string }>;
  }
}

export interface PersonagemDoManifesto {
  id: string;
  name: string;
  role: string;
  bio: string;
}

/** The manifest of the shipped art; null until start-up has read it. */
export let MAN: Manifesto | null = null;

/** Sets the manifest. Paints that are younger than its art get their colour here. */
export function poeMAN(m: Manifesto | null): void {
  if (m?.paints) for (const [id, cor] of Object.entries(ganchos.PINTURAS_V13 ?? {})) m.paints[id] ??= cor;
  MAN = m;
}

/** Folder of all car, mask, three-quarter and wheel art. */
export const V2 = "assets/v2/";
