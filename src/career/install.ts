import { ganchos } from "../core";
import { rivalSemElenco } from "./anonymous-rival";
import { visualRealista } from "./period-look";
import { rngDe } from "./seeded-generator";

/** What the rooms below the career call. */
export function instalaCarreira(): void {
  Object.assign(ganchos, { rivalSemElenco, rngDe, visualRealista } satisfies Partial<typeof ganchos>);
}
