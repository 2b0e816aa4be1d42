import { ganchos } from "../core";
import { fraseGiovani } from "./portraits/junkyard-owner";
import { aulaTick } from "./track-lesson/lesson-banner";
import { aulaFim, entrarAula } from "./track-lesson/lesson-race";

export function instalaAulas(): void {
  Object.assign(ganchos, { aulaFim, aulaTick, entrarAula, fraseGiovani } satisfies Partial<typeof ganchos>);
}
