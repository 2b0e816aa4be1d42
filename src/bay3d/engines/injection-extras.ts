/*
 * Adds engine accessories that depend on the chosen parts: looms over the injectors and a race
 * fuel pump at the front. The loom is derived from solids already in P, so the injectors must be
 * there before it runs, while the pump is placed from the family table and the build alone. Both
 * append their solids through the function that junta3 makes for P.
 */
import type { Build } from "../../core";
import {
  caixa3,
  type Cil3,
  cil3,
  curva3,
  type Padrao3,
  padSulco,
  type Ponto3,
  segue3,
  type Solido,
  tubo3,
  vN,
  vS,
} from "../renderer";
import { junta3 } from "./engine-build";
import { ARTE_FAM } from "./family/family-art";
import { ehVArte, ladoEscapeMotor } from "./family/family-rules";

/** A corrugated conduit: every other of `n` bands along each piece is darker. */
export const padConduite =
  (n: number): Padrao3 =>
  (h) =>
    (Math.floor(h.y * n) & 1) === 1 ? -1 : 0;

/** The wiring over the injectors, one loom for each of their rows. */
export function chicote3(P: Solido[], _fam: string, _b: Build): void {
  // Only cylinders marked with bico count, so with none of them in P nothing is drawn.
  const bicos = P.filter((p): p is Cil3 => p.t === "cyl" && !!p.bico);
  const filas = new Map<string, Cil3[]>();
  for (const bico of bicos) {
    // Injectors share a row when x and y round to the same thirds: x of 6 and 7 both give 2, while
    // 8 gives 3.
    const fila = Math.round(bico.a[0] / 3) + ":" + Math.round(bico.a[1] / 3);
    filas.set(fila, [...(filas.get(fila) ?? []), bico]);
  }
  const add = junta3(P);
  const o = { cat: "chicote" };
  for (const fila of filas.values()) {
    // A lone injector has no neighbour to be wired to, and the curve below needs separate rear and
    // front ends.
    if (fila.length < 2) continue;
    // The order in P is not relied on: sorting by z makes the loom pass from rear to front without
    // doubling back.
    const conectores = fila.sort((p, q) => p.a[2] - q.a[2]).map(({ a, b }) => segue3(a, vN(vS(a, b)), 1.3));
    const pontos = conectores.map(([x, y, z]): Ponto3 => [x, y + 2.6, z]);
    const [tras, frente] = [pontos[0], pontos[pontos.length - 1]];
    const volta: Ponto3[] = [
      [tras[0], tras[1] + 0.6, tras[2] - 4],
      ...pontos,
      [frente[0], frente[1] + 0.4, frente[2] + 3],
    ];
    add(curva3(volta, 0.75, "plastico", { ...o, pat: padConduite(14) }, 2));
    add(conectores.map((c, i) => tubo3(c, pontos[i], 0.32, "plastico", o)));
  }
}

const cintaEscura: Padrao3 = (h) => (!h.cap && Math.abs(h.y - 0.5) < 0.08 ? -2 : 0);

/** The fuel pump that a race engine drives from its front. */
export function bombaMec3(P: Solido[], fam: string, b: Build): void {
  const F = ARTE_FAM[fam];
  const dragster = b.bomba === "dragster";
  // Boxer families get no pump, nor does a build whose bomba is neither of the two race values.
  if (F.boxer || (!dragster && b.bomba !== "promod")) return;
  const [r, cor, rLinha] = dragster ? [2.6, "anod:#c8201a", 1.1] : [2.1, "anod:#1f60c8", 0.85];
  // The pump takes the side away from the exhaust, except in families with V art, where x is fixed
  // at -14.
  const lado = ladoEscapeMotor(fam, b) > 0 ? -1 : 1;
  const [x, y, z]: Ponto3 = ehVArte(fam) ? [-14, -6, (F.L ?? 25) + 5] : [9 * lado, -6, (F.L ?? 23) + 4.5];
  const o = { cat: "bomba" };
  junta3(P)(
    cil3([x, y, z - 3], [x, y, z + 2], r, cor, { ...o, pat: cintaEscura }),
    cil3([x, y, z + 2], [x, y, z + 3.2], 0.7 * r, "aluminio", { ...o, pat: padSulco, gira: "bom" }),
    caixa3([x, y - r - 1, z - 1], [r + 0.6, 0.6, 2.2], "aluminioF", o),
    curva3(
      [
        [x, y + r, z - 1.5],
        [0.8 * x, y + 8, z - 6],
        [0.5 * x, y + 14, z - 14],
      ],
      rLinha,
      "trancado",
      o,
      3,
    ),
  );
}
