import { caixaCambio, caixaFabrica, PARTS } from "../../catalogue";
import { type Build, deUmaVez, type Tune } from "../../core";
import { type PassadaNaPista, passadaNaPista, valeTempo } from "../../rules";
import { carSim } from "../../sim";
import { motivoCaixa } from "./gearbox-fit";
import { acertoDaTroca } from "./gearbox-tune";

/** How the car would run with one of the gearboxes that fit it. */
export interface CaixaSimulada extends PassadaNaPista {
  /** Its entry of the catalogue; "serie" for the factory box. */
  k: string;
  /** Of a shift, s. */
  troca: number;
}

/** Copies of build and tune with another gearbox, set up for it. */
export function comCaixa(car: string, b: Build, t: Tune, caixa: string): { b: Build; t: Tune } {
  const c = { b: { ...b, caixa }, t: structuredClone(t) };
  acertoDaTroca(car, c.b, c.t, caixaCambio(b), caixa);
  return c;
}

/** `simulaCaixas` with pauses, for a page that goes on meanwhile. */
export function* simulaCaixasEmPartes(car: string, b: Build, t: Tune): Generator<void, CaixaSimulada[]> {
  const fabrica = caixaFabrica(car);
  const linhas: CaixaSimulada[] = [];
  for (const { id: k } of PARTS.caixa) {
    if (k !== "serie" && (k === fabrica || motivoCaixa(car, k))) continue;
    const c = comCaixa(car, b, t, k === "serie" ? fabrica : k);
    const passada = yield* passadaNaPista(car, c.b, c.t, { b, t });
    linhas.push({ k, ...passada, troca: carSim(car, c.b, c.t).tTroca });
  }
  return linhas;
}

/** The car on the drag strip with every gearbox that fits it. */
export const simulaCaixas = (car: string, b: Build, t: Tune): CaixaSimulada[] =>
  deUmaVez(simulaCaixasEmPartes(car, b, t));

/** The quickest row that holds together and counts; the earlier one wins a tie. */
export const melhorDasQueAguentam = <T extends Parameters<typeof valeTempo>[0]>(linhas: readonly T[]): T | null =>
  linhas.reduce<T | null>((melhor, l) => (!valeTempo(l) || (melhor && melhor.et <= l.et) ? melhor : l), null);
