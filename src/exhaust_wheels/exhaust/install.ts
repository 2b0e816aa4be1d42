import { ganchos } from "../../core";
import { pontaEscape } from "./outlets";

export function instalaEscape(): void {
  Object.assign(ganchos, { pontaEscape } satisfies Partial<typeof ganchos>);
}
