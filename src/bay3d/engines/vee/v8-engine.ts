/*
 * Assembles the V8 by passing one build object through the part builders, then returns its solids.
 * The order matters near the end: the supercharger adds its outlet to `fontes`, and `pressaoV8`
 * reads that list together with `corpoB`.
 */
import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import type { Solido } from "../../renderer";
import { aguaV, cambioV } from "./bay-side";
import { blocoV } from "./block";
import { frenteV } from "./front-drive";
import { pressaoV8 } from "./v8-boost";
import { centrifugoV8 } from "./v8-centrifugal";
import { escapeV8 } from "./v8-exhaust";
import { cabecotesV8, tampasV8 } from "./v8-heads";
import { ignicaoV8 } from "./v8-ignition";
import { admissaoV8 } from "./v8-intake";
import { turbosV8 } from "./v8-turbo";
import { comecaV, Y_VEE } from "./vee-build";

/** The V8 with its banks at 90 degrees. */
export function motorV8(id: string, b: Build, arr: Arranjo3 | null): Solido[] {
  const o = comecaV(id, b, "v8", arr);
  const { L } = o;
  blocoV(o, {
    zFiltro: -6,
    vareta: [
      [-9, Y_VEE + 6, -L + 4],
      [-12, Y_VEE + 20, -L + 3],
      [-13, Y_VEE + 30, -L + 2],
    ],
  });
  cabecotesV8(o);
  tampasV8(o);
  frenteV(o, "preto");
  ignicaoV8(o);
  // One or the other: `escapeV8` draws headers that lead down to the floor, which an engine with
  // turbos can't use.
  if (o.turbo) turbosV8(o);
  else escapeV8(o);
  admissaoV8(o);
  centrifugoV8(o);
  // Has to follow the supercharger, or its outlet wouldn't be in the list yet.
  pressaoV8(o);
  cambioV(o);
  aguaV(o, [6, 6, L - 4.8]);
  return o.P;
}
