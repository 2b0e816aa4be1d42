/*
 * Builds stepper controls for tyre sizes in two calls: the first binds an axle's range, reader and
 * writer, the second makes one control for one field.
 */
import { fmtPol, type TamanhoEscolhido } from "../../catalogue";
import { stepper } from "../../shell";
import type { FaixaMedida } from "../../sim";

export const polegadas = (v: number): string => `${fmtPol(v)}"`;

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
    // A field without limits gives null, so callers must cope with a missing control.
    if (!limites) return null;
    const [min, max, step] = limites;
    // The value is read through a function, so it follows later changes.
    return stepper(
      nome,
      dica,
      () => medida()[campo],
      (v) => muda(campo, v),
      { min, max, step, casas, fmt, depois },
    );
  };
