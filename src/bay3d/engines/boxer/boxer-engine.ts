import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import { caixa3, type Solido } from "../../renderer";
import { comecaMotor } from "../engine-build";

/** The air-cooled flat four. */
export function motorBoxer(id: string, b: Build, arr: Arranjo3 | null): Solido[] {
  const { P, add } = comecaMotor(id, b, "boxer", arr);
  add(caixa3([0, -14, 0], [10, 9, 19], "aluminioF", { cat: "bloco", grupo: "bloco" }));
  return P;
}
