/*
 * Turns a finished sheet-metal bay into a bare tube frame. It keeps the cooling and intercooler
 * solids from the given list, drops the others, and draws floor, tubes and engine plate around
 * them. The tubes get their points from two functions of side and z, so rails, posts and diagonals
 * meet.
 */
import type { Build } from "../../../core";
import { junta3 } from "../../engines/engine-build";
import { caixa3, esf3, furo3, type Padrao3, type Ponto3, type Solido, tubo3 } from "../../renderer";
import { vaoCofre } from "../bay-size";
import { LADOS } from "./shell-build";

/** What of the sheet-metal bay stays in a tube frame. */
const FICA_NO_TUBULAR = new Set([
  ...["radiador", "tampaRad", "ventoinha", "bocalRad"],
  // The charge pipes end in it.
  ...["icColmeia", "icCaixa", "icBoca", "icSuporte"],
]);

const cat = "cofre";

/** Two openings in the plate that carries the engine. */
const janelas: Padrao3 = furo3((h) => {
  if (h.face !== 2 || h.sg < 0) return 0;
  // The openings are centred 2 below the plate's middle, and the absolute x mirrors one at 28 to
  // the other side.
  const y = h.l[1] + 2;
  return Math.abs(y) < 9 && Math.hypot(Math.abs(h.l[0]) - 28, 1.1 * y) < 6.5 ? "furo" : 0;
});

/** The bare frame of a car that is its own tube chassis, made from its sheet-metal bay. */
export function cofreTubular3(id: string, b: Build, P0: readonly Solido[]): Solido[] {
  const { X, Zt, Zf } = vaoCofre(id, b);
  const [Zm, Lz] = [(Zt + Zf) / 2, (Zf - Zt) / 2];
  // k is 0 at Zt and 1 at Zf. The upper rail thus narrows from 54 to 38 and drops from -9 to -14.
  // The rails' ends lie outside that range and simply continue the same lines.
  const k = (z: number): number => (z - Zt) / (Zf - Zt);
  const baixo = (s: number, z: number): Ponto3 => [s * (44 - 12 * k(z)), -40, z];
  const cima = (s: number, z: number): Ponto3 => [s * (54 - 16 * k(z)), -9 - 5 * k(z), z];
  const estacoes = [Zt + 2, Zt + 34, Zm + 6, Zf - 22, Zf - 2];

  // Solids are matched by grupo, so a group renamed where it is built would vanish from the tube
  // frame. The given list stays unchanged.
  const P = P0.filter((p) => FICA_NO_TUBULAR.has(p.grupo ?? ""));
  const add = junta3(P);
  const tubo = (a: Ponto3, c: Ponto3, r: number) => add(tubo3(a, c, r, "ferro", { cat, grupo: "chassiTubo" }));
  add(caixa3([0, -48, Zm], [X + 30, 1.5, Lz + 16], "chao", { cat, grupo: "chaoTubo", semSombra: true }));
  for (const s of LADOS) {
    tubo(baixo(s, Zt - 6), baixo(s, Zf + 4), 2.3);
    tubo(cima(s, Zt - 6), cima(s, Zf + 4), 2.3);
    estacoes.forEach((z, i) => {
      tubo(baixo(s, z), cima(s, z), 1.8);
      // Each diagonal climbs to the next station, so the stations must stay in rising z, and the
      // last one has none.
      if (i + 1 < estacoes.length) tubo(baixo(s, z), cima(s, estacoes[i + 1]), 1.5);
    });
  }
  for (const z of estacoes) tubo(baixo(-1, z), baixo(1, z), 1.8);
  tubo(cima(-1, Zf - 2), cima(1, Zf - 2), 1.8);

  const zp = Zt + 1;
  // The plate ends 2 short of the upper rail's centre line, inside the tube's radius of 2.3, so no
  // gap shows.
  const xp = cima(1, zp)[0];
  const placa = { cat, grupo: "placaMotor" };
  add(caixa3([0, -24, zp], [xp - 2, 17, 0.7], "aluminioF", { ...placa, pat: janelas }));
  for (const s of LADOS) for (const y of [-10, -38]) add(esf3([s * (xp - 6), y, zp + 0.9], 1, "cromo", placa));
  return P;
}
