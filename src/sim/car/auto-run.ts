import { type Build, clamp, type Tune } from "../../core";
import { carSim } from "./car-sim";
import { LEN } from "./distances";
import { wheelRpm } from "./gearbox";
import type { EntradaSim, OpcoesCorridaAuto, Sim, TraceRow } from "./record";
import { deveTrocar, semTirarPe, shiftUp } from "./shifting";
import { stepCar } from "./step";
import { LIM_PX } from "./wheelie-tables";

const DT = 1 / 600;
/** Steps held on the line, and between two rows of the trace. */
const PASSOS_NA_LINHA = 900;
const PASSOS_POR_LINHA = 10;

const RPM_POR_RAD = 60 / (2 * Math.PI);

/** Holds the car on its launch limiter, its transbrake or the driver's foot. */
function seguraNaLinha(s: Sim): void {
  const { t, E: e } = s;
  const pelaEletronica = e.ecu === "m2" || e.ecu === "m3" || !!e.diesel?.twostep || e.step3;
  const naTrava = s.cx.trava;
  const input: EntradaSim = { throttle: 0, clutchPressed: true, trava: naTrava };
  for (let i = 0; i < PASSOS_NA_LINHA; i++) {
    const pede = pelaEletronica || s.we * RPM_POR_RAD < (t.largada || 3800);
    input.throttle = pede && !(s.cx.conv && !naTrava && s.empurra) ? 1 : 0;
    stepCar(s, DT, input);
  }
  if (!s.cx.conv) return;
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

/** Throttle of the driver that runs a car by itself. */
function pedalAutomatico(s: Sim, opts: OpcoesCorridaAuto): number {
  if (s.x >= s.dist || (s.emp !== null && s.emp.ang > 0)) return 0;
  let thr = 1;
  if (opts.piloto === "assistido") thr = s.shifting > 0 && !semTirarPe(s) ? 0 : 1;
  else if (opts.feather) thr = clamp(1.25 - 0.8 * s.slip, 0.55, 1);
  if (opts.seguraFrente && !s.barra && s.wheelie > 8) thr *= clamp((LIM_PX - 0.6 - s.wheelie) / 3, 0, 1);
  return thr;
}

const casas2 = (v: number): number => Math.round(v * 100) / 100;

const linhaDoTraco = (s: Sim): TraceRow => [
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

/** Drives a car down the strip with no one at the controls. */
export function autoRun(id: string, b: Build, t: Tune, opts: OpcoesCorridaAuto = {}): { s: Sim; tr: TraceRow[] } {
  const s = carSim(id, b, t, opts);
  s.autoChute = true;
  s.dist = opts.dist || LEN;
  seguraNaLinha(s);

  s.launched = true;
  const ate = opts.ate ?? s.dist + 30;
  const prazo = s.dist > LEN ? 45 : 30;
  const assistido = opts.piloto === "assistido";
  const input: EntradaSim = { throttle: 1, clutchPressed: false, dump: assistido ? 0.09 : 0.16 };
  const tr: TraceRow[] = [];
  for (let passo = 0; s.x < ate && s.time < prazo; passo++) {
    passoSozinho(s, opts, input, assistido);
    if (passo % PASSOS_POR_LINHA === 0) tr.push(linhaDoTraco(s));
  }
  return { s, tr };
}

function passoSozinho(s: Sim, opts: OpcoesCorridaAuto, input: EntradaSim, assistido: boolean): void {
  if (s.x < s.dist && horaDeTrocar(s, assistido)) shiftUp(s);
  input.throttle = pedalAutomatico(s, opts);
  stepCar(s, DT, input);
  opts.amostra?.(s, DT);
  s.time += DT;
}
