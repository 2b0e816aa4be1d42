import { modalRevisao, precisaRevisao, mostraQuebra } from "../workshop";
import { S } from "../core";
import { mostraCambioQuebrado } from "../powertrain";

/** What the car needs before it is fit to run again; null when it needs nothing. */
export function cuidaDoCarro(id: string): (() => void) | null {
  if (S.quebrado[id]) return () => mostraQuebra(id);
  if (S.cxQuebrado?.[id]) return () => mostraCambioQuebrado(id);
  return precisaRevisao(id) ? () => modalRevisao(id) : null;
}
