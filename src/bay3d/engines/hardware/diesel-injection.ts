/*
 * Draws the fuel injection of an inline diesel through the `add` of the build it is given. The
 * injectors come first, because the points where their lines end are what the rail or the
 * mechanical pump must reach. Whichever of the two is drawn hands back its feed point, and the
 * accessories are placed last from that. One sign, `s`, mirrors the whole layout to one side of
 * the engine.
 */
import { caixa3, cil3, curva3, type Ponto3, tubo3, vA } from "../../renderer";
import type { ObraLinha } from "../inline/inline-build";
import { acessoriosDiesel3 } from "./diesel-accessories";
import { bicoDiesel3, bombaAlta3, marcaDz } from "./diesel-parts";
import { bombaInjetora3 } from "./injection-pump";

/** The whole injection system of an inline diesel. `tw` is the half width of its valve cover. */
export function dieselLinha3(o: ObraLinha, tw: number): void {
  const { id, b, arr, L, hw, ladoE, bocaDz, M } = o;
  // The side opposite to the sign of `ladoE`; zero counts as not positive and gives 1.
  const s = ladoE > 0 ? -1 : 1;
  const rail = M.diesel?.inj === "rail";
  const fins = bicos(o, tw, s, rail);
  const { alimenta, sensor } = rail ? flauta(o, fins, s) : bombaMecanica(o, fins, s);
  acessoriosDiesel3(o.add, id, b, arr, { s, L, hw, alimenta, boca: bocaDz, sensor });
}

/** One injector for each cylinder; where their lines end. */
function bicos({ add, b, F, ncil, zc, hw, topo, dohc }: ObraLinha, tw: number, s: -1 | 1, rail: boolean): Ponto3[] {
  return Array.from({ length: ncil }, (_, i) => {
    const z = zc(i);
    // With `dohc` the injector stands on the centre line and leans only 0.5 towards `s`.
    if (dohc) {
      const coberto = F.capaDz && (b.tampa ?? "original") === "original";
      return bicoDiesel3(add, [0.5 * s, topo + (coberto ? 12 : 9.2), z], [0, topo + 4.2, z], b, rail);
    }
    // Otherwise it stands midway between cover and head edge: `tw` 8 and `hw` 12 give x = 10, with
    // the top 1.3 further out.
    const x = s * (tw + (hw - tw) / 2);
    return bicoDiesel3(add, [x + 1.3 * s, topo + 5.4, z], [x, topo + 0.3, z], b, rail);
  });
}

interface Ligacoes {
  /** Where the fuel filter feeds, and the rail's pressure sensor. */
  alimenta: Ponto3;
  /**
   * Set by the rail alone; with a mechanical pump it stays undefined.
   */
  sensor?: Ponto3;
}

/** A mechanical pump beside the block, one steel line for each injector and the copper leak-off line between them. */
function bombaMecanica(o: ObraLinha, fins: readonly Ponto3[], s: -1 | 1): Ligacoes {
  const { add, b, F, ncil, bw, hw, topo, L, cruzFluxo } = o;
  const { saidas, entrada, rotativa } = bombaInjetora3(
    add,
    [s * (bw + 4.6), -6.5, L + 1.2],
    ncil,
    F.bombaDz ?? "rot",
    b,
    s,
  );
  const r = b.bomba === "dzm_pista" ? 0.62 : 0.42;
  // Outlet i belongs to injector i, so both arrays must keep cylinder order.
  saidas.forEach((saida, i) => {
    const t = fins[i];
    // The line first leaves straight out of its outlet: backwards from a rotary pump, upwards from
    // an inline one.
    const s1 = vA(saida, rotativa ? [0, 0, -1.8] : [0, 1.4, 0]);
    // `k` is the share of the way along z from pump to injector: from 20 to 0, k = 0.3 gives 14.
    const ate = (x: number, y: number, k: number): Ponto3 => [s * (hw + x), y, s1[2] + (t[2] - s1[2]) * k];
    // Crossflow heads need a wider detour. The 0.3 * i sets each line a little higher than the one
    // before, so that they do not coincide.
    const caminho = cruzFluxo
      ? [ate(10.9, 3.5, 0.2), ate(9.8, topo + 0.8 + 0.3 * i, 0.55), ate(3.4, topo + 6.6, 1)]
      : [ate(5, 2 + 0.3 * i, 0.3), ate(3.6, topo - 1.5, 0.75), ate(2.8, topo + 6.2, 1)];
    add(curva3([saida, s1, ...caminho, t], r, "chapa", marcaDz("tuboDz"), 3));
  });
  const retorno = fins.map((f) => vA(f, [-0.95 * s, -0.7, 0]));
  // Starts at 1 to join neighbours: four injectors get three pieces, a single one none.
  for (let i = 1; i < ncil; i++) add(tubo3(retorno[i - 1], retorno[i], 0.3, "cobre", marcaDz("retornoDz")));
  return { alimenta: entrada };
}

/** The common rail beside the head, its lines, and one or two high-pressure pumps at the timing end. */
function flauta(o: ObraLinha, fins: readonly Ponto3[], s: -1 | 1): Ligacoes {
  const { add, b, L, bw, hw, topo } = o;
  const [x, y] = [s * (hw + 0.4), topo + 1.8];
  // With L = 30 the rail runs from -26.5 to 24.5; its end cap and sensor block extend further back
  // from `z0`.
  const [z0, z1] = [-L + 3.5, L - 5.5];
  const m = marcaDz("flautaDz");
  add(
    tubo3([x, y, z0], [x, y, z1], 1, "chapa", m),
    cil3([x, y, z0], [x, y, z0 - 2.2], 1.25, "cromo", m),
    caixa3([x, y + 0.2, z0 - 3.2], [1, 0.9, 1], "preto", m),
  );
  for (const t of fins) {
    const linha: Ponto3[] = [
      [x, y + 0.8, t[2] + 1.1],
      [x - 2.6 * s, t[1] - 0.6, t[2] + 0.9],
      [t[0] + 2.4 * s, t[1] + 0.5, t[2] + 0.4],
      t,
    ];
    add(curva3(linha, 0.36, "cromo", marcaDz("tuboDz"), 3));
  }
  const bombas = b.bomba === "cra_dupla" ? 2 : 1;
  // A double set uses the larger pump for both.
  const maior = bombas === 2 || b.bomba === "cra_maior";
  const bomba = (k: number): Ponto3 => [s * (bw + 3.8 + 7.4 * k), -3, L + 0.8];
  for (let k = 0; k < bombas; k++) {
    const saida = bombaAlta3(add, bomba(k), maior);
    // The second line meets the rail 1.5 behind the first.
    const z = z1 - 1.5 * k;
    const alta: Ponto3[] = [
      saida,
      vA(saida, [2 * s, 3, 0]),
      [s * (hw + 10.8 + k), topo - 2, z - 1],
      [x + 1.6 * s, y + 1.8, z - 0.6],
      [x, y + 0.5, z - 0.4],
    ];
    add(curva3(alta, 0.5, "cromo", marcaDz("altaDz"), 3));
  }
  // The filter feeds the first pump even when there are two. The sensor point lies on top of the
  // black block.
  return { alimenta: vA(bomba(0), [2.8 * s, -0.5, -4]), sensor: [x, y + 1.1, z0 - 3.2] };
}
