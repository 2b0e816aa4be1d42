/*
 * Registers the belt's wear step in the shared hook table.
 */
import { ganchos } from "../../core";
import { correiaDepois } from "./belt-wear";

export function instalaCorreia(): void {
  Object.assign(ganchos, {
    correiaDepois,
  } satisfies Partial<typeof ganchos>);
}
