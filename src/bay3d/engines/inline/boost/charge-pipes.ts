import { temIC } from "../../../../catalogue";
import { icNoMotor3 } from "../../../bay/boost-pipes";
import { luva3 } from "../../../bay/fittings";
import { vA } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { icDentroDaBaia } from "./bay-intercooler";
import { alivioPress, comecaPress } from "./charge-build";
import { juntaOsDois, peloIcDaFrente, semIntercooler } from "./charge-routes";

/** From the compressor to the throttle, through the intercooler when there is one. */
export function constroiPressurizacao(o: ObraLinha): void {
  const { add, id, b, arr } = o;
  const p = comecaPress(o);
  if (!p) return;
  juntaOsDois(o, p);
  const arAr = temIC(b) && b.ic !== "aragua";
  if (!arAr) semIntercooler(o, p);
  else if (arr && icNoMotor3(id, b)) icDentroDaBaia(o, p);
  else peloIcDaFrente(o, p);

  // What comes from behind the engine ends in the throttle by itself.
  if (p.dB < 0 && !(arAr && p.transv)) return;
  const { B, dB, r } = p;
  luva3(add, vA(B, [0, 0.3, 6 * dB]), vA(B, [0, 0, 1.6 * dB]), r + 0.5, "azul", { cat: "ic", grupo: "luva" });
  alivioPress(o, p, vA(B, [0, 0.6, 8 * dB]));
}
