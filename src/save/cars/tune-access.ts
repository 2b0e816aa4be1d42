import { arredonda, type Build, type Tune, S } from "../../core";
import { corteSeguro, defaultTune, mapaBase, RPM_BANDS, limpaAcerto } from "../../sim";
import { buildOf } from "./build-access";
import { CARS } from "../../catalogue";

/** Tunes already repaired since they were loaded. */
const limpos = new WeakSet<Tune>();

function acertaMapas(id: string, t: Tune): void {
  if (t.injMap && t.ignMap && t.ignRpm && t.injRpm?.length === RPM_BANDS.length) return;
  const { gic, ponto } = t;
  mapaBase(id, buildOf(id), t);
  Object.assign(t, { gic, ponto });
}

/** How a car is set that nobody has touched: its engine may turn faster than the belt takes. */
function acertoNovo(id: string): Tune {
  const b = buildOf(id);
  const t = defaultTune(id, b);
  baixaCorte(id, b, t);
  return t;
}

/** The settings of one of the player's cars: the live record of the save, like `buildOf`. */
export function tuneOf(id: string): Tune {
  const t = Object.hasOwn(S.tunes, id) ? S.tunes[id] : (S.tunes[id] = acertoNovo(id));
  if (!limpos.has(t)) {
    limpaAcerto(id, buildOf(id), t);
    limpos.add(t);
  }
  t.largada ??= 3800;
  t.gears ??= [...CARS[id].gears];
  t.gearsComp ??= CARS[id].gears.map((r) => arredonda(r * 1.08, 2));
  acertaMapas(id, t);
  t.ar ??= 180;
  t.ignGear ??= [0, 0, 0, 0, 0];
  t.rampaBoost ??= 0;
  t.ponto2s ??= 10;
  return t;
}

/** Sets the rev limiter and pulls down what must stay below it. True when another setting changed. */
export function mudaCorte(t: Tune, rpm: number): boolean {
  const { shift, twostep, largada, burn3 } = t;
  const teto = Math.max(2500, rpm - 300);
  t.limiter = rpm;
  if (shift > rpm) t.shift = rpm - 100;
  if (twostep > teto) t.twostep = teto;
  if (largada > teto) t.largada = teto;
  if (burn3 !== undefined && burn3 > rpm) t.burn3 = rpm;
  return t.shift !== shift || t.twostep !== twostep || t.largada !== largada || t.burn3 !== burn3;
}

/** The shift light keeps so far under a limiter that was lowered for the belt, rpm. */
const ANTES_DO_CORTE = 300;

/** Brings the limiter down to what the belt takes; the new one, rpm, or null when it was low enough. */
export function baixaCorte(id: string, b: Build, t: Tune): number | null {
  const corte = corteSeguro(id, b, t.limiter);
  if (corte >= t.limiter) return null;
  mudaCorte(t, corte);
  t.shift = Math.min(t.shift, corte - ANTES_DO_CORTE);
  return corte;
}
