import { ganchos } from "../../core";
import { desenhaPneuDeformado, desenhaPneuEstourado } from "./deformed-tyre";
import { deformacaoPneu } from "./launch-wrinkle";
import { desenhaPneuFx } from "./tyre-effects";
import { danosPneuVis, PNEU_MOLE, pneuPadraoVis, pneusParadosVis, pneusVis } from "./tyre-look";
import { geoPneuVis } from "./tyre-shape";

export function instalaPneusVivos(): void {
  Object.assign(ganchos, {
    pneusVis,
    pneusParadosVis,
    pneuPadraoVis,
    geoPneuVis,
    PNEU_MOLE,
    danosPneuVis,
    deformacaoPneu,
    desenhaPneuDeformado,
    desenhaPneuEstourado,
    desenhaPneuFx,
  } satisfies Partial<typeof ganchos>);
}
