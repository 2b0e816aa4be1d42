/*
 * Merges an empty object into the shared hooks, changing none.
 */
import { ganchos } from "../../core";

export function instalaDiesel(): void {
  Object.assign(ganchos, {} satisfies Partial<typeof ganchos>);
}
