import { nitroNoMotor } from "../nitrous/engine-plumbing";
import { type Build, deUmaVez } from "../../core";
import { motorDeFam } from "../../catalogue";
import type { Arranjo3 } from "../bay/placement";
import { pintaPress3 } from "../bay/boost-pipes";
import { desviaCanos3 } from "../bay/pipe-detours";
import { anodDe, type Passos, type Solido } from "../renderer";
import { motorBoxer } from "./boxer/boxer-engine";
import { ARTE_FAM } from "./family/family-art";
import { famArte } from "./family/family-rules";
import { bombaMec3, chicote3 } from "./injection-extras";
import { motorLinha } from "./inline/inline-engine";
import { motorV6 } from "./vee/v6-engine";
import { motorV8 } from "./vee/v8-engine";

function motorDaFamilia(id: string, b: Build, fam: string, arr: Arranjo3 | null): Solido[] {
  if (fam === "boxer") return motorBoxer(id, b, arr);
  if (fam === "v8") return motorV8(id, b, arr);
  return ARTE_FAM[fam].v6 ? motorV6(id, b, arr) : motorLinha(id, b, fam, arr);
}

/** The nitrous parts take their finish here: anodised valves, braided lines. */
function acabaNitro(P: Solido[]): void {
  for (const p of P) {
    if (p.cat !== "nitro") continue;
    if (p.mat === "azul" || p.mat === "vermelho") p.mat = anodDe(p.mat);
    else if (p.t === "cap" && p.mat === "cromo" && p.r <= 0.6) p.mat = "trancado";
  }
}

/**
 * The solids of a car's engine in the engine's own frame; `arr` is null for the engine alone. With `vao`, what stands
 * around the engine, its pipes keep clear of all that and of the engine itself.
 */
export function* pecasAosPoucos(id: string, b: Build, arr: Arranjo3 | null, vao?: readonly Solido[]): Passos<Solido[]> {
  const fam = famArte(id, b);
  const falta = b.falta ?? [];
  if (falta.includes("motor")) return [];
  const P = motorDaFamilia(id, b, fam, arr);
  if (vao) yield* desviaCanos3(P, vao);
  nitroNoMotor(id, b, fam, P);
  acabaNitro(P);
  pintaPress3(P, b);
  const { diesel } = motorDeFam(fam);
  if (!diesel || diesel.inj === "rail") chicote3(P, fam, b);
  bombaMec3(P, fam, b);
  if (!falta.length) return P;
  const semInjecao = falta.includes("bomba") || falta.includes("bicos");
  return P.filter((p) => !p.cat || !(falta.includes(p.cat) || (semInjecao && p.cat === "injDiesel")));
}

/** The same at once, for whoever measures an engine. */
export const motorPrims = (id: string, b: Build, arr: Arranjo3 | null = null): Solido[] =>
  deUmaVez(pecasAosPoucos(id, b, arr));
