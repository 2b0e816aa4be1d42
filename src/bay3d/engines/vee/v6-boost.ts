/*
 * Runs the charge pipe of the V6 from the turbo's outlet to the mouth of the manifold, by way of
 * the front intercooler or straight over the engine. It needs `fontes` from the exhaust step and
 * `corpoB` from the intake step, and draws nothing if either is missing.
 */
import { luva3 } from "../../bay/fittings";
import { curva3, type Ponto3, vA } from "../../renderer";
import { icDaFrente3 } from "../hardware";
import type { ObraV } from "./vee-build";

/** From the turbo behind the engine along its −x side to the front, and into the manifold. */
export function pressaoV6(o: ObraV): void {
  const { add, L, ic, fontes, corpoB: B } = o;
  if (!fontes.length || !B) return;
  const [{ saida: p, Rc }] = fontes;
  // The pipe grows with the compressor but not below 2.6: `Rc` 12 gives 3.6, and `Rc` 8 would give
  // 2.4 and gets 2.6.
  const r = Math.max(2.6, 0.3 * Rc);
  const cano = (...pontos: Ponto3[]) => add(curva3(pontos, r, "cromo", { cat: "ic" }, 4));
  const lado: Ponto3[] = [p, vA(p, [-3, 4, 1]), [-33, 9, -L - 2], [-38.5, 4, -0.2 * L], [-37, -3, 0.7 * L]];
  // The last point stops 0.9 before `B`, at the front of the manifold's flange.
  const chega = [vA(B, [0, 2.5, 9]), vA(B, [0, 0, 0.9])];
  const porCima: Ponto3 = [-3, B[1] + 5, B[2] + 15];
  if (ic) {
    const frente = icDaFrente3(o, r);
    const volta = frente.tanque(1);
    const [x, , z] = volta[volta.length - 1];
    cano(...lado, ...frente.tanque(-1).reverse());
    cano(...volta, [0.8 * x, -6, z - 1], [0.4 * x, B[1] + 4, B[2] + 17], ...chega);
  } else cano(...lado, [-24, 4, L + 12], [2 * porCima[0], porCima[1], porCima[2]], ...chega);
  luva3(add, vA(B, [0, 0, 6.5]), vA(B, [0, 0, 2.2]), r + 0.5, "azul", { cat: "ic" });
}
