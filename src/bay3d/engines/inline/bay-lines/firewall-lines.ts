/*
 * Runs the thin lines that end on the firewall or at the gearbox cooler: brake vacuum, fuel return
 * and automatic gearbox fluid. Each one starts at an engine or gearbox point and ends at a bay
 * point turned into engine coordinates by baia.noMotor, with a fitting at both ends. The gearbox
 * lines depend on the sump being in P already, whereas the others use only the dimensions in the
 * build object.
 */
import { linha3, linhasNovas3, lugaresCofre3 } from "../../../bay/fittings";
import { mangueira3 } from "../../../bay/cooling";
import { type Caixa3, cil3, type MarcasSolido, padDentes, type Ponto3, vA } from "../../../renderer";
import { layoutCaixa3 } from "../../hardware";
import type { Obra3 } from "../../engine-build";
import type { ObraLinha } from "../inline-build";

const COFRE: MarcasSolido = { cat: "cofre" };
const SEIS = padDentes(6, 1);
const AZUL = "anod:#1f60c8";

/** Brake servo and fuel return, both on the firewall. */
export function linhasDaParede(o: ObraLinha): void {
  const { F, arr, dz, flautaTras } = o;
  // A transverse or rear engine, one outside a car, or one with a nonzero dz gets neither line.
  if (!arr || arr.transv || arr.tras || dz) return;
  if (F.c4) vacuo(o);
  if (flautaTras) retornoCombustivel(o, flautaTras);
}

function vacuo({ add, L, hw, topo, ladoA, baia }: ObraLinha): void {
  const m: MarcasSolido = { ...COFRE, grupo: "vacuo" };
  const de: Ponto3 = [ladoA * (hw - 2.4), topo - 2, -L + 0.3];
  const ponta = vA(de, [0, 0, -1.7]);
  const valv = baia.noMotor([baia.X - 36.5, -1, baia.Zt + 8.6]);
  const bico = vA(valv, [0, 0, 2.2]);
  add(
    cil3(de, ponta, 0.75, "latao", m),
    cil3(valv, bico, 1, "branco", m),
    cil3(vA(valv, [0, 0, 0.9]), vA(valv, [0, 0, 1.5]), 1.3, "preto", m),
  );
  // The hose keeps a height of 4.6 while it crosses behind the engine: from x 10 to x -6 it passes
  // through 8 and 2, then goes back to the valve.
  const caminho: Ponto3[] = [
    ponta,
    [0.8 * ponta[0], 4.6, -L - 5.2],
    [0.5 * (ponta[0] + bico[0]), 4.6, -L - 5.2],
    vA(bico, [0, 0.4, 4.5]),
    bico,
  ];
  mangueira3(add, caminho, 0.6, "borracha", { grupo: "mangVacuo" }, 3);
}

/** From the back end `A` of a fuel rail to the pressure regulator on the firewall. */
export function retornoCombustivel({ add, L, baia }: Obra3 & { L: number }, A: Ponto3): void {
  // Asks only for L besides the common build object, so it does not depend on inline details. The
  // point A must be in engine coordinates.
  const m: MarcasSolido = { ...COFRE, grupo: "reguladorComb", pat: SEIS };
  const ponta = vA(A, [0, 0, -1.5]);
  const uniao = baia.noMotor([baia.X - 58, -10, baia.Zt + 9.6]);
  const chega = vA(uniao, [-1.2, 1.2, 1.5]);
  add(cil3(vA(A, [0, 0, 0.2]), ponta, 0.85, AZUL, m), cil3(uniao, chega, 1.05, AZUL, m));
  const caminho: Ponto3[] = [
    ponta,
    [A[0], A[1] - 1, -L - 2.4],
    [0.6 * A[0] + 0.4 * chega[0], 0.5 * (A[1] + chega[1]), -L - 6.5],
    vA(chega, [-1.6, 1.8, 2]),
    chega,
  ];
  mangueira3(add, caminho, 0.7, "trancado", { grupo: "mangComb" }, 3);
}

/** Cooler lines of an automatic gearbox. */
export function linhasDoCambio(o: ObraLinha): void {
  const { add, id, fam, arr, OL, P, baia } = o;
  if (!arr || OL.semRad || !linhasNovas3(fam, arr) || layoutCaixa3(id, arr) !== "rwd") return;
  // The depth limit matters below: it keeps dz above 0.8, so two fittings of radius 0.7 at -dz and
  // dz cannot overlap.
  const carter = P.find((p): p is Caixa3 => p.t === "box" && p.grupo === "carterCambio" && p.h[2] > 1.6);
  if (!carter) return;
  const { atfA, atfB } = lugaresCofre3(baia.X, baia.Zt, baia.Zf);
  // Keeps the fittings 0.8 or more inside the ends of the sump: h[2] of 1.7 gives 0.9, and from
  // 2.2 up it stays at 1.4.
  const dz = Math.min(1.4, carter.h[2] - 0.8);
  [atfA, atfB].forEach((bocal, k) => {
    const rota = "atf" + k;
    const de: Ponto3 = [carter.c[0] + carter.h[0], carter.c[1], carter.c[2] + (k ? dz : -dz)];
    const ponta = vA(de, [1, 0, 0]);
    const fim = baia.noMotor(bocal);
    // The fitting names the route it belongs to, atf0 or atf1, and the line below carries the same
    // name.
    add(cil3(de, ponta, 0.7, "latao", { cat: "caixa", grupo: "linhaAtf", liga: rota }));
    // Each step changes a single axis, which gives the bent look of rigid pipe; changing one point
    // means changing its neighbour too.
    const caminho: Ponto3[] = [
      ponta,
      [9.6, de[1], de[2]],
      [9.6, fim[1], de[2]],
      [fim[0] + 0.4, fim[1], de[2]],
      [fim[0] + 0.4, fim[1], fim[2]],
    ];
    linha3(add, caminho, 1.4, 0.5, "cromo", { cat: "caixa", rota, abrac: false });
  });
}
