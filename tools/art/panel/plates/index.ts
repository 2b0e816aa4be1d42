import type { Relief } from "../relief";
import { besouro } from "./besouro";
import { chevette } from "./chevette";
import { impar } from "./impar";
import { kadett } from "./kadett";
import { kensei } from "./kensei";
import { lince } from "./lince";
import { marola } from "./marola";
import { maverick } from "./maverick";
import { padrao } from "./padrao";
import { polux } from "./polux";
import { temporal } from "./temporal";
import { varsa } from "./varsa";
import { vwq } from "./vwq";

/** The plates of the instrument clusters, by style. */
export const PLATES: Readonly<Record<string, () => Relief>> = {
  besouro,
  chevette,
  impar,
  kadett,
  kensei,
  lince,
  marola,
  maverick,
  padrao,
  polux,
  temporal,
  varsa,
  vwq,
};
