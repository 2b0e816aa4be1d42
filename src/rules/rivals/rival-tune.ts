import {
  acertoSeguroDiesel,
  radiadorPara,
  tuneDiesel,
  acertoSuspEmPartes,
  burn3Padrao,
  compostoDe,
  defaultTune,
  engineSpec,
  largadaTurbo,
  safeTune,
  tem3Step,
} from "../../sim";
import { type Build, deUmaVez, type Tune } from "../../core";
import { CARS, cilDe, part, canaisAmp, FAISCA, nivelDoModulo } from "../../catalogue";

/** A mechanic who sets a car up would not leave out its radiator and spark amplifier. */
export function completaBuild(car: string, b: Build): void {
  b.radiador ||= radiadorPara(car, b);
  const semAmp = !b.ampIgn || b.ampIgn === "nao";
  const amp = "fp" + canaisAmp(cilDe(car, b));
  if (FAISCA.limiteBobina && b.ign === "bobinas" && semAmp && part("ampIgn", amp)) b.ampIgn = amp;
}

function twostepDe(car: string, b: Build): number {
  if (b.turbo === "none") return 4200;
  return cilDe(car, b) === 6 ? 5200 : 4800;
}

/** `rivalTune` with a pause every few milliseconds: the suspension of some cars is chosen by trial runs. */
export function* rivalTuneEmPartes(car: string, b: Build, extra?: Partial<Tune> | null): Generator<void, Tune> {
  completaBuild(car, b);
  const t = defaultTune(car, b);
  const e = engineSpec(car, b);
  // The maps below are made for this pressure.
  if (extra?.parafuso !== undefined) t.parafuso = extra.parafuso;
  t.psi = compostoDe(b.pneu).ideal;
  t.twostep = twostepDe(car, b);
  t.tc = 18;
  t.rampa = CARS[car].kind === "rwd" ? 9 : 6;
  t.limiter = e.lim;
  t.shift = t.limiter - 300;
  const temTwostep = nivelDoModulo(b.ecu) >= 2;
  if (!temTwostep) t.largada = largadaTurbo(e, t) ?? t.largada;
  if (tem3Step(b)) t.burn3 = burn3Padrao(e, t);
  safeTune(car, b, t);
  acertoSeguroDiesel(car, b, t, e);
  tuneDiesel(car, b, t, e);
  yield* acertoSuspEmPartes(car, b, t);
  Object.assign(t, extra);
  if (extra && t.sus) {
    t.sus = { ...t.sus };
    if (extra.suspD !== undefined) t.sus.retF = extra.suspD;
    if (extra.suspT !== undefined) t.sus.compR = extra.suspT;
  }
  return t;
}

/**
 * The tune that an AI driver runs; every field of `extra` wins over it. May add the radiator and the spark amplifier
 * to the build that it is given.
 */
export const rivalTune = (...o: Parameters<typeof rivalTuneEmPartes>): Tune => deUmaVez(rivalTuneEmPartes(...o));
