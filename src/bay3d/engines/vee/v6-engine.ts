import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import { caixa3, type Solido } from "../../renderer";
import { comecaMotor } from "../engine-build";

/** The V6 diesel with its common rail. */
export function motorV6(id: string, b: Build, arr: Arranjo3 | null): Solido[] {
  const { P, add } = comecaMotor(id, b, "ea897", arr);
  add(caixa3([0, -16, 0], [12, 14, 19.5], "ferro", { cat: "bloco", grupo: "bloco" }));
  return P;
}
