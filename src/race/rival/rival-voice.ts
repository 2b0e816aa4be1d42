import { OPC } from "../../platform";
import { clamp, ganchos, type Race } from "../../core";
import { AC, master, VOZ_MOTOR } from "../../shell";
import { boostTarget, F2S, fase2s, giroLenta, kBoost2s, SEG_ESTALO_ASP, tempo2s, type SomDoMotor } from "../../sim";
import type { BurnRival } from "./rival-burnout";
import { relogioDoRival } from "./rival-clock";
import { linhaDoTraco } from "./rival-trace";

/** What the rival's engine does in one frame, as its voice takes it. */
export interface EstadoSomRival {
  rpm: number;
  /** Load 0..1, boost in bar, speed in m/s. */
  cg: number;
  bo: number;
  v: number;
  /** Ignition cut: 0 none, 1 with pops, 2 silent, 3 crackling. */
  corte: 0 | 1 | 2 | 3;
  /** Its run is over. */
  acabou: boolean;
  /** Phase of the launch limiter while it builds up. */
  fase2s?: 1 | 2 | 3 | 4;
}

interface VozRival {
  n: AudioWorkletNode;
  /** Time of the last update, ms. */
  ultimo: number;
  boAnt: number;
  ligado: boolean;
}

/** null until it is made, false after a failure: it isn't tried again. */
let VOZ_RIVAL: VozRival | null | false = null;
let VIGIA_RIVAL: ReturnType<typeof setInterval> | undefined;

const GANHO_PADRAO = 0.3;
/** ms between two updates; without one for so long the voice falls silent. */
const CADA = 30;
const CALA_DEPOIS = 400;
const VIGIA_CADA = 250;
/** s that the voice outlives the trace. */
const SOBRA = 0.5;
/** Distance over which the rival's engine fades, m, and the least that is left. */
const ALCANCE = 150;
const LONGE = 0.3;

const MUDO = { rpm: 0, cg: 0, bo: 0, v: 0, corte: 0, acabou: false } as const;

/** The smoothed engine speed moves towards `rpm`. */
function suaviza(B: BurnRival, rpm: number, k: number, dt: number): number {
  B.rpmS += (rpm - B.rpmS) * Math.min(1, k * dt);
  return B.rpmS;
}

const modulo2Step = ({ s }: BurnRival): boolean => s.E.modulo >= 2;

function giroDaLargada(B: BurnRival): number {
  const { t } = B.s;
  return (modulo2Step(B) && t.twostep) || t.largada || 3800;
}

const boostEm = ({ s }: BurnRival, rpm: number, marcha: number): number =>
  s.E.turbo ? boostTarget(s.E, s.t, rpm, marcha) : 0;

/** The run, from the trace. */
function correndo(R: Race, B: BurnRival, rt: number, dt: number): EstadoSomRival {
  const { s } = B;
  const tr = R.rival!.tr!;
  if (rt > tr[tr.length - 1][0] + SOBRA) return { ...MUDO, rpm: suaviza(B, 0, 2, dt), acabou: true };
  const linha = tr[linhaDoTraco(tr, rt)];
  const [, x, v] = linha;
  const giro = (g: number): number => ((v / (s.r || 0.3)) * s.gears[g] * s.final * 60) / (2 * Math.PI);
  if (R.rival!.gravado && linha[12] > 0) B.gear = Math.min(linha[12], s.gears.length) - 1;
  else while (B.gear < s.gears.length - 1 && giro(B.gear) > s.t.shift + 80) B.gear++;
  const naMarcha = Math.min(giro(B.gear), s.t.limiter);
  if (x > R.dist + 2) return { ...MUDO, rpm: suaviza(B, Math.max(1100, 0.7 * naMarcha), 3, dt), v };
  const largando = R.rolando ? 0 : Math.max(0, 1 - rt / 0.6);
  const rpm = Math.max(naMarcha, giroDaLargada(B) * largando, 1000);
  B.rpmS = rpm;
  return { ...MUDO, rpm, cg: 1, bo: boostEm(B, rpm, B.gear), v };
}

/** The limiter cuts deeper and faster as it builds up. */
function no2Step(B: BurnRival, giro: number, dt: number): EstadoSomRival {
  const { E } = B.s;
  B.f2s = Math.min(1, B.f2s + dt / tempo2s(E));
  B.seg2s += dt;
  const fase = fase2s(B.f2s);
  const dente = (B.t * [0, 2.2, 5, 11][fase - 1]) % 1;
  const suave = suaviza(B, giro, 5, dt);
  const doTurbo = E.turbo && !E.turbo.mec;
  return {
    ...MUDO,
    rpm: fase === 4 ? suave + (2 * Math.random() - 1) * 80 : suave - F2S.fundo[fase - 1] * dente,
    cg: 1,
    bo: 0.5 * boostEm(B, suave, 0) * kBoost2s(B.f2s),
    corte: doTurbo ? (fase >= 3 ? 1 : fase === 2 ? 3 : 2) : B.seg2s >= SEG_ESTALO_ASP ? 3 : 2,
    fase2s: fase,
  };
}

function noStage(B: BurnRival, dt: number): EstadoSomRival {
  const { s } = B;
  const giro = giroDaLargada(B);
  if (s.t.twostep > 0 && (modulo2Step(B) || s.E.step3)) return no2Step(B, giro, dt);
  const rpm = suaviza(B, giro - 150, 5, dt);
  return { ...MUDO, rpm, cg: 0.55, bo: 0.2 * boostEm(B, rpm, 0) };
}

function naLenta(B: BurnRival, dt: number): EstadoSomRival {
  B.f2s = B.seg2s = B.gear = 0;
  const giro = B.lenta ? giroLenta(B.lenta, B.t) : 920 + 25 * Math.sin(3.1 * B.t);
  return { ...MUDO, rpm: suaviza(B, giro, 3, dt), cg: 0.08 };
}

