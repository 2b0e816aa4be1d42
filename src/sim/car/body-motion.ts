import { clamp } from "../../core";
import type { Sim } from "./record";
import { PASSO } from "./working";

/** Natural frequency of the pitch, rad/s. */
const W_PITCH = 11;

/** Pitch of the body and its springs over each axle, as they are drawn. */
export function passoCorpo(s: Sim): void {
  const { susp, rwd } = s;
  const h = Math.min(PASSO.dt, 1 / 120);
  const a = PASSO.dir * s.a;

  const alvo = (rwd ? 1 : 0.6) * susp.amp * clamp(a / 9, -0.6, 1.5);
  s.pitchV += (W_PITCH * W_PITCH * (alvo - s.pitch) - 2 * susp.z * W_PITCH * s.pitchV) * h;
  s.pitch += s.pitchV * h;

  const ag = clamp(a / 9.81, -1.3, 2.6);
  const alvoF = clamp(ag * (rwd ? 3.6 : 2.2) * susp.amp, -4, 7.5);
  const zF = s.zFv > 0 ? susp.zExt : susp.zComp;
  s.zFv += (susp.wF * susp.wF * (alvoF - s.zF) - 2 * zF * susp.wF * s.zFv) * h;
  s.zF += s.zFv * h;

  const alvoR = clamp(ag * susp.sobeT, -3.5, 2.5);
  const zR = s.zRv > 0 ? susp.zRExt : susp.zRComp;
  s.zRv += (susp.wR * susp.wR * (alvoR - s.zR) - 2 * zR * susp.wR * s.zRv) * h;
  s.zR += s.zRv * h;
}
