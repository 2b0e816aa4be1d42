import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import type { Solido } from "../../renderer";
import { constroiBloco } from "./block";
import { comecaLinha } from "./inline-build";

/** An engine with its cylinders in a row: three to six of them, petrol or diesel. */
export function motorLinha(id: string, b: Build, fam: string, arr: Arranjo3 | null): Solido[] {
  const o = comecaLinha(id, b, fam, arr);
  constroiBloco(o);
  return o.P;
}
