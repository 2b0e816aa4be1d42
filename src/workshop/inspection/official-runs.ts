import type { Corrida } from "../../core";
import { CORRIDAS } from "../../rules";

/** The kinds of race with scrutineers. */
const TIPOS_OFICIAIS: readonly string[] = Object.entries(CORRIDAS)
  .filter(([, { oficial }]) => oficial)
  .map(([tipo]) => tipo);

/** The run is inspected: what the car lacks disqualifies it. Online races have no scrutineers. */
export const passadaOficial = (c: Corrida | null | undefined): boolean =>
  !!c && !c.online && TIPOS_OFICIAIS.includes(c.tipo);
