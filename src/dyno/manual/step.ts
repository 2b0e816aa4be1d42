import { corteSomDe, type EntradaSim, RPM_POR_RAD, type Sim, stepCar } from "../../sim";
import { clamp } from "../../core";
import { keys, passoQuebra, tpsPedido } from "../../race";
import { dyno } from "../live-state";
import { dinoQuebrou } from "./breakdown";
import { dinoFala, previsaoDino } from "./operator";
import { DINO_HZ, PASSOS_HZ, ROLO } from "./roller";
import { type DinoMan, dinoMan, gira } from "./run-record";
import { amostraDino } from "./samples";
import { sensoresDino } from "./sensors";
import { fechaTrechoAberto } from "./stretch";

const PASSO = 1 / PASSOS_HZ;
/** Steps of one frame at most. */
const PASSOS_MAX = 40;
/** Idle that the engine is kept at without the foot, rpm. */
const LENTA = 1050;
/** A customer's car is switched off above this risk, and goes on from that one; the own car is warned of. */
const RISCO_CLIENTE = 85;
const RISCO_DEPOIS = 40;
const RISCO_AVISA = 62;
/** The roller stands below this, m/s. */
const PARADO = 0.5;

/** Switches a customer's car off before it takes harm. */
export function cortaClienteDino(D: DinoMan): void {
  const { s } = D;
  s.broke = null;
  s.quebrouCx = false;
  s.risk = RISCO_DEPOIS;
  s.riscoCx = Math.min(s.riscoCx, RISCO_DEPOIS);
  D.ligado = false;
  D.marcha = 0;
  fechaTrechoAberto(D);
  dinoFala("cliente");
}

/** The clutch, or the transbrake of an automatic; automatics without one have nothing to hold. */
function seguraEmbreagem(D: DinoMan): boolean {
  const { s } = D;
  const segura = D.marcha > 0 && (keys.clutch || D.embToque) && (!s.cx.conv || s.cx.trava);
  if (segura && !D.segurava && s.v < PARADO) {
    s.launched = false;
    s.sinceLaunch = 0;
  } else if (!segura && D.segurava && !s.launched) {
    s.launched = true;
    s.sinceLaunch = 0;
    D.dump = 0.09;
  }
  D.segurava = segura;
  return segura;
}

/** The engine is off and the roller runs out. */
function passoDesligado(s: Sim, freio: number): void {
  const { atrito, k2, m } = ROLO;
  const F = atrito + k2 * s.v * s.v + (s.v > 0.05 ? freio * ROLO.freio : 0) + 40;
  s.we = 0;
  s.boost = Math.max(0, s.boost - 2 * PASSO);
  s.cargaMotor = 0;
  s.v = Math.max(0, s.v - (F / m) * PASSO);
  s.ww = s.v / s.r;
}

const entrada: EntradaSim = {};

/** One step of the running engine; false when it ended the frame. */
function passoLigado(D: DinoMan, embreagem: boolean, freio: number): boolean {
  const { s } = D;
  if (D.cliente && s.risk > RISCO_CLIENTE) {
    cortaClienteDino(D);
    return false;
  }
  const sozinho = s.broke ? 0 : clamp((LENTA - s.we * RPM_POR_RAD) / 350, 0, 0.16);
  entrada.throttle = Math.max(D.tps, sozinho);
  entrada.clutchPressed = D.marcha === 0 || embreagem;
  entrada.dump = D.dump;
  entrada.brake = freio;
  entrada.trava = embreagem;
  stepCar(s, PASSO, entrada);
  s.time += PASSO;
  if (!s.broke || D.quebrou) return true;
  if (D.cliente) cortaClienteDino(D);
  else dinoQuebrou(D);
  return false;
}

/** What sound, room and live bay see of the driven car. */
function publica(D: DinoMan): void {
  const { s, tps } = D;
  const vivo = gira(D);
  dyno.rpm = vivo ? s.we * RPM_POR_RAD : 0;
  dyno.carga = vivo ? clamp(s.cargaMotor, 0.05, 1) : 0;
  dyno.boost = Math.max(0, s.boost);
  dyno.bov = vivo && s.bov > 0 ? 1 : 0;
  dyno.corte = vivo ? corteSomDe(s) : 0;
  dyno.lim = D.t.limiter;
  dyno.fase = null;
  if (vivo && tps > 0.5 && D.marcha > 0 && s.v > 1) dyno.fase = "puxando";
  else if (vivo && tps < 0.05 && s.v > 3) dyno.fase = "alivio";
  if (s.v > 0.2) dyno.giro += D.perDyno * (0.18 + 0.2 * Math.min(1, s.v / 45));
}

/** Advances the car on the roller by the time of a frame, s. */
export function passoDino(dtF: number): void {
  const D = dinoMan;
  if (!D) return;
  const { s } = D;
  const pedido = tpsPedido();
  D.tps = gira(D) && Number.isFinite(pedido) ? clamp(pedido, 0, 1) : 0;
  const embreagem = seguraEmbreagem(D);
  const freio = keys.brake || D.freioToque ? 1 : 0;
  const n = clamp(Math.round(dtF * PASSOS_HZ), 1, PASSOS_MAX);
  for (let i = 0; i < n; i++) {
    if (!D.ligado) passoDesligado(s, freio);
    else if (!passoLigado(D, embreagem, freio)) break;
    D.tempo += PASSO;
    D.acAm += PASSO;
    if (D.acAm < 1 / DINO_HZ) continue;
    D.acAm -= 1 / DINO_HZ;
    sensoresDino(D, 1 / DINO_HZ);
    amostraDino(D);
  }
  if (D.ligado && D.cliente && s.risk > RISCO_CLIENTE) cortaClienteDino(D);
  else if (gira(D) && !D.cliente && s.risk > RISCO_AVISA) dinoFala("risco");
  publica(D);
  if (D.quebra) {
    passoQuebra(D.quebra, dtF);
    D.quebra.tremor = Math.max(0, D.quebra.tremor - 0.6 * dtF);
  }
  if (D.prevEm && performance.now() > D.prevEm) {
    D.prevEm = 0;
    previsaoDino();
  }
}
