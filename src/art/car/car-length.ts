import { carMetaKey, MAN } from "../../core";
import { temToque } from "../../shell";
import type { Sim } from "../../sim";
import { alcanceDoParaquedas } from "../bolt-ons/parachute-open";

/** Width of the car's art in scene pixels; 0 without art. */
export const larguraArte = ({ id, b }: Pick<Sim, "id" | "b">): number => MAN?.cars?.[carMetaKey(id, b)]?.size[0] ?? 0;

/** Beside an open parachute the screen stays clear for so much, more where the gear lever of a touch screen stands. */
const FOLGA_DO_PANO = { tecla: 10, toque: 72 } as const;
/** Ahead of the nose, while the parachute is out. */
export const FRENTE_DO_NARIZ = 12;

/** Room for car and open parachute, from the edge of the screen to the car's nose. */
export const larguraComParaquedas = (s: Pick<Sim, "id" | "b">): number =>
  larguraArte(s) + alcanceDoParaquedas(s.id, s.b) + FOLGA_DO_PANO[temToque() ? "toque" : "tecla"];
