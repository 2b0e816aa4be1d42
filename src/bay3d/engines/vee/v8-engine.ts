import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import { caixa3, type Solido } from "../../renderer";
import { comecaMotor } from "../engine-build";

/** The V8 with its banks at 90 degrees. */
export function motorV8(id: string, b: Build, arr: Arranjo3 | null): Solido[] {
  const { P, add } = comecaMotor(id, b, "v8", arr);
  add(caixa3([0, -16, 0], [12, 14, 25], "ferro", { cat: "bloco", grupo: "bloco" }));
  return P;
}
