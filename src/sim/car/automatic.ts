import type { Sim } from "./record";

/** Letter of the selector; "" without a converter box. */
export function modoCxAuto(_s: Sim): "" | "D" | "S" | "M" {
  return "";
}
