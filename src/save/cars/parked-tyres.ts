/*
 * Builds the tyre picture of a standing car from the save alone, completing each axle's record
 * with pressure and flatness before both are reduced to what is drawn.
 */
import { CARS } from "../../catalogue";
import { arredonda, type Build, type Tune } from "../../core";
import { type EstadoPneuEixos, eixoVisual, murchoDe, PNEU, type PneuEixo } from "../../sim";
import { buildOf } from "./build-access";
import { tuneOf } from "./tune-access";
import { arPneu, psiAgora } from "./tyre-pressure";
import { danoPneu } from "./tyre-service";
import { eixoDoPneu } from "./tyre-start";

/** Tyres of a parked car, from the save; null for an unknown car. */
export function estadoPneuParado(id: string, b: Build = buildOf(id), t: Tune = tuneOf(id)): EstadoPneuEixos | null {
  if (!PNEU.ligado || !CARS[id]) return null;
  const eixo = (e: "T" | "L"): PneuEixo => {
    const p = eixoDoPneu(id, b, t, e);
    // Pressure comes first because flatness is measured from it against the compound's ideal. A
    // blown tyre skips both: 0 psi, fully flat, on the rim.
    p.psi = p.estourado ? 0 : psiAgora(id, e, b, t);
    p.murcho = p.estourado ? 1 : murchoDe(p.psi, p.ideal);
    p.noAro = p.estourado;
    return p;
  };
  const T = eixo("T");
  const L = eixo("L");
  return {
    T: eixoVisual(T),
    L: eixoVisual(L),
    ar: arPneu(id),
    baixa: arredonda(T.estourado ? 1 - PNEU.estourado.raio : PNEU.murcho.baixa * T.murcho, 3),
    treme: false,
    puxa: 0,
    estourou: null,
    ...danoPneu(id),
  };
}
