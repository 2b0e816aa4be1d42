import { ganchos, type Tune } from "../../../core";
import { type CarroDaBancada, salvar } from "../../../save";
import { type OpcoesStepper, stepper } from "../../../shell";
import type { E } from "../../../sim";
import type { ContextoPainel } from "../../../powertrain";

/** One system of the car on the bench, and the box that its settings go into. */
export interface AcertoOf extends ContextoPainel, CarroDaBancada {
  e: E;
}

/** Opens the engine module on the notebook. */
export const DICA_MODULO = "O Módulo completo, aberto no notebook";

/** Tells the open missions of a changed setting; `campo` names it. */
export const contaAcerto = ({ cliente }: CarroDaBancada, campo: string, de: unknown, para: unknown): void =>
  ganchos.progresso?.("acerto", { campo, de, para, cliente });

/** A stepper on a number of the tune that saves itself; the window finds it by its field. */
export const ajuste = (
  { t }: AcertoOf,
  nome: string,
  dica: string | null,
  campo: keyof Tune,
  { pad, mudou, ...o }: OpcoesStepper & { pad?: number; mudou?: () => void },
): HTMLElement => {
  const tune = t as unknown as Record<string, number | undefined>;
  const passo = stepper(
    nome,
    dica,
    () => tune[campo] ?? pad,
    (v) => {
      tune[campo] = v;
      salvar();
      mudou?.();
    },
    o,
  );
  passo.dataset["ajuste"] = campo;
  return passo;
};
