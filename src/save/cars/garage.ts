import { ganchos, modeloDe } from "../../core";
import { CARS, NIVEIS } from "../../catalogue";
import type { Unidade } from "../records";
import { S } from "../../core/loaded-game";
import { frase } from "../../i18n";

const MAX_UNIDADES = 9999;

export const vagasGaragem = (): number => NIVEIS[S.nivel].vagas + (ganchos.vagasExtra?.() ?? 0);

export function textoVagas(): string {
  const vagas = vagasGaragem();
  return frase(vagas === 1 ? "{0} de {1} vaga" : "{0} de {1} vagas", S.owned.length, vagas);
}

/** Owned cars of a model. */
export const unidadesDe = (modelo: string): Unidade[] => S?.owned.filter((id) => modeloDe(id) === modelo) ?? [];

export const temModelo = (modelo: string): boolean => unidadesDe(modelo).length > 0;

/** The id that a newly bought car of the model gets. */
export function novaUnidade(modelo: string): Unidade {
  if (!S.owned.includes(modelo)) return modelo;
  for (let n = 2; n <= MAX_UNIDADES; n++) if (!S.owned.includes(`${modelo}~${n}`)) return `${modelo}~${n}`;
  return modelo;
}

/** The rear suspension that a ProMod build needs. */
export const suspRProMod = (id: Unidade): string => (CARS[id]?.kind === "rwd" ? "link4" : "regulavel");
