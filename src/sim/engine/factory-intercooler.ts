import { modeloDe } from "../../core";
import { arredonda } from "../../core/numbers";
import { defaultBuild, IC_TIPO } from "../../catalogue";
import { engineSpec } from "./spec";

const capacidades = new Map<string, number>();

/** Flow that the factory intercooler of a model cools: a little more than its factory engine asks for. */
export function capIcFabrica(id: string): number {
  const modelo = modeloDe(id);
  const pronta = capacidades.get(modelo);
  if (pronta !== undefined) return pronta;
  capacidades.set(modelo, 0);
  const e = engineSpec(modelo, { ...defaultBuild(modelo), ic: "front" });
  const cap = arredonda(((IC_TIPO.fabrica.capFab * (1 + e.spring) * e.lim) / 1000) * e.vd, 2);
  capacidades.set(modelo, cap);
  return cap;
}
