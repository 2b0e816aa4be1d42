import { aoRefazerArtes } from "../platform";
import { ganchos } from "../core";
import { caminhosPress3 } from "./bay/boost-pipes";
import { esqueceCofres } from "./scene/bay-picture";
import { refazVivo3 } from "./scene/live/live-bay";
import { esqueceMotores } from "./scene/engine-picture";

/** What workshop, dyno and city call, and what a lost drawing context throws away. */
export function instalaCofre3(): void {
  aoRefazerArtes("cofres", esqueceCofres);
  aoRefazerArtes("motores", esqueceMotores);
  aoRefazerArtes("cofres vivos", refazVivo3);
  Object.assign(ganchos, {
    caminhosPress3,
  } satisfies Partial<typeof ganchos>);
}
