import { bodywork } from "./bodywork";
import { boost } from "./boost";
import { cabin } from "./cabin";
import { chassis } from "./chassis";
import { cooling } from "./cooling";
import { driveline } from "./driveline";
import { electrics } from "./electrics";
import { engine } from "./engine";
import { fuel } from "./fuel";
import { safety } from "./safety";
import type { Drawing } from "./studio";

/** Every part that has a picture of its own, by the name of its file. */
export const DRAWINGS: Readonly<Record<string, Drawing>> = {
  ...engine,
  ...fuel,
  ...boost,
  ...cooling,
  ...electrics,
  ...driveline,
  ...chassis,
  ...safety,
  ...bodywork,
  ...cabin,
};
