import { type Medida, medDe, pneuDoEixo, pneuSeparado } from "../../catalogue";
import { type Build, clamp, type Tune } from "../../core";
import { expo, potencia, quadrado } from "../exact-math";
import type { Composto, EixoL, OpcoesSim } from "./record";

/** Tyre compounds by the build's tyre category. */
export const TIRE: Record<string, Composto> = {
  rua: { mu: 1.05, r: 0.287, ideal: 28, pk: 0.11, queda: 0.22, prep: 1.25, ref: 195 },
  radial: { mu: 1.25, r: 0.29, ideal: 24, pk: 0.1, queda: 0.34, prep: 1.74, ref: 205 },
  drag_radial: { mu: 1.55, r: 0.292, ideal: 16, pk: 0.12, queda: 0.36, prep: 1.75, ref: 235 },
  slick: { mu: 1.85, r: 0.315, ideal: 10, pk: 0.16, queda: 0.26, prep: 1.9, ref: 230 },
  magrela: { mu: 0.9, r: 0.29, ideal: 30, pk: 0.09, queda: 0.3, prep: 1, ref: 135 },
};

/** An unknown compound counts as the street tyre. */
export const compostoDe = (comp: string | null | undefined): Composto =>
  comp && Object.hasOwn(TIRE, comp) ? TIRE[comp] : TIRE.rua;

/** Grip factor of a pressure against the compound's ideal one, psi. */
export const fatorPressao = (psi: number, ideal: number): number =>
  0.82 + 0.18 * expo(-quadrado((psi - ideal) / (0.9 * ideal)));

const fatorCalor = (comp: string, temp: number): number =>
  comp === "rua" ? 1 + 0.02 * Math.min(temp, 1) : 1 + 0.08 * Math.min(temp, 1) - 0.12 * Math.max(0, temp - 1.2);

/** Grip of a compound and size, without the rubbing of the arch. `cond` is the tyre's life in %. */
export function muPneu(comp: string, med: Medida, psi: number, temp: number, cond: number, opts: OpcoesSim): number {
  const T = compostoDe(comp);
  const piso = (opts.local === "rua" ? 0.84 : T.prep) * (opts.preparo ?? 1);
  return (
    T.mu *
    fatorPressao(psi, T.ideal) *
    piso *
    fatorCalor(comp, temp) *
    (0.84 + (0.16 * cond) / 100) *
    (opts.grip ?? 1) *
    potencia(clamp(med.larg / T.ref, 0.6, 1.5), 0.3)
  );
}

/** Tyre force factor at a slip ratio: 1 at the compound's peak, falling by `queda` over the next unit of slip. */
export function curvaPneu(tire: Composto, slip: number): number {
  const pk = tire.pk || 0.1;
  const abs = slip < 0 ? -slip : slip;
  if (abs <= pk) return slip / pk;
  const f = 1 - (tire.queda ?? 0.3) * Math.min(1, abs - pk);
  return slip < 0 ? -f : f;
}

/** Pressure of a second compound, psi. */
export const psiEixoL = (b: Build, t: Tune): number => t.psiL || compostoDe(pneuDoEixo(b, "L")).ideal + 4;

/** Second compound of a four-wheel-drive car, or null. */
export function eixoLSim(id: string, b: Build, t: Tune, opts: OpcoesSim, temp: number): EixoL | null {
  if (!pneuSeparado(b)) return null;
  const comp = pneuDoEixo(b, "L");
  const med = medDe(id, b, "L");
  const cond = opts.condPneuL ?? opts.condPneu ?? 100;
  return { comp, tire: compostoDe(comp), med, mu: muPneu(comp, med, psiEixoL(b, t), temp, cond, opts) };
}
