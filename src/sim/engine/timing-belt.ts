import { acionamentoDe, CARS, CORREIA_DENTADA, defaultBuild, famDe } from "../../catalogue";
import { type Build, modeloDe, type Tune } from "../../core";
import { engineSpec } from "./spec";

/** The engine drives its camshaft by a toothed belt. */
export const temCorreia = (car: string, b: Build): boolean =>
  CORREIA_DENTADA.ligada && !b.falta?.includes("motor") && acionamentoDe(famDe(car, b)) === "correia";

type Nivel = (typeof CORREIA_DENTADA.niveis)[number];

/** The fitted belt; an unknown one counts as the factory's. */
export const nivelCorreia = (b: Build): Nivel =>
  CORREIA_DENTADA.niveis.find((n) => n.id === b.correia) ?? CORREIA_DENTADA.niveis[0];

/** By model: its factory engine family, and how high that engine revs. */
const CACHE_LIM_FAB = new Map<string, readonly [fam: string, lim: number]>();

function limiteDeFabrica(modelo: string): readonly [fam: string, lim: number] {
  let v = CACHE_LIM_FAB.get(modelo);
  if (!v) {
    try {
      const b = defaultBuild(modelo);
      v = [famDe(modelo, b), engineSpec(modelo, b).lim];
    } catch {
      v = ["", 0];
    }
    CACHE_LIM_FAB.set(modelo, v);
  }
  return v;
}

/** A factory belt takes what the factory engine turns, also where that is more than usual. */
function giroDeSerie(car: string, b: Build): number {
  const [serie] = CORREIA_DENTADA.niveis;
  if (!CARS[car]) return serie.giro;
  const [fam, lim] = limiteDeFabrica(modeloDe(car));
  return fam === famDe(car, b) ? Math.max(serie.giro, lim) : serie.giro;
}

/** Engine speed that the fitted belt takes, rpm. */
export function giroCorreia(car: string, b: Build): number {
  const nivel = nivelCorreia(b);
  return nivel.id === "serie" ? giroDeSerie(car, b) : nivel.giro;
}

/** The belt that the engine of a build needs. */
export function correiaPara(car: string, b: Build): string {
  if (!temCorreia(car, b)) return "serie";
  let lim: number;
  try {
    ({ lim } = engineSpec(car, b));
  } catch {
    return "serie";
  }
  if (lim <= giroDeSerie(car, b)) return "serie";
  const reforcadas = CORREIA_DENTADA.niveis.slice(1);
  return (reforcadas.find((n) => n.giro >= lim) ?? reforcadas[reforcadas.length - 1]).id;
}

/** Engine speed at which the limiter cuts, as the belt sees it; 0 when it can't be told. */
export function corteParaCorreia(car: string, b: Build, t: Tune): number {
  if (t.limiter) return t.limiter;
  try {
    return engineSpec(car, b).lim;
  } catch {
    return 0;
  }
}

/** The highest limiter that neither engine nor belt is harmed by, rpm. */
export const corteSeguro = (car: string, b: Build, lim: number): number =>
  temCorreia(car, b) ? Math.min(lim, Math.floor(giroCorreia(car, b) / 100) * 100) : lim;
