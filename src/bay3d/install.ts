import { aoRefazerArtes, ganchos } from "../core";
import { caminhosPress3 } from "./bay/boost-pipes";
import { cofreRender, destaqueCofre, esqueceCofres, pedeCofre } from "./scene/bay-picture";
import { esqueceMotores, motorSrcDe, pedeMotorSrc } from "./scene/engine-picture";

/** What workshop, dyno and city call, and what a lost drawing context throws away. */
export function instalaCofre3(): void {
  aoRefazerArtes("cofres", esqueceCofres);
  aoRefazerArtes("motores", esqueceMotores);
  Object.assign(ganchos, {
    cofreRender,
    pedeCofre,
    destaqueCofre,
    motorSrcDe,
    pedeMotorSrc,
    caminhosPress3,
  } satisfies Partial<typeof ganchos>);
}
