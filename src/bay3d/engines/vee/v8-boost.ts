/*
 * Draws the V8's charge pipes from the outlets in `fontes` to the throttle at `corpoB`, with a
 * relief valve for each outlet. Turbos and the centrifugal supercharger look alike here, since
 * both just add an entry to that list. An engine without entries, or without a throttle position,
 * gets no pipes.
 */
import { luva3 } from "../../bay/fittings";
import { curva3, type Ponto3, vA } from "../../renderer";
import { alivio3, icDaFrente3 } from "../hardware";
import type { ObraV } from "./vee-build";

/** From the compressors to the throttle, through the intercooler when there is one. */
export function pressaoV8(o: ObraV): void {
  const { add, ic, fontes, corpoB: B } = o;
  if (!fontes.length || !B) return;
  const r = Math.max(2.6, 0.3 * fontes[0].Rc);
  const cano = (pontos: readonly Ponto3[], passos = 4) => add(curva3(pontos, r, "cromo", { cat: "ic" }, passos));
  const chega = [vA(B, [2, 3, 10]), B];
  if (ic) {
    const frente = icDaFrente3(o, r);
    for (const { s, saida: p } of fontes) {
      // The tank's points run away from the cooler, so they are turned round for a pipe that
      // arrives there.
      const sobe = frente.tanque(s).reverse();
      const [x, , z] = sobe[0];
      cano([p, vA(p, [0, 3, 2]), [(p[0] + x) / 2, p[1] - 3, Math.max(z - 2, p[2] + 5)], ...sobe]);
    }
    // Two compressors fill the tanks at both sides and the air leaves in the middle; a single one
    // fills its own side and the air leaves on the other.
    const volta = fontes.length === 2 ? frente.meio() : frente.tanque(-fontes[0].s as -1 | 1);
    const [x, , z] = volta[volta.length - 1];
    cano([...volta, [0.8 * x, -6, z - 1], [0.4 * x, B[1] + 4, B[2] + 17], ...chega]);
  } else {
    // Without a cooler the pipes meet at this point above and in front of the throttle, and one
    // pipe goes on from there.
    const j: Ponto3 = [0, B[1] + 8, B[2] + 16];
    for (const { saida: p } of fontes) cano([p, vA(p, [0, 4, 3]), [0.6 * p[0], j[1] + 2, j[2] + 3], j]);
    cano([j, ...chega], 3);
  }
  luva3(add, vA(B, [0, 0, 6]), vA(B, [0, 0, 1.6]), r + 0.5, "azul", { cat: "ic" });
  // Two valves stand to the left and right of the pipe, 2 apart in z; one alone stands on its
  // middle.
  fontes.forEach(({ s }, k) => {
    alivio3(add, [B[0] + (fontes.length === 2 ? 3.4 * s : 0), B[1] + r + 0.5, B[2] + 8 + 2 * k]);
  });
}
