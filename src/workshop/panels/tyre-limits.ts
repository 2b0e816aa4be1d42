import { CARS, diamSerie, fmtPol, MED_FAIXA, POLEGADA, type TamanhoEscolhido } from "../../catalogue";
import { arredonda, type Build, linha } from "../../core";
import { stepper } from "../../shell";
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

export type CampoMedida = keyof FaixaMedida;

/** Makes the size controls of an axle's tyres: null for what its compound doesn't vary. */
export const passosDeMedida =
  (
    faixa: FaixaMedida,
    medida: () => TamanhoEscolhido,
    muda: (campo: CampoMedida, v: number) => void,
    depois?: () => void,
  ) =>
  (
    nome: string,
    dica: string | null,
    campo: CampoMedida,
    fmt: (v: number) => string,
    casas = 0,
  ): HTMLElement | null => {
    const limites = faixa[campo];
    if (!limites) return null;
    const [min, max, step] = limites;
    return stepper(
      nome,
      dica,
      () => medida()[campo],
      (v) => muda(campo, v),
      { min, max, step, casas, fmt, depois },
    );
  };
