import { type MensagemDeCorrida, ET_MAX, ET_MIN } from "../../contract";
import { arredonda } from "../../core";
import type { Resultado } from "./state";

type Enviado = Omit<Extract<MensagemDeCorrida, { k: "fim" }>, "k" | "de" | "d" | "c" | "r">;

const SEM_TEMPO = ["emp", "susp", "pneu"] as const;

/** A number in whole thousandths, within these bounds; else null. */
function entre(v: unknown, de: number, ate: number): number | null {
  if (typeof v !== "number" || !Number.isFinite(v)) return null;
  const n = arredonda(v, 3);
  return n >= de && n <= ate ? n : null;
}

/**
 * A result as both racers see it. The own one goes through here too: what the other device wouldn't take mustn't count
 * on this one either.
 */
export function resultadoDe(m: Enviado): Resultado {
  const semT = SEM_TEMPO.find((motivo) => motivo === m.semT) ?? null;
  const queimou = m.queimou === true;
  const quebrou = m.quebrou === true;
  return {
    rt: queimou ? null : entre(m.rt, -1, 5),
    et: semT || quebrou ? null : entre(m.et, ET_MIN, ET_MAX),
    vel: entre(m.vel, 0, 600),
    queimou,
    quebrou,
    t60: entre(m.t60, 0.5, 10),
    semT,
  };
}

export const valida = (r: Resultado | null): r is Resultado & { rt: number; et: number } =>
  !!r && !r.queimou && !r.quebrou && r.et !== null && r.rt !== null;

/** Reaction and time in whole ms: sums of fractions would find a winner where there is none. Infinite without both. */
export const somaDe = (r: Resultado | null): number =>
  valida(r) ? Math.round(r.rt * 1000) + Math.round(r.et * 1000) : Number.POSITIVE_INFINITY;

/** The smaller sum wins. Two equal ones, or none at all, have no winner. */
export function decide(eu: Resultado | null, ele: Resultado | null): "eu" | "ele" | null {
  const [meu, dele] = [somaDe(eu), somaDe(ele)];
  return meu === dele ? null : meu < dele ? "eu" : "ele";
}
