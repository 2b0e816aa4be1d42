/*
 * Hangs the rolling start's functions on the shared `ganchos`; `satisfies` has the compiler check
 * each name and signature against that object.
 */
import { ganchos } from "../../core";
import { buzinasHud } from "./horn-lamps";
import { iniciarRolando, irRolando, posRivalRolando, textoRolando, tickRolando } from "./rolling-phase";
import { rolagemRival } from "./rolling-run";

export function instalaRolando(): void {
  Object.assign(ganchos, {
    buzinasHud,
    iniciarRolando,
    irRolando,
    posRivalRolando,
    rolagemRival,
    textoRolando,
    tickRolando,
  } satisfies Partial<typeof ganchos>);
}
