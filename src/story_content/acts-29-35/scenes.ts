import type { LinhaCena } from "../../characters";
import { CENAS_29 } from "./act-29/scenes";
import { CENAS_30 } from "./act-30/scenes";
import { CENAS_31 } from "./act-31/scenes";
import { CENAS_32 } from "./act-32/scenes";
import { CENAS_33 } from "./act-33/scenes";
import { CENAS_34 } from "./act-34/scenes";
import { CENAS_35 } from "./act-35/scenes";

/** A script of its own: it comes as these acts near. */
export const CENAS: Readonly<Record<string, readonly LinhaCena[]>> = {
  ...CENAS_29,
  ...CENAS_30,
  ...CENAS_31,
  ...CENAS_32,
  ...CENAS_33,
  ...CENAS_34,
  ...CENAS_35,
};
