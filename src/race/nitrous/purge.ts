import { OPC } from "../../platform";
import { type Race, MAN, carMetaKey } from "../../core";
import { CHAO_CA, OYC } from "../scene/scene-geometry";
import { gravaAto } from "../inputs/tape";
import { smokeParts } from "../scene/tyre-smoke";
import { ANCHOR } from "../../shell";
import { nitroPurga } from "../../sim";
import { somPurga } from "../../powertrain";

declare module "../../core/records" {
  interface Race {
    /** The line was purged by hand, or the automatic purge had its turn. */
    _nPurga?: boolean;
    /** Purge cloud still to spawn. */
    _acPurga?: number;
  }
}

/** Purges the line before the launch, where the bottle allows it. */
export function purga(R: Race): void {
  if (!nitroPurga(R.s)) return;
  gravaAto(R.s, "purga");
  R._nPurga = true;
  somPurga();
}

/** Puffs per second. */
const TAXA = 70;
/** How far up the nose it comes out, as a share of the art's height. */
const SOBE = 0.42;

const entre = (de: number, ate: number): number => de + Math.random() * (ate - de);

/** White cloud out of the car's nose while the line is purged. */
export function nuvemPurga(R: Race, { id, b }: Race["s"], dt: number): void {
  if (!OPC.fumaca) return;
  const y = CHAO_CA + OYC - Math.round(SOBE * (MAN?.cars?.[carMetaKey(id, b)]?.ground ?? 0));
  R._acPurga = (R._acPurga ?? 0) + TAXA * dt;
  for (; R._acPurga >= 1; R._acPurga--) {
    smokeParts.push({
      x: ANCHOR - 6 + entre(0, 10),
      y: y + entre(0, 3),
      r: entre(3, 5),
      rMax: entre(14, 30),
      a: 0.95,
      vida: entre(0.5, 0.95),
      t: 0,
      vx: entre(40, 100),
      vy: -entre(16, 52),
      tom: entre(0.85, 1),
      cor: "",
    });
  }
}
