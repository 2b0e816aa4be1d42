import type { Manifesto } from "../core/records";

declare module "../core/records" {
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

export const poeMAN = (m: Manifesto | null): void => {
  MAN = m;
};
