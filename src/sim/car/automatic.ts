import { RPM_POR_RAD } from "../units";
import { clamp, type Tune } from "../../core";
import { boostTarget, type E, engineTorque } from "../engine";
import { relMarcha, wheelRpm } from "./gearbox";
import type { EntradaSim, EstadoCxAuto, Sim } from "./record";
import { shiftDown, shiftUp } from "./shifting";

/** The automatic box of the player's car in drive. */
export const CX_AUTO = {
  ligado: true,
  /** Pedal up to which shifts are light, and from which they are full and the sport hold starts. */
  leve: 0.25,
  fundo: 0.85,
  /** Share of the shift point at which a full pedal shifts up. */
  sobe: 0.94,
  /** Down-shift margin under the lower gear's up-shift point. */
  folga: 0.78,
  /** Light up-shift point: factor on the gear step, and its least value. */
  margem: 1,
  degrau: 1.22,
  /** Floor of light up-shifts: share of the rpm of peak torque, rpm over idle, most of the shift point. */
  pisoTorque: 0.45,
  pisoLenta: 450,
  pisoTeto: 0.5,
  /** Seconds: sport hold; between shifts in drive; from a shift to a kick-down. */
  segura: 3.5,
  entre: 0.9,
  entreKick: 0.3,
  /** Pedal rise over the slow pedal that counts as a stab, and pedal that a kick-down takes. */
  pisada: 0.3,
  kickPe: 0.8,
  /** Kick-down only below this share of the shift point, when the lower gear stays below that one. */
  kickAbaixo: 0.6,
  kickTeto: 0.72,
  /** Down-shifts that one stab may make. */
  kickMax: 2,
  /** Seconds without lock-up after a kick-down. */
  solto: 1.2,
  /** Light shift: factors on its duration and on the dip of the turbine torque. */
  trocaLeve: 1.7,
  quedaLeve: 0.6,
};

const novoEstado = (): EstadoCxAuto => ({
  pe: 0,
  lento: 0,
  esporte: 0,
  desde: 9,
  kick: 0,
  pisou: false,
  solto: 0,
  cedo: false,
  dur: 0,
  queda: 1,
  piso: 0,
  modo: "D",
});

const ultima = (s: Sim): boolean => s.gear >= s.gears.length - 1;

/** Shifts a converter box by itself; runs before everything else in a step. */
export function trocaAutomatica(s: Sim, input: EntradaSim, dt: number): void {
  const thr = input.throttle ?? 0;
  if (CX_AUTO.ligado && s.jogador && s.cxModo !== "M" && !s.rolo) {
    s.cxa ??= novoEstado();
    acompanhaPe(s, s.cxa, thr, dt);
  } else s.cxa = null;
  if (s.cxModo === "M" || s.shifting > 0 || !s.launched || input.clutchPressed || s.broke || s.gear < 0) return;
  if (s.cxa) trocaCompleta(s, s.cxa, thr, (input.brake ?? 0) > 0);
  else trocaAutomaticaSimples(s, input);
}

function acompanhaPe(s: Sim, A: EstadoCxAuto, thr: number, dt: number): void {
  A.pe += (thr - A.pe) * Math.min(1, dt / 0.2);
  A.lento += (thr - A.lento) * Math.min(1, dt / 0.9);
  A.desde += dt;
  A.solto = Math.max(0, A.solto - dt);
  A.esporte = thr >= CX_AUTO.fundo ? CX_AUTO.segura : Math.max(0, A.esporte - dt);
  A.modo = A.esporte > 0 ? "S" : "D";
  A.cedo = A.esporte <= 0 && A.pe < 0.5;
  if (s.shifting <= 0) {
    A.dur = 0;
    A.queda = 1;
  }
}

/** The engine sits on its limiter while the wheels already turn fast enough for the next gear. */
function noLimitador(s: Sim, rr: number): boolean {
  const { shift, limiter } = s.t;
  const turbina = s.ww * relMarcha(s) * s.final * RPM_POR_RAD;
  return s.we * RPM_POR_RAD >= limiter - 80 && Math.max(rr / 0.75, turbina / 0.9) >= shift;
}

const sobeCheio = (s: Sim, thr: number, rr: number): boolean =>
  !ultima(s) && thr > 0.3 && (rr >= CX_AUTO.sobe * s.t.shift || noLimitador(s, rr));

const desceCheio = (s: Sim, rr: number): boolean =>
  s.gear > 0 && rr < 0.36 * s.t.shift && s.we * RPM_POR_RAD < 0.5 * s.t.shift;

/** The plain rule of rivals, predictions and the roller. */
export function trocaAutomaticaSimples(s: Sim, input: EntradaSim): void {
  const rr = wheelRpm(s);
  if (sobeCheio(s, input.throttle ?? 0, rr)) shiftUp(s);
  else if (desceCheio(s, rr)) shiftDown(s);
}

