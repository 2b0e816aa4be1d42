/*
 * Leads the exhaust of one group of cylinders to the inlet of its turbo. coletorTurbo tests
 * lugar.longo first, then the manifold type, with the cast log as the fallback. Just the long
 * header returns a point, its collector, and the caller uses that to place the wastegate.
 */
import { curva3, esf3, lerp3, type Ponto3, segue3, tubo3, vA, vN, vS } from "../../../renderer";
import type { Turbina3 } from "../../hardware";
import type { ObraLinha } from "../inline-build";
import { ESC, type LadoQuente3, PRIMARIO } from "./exhaust-ports";
import type { LugarTurboLinha } from "./turbo-place";

/** The pipes from these cylinders to their turbo. Returns the collector of a long header. */
export function coletorTurbo(
  o: ObraLinha,
  q: LadoQuente3,
  lugar: LugarTurboLinha,
  grupo: readonly number[],
  T: Turbina3,
): Ponto3 | undefined {
  if (lugar.longo) return tubularLongo(o, q, lugar, grupo, T);
  if (q.tipo === "tub") tubular(o, q, grupo, T);
  else tronco(o, q, grupo, T);
}

function tubularLongo(
  { add, ladoE }: ObraLinha,
  { porta, fora, y, rP, cano }: LadoQuente3,
  { Rtur }: LugarTurboLinha,
  grupo: readonly number[],
  { tc, ent }: Turbina3,
): Ponto3 {
  // The collector lies below and behind the turbine, and the offsets grow with Rtur so that a
  // larger housing still clears it.
  const C: Ponto3 = [tc[0] - 0.2 * Rtur * ladoE, tc[1] - 0.9 * Rtur - 1.5, tc[2] - 1.25 * Rtur - 3.2];
  add(esf3(C, 2.3 * rP, "inox", ESC));
  grupo.forEach((i, k) => {
    const p = porta(i);
    // Spreads the pipe ends evenly about the collector's centre; four pipes land at -1.5, -0.5,
    // 0.5 and 1.5 times 0.96 * rP.
    const fim: Ponto3 = [C[0] - 1.4 * ladoE, C[1], C[2] + (k - (grupo.length - 1) / 2) * 0.96 * rP];
    const caminho: Ponto3[] = [
      p,
      [fora(3.6), y - 0.8, p[2]],
      [fora(6.4), Math.min(y - 3.4, C[1] + 1), p[2] + 0.45 * (fim[2] - p[2])],
      [(fora(7) + fim[0]) / 2, C[1] - 0.6, p[2] + 0.85 * (fim[2] - p[2])],
      fim,
    ];
    add(cano(caminho, 4));
  });
  const sobe: Ponto3[] = [C, vA(lerp3(C, ent, 0.5), [0.8 * ladoE, 0.6, -0.6]), ent];
  add(curva3(sobe, 1.6 * rP, "inox", ESC, 2));
  return C;
}

function tubular(
  { add, ladoE }: ObraLinha,
  { porta, fora, y, rP, cano }: LadoQuente3,
  grupo: readonly number[],
  { ent }: Turbina3,
): void {
  for (const i of grupo) {
    const p = porta(i);
    const sai: Ponto3 = [fora(4), y - 1, p[2]];
    const meio = vA(lerp3(sai, ent, 0.5), [1.5 * ladoE, 1.5, 0]);
    // The pipes stop just short of the inlet, and the sphere added after the loop covers their
    // ends.
    add(cano([p, sai, meio, segue3(ent, vN(vS(meio, ent)), 1.6)], 3));
  }
  add(esf3(ent, 1.9 * rP, "inox", ESC));
}

/** A cast log along the head, with one runner to the turbo. */
function tronco(
  { add, ladoE, seis, zc }: ObraLinha,
  { porta, fora, y }: LadoQuente3,
  grupo: readonly number[],
  { ent }: Turbina3,
): void {
  const [x, yT] = [fora(4.8), y - 1.6];
  for (const i of grupo) add(tubo3(porta(i), [x, yT, zc(i)], 2.2, "fundido", PRIMARIO));
  const [z0, z1] = [zc(grupo[0]) - 2, zc(grupo[grupo.length - 1]) + 2];
  // The runner leaves the log level with the inlet, but at least 2.5 from either end. On a log
  // from -20 to 20 an inlet at z = 30 gives 17.5.
  const sai: Ponto3 = [x, yT, Math.max(z0 + 2.5, Math.min(z1 - 2.5, ent[2]))];
  add(
    tubo3([x, yT, z0], [x, yT, z1], seis ? 2.9 : 2.7, "fundido", ESC),
    curva3([sai, vA(lerp3(sai, ent, 0.5), [1.2 * ladoE, 0, 0]), ent], 2.5, "fundido", ESC, 3),
  );
}
