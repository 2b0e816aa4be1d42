import type { Rgb } from "../bodywork/canvas";

export interface Finish {
  colour: Rgb;
  /** How much it mirrors its surroundings, 0..1, and how bright its highlights are. */
  mirror: number;
  gloss: number;
}

const finish = (colour: Rgb, mirror: number, gloss: number): Finish => ({ colour, mirror, gloss });

export const CHROME = finish([206, 211, 220], 1, 0);
/** Machined and polished, calmer than chrome. */
export const POLISHED = finish([204, 208, 215], 0.7, 0.1);
export const MACHINED = finish([214, 217, 222], 0.35, 0.4);
export const SILVER = finish([172, 177, 187], 0.12, 0.3);
export const LIGHT_SILVER = finish([198, 202, 209], 0.12, 0.3);
export const GREY = finish([128, 131, 139], 0.1, 0.25);
export const GRAPHITE = finish([84, 86, 98], 0.1, 0.5);
export const MATT_GRAPHITE = finish([76, 77, 84], 0, 0.1);
export const BLACK = finish([50, 51, 60], 0.06, 0.62);
export const MATT_BLACK = finish([58, 58, 65], 0, 0.3);
export const WHITE = finish([216, 216, 210], 0, 0.25);
export const CREAM = finish([214, 207, 190], 0, 0.16);
export const GOLD = finish([206, 162, 62], 0.14, 0.4);
export const BRONZE = finish([152, 110, 62], 0.1, 0.34);
export const RED = finish([196, 42, 32], 0.04, 0.3);
export const YELLOW = finish([232, 186, 40], 0.02, 0.25);
export const BLUE = finish([38, 92, 190], 0.05, 0.3);
/** Bolts, valves and rivets. */
export const STEEL = finish([208, 211, 218], 0.3, 0.5);
/** The dark under a stamped or cast edge. */
export const SHADE = finish([24, 24, 30], 0, 0);
