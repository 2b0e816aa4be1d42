import { SEM_TEMPO } from "../units";
import { arredonda, type Build, clamp, deUmaVez, type Tune } from "../../core";
import { tem3Step } from "../engine";
import { autoRunEmPartes } from "./auto-run";
import { LEN, LEN402 } from "./distances";
import type { OpcoesCorridaAuto, PrevisaoET } from "./record";
import { empinadaMaxCm, empinouSemBarra } from "./wheelie";

/** A broken tune is repaired where a car is built: a prediction only ever lends its own copy. */
export function copia<T>(v: T): T {
  if (Array.isArray(v)) return v.map(copia) as T;
  if (v === null || typeof v !== "object") return v;
  // Spread first: a record filled key by key would be read slowly by every step.
  const o = { ...v };
  for (const chave in o) if (typeof o[chave] === "object") o[chave] = copia(o[chave]);
  return o;
}

/** Air and ground of a run that aren't the standard ones. */
export type ArEChao = Pick<OpcoesCorridaAuto, "dens" | "clima" | "preparo">;

/** Several screens ask for the same run, at every touch, and it takes thousands of steps. */
const PREVISOES = new Map<string, PrevisaoET>();
const GUARDA = 24;

/** `predictET` with a pause every few milliseconds, for who works it out while the game goes on. */
export function* predictETEmPartes(
  id: string,
  b: Build,
  t: Tune,
  local = "pista",
  dist?: number | null,
  piloto?: "assistido" | null,
  ar?: ArEChao | null,
): Generator<void, PrevisaoET> {
  // Callers say 402 and mean the quarter mile: every screen has the same time for it.
  const longe = dist && dist > LEN ? LEN402 : undefined;
  const chave = JSON.stringify([id, b, t, local, longe, piloto, ar]);
  const pronta = PREVISOES.get(chave);
  if (pronta) {
    // The one that was asked for longest ago goes first.
    PREVISOES.delete(chave);
    PREVISOES.set(chave, pronta);
    return pronta;
  }
  // A nitrous bottle has the pressure of the day.
  const opts = { local, burn: true, feather: true, dist: longe, piloto, nitroTemp: ar?.clima?.temp, ...ar };
  const { s, tr } = yield* autoRunEmPartes(id, b, copia(t), opts);
  const previsao = {
    et: s.t201 ?? SEM_TEMPO,
    t60: s.t60 ?? 9,
    vmax: s.vmax,
    tr,
    broke: s.broke,
    etFim: s.tFim ?? SEM_TEMPO,
    vFim: s.vFim ?? s.vmax,
    empCm: empinadaMaxCm(s),
    empFora: empinouSemBarra(s),
  };
  if (PREVISOES.size >= GUARDA) PREVISOES.delete(PREVISOES.keys().next().value!);
  PREVISOES.set(chave, previsao);
  return previsao;
}

/** Predicted run with warm tyres, in standard air unless told otherwise. Its result depends on its arguments alone. */
export const predictET = (...o: Parameters<typeof predictETEmPartes>): PrevisaoET => deUmaVez(predictETEmPartes(...o));

/** Prediction with the assisted driver. */
export const previsaoJogador = (id: string, b: Build, t: Tune, local?: string, dist?: number | null): PrevisaoET =>
  predictET(id, b, t, local, dist, "assistido");

/** Launch rpm with the best predicted time; a 3-step is assumed. */
export function preStageIdeal(id: string, b: Build, t: Tune, local?: string): number {
  const build = { ...b, step3: tem3Step(b) ? b.step3 : "fx3" };
  const teto = Math.max(3000, Math.min(t.limiter - 300, 7500));
  let melhor = clamp(arredonda(t.largada || 3800, -2), 2000, teto);
  const tempo = (largada: number): number => {
    const { et, broke } = predictET(id, build, { ...t, largada }, local);
    return broke ? SEM_TEMPO : et;
  };
  let et = tempo(melhor);
  const prova = (largada: number): void => {
    const novo = tempo(largada);
    if (novo > et - 0.0001) return;
    et = novo;
    melhor = largada;
  };
  for (let rpm = 3000; rpm <= teto; rpm += 500) prova(rpm);
  const centro = melhor;
  for (const passo of [-100, 100, -200, 200]) {
    const rpm = centro + passo;
    if (rpm >= 2000 && rpm <= teto) prova(rpm);
  }
  return melhor;
}
