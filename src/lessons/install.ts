import { ganchos } from "../core";
import { fraseGiovani } from "./portraits/junkyard-owner";

export function instalaAulas(): void {
  Object.assign(ganchos, { fraseGiovani } satisfies Partial<typeof ganchos>);
}
