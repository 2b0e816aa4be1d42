/*
 * Places a turbo at the +z end and pipes it up: four primaries into one inlet point, then downpipe
 * and wastegate. Nearly every position derives from the radii Rc and Rt, so the group grows with
 * `rotor`. The turbine has to be built before the downpipe, which starts at the outlet it returns;
 * saida and Rc are left on the build object at the end.
 */
import { curva3, esf3, type MarcasSolido, type Ponto3, tubo3, vA } from "../../renderer";
import { canoFinal3, turbinaDet3, wastegate3 } from "../hardware";
import { CILINDROS_BOXER, L_BOXER, type ObraBoxer, portaEscBoxer, Y_BOXER } from "./boxer-build";

/** One turbo behind the engine, fed by all four cylinders. */
export function turboBoxer(o: ObraBoxer): void {
  const { add, rotor, cores } = o;
  // A rotor of 60 gives Rc = 9 and Rt = 7.02; 120 would give 18 and is held at 17.
  const Rc = Math.min(17, 0.15 * rotor);
  const Rt = 0.78 * Rc;
  // Adding Rc to z keeps the housing's near edge 4 units beyond L_BOXER at every size.
  const centro: Ponto3 = [-8.15, Y_BOXER - 6, L_BOXER + 4 + Rc];
  const E: Ponto3 = [-6.8 + 0.6 * Rt, Y_BOXER - 6 - 0.85 * Rt, L_BOXER + 4 + Rc - 0.5 * Rt];
  const [mat, rP, rE] = o.tipoEsc === "tub" ? (["inox", 1.3, 2.4] as const) : (["fundido", 1.9, 2.9] as const);
  const marcas: MarcasSolido = { cat: "coletorEsc", grupo: "esc" };
  for (const { s, z } of CILINDROS_BOXER) {
    const caminho: Ponto3[] = [
      portaEscBoxer(s, z),
      [27 * s, Y_BOXER - 12, z],
      [14 * s + 0.3 * E[0], Y_BOXER - 17.5, (z + E[2]) / 2],
      E,
    ];
    add(curva3(caminho, rP, mat, { ...marcas, primario: true }, 3));
  }
  // The ball is wider than the primaries, 2.4 against 1.3 or 2.9 against 1.9, so it covers the
  // spot where all of them end.
  add(esf3(E, rE, mat, marcas));

  const oleo = [
    [-9, Y_BOXER + 8, L_BOXER],
    [-8, Y_BOXER - 9, L_BOXER],
  ] satisfies [Ponto3, Ponto3];
  const filtro = rotor < 80 ? "filtro" : "tela";
  const T = turbinaDet3(add, { s: 1, tc: centro, tax: [-1, 0, 0], Rc, gr: "tur", filtro, oleo });
  canoFinal3(add, T.dp, vA(T.dp, [9, -11, 7]), Math.max(3, 0.55 * Rt), "inox", { quente: true });
  const W: Ponto3 = [-6.8 + 1.3 * Rt + 3.5, Y_BOXER - 3, L_BOXER + 2 + Rc - Rt];
  add(tubo3(E, vA(W, [0, -2.6, 0]), 1.7, mat, { cat: "wg" }));
  wastegate3(add, W, cores.flauta, [vA(W, [1, -2, 0]), vA(W, [5, 3, 3]), vA(W, [7, 14, 8])]);
  o.saida = T.saida;
  o.Rc = Rc;
}
