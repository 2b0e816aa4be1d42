import { tracaoDe } from "./car-kind";
import type { Build } from "../core";

export type Tracao = "dianteira" | "traseira" | "integral";

/** The driven wheels of a car, as rankings and lists call them. */
export const tracaoRanking = (id: string, b: Build): Tracao =>
  (({ awd: "integral", fwd: "dianteira", rwd: "traseira" }) as const)[tracaoDe(id, b)];
