import type { Build } from "../../core";
import { fogoWg, type Sim } from "../../sim";

/**
 * Whoever has effects of its own: a simulated car, or a record around one. Its state ends with it; calls without an
 * owner share one.
 */
export interface DonoDeEfeito {
  s?: Sim;
  b?: Build;
  /** m/s. */
  v?: number;
}

/** One state an owner, made on first use. */
export function estadoDe<T>(estados: WeakMap<object, T>, dono: object, novo: () => T): T {
  let st = estados.get(dono);
  if (!st) estados.set(dono, (st = novo()));
  return st;
}

const ehSim = (dono: object): dono is Sim => "wgAbre" in dono && "E" in dono;

/** The simulated car of an owner. */
const simDe = (dono: DonoDeEfeito): Sim | undefined => (ehSim(dono) ? dono : dono.s);

export const queimaDiesel = (dono: DonoDeEfeito | undefined): boolean => !!dono && !!simDe(dono)?.E?.diesel;

export const combustivelDe = (dono: DonoDeEfeito | undefined): string =>
  (dono && (dono.b ?? simDe(dono)?.b)?.comb) || "gas";

/** The wastegate of an owner spits fire; only a simulated car has one that opens. */
export const wgCospeFogo = (dono: DonoDeEfeito): boolean => ehSim(dono) && fogoWg(dono) > 0;

/** A state with a generator of its own. */
export interface ComSemente {
  sem: number;
}

const MODULO = 2147483647;

/** Next draw of a state's generator, in (0, 1). */
export function chamaRng(st: ComSemente): number {
  st.sem = (st.sem * 16807) % MODULO;
  return st.sem / MODULO;
}

/** Time of the effects that are told none, s. */
export const relogioFx = (): number => performance.now() / 1000;

/** Longest step of an effect, s. */
export const PASSO_FX = 0.05;