/** Second gear on a light foot, until its driver steps on it. */
function rolando({ vRola = 0 }: Race, B: BurnRival): EstadoSomRival {
  const { gears, final, r } = B.s;
  B.gear = Math.min(1, gears.length - 1);
  B.rpmS = ((vRola / r) * gears[B.gear] * final * 60) / (2 * Math.PI);
  return { ...MUDO, rpm: B.rpmS, cg: 0.22, v: vRola };
}

export function estadoSomRival(R: Race, B: BurnRival, dt: number): EstadoSomRival {
  if (R.fase === "burnout") {
    const corte = B.noCorte || B.flame > 0.02 ? 1 : 0;
    return { ...MUDO, rpm: B.rpm, cg: B.carga, bo: B.boost, corte, v: B.v };
  }
  const rt = relogioDoRival(R);
  if (rt > 0 && R.rival?.tr?.length) return correndo(R, B, rt, dt);
  if (R.rolando) return rolando(R, B);
  // With dials apart the rival may still wait for its own green while the player is gone.
  const armado = R.treeTimes !== null && (R.fase === "tree" || R.treeTimesRival !== null);
  return armado ? noStage(B, dt) : naLenta(B, dt);
}

/** The rival's voice, made on first use; null while the sound isn't ready. */
function vozRival(): VozRival | null {
  if (VOZ_RIVAL !== null) return VOZ_RIVAL || null;
  if (!AC || !AC.audioWorklet || !master || !ganchos.motorOk?.()) return null;
  try {
    const n = new AudioWorkletNode(AC, "motor-rq", { numberOfInputs: 0, numberOfOutputs: 1, outputChannelCount: [1] });
    const filtro = AC.createBiquadFilter();
    filtro.type = "lowpass";
    filtro.frequency.value = 2600;
    filtro.Q.value = 0.5;
    const ganho = AC.createGain();
    ganho.gain.value = ganchos.GANHO_VOZ_OUTRO ?? GANHO_PADRAO;
    n.connect(filtro).connect(ganho).connect(master);
    VOZ_RIVAL = { n, ultimo: 0, boAnt: 0, ligado: false };
    return VOZ_RIVAL;
  } catch (e) {
    console.warn("[rival] sem o som do carro do rival", e);
    VOZ_RIVAL = false;
    return null;
  }
}

export function silenciaRival(): void {
  clearInterval(VIGIA_RIVAL);
  VIGIA_RIVAL = undefined;
  if (!VOZ_RIVAL || !VOZ_RIVAL.ligado) return;
  VOZ_RIVAL.ligado = false;
  // The next car has no pressure to let off.
  VOZ_RIVAL.boAnt = 0;
  try {
    VOZ_RIVAL.n.port.postMessage({ rpm: 0, vol: 0 });
  } catch {
    // A closed context takes no messages, and makes no sound.
  }
}

/** A race that is left sends no more updates. */
function vigia(): void {
  VIGIA_RIVAL ??= setInterval(() => {
    if (!VOZ_RIVAL || performance.now() - VOZ_RIVAL.ultimo > CALA_DEPOIS) silenciaRival();
  }, VIGIA_CADA);
}

/** How much of the rival's engine reaches the player, 0.3..1. */
export function proximidade(R: Race, B: BurnRival): number {
  const distancia = R.fase === "burnout" ? B.x - R.x0 : R.rival!.x - R.s.x;
  return clamp(1 - Math.abs(distancia) / ALCANCE, LONGE, 1);
}

/** What another car's engine does now, as its voice takes it. */
export interface FalaDoMotor extends Pick<EstadoSomRival, "rpm" | "cg" | "bo" | "v" | "corte"> {
  /** 0..1. */
  volume: number;
  /** How it idles. */
  lenta?: BurnRival["lenta"];
}

/** Speaks for the other car: there is one voice, whoever it is. */
export function falaRival(som: SomDoMotor, e: FalaDoMotor): void {
  const voz = vozRival();
  const agora = performance.now();
  if (!voz || agora - voz.ultimo < CADA) return;
  voz.ultimo = agora;
  const { alivio, ...perfil } = som;
  const L = e.lenta;
  const boost = Math.max(0, e.bo);
  voz.n.port.postMessage({
    ...perfil,
    bravo: L?.embola ?? perfil.bravo,
    caca: L?.caca ?? 0,
    pesa: L?.pesa ?? 0,
    lisa: L?.lisa ?? 0,
    falhaL: L?.falha ?? 0,
    rpm: e.rpm,
    carga: e.cg,
    boost,
    corte: e.corte,
    vol: ((VOZ_MOTOR * OPC.volMotor) / 100) * e.volume,
    wg: 0,
    travado: 0,
    cambio: 0.12,
    vel: Math.abs(e.v),
    leve: 1,
  });
  voz.ligado = true;
  if (alivio && voz.boAnt > 0.35 && boost < 0.12)
    voz.n.port.postMessage({ tipo: "espirro", forca: clamp(voz.boAnt / 1.2 + 0.4, 0.5, 1.4) });
  voz.boAnt = boost;
  vigia();
}

/** One frame of the rival's voice. */
export function somRivalOffline(R: Race, B: BurnRival, dt: number): void {
  const e = R.fase === "lobby" ? MUDO : estadoSomRival(R, B, dt);
  B.corte = e.corte;
  if (R.fase === "lobby" || e.acabou || !B.som || B.leve || !OPC.som) silenciaRival();
  else falaRival(B.som, { ...e, volume: proximidade(R, B), lenta: B.lenta });
}
