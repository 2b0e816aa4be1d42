import type { Corrida } from "../../core";
import { CORRIDAS } from "../../rules";

/** The run is inspected: what the car lacks disqualifies it. Online races have no scrutineers. */
export const passadaOficial = (c: Corrida | null | undefined): boolean =>
  !!c && !c.online && !!CORRIDAS[c.tipo]?.oficial;
