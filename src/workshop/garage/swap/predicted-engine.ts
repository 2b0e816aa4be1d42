import { tuneDiesel, copia, engineSpec, mapaBase, peakPower } from "../../../sim";
import { normColetorEsc } from "../../../catalogue";
import type { Build } from "../../../core";
import { buildOf, type MotorTido, tuneOf } from "../../../save";
import { trocaDeCombustivel } from "../../../powertrain";
import { pecasDe } from "../../fit";
import { adaptaAoMotor, poeMotorNoBuild } from "./engine-adaptation";

/** The build that a car would have with that engine. The car itself stays as it is. */
export function buildComMotor(car: string, m: MotorTido): Build {
  const b = copia(buildOf(car));
  b.falta = b.falta?.filter((k) => k !== "motor");
  poeMotorNoBuild(car, b, m);
  trocaDeCombustivel(b, m.fam);
  adaptaAoMotor(car, b, ({ cat, por }) => {
    pecasDe(b)[cat] = por;
  });
  normColetorEsc(car, b);
  return b;
}

const CACHE_CV_MOTOR = new Map<string, number>();

/** Peak power in whole cv that a car would have with that engine; null when it can't be worked out. */
export function cvComMotor(car: string, m: MotorTido): number | null {
  const b = buildComMotor(car, m);
  const t = copia(tuneOf(car));
  const chave = car + JSON.stringify([b, t]);
  const pronto = CACHE_CV_MOTOR.get(chave);
  if (pronto !== undefined) return pronto;
  try {
    const { lim, diesel } = engineSpec(car, b);
    mapaBase(car, b, Object.assign(t, { limiter: lim, shift: lim - 300 }));
    if (diesel) tuneDiesel(car, b, Object.assign(t, { debito: 100, avancoD: 0 }));
    const cv = Math.round(peakPower(car, b, t).cv);
    if (!Number.isFinite(cv)) return null;
    CACHE_CV_MOTOR.set(chave, cv);
    return cv;
  } catch {
    return null;
  }
}
