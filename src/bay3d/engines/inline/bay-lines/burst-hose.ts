/*
 * Marks a burst upper radiator hose with a streaked sphere that emits the jet. It looks the hose
 * up in P, so the hose must already have been added.
 */
import { estadoCofre3 } from "../../../bay/bay-state";
import { esf3, lerp3, type Padrao3, type Tubo3 } from "../../../renderer";
import type { ObraLinha } from "../inline-build";

const rasgo: Padrao3 = (_h, _p, _n, q) => (Math.sin(9 * (q[0] + q[2])) > 0.2 ? -3 : 1);

/** The tear in a burst radiator hose, from which the coolant sprays. */
export function mangueiraEstourada({ add, id, b, arr, P }: ObraLinha): void {
  if (!arr || !estadoCofre3(id, b).estourada) return;
  const tubos = P.filter((p): p is Tubo3 => p.t === "cap" && p.grupo === "mangCima");
  // Of 9 pieces this takes index 4; with no pieces the index is 0, the lookup gives undefined and
  // nothing is drawn.
  const tubo = tubos[Math.floor(tubos.length / 2)];
  if (!tubo) return;
  const m = { cat: "cofre", grupo: "rasgo", emite: "jato", pat: rasgo } as const;
  add(esf3(lerp3(tubo.a, tubo.b, 0.5), tubo.r + 0.5, "#8d98a2", m));
}
