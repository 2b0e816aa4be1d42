import { type Build, clamp, ganchos } from "../../../core";
import { tuneOf, type Unidade } from "../../../save";
import { janela, modo } from "../../../shell";
import { carSim, type Sim, stepCar } from "../../../sim";
import type { MotorLivreVivo } from "../../hooks";
import { faltaNoCarro } from "../missing-items";
import { mostraGiro, type MostradorDeGiro } from "./rev-meter";

/** The engine that runs in neutral in the workshop. */
export interface MotorLivre extends MotorLivreVivo {
  b: Build;
  s: Sim;
  /** The throttle is held. */
  pe: boolean;
  /** The controls on the screen. */
  ui?: MostradorDeGiro;
}

export let motorLivre: MotorLivre | null = null;

const RPM = (2 * Math.PI) / 60;
const LENTA = 950;
const PASSOS_POR_S = 600;
const PASSO = 1 / PASSOS_POR_S;

/** Starts the engine of a car as it is built and set. Nothing that it does is saved. */
export function ligarMotorLivre(car: Unidade, b: Build): void {
  const s = carSim(car, b, tuneOf(car));
  // Beyond the launch, and free: no limiter but the engine's own.
  Object.assign(s, { livre: true, launched: true, we: LENTA * RPM, clutch: 0 });
  motorLivre = { ativo: true, id: car, b, s, rpm: LENTA, carga: 0, boost: 0, bov: 0, pe: false };
  ganchos.somUi?.("engate");
}

export function desligarMotorLivre(): void {
  if (motorLivre) motorLivre.ativo = false;
  motorLivre = null;
}

export const acelera = (pe: boolean): void => {
  if (motorLivre) motorLivre.pe = pe;
};

/** One display frame of the running engine. */
export function tickMotorLivre(dt: number): void {
  const m = motorLivre;
  if (!m?.ativo) return;
  if (modo !== "hub" || janela !== "oficina" || faltaNoCarro(m.id).includes("motor")) {
    desligarMotorLivre();
    return;
  }
  const { s } = m;
  for (let n = Math.max(1, Math.round(dt * PASSOS_POR_S)); n > 0; n--) {
    const throttle = m.pe ? 1 : clamp((LENTA - s.we / RPM) / 350, 0, 0.3);
    stepCar(s, PASSO, { throttle, clutchPressed: true });
  }
  m.rpm = s.we / RPM;
  m.carga = s.cargaMotor || 0;
  m.boost = s.boost || 0;
  m.bov = s.bov || 0;
  if (m.ui) mostraGiro(m.ui, m);
}