/** A stab at the pedal drops up to two gears; true when it acted. */
function kickDown(s: Sim, A: EstadoCxAuto, thr: number, rr: number): boolean {
  const { shift } = s.t;
  const baixo = s.gear > 0 && rr < CX_AUTO.kickAbaixo * shift;
  const pisada = thr >= CX_AUTO.kickPe && thr - A.lento >= CX_AUTO.pisada;
  if (A.kick === 0 && !A.pisou && pisada && baixo && A.desde >= CX_AUTO.entreKick) {
    A.kick = CX_AUTO.kickMax;
    A.pisou = true;
  }
  if (A.kick === 0) return false;
  const cabe =
    baixo && thr >= CX_AUTO.kickPe && (rr * s.gears[s.gear - 1]) / s.gears[s.gear] <= CX_AUTO.kickTeto * shift;
  if (!cabe) {
    A.kick = 0;
    return false;
  }
  if (shiftDown(s)) {
    A.kick--;
    A.desde = 0;
    A.solto = CX_AUTO.solto;
    A.esporte = CX_AUTO.segura;
  }
  return true;
}

function trocaCompleta(s: Sim, A: EstadoCxAuto, thr: number, freia: boolean): void {
  const rr = wheelRpm(s);
  if (A.piso === 0) A.piso = pisoCxAuto(s);
  if (thr < CX_AUTO.kickPe - 0.2) A.pisou = false;

  if (thr >= CX_AUTO.fundo) {
    if (sobeCheio(s, thr, rr)) {
      if (shiftUp(s)) {
        A.kick = 0;
        A.desde = 0;
      }
    } else if (!kickDown(s, A, thr, rr) && desceCheio(s, rr) && shiftDown(s)) A.desde = 0;
    return;
  }
  if (kickDown(s, A, thr, rr) || A.desde < CX_AUTO.entre) return;

  const pu = A.esporte > 0 ? 1 : A.pe;
  if (!ultima(s) && !freia && (rr >= sobeCxAuto(s, s.gear, pu) || (thr > 0.3 && noLimitador(s, rr)))) {
    const leve = 1 - clamp((pu - CX_AUTO.leve) / (CX_AUTO.fundo - CX_AUTO.leve), 0, 1);
    if (shiftUp(s)) dosaTroca(s, A, leve);
    return;
  }
  if (s.gear === 0) return;
  const turbina = s.ww * relMarcha(s) * s.final * RPM_POR_RAD;
  const desceEm =
    ((sobeCxAuto(s, s.gear - 1, Math.min(A.pe, 0.6)) * s.gears[s.gear]) / s.gears[s.gear - 1]) * CX_AUTO.folga;
  if (Math.max(rr, turbina) < desceEm && shiftDown(s)) dosaTroca(s, A, 1);
}

/** The lighter the pedal, the slower and softer the shift. */
function dosaTroca(s: Sim, A: EstadoCxAuto, leve: number): void {
  A.desde = 0;
  A.dur = s.tTroca * (1 + (CX_AUTO.trocaLeve - 1) * leve);
  A.queda = 1 - (1 - CX_AUTO.quedaLeve) * leve;
  s.shifting = A.dur;
  s.trocaDur = A.dur;
}

/** Road-speed rpm at which gear `g` shifts up with the pedal at `pe`. */
export function sobeCxAuto(s: Sim, g: number, pe: number): number {
  if (g >= s.gears.length - 1) return Number.POSITIVE_INFINITY;
  const cheio = CX_AUTO.sobe * s.t.shift;
  const piso = s.cxa?.piso || pisoCxAuto(s);
  const degrau = Math.max(CX_AUTO.degrau, (s.gears[g] / s.gears[g + 1]) * CX_AUTO.margem);
  const leve = Math.min(cheio, piso * degrau);
  return leve + (cheio - leve) * clamp((pe - CX_AUTO.leve) / (CX_AUTO.fundo - CX_AUTO.leve), 0, 1);
}

/** rpm below which a light pedal never leaves the engine after an up-shift. */
export function pisoCxAuto(s: Sim): number {
  const { E: e, t } = s;
  let melhor = 0;
  let pico = 2500;
  for (let rpm = 1200; rpm <= t.shift; rpm += 200) {
    const T = torqueCheio(e, t, rpm);
    if (T > melhor * 1.01) {
      melhor = T;
      pico = rpm;
    }
  }
  const lenta = (s.pisoLenta || 850) + CX_AUTO.pisoLenta;
  return Math.round(clamp(CX_AUTO.pisoTorque * pico, lenta, Math.max(lenta, CX_AUTO.pisoTeto * t.shift)));
}

function torqueCheio(e: E, t: Tune, rpm: number): number {
  try {
    return engineTorque(e, t, rpm, 1, boostTarget(e, t, rpm, 2), null, 2).T;
  } catch {
    return 0;
  }
}

/** Letter of the selector; "" without a converter box. */
export function modoCxAuto(s: Sim): "" | "D" | "S" | "M" {
  if (!s.cx.conv) return "";
  if (s.cxModo === "M") return "M";
  return s.cxa && s.cxa.esporte > 0 ? "S" : "D";
}
