import { erroQuadro } from "../shell";

/** Part of the hub that another room builds: its failure costs that part, never the buttons beside it. */
export function protege<T>(onde: string, faz: () => T): T | null {
  try {
    return faz();
  } catch (e) {
    erroQuadro(e, "hub: " + onde);
    return null;
  }
}
