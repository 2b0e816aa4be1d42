/*
 * Draws the can-shaped coil on the inner wing, its bracket and its lead to the distributor. It
 * depends on o.centroDist, so the ignition has to be built first; without that point it draws
 * nothing.
 */
import { lugaresVao3, temBateria3 } from "../../../bay/cooling";
import {
  caixa3,
  cil3,
  curva3,
  type MarcasSolido,
  type Padrao3,
  type Ponto3,
  vA,
  furo3,
  tamanho3,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { corDoCabo, IGN } from "./plugs";

/** How far it stands off the inner wing. */
const PAREDE = 5.2;

/** The round coil on the inner wing, wired to the distributor. */
export function bobinaNaParede(o: ObraLinha): void {
  const { add, id, b, F, arr, dz, baia, ladoA, centroDist, T } = o;
  if (!F.bobinaLata || !arr || arr.transv || arr.tras || dz || !centroDist) return;
  const { bat } = lugaresVao3(id, b);
  const batNaFrente = bat.onde === (ladoA > 0 ? "fd" : "fe") && temBateria3(b) && !T;
  // Beside a battery in the same front corner the coil moves back to clear it; Math.min keeps it
  // from ever going ahead of 19.
  const z = batNaFrente ? Math.min(19, bat.c[2] - bat.h[2] - 3.6) : 19;
  const c = baia.noMotor([ladoA * (baia.X - 8.6 - PAREDE), -4, z]);
  const m: MarcasSolido = { ...IGN, grupo: "bobinaLata" };
  const pe = (de: number, ate: number, r: number, mat: string, pat?: Padrao3) =>
    add(cil3(vA(c, [0, de, 0]), vA(c, [0, ate, 0]), r, mat, pat ? { ...m, pat } : m));
  // Heights count from the middle of the can. The red band is 0.05 wider than the can, or it would
  // vanish inside it.
  pe(-2.5, 2.5, 2.2, "grafite");
  pe(-1.7, 1.7, 2.25, "vermelho");
  pe(2.5, 3.3, 1.7, "plastico");
  pe(3.3, 4.7, 0.95, "preto");
  pe(-0.9, 0.9, 2.5, "aluminio", soAba);

  // Bridges the gap between can and wing: centred at 3.7 with half width 1.5, it spans 2.2 to 5.2.
  // The 1.5 has to change along with PAREDE.
  add(caixa3(vA(c, [(ladoA * (PAREDE + 2.2)) / 2, 0, 0]), [1.5, 0.9, 0.5], "aluminio", m));
  const ponta = vA(c, [0, 4.7, 0]);
  const fio: Ponto3[] = [ponta, vA(ponta, [-5 * ladoA, 2.4, 0.2]), vA(centroDist, [2.4 * ladoA, 3, 0]), centroDist];
  add(curva3(fio, 0.6, corDoCabo(o), { ...IGN, grupo: "caboBobina" }, 4));
}

/** Only the rim of a ring. */
const soAba: Padrao3 = furo3((h) => (h.cap && tamanho3(h.rad) < 2.2 ? "furo" : 0));
