import { nitroNoMotor } from "./nitrous/engine-plumbing";
import { aoRefazerArtes } from "../platform";
import { ganchos } from "../core";
import { caminhosPress3 } from "./bay/boost-pipes";
import { cofreRender, destaqueCofre, esqueceCofres, pedeCofre } from "./scene/bay-picture";
import { cofreVivoDino } from "./scene/live/dyno-box";
import { cofreVivo, refazVivo3 } from "./scene/live/live-bay";
import { esqueceMotores, motorSrcDe, pedeMotorSrc } from "./scene/engine-picture";

/** What workshop, dyno and city call, and what a lost drawing context throws away. */
export function instalaCofre3(): void {
  aoRefazerArtes("cofres", esqueceCofres);
  aoRefazerArtes("motores", esqueceMotores);
  aoRefazerArtes("cofres vivos", refazVivo3);
  Object.assign(ganchos, {
    nitroNoMotor,
    cofreRender,
    pedeCofre,
    destaqueCofre,
    cofreVivo,
    cofreVivoDino,
    motorSrcDe,
    pedeMotorSrc,
    caminhosPress3,
  } satisfies Partial<typeof ganchos>);
}
