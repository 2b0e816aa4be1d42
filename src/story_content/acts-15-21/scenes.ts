import type { LinhaCena } from "../../characters";
import { CENAS_15 } from "./act-15/scenes";
import { CENAS_16 } from "./act-16/scenes";
import { CENAS_17 } from "./act-17/scenes";
import { CENAS_18 } from "./act-18/scenes";
import { CENAS_19 } from "./act-19/scenes";
import { CENAS_20 } from "./act-20/scenes";
import { CENAS_21 } from "./act-21/scenes";

/** A script of its own: it comes as these acts near. */
export const CENAS: Readonly<Record<string, readonly LinhaCena[]>> = {
  ...CENAS_15,
  ...CENAS_16,
  ...CENAS_17,
  ...CENAS_18,
  ...CENAS_19,
  ...CENAS_20,
  ...CENAS_21,
};
