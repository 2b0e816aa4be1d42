import type { LinhaCena } from "../../characters";
import { CENAS_8 } from "./act-8/scenes";
import { CENAS_9 } from "./act-9/scenes";
import { CENAS_10 } from "./act-10/scenes";
import { CENAS_11 } from "./act-11/scenes";
import { CENAS_12 } from "./act-12/scenes";
import { CENAS_13 } from "./act-13/scenes";
import { CENAS_14 } from "./act-14/scenes";

/** A script of its own: it comes as these acts near. */
export const CENAS: Readonly<Record<string, readonly LinhaCena[]>> = {
  ...CENAS_8,
  ...CENAS_9,
  ...CENAS_10,
  ...CENAS_11,
  ...CENAS_12,
  ...CENAS_13,
  ...CENAS_14,
};
