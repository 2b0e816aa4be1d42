import { CARS, diamSerie, fmtPol, MED_FAIXA, POLEGADA } from "../../catalogue";
import { arredonda, type Build, linha } from "../../core";
import { caixaDe } from "../../sim";

type Faixa = [min: number, max: number, passo: number];
export interface FaixaMedida {
  larg: Faixa;
  perfil?: Faixa;
  diam?: Faixa;
  aro: Faixa;
}

export const polegadas = (v: number): string => `${fmtPol(v)}"`;

/** Tallest tyre that fits under the arches, mm. */
export const diamMaxPneu = (id: string, b: Build): number =>
  diamSerie(id) * (CARS[id]?.kind === "rwd" ? 1.34 : 1.3) * caixaDe(b).pneu;

/** Sizes that the driven axle may have; wheel tubs make room for larger slicks. */
export function faixaMedDe(_id: string, b: Build): FaixaMedida {
  const faixa = linha<FaixaMedida>(MED_FAIXA, b.pneu) ?? MED_FAIXA.rua;
  const { larg, diam } = caixaDe(b);
  if (b.pneu !== "slick" || !faixa.diam || !(larg || diam)) return faixa;
  const cresce = ([min, max, passo]: Faixa, mais: number): Faixa => [min, arredonda(max + mais, 2), passo];
  return { ...faixa, larg: cresce(faixa.larg, larg * POLEGADA), diam: cresce(faixa.diam, diam) };
}
