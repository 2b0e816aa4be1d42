import type { LinhaCena } from "../../characters";
import { CENAS_22 } from "./act-22/scenes";
import { CENAS_23 } from "./act-23/scenes";
import { CENAS_24 } from "./act-24/scenes";
import { CENAS_25 } from "./act-25/scenes";
import { CENAS_26 } from "./act-26/scenes";
import { CENAS_27 } from "./act-27/scenes";
import { CENAS_28 } from "./act-28/scenes";

/** A script of its own: it comes as these acts near. */
export const CENAS: Readonly<Record<string, readonly LinhaCena[]>> = {
  ...CENAS_22,
  ...CENAS_23,
  ...CENAS_24,
  ...CENAS_25,
  ...CENAS_26,
  ...CENAS_27,
  ...CENAS_28,
};
