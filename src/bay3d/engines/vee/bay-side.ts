/*
 * Joins the engine to the car around it: the gearbox to the rear and the coolant hoses to the
 * radiator. Both functions work in the engine's coordinates, with z growing towards the front. The
 * hoses depend on the cooling parts of the build: they are left out when there is no radiator, and
 * get open, flared ends when the engine stands alone.
 */
import { type MarcasSolido, padCorneta3, padDentes, cil3, type Ponto3, segue3, vA, vN, vS } from "../../renderer";
import { arref3, mangueira3, radiadorGeo } from "../../bay/cooling";
import { cambio3, tipoCaixa3 } from "../hardware";
import { type ObraV, Y_VEE } from "./vee-build";

/** Gearbox as far as the firewall. */
export function cambioV({ add, b, arr, baia, L }: ObraV): void {
  const naFrente = arr && !arr.tras && !arr.transv;
  // The greater z is the one nearer the engine, so the box stops at the firewall or 24.3 behind
  // the block, whichever comes first. With L = 25 and a firewall limit of -40, -40 wins over
  // -49.3.
  const zLim = naFrente ? Math.max(baia.Zt - baia.dz + 0.8, -L - 24.3) : undefined;
  cambio3(add, { L, bw: 13, y: Y_VEE, layout: "rwd", tipo: tipoCaixa3(b), zLim });
}

/** Water out of the engine at the top, `sai`, and back into its pump; caps where the car has no radiator. */
export function aguaV(o: ObraV, sai: Ponto3): void {
  const { add, id, b, arr, baia, zf } = o;
  const A = arref3(id, b);
  const m: MarcasSolido = { cat: "cofre", grupo: "saidaAgua" };
  const vira: Ponto3 = [2, 1.4, 2];
  const bocal = vA(sai, vira);
  const bomba: Ponto3 = [8.2, Y_VEE + 8.6, zf + 2.4];
  const entra = vA(bomba, [2.4, -1.2, 0.6]);
  add(
    cil3(sai, bocal, 2.4, "aluminioF", { ...m, pat: padDentes(4, 1) }),
    cil3([3.6, Y_VEE + 12, zf + 2.4], bomba, 2.2, "aluminioF", m),
    cil3(bomba, entra, 2.3, "aluminioF", m),
  );
  // The caps close both stubs along their own directions, and the return comes before the
  // radiator's geometry is asked for.
  if (A.semRad) {
    const tampa = (p: Ponto3, d: Ponto3) =>
      add(cil3(p, segue3(p, vN(d), 0.7), 2.7, "anod:#c8201a", { ...m, pat: padDentes(6, 1) }));
    tampa(bocal, vira);
    tampa(entra, [2.4, -1.2, 0.6]);
    return;
  }
  const { bocalC, bocalB } = radiadorGeo(id, b);
  // The radiator's necks are turned into engine coordinates here, because the hose paths mix them
  // with points on the engine.
  const [C, B] = [baia.noMotor(bocalC), baia.noMotor(bocalB)];
  const cima: Ponto3[] = [bocal, vA(bocal, [3, 1, 2.6]), vA(C, [0.6, 4.4, -4.8]), vA(C, [0, 3.4, -0.9]), C];
  const baixo: Ponto3[] = [entra, vA(entra, [4, -2.4, 1]), vA(B, [-2, 1.2, -4.6]), B];
  mangueira3(add, cima, 2.2, A.matMang, { grupo: "mangCima" }, 4);
  mangueira3(add, baixo, 2.2, A.matMang, { grupo: "mangBaixo" }, 4);
  if (arr) return;
  // Taken off a radiator that isn't there.
  for (const mangueira of [cima, baixo]) {
    // The last two points give the direction in which the hose arrives, and the flare carries on
    // along it for 2.3.
    const [antes, fim] = mangueira.slice(-2);
    const ponta = { cat: "cofre", mangueira: true, pat: padCorneta3 };
    add(cil3(fim, segue3(fim, vN(vS(fim, antes)), 2.3), 2.4, A.matMang, ponta));
  }
}
