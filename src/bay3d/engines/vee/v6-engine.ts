/*
 * Assembles the V6 by calling the part builders on one object and returns its list of solids. The
 * builders talk to each other through that object: the exhaust adds the turbo's outlet to
 * `fontes`, the intake sets `corpoB`, and injection and boost read them afterwards.
 */
import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import type { Solido } from "../../renderer";
import { aguaV, cambioV } from "./bay-side";
import { blocoV } from "./block";
import { frenteV } from "./front-drive";
import { pressaoV6 } from "./v6-boost";
import { escapeV6 } from "./v6-exhaust";
import { cabecotesV6, tampasV6 } from "./v6-heads";
import { injecaoV6 } from "./v6-injection";
import { admissaoV6 } from "./v6-intake";
import { comecaV, Y_VEE } from "./vee-build";

/** The V6 diesel with its common rail. */
export function motorV6(id: string, b: Build, arr: Arranjo3 | null): Solido[] {
  // No belt-driven supercharger fits it.
  const o = { ...comecaV(id, b, "ea897", arr), blw: undefined, cen: undefined };
  const { L } = o;
  blocoV(o, {
    zFiltro: 4,
    vareta: [
      [9, Y_VEE + 6, L - 4],
      [12, Y_VEE + 20, L - 3],
      [13, Y_VEE + 31, L - 2],
    ],
  });
  cabecotesV6(o);
  tampasV6(o);
  frenteV(o, "plastico");
  escapeV6(o);
  // This must stay after the exhaust and before injection and boost, since it sets the `corpoB`
  // that both of those read.
  admissaoV6(o);
  injecaoV6(o);
  pressaoV6(o);
  cambioV(o);
  aguaV(o, [8, 4, L - 4.8]);
  return o.P;
}
