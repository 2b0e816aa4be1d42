import { RPM_POR_RAD } from "../units";
import { type Build, clamp, deUmaVez, type Tune } from "../../core";
import { tem2Step } from "../engine";
import { carSim } from "./car-sim";
import { LEN } from "./distances";
import { wheelRpm } from "./gearbox";
import type { EntradaSim, OpcoesCorridaAuto, Sim, TraceRow } from "./record";
import { deveTrocar, semTirarPe, shiftUp } from "./shifting";
import { stepCar } from "./step";
import { acimaDoLimite } from "./wheelie";
import { LIM_PX } from "./wheelie-tables";

const DT = 1 / 600;
/** Steps held on the line, and between two rows of the trace. */
const PASSOS_NA_LINHA = 900;
const PASSOS_POR_LINHA = 10;
/**
 * The player's foot is down for so many steps before his green, with a converter only since the car stands in the stage: a
 * turbo that is slow to fill needs them.
 */
const PASSOS_ATE_O_VERDE = 2400;
const NO_CONVERSOR = 1800;
/**
 * What such a turbo still gains in the last part of the others' steps, as a share and bar: one that is full wavers by less.
 * So does an engine that has reached its limiter; a badly set one is still on the way, and its turbo hasn't begun.
 */
const ENCHE = { parte: 0.02, bar: 0.003 };
/** Steps between two pauses: whole rows of the trace, and of the steps on the line. */
const PASSOS_POR_PARTE = 100;

/** Both halves of a run give the step one kind of record. */
const entrada = (clutchPressed: boolean, trava: boolean, dump: number): Required<EntradaSim> => ({
  throttle: 0.5,
  clutchPressed,
  dump,
  brake: 0,
  trava,
});

const pelaEletronica = ({ E: e }: Sim): boolean => tem2Step(e) || e.step3;

/** Some steps on the line, held by the launch limiter, the transbrake or the driver's foot. */
function seguraNaLinha(s: Sim, input: EntradaSim): void {
  const { t } = s;
  const cortado = pelaEletronica(s);
  for (let i = 0; i < PASSOS_POR_PARTE; i++) {
    const pede = cortado || s.we * RPM_POR_RAD < (t.largada || 3800);
    input.throttle = pede && !(s.cx.conv && !s.cx.trava && s.empurra) ? 1 : 0;
    stepCar(s, DT, input);
  }
}

/** Holds the car until it may go. */
function* esperaNaLinha(s: Sim, assistido: boolean): Generator<void> {
  const input = entrada(true, s.cx.trava, 0.09);
  // An engine that turns free on the driver's foot hardly moves its turbo.
  const carrega = assistido && (pelaEletronica(s) || !!s.cx.conv);
  let ate = PASSOS_NA_LINHA;
  for (let passo = PASSOS_POR_PARTE; passo <= ate; passo += PASSOS_POR_PARTE) {
    const { boost, we } = s;
    seguraNaLinha(s, input);
    const enche = s.boost - boost > Math.max(ENCHE.parte * boost, ENCHE.bar) || s.we - we > ENCHE.parte * we;
    if (carrega && enche && passo === PASSOS_NA_LINHA) ate = s.cx.conv ? NO_CONVERSOR : PASSOS_ATE_O_VERDE;
    yield;
  }
}

/** What the creep of a converter car did on the line does not count. */
function voltaALinha(s: Sim): void {
  s.x = 0;
  s.v = 0;
  s.ww = 0;
  s.empurra = false;
}

function horaDeTrocar(s: Sim, assistido: boolean): boolean {
  if (assistido) return deveTrocar(s);
  if (s.shifting > 0) return false;
  const { shift } = s.t;
  if (wheelRpm(s) > shift) return true;
  return s.locked && s.we * RPM_POR_RAD > shift + 150 && s.slip < 0.35 && s.sinceLaunch > 0.4;
}

/** The front is beyond its limit. The player feels no hair's breadth, and a turbo would lose its boost for it. */
const empinou = (s: Sim, assistido: boolean): boolean =>
  s.emp !== null && s.emp.ang > 0 && (!assistido || acimaDoLimite(s.wheelie));

/** Throttle of the driver that runs a car by itself. */
function pedalAutomatico(s: Sim, opts: OpcoesCorridaAuto): number {
  if (s.x >= s.dist || empinou(s, opts.piloto === "assistido")) return 0;
  let thr = 1;
  if (opts.piloto === "assistido") thr = s.shifting > 0 && !semTirarPe(s) ? 0 : 1;
  else if (opts.feather) thr = clamp(1.25 - 0.8 * s.slip, 0.55, 1);
  if (opts.seguraFrente && !s.barra && s.wheelie > 8) thr *= clamp((LIM_PX - 0.6 - s.wheelie) / 3, 0, 1);
  return thr;
}

const casas2 = (v: number): number => Math.round(v * 100) / 100;

/** The row of a trace that a run is at. */
export const traceRow = (s: Sim): TraceRow => [
  s.time,
  s.x,
  s.v,
  s.ww,
  s.wheelAng,
  s.smoke,
  s.pitch,
  s.frontAng,
  s.wheelie,
  casas2(s.zF),
  casas2(s.zR),
  s.chute,
  s.gear + 1,
];

/** The record after a run, and its trace. */
export interface Passada {
  s: Sim;
  tr: TraceRow[];
}

/** `autoRun` with a pause every few milliseconds, for who works a run out while the game goes on. */
export function* autoRunEmPartes(
  id: string,
  b: Build,
  t: Tune,
  opts: OpcoesCorridaAuto = {},
): Generator<void, Passada> {
  // Who asks in a press begins after it.
  yield;
  const s = carSim(id, b, t, opts);
  s.autoChute = true;
  s.dist = opts.dist || LEN;
  yield* esperaNaLinha(s, opts.piloto === "assistido");
  if (s.cx.conv) voltaALinha(s);

  s.launched = true;
  const ate = opts.ate ?? s.dist + 30;
  const prazo = s.dist > LEN ? 45 : 30;
  const input = entrada(false, false, opts.piloto === "assistido" ? 0.09 : 0.16);
  const tr: TraceRow[] = [];
  while (s.x < ate && s.time < prazo) {
    corre(s, opts, input, tr, ate, prazo);
    yield;
  }
  return { s, tr };
}

/** Drives a car down the strip with no one at the controls. */
export const autoRun = (id: string, b: Build, t: Tune, opts?: OpcoesCorridaAuto): Passada =>
  deUmaVez(autoRunEmPartes(id, b, t, opts));

/** Some steps of the run, with a row of the trace every tenth from the first on. */
function corre(s: Sim, opts: OpcoesCorridaAuto, input: EntradaSim, tr: TraceRow[], ate: number, prazo: number): void {
  const assistido = opts.piloto === "assistido";
  for (let passo = 0; passo < PASSOS_POR_PARTE && s.x < ate && s.time < prazo; passo++) {
    if (s.x < s.dist && horaDeTrocar(s, assistido)) shiftUp(s);
    input.throttle = pedalAutomatico(s, opts);
    stepCar(s, DT, input);
    opts.amostra?.(s, DT);
    s.time += DT;
    if (passo % PASSOS_POR_LINHA === 0) tr.push(traceRow(s));
  }
}
