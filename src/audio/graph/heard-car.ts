import type { Build, Tune } from "../../core";
import { type E, engineSpec, giroLenta, type Lenta, lentaDe, type Sim, type SomDoMotor } from "../../sim";
import { somDoMotor } from "../engine/engine-sound";
import { type SomSuper, somSuperGrande } from "../engine/supercharger-sound";

/** A car whose engine is heard, as far as it stays the same from frame to frame. */
export interface CarroOuvido {
  id: string;
  b: Build;
  som: SomDoMotor;
  grande: SomSuper | null;
  lenta: Lenta | null;
}

/** Parts and tune change under a car: it is looked at again this often, ms. */
const VALE = 500;

let guardado: (CarroOuvido & { e?: E; em: number }) | null = null;

/** Without an idle that can be worked out the engine turns at a plain one. */
function lentaDoCarro(e: E, t: Tune): Lenta | null {
  try {
    return lentaDe(e, t);
  } catch {
    return null;
  }
}

/** `e`: the engine that runs, when there is one; a build alone gets its own. */
export function carroOuvido(id: string, b: Build, t: Tune, e?: E): CarroOuvido {
  const agora = performance.now();
  const g = guardado;
  if (g && g.id === id && g.b === b && g.e === e && agora - g.em < VALE) return g;
  const motor = e ?? engineSpec(id, b);
  const som = somDoMotor(id, b, motor);
  guardado = { id, b, e, em: agora, som, grande: somSuperGrande(id, b, motor), lenta: lentaDoCarro(motor, t) };
  return guardado;
}

/** The car of a simulation, which may carry its own idle. */
export function carroDaSim(s: Sim): CarroOuvido {
  const carro = carroOuvido(s.id, s.b, s.t, s.E);
  return s.lenta ? { ...carro, lenta: s.lenta } : carro;
}

/** Idle speed at this moment. */
export function giroDaLenta(L: Lenta | null): number {
  const t = performance.now();
  return L ? giroLenta(L, t / 1000) : 900 + 25 * Math.sin(t / 260);
}
