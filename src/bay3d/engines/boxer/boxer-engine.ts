/*
 * Builds the flat four by passing one shared object through the steps, each adding its solids to
 * it. The order matters: the charge pipe comes last because it needs points that earlier steps
 * store there.
 */
import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import type { Solido } from "../../renderer";
import { pressaoBoxer } from "./boost-pipes";
import { comecaBoxer } from "./boxer-build";
import { cabecotesBoxer, carcacaBoxer } from "./crankcase";
import { escapeBoxer } from "./exhaust";
import { ventoinhaBoxer } from "./fan-shroud";
import { ignicaoBoxer } from "./ignition";
import { admissaoBoxer } from "./intake";
import { poliasBoxer } from "./pulleys";
import { turboBoxer } from "./turbo";

/** The air-cooled flat four. */
export function motorBoxer(id: string, b: Build, arr: Arranjo3 | null): Solido[] {
  const o = comecaBoxer(id, b, arr);
  carcacaBoxer(o);
  cabecotesBoxer(o);
  ventoinhaBoxer(o);
  poliasBoxer(o);
  ignicaoBoxer(o);
  // Just one of the two runs, so the plain exhaust is never added beside the turbo's parts.
  if (o.T) turboBoxer(o);
  else escapeBoxer(o);
  admissaoBoxer(o);
  pressaoBoxer(o);
  return o.P;
}
