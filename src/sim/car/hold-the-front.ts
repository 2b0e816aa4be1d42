import { CARS, ehAwd, nivelDoModulo } from "../../catalogue";
import { arredonda, type Build, deUmaVez, type Tune } from "../../core";
import { predictETEmPartes } from "./predictions";
import { SUSP_MEC } from "./suspension-tables";
import { EMPINA } from "./wheelie-tables";

/** Takes some force from the launch; false when there is nothing left to take. */
function amansa(b: Build, t: Tune): boolean {
  if (Array.isArray(t.boostGear) && t.boostGear[0] > 0.3) {
    const [primeira, segunda, ...outras] = t.boostGear;
    t.boostGear = [arredonda(primeira * 0.9, 2), arredonda((segunda ?? 0) * 0.95, 2), ...outras];
  } else if (nivelDoModulo(b.ecu) >= 2 && t.twostep > 3200) t.twostep -= 300;
  else if (t.largada > 2600) t.largada -= 300;
  else return false;
  return true;
}

/** `seguraFrente` with a pause every few milliseconds. */
export function* seguraFrenteEmPartes(id: string, b: Build, t: Tune, local = "pista"): Generator<void, number> {
  if (!EMPINA.ligado || CARS[id]?.kind !== "rwd" || ehAwd(b) || (b.barra && b.barra !== "nao")) return 0;
  const fora = function* (): Generator<void, boolean> {
    return (yield* predictETEmPartes(id, b, t, local)).empFora;
  };
  if (!(yield* fora())) return 0;
  let mudou = 0;
  if (b.suspF === "regulavel" && (t.sus?.retF ?? t.suspD ?? 5) < 9) {
    t.sus = { ...t.sus, ...SUSP_MEC.empina.F };
    t.suspD = SUSP_MEC.empina.F.retF;
    mudou++;
    if (!(yield* fora())) return mudou;
  }
  for (let i = 0; i < 8 && amansa(b, t); i++) {
    mudou++;
    if (!(yield* fora())) break;
  }
  return mudou;
}

/** Changes `t` until the predicted run keeps its front under the wheelie limit; returns the number of changes. */
export const seguraFrente = (...o: Parameters<typeof seguraFrenteEmPartes>): number =>
  deUmaVez(seguraFrenteEmPartes(...o));
