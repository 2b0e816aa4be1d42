/*
 * Runs the charge pipe from the compressor to the throttle, then adds a sleeve and a valve near
 * the throttle. It reads the outlet, throttle mouth and Rc that earlier steps leave on the shared
 * object, and draws nothing if either point is missing.
 */
import { luva3 } from "../../bay/fittings";
import { caixa3, curva3, padRadiador, type Ponto3, vA } from "../../renderer";
import { alivio3 } from "../hardware";
import { L_BOXER, type ObraBoxer, Y_BOXER, Y_VENT } from "./boxer-build";

/** From the compressor to the throttle, through an intercooler beside the turbo when there is one. */
export function pressaoBoxer({ add, saida: O, corpoB: B, Rc = 0, ic, ladoB: s }: ObraBoxer): void {
  if (!O || !B) return;
  // The pipe grows once Rc passes 8: Rc = 10 gives 3.
  const r = Math.max(2.4, 0.3 * Rc);
  const chega = vA(B, [7 * s, 0, 0]);
  const cano = (...pontos: Ponto3[]) => add(curva3(pontos, r, "cromo", { cat: "ic" }, 4));
  if (ic) {
    const C: Ponto3 = [19, Y_BOXER - 9, L_BOXER + 9.5 + 0.4 * Rc];
    add(caixa3(C, [11, 6, 1.6], "aluminio", { cat: "ic", pat: padRadiador }));
    // Over the turbine and down into the core.
    const sobre = Y_BOXER - 4 + 0.78 * Rc + r;
    cano(O, vA(O, [1, 3, 0]), [O[0] + 0.8 * Rc, sobre + 1, C[2]], [C[0] - 9, sobre - 2, C[2]], vA(C, [-8.4, 5.6, 0]));
    const volta: Ponto3[] = [
      [32, Y_BOXER + 2, C[2] - 4],
      [33, Y_VENT + 6, L_BOXER - 6],
      [32, Y_VENT + 6, B[2] + 6],
    ];
    cano(vA(C, [11.6, 0, 0]), ...volta, chega, B);
  } else {
    // These points keep to negative x because comecaBoxer sets the throttle's side to -1 when
    // there is no intercooler.
    const caminho: Ponto3[] = [
      [-24, Y_BOXER + 12, L_BOXER + 7],
      [-31, Y_VENT + 1, L_BOXER - 2],
      [-31, Y_VENT + 6, B[2] + 6],
    ];
    cano(O, vA(O, [0, 4, -1]), ...caminho, chega, B);
  }
  luva3(add, vA(B, [5.5 * s, 0, 0]), vA(B, [1.6 * s, 0, 0]), r + 0.5, "azul", { cat: "ic" });
  alivio3(add, vA(B, [8.5 * s, r + 0.5, 2]), "vermelho");
}
