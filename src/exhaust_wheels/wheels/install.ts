/*
 * Puts the live-tyre painters and shape helpers into the shared hook table.
 */
import { ganchos } from "../../core";
import { desenhaPneuDeformado, desenhaPneuEstourado } from "./deformed-tyre";
import { danosPneuVis, PNEU_MOLE, pneuPadraoVis, pneusParadosVis } from "./tyre-look";
import { geoPneuVis } from "./tyre-shape";

export function instalaPneusVivos(): void {
  // Object.assign alone would let a misspelt hook through; `satisfies` checks names and types.
  Object.assign(ganchos, {
    pneusParadosVis,
    pneuPadraoVis,
    geoPneuVis,
    PNEU_MOLE,
    danosPneuVis,
    desenhaPneuDeformado,
    desenhaPneuEstourado,
  } satisfies Partial<typeof ganchos>);
}
