import { type Build, deUmaVez } from "../../core";
import { noLugar3, noMotor3 } from "../bay/bay-size";
import { arranjoCofre, type Arranjo3 } from "../bay/placement";
import { cofrePrims } from "../bay/shell/bay-shell";
import { ampIgn3 } from "../bay/spark-amplifier";
import { icAguaAosPoucos } from "../bay/water-intercooler";
import { pecasAosPoucos } from "../engines/engine-model";
import { type Camera3, camera3, type Passos, type Solido } from "../renderer";

/** An engine in its bay: what is drawn, and from where. */
export interface Cena3 {
  lay: Arranjo3;
  /** First the bay, then what moves with the engine. */
  prims: Solido[];
  /** How many of them belong to the bay. */
  nBaia: number;
  cam: Camera3;
  W: number;
  H: number;
  /** Pixel of the model's origin. */
  cx: number;
  cy: number;
}

export const COFRE_W = 300;
export const COFRE_H = 210;

export function* cenaAosPoucos(id: string, b: Build): Passos<Cena3> {
  const lay = arranjoCofre(id, b);
  yield;
  const vao = cofrePrims(id, b);
  yield;
  const emVolta = vao.map((p) => noMotor3(p, lay));
  const motor = (yield* pecasAosPoucos(id, b, lay, emVolta)).map((p) => noLugar3(p, lay));
  yield;
  const amp = ampIgn3(id, b, vao, motor);
  yield;
  const baia = [...vao, ...amp.caixa];
  const girando = [...motor, ...amp.fios];
  const agua = yield* icAguaAosPoucos(id, b, baia, girando);
  const deBaixo = [...baia, ...agua.vao];
  return {
    lay,
    prims: [...deBaixo, ...girando, ...agua.motor],
    nBaia: deBaixo.length,
    cam: camera3(lay.yaw, lay.el, lay.esc),
    W: COFRE_W,
    H: COFRE_H,
    cx: 146 + lay.ox,
    cy: 105 + lay.oy,
  };
}

export const cenaCofre3 = (id: string, b: Build): Cena3 => deUmaVez(cenaAosPoucos(id, b));
