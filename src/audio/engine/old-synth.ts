/*
 * Synthesises a running engine from oscillators and filtered noise, whose nodes live in the shared
 * `A`. One call builds the graph with its output levels at 0; from then on each frame's values go
 * to one function for pitch and tone and to another for loudness. Those two return while `A.sat`
 * is unset, so they may be called before the graph exists. The oscillators run on once started:
 * silence comes from levels that glide to 0.
 */
import { clamp } from "../../core";
import { OPC } from "../../platform";
import { A, AC, filtro, fonteRuido, ganho, master } from "../../shell";
import type { MotorOuvido } from "../graph/engine-heard";
import { desliza } from "../graph/levels";

declare module "../../shell/sound" {
  interface NosDeAudio {
    // ── the older engine sound: firing pulses and crank, lope, saturation, exhaust ──
    pulso?: OscillatorNode;
    vira?: OscillatorNode;
    lope?: OscillatorNode;
    lopeG?: GainNode;
    motorG?: GainNode;
    sat?: WaveShaperNode;
    satK?: number;
    lp?: BiquadFilterNode;
    escG?: GainNode;
    // ── rumble, intake, whistle and air of the turbo ──
    ronco?: GainNode;
    roncoG?: GainNode;
    adm?: BiquadFilterNode;
    admG?: GainNode;
    t1?: OscillatorNode;
    t2?: OscillatorNode;
    tG?: GainNode;
    tAr?: BiquadFilterNode;
    tArG?: GainNode;
  }
}

const HARMONICOS = 39;

/**
 * Harmonics fall off as n^-0.75, the even ones weakened to 0.7 of that: the second gets 0.59 * 0.7
 * = 0.42. The phase of 1.3 rad per harmonic only shifts the pulse in time. Index 0, the constant
 * part, stays 0.
 */
function ondaDoPulso(): PeriodicWave {
  const real = new Float32Array(HARMONICOS + 1);
  const imag = new Float32Array(HARMONICOS + 1);
  for (let n = 1; n <= HARMONICOS; n++) {
    const a = n ** -0.75 * (n % 2 ? 1 : 0.7);
    real[n] = a * Math.cos(1.3 * n);
    imag[n] = a * Math.sin(1.3 * n);
  }
  return AC!.createPeriodicWave(real, imag);
}

/**
 * Dividing by tanh(k) keeps the ends near -1 and 1 for any drive, so a larger `k` lifts the quiet
 * parts, not the peak. `k` must not be 0, which would give 0 / 0.
 */
const satCurva = (k: number): Float32Array<ArrayBuffer> =>
  Float32Array.from({ length: 1024 }, (_, i) => Math.tanh(k * (i / 512 - 1)) / Math.tanh(k));

function oscilador(tipo: OscillatorType = "sine"): OscillatorNode {
  const o = AC!.createOscillator();
  o.type = tipo;
  o.start();
  return o;
}

function montaEscape(saida: AudioNode): void {
  A.pulso = oscilador();
  A.pulso.setPeriodicWave(ondaDoPulso());
  A.vira = oscilador("triangle");
  A.lope = oscilador();
  A.lopeG = ganho(0);
  A.motorG = ganho(1);
  // A signal connected to a gain adds to its set value, so the lope swings the engine's level
  // around 1.
  A.lope.connect(A.lopeG).connect(A.motorG.gain);
  A.satK = 2;
  A.sat = AC!.createWaveShaper();
  A.sat.curve = satCurva(A.satK);
  A.lp = filtro("lowpass", 1200, 0.9);
  A.escG = ganho(0);
  A.pulso.connect(A.motorG);
  A.vira.connect(ganho(0.45)).connect(A.motorG);
  A.motorG.connect(A.sat).connect(A.lp).connect(A.escG).connect(saida);
  A.ronco = ganho(0);
  A.roncoG = ganho(0);
  // With a gain of 0 of its own, the noise passes only as the pulse wave opens it, and so rumbles
  // in step with the firing.
  A.pulso.connect(A.ronco.gain);
  fonteRuido()
    .connect(filtro("bandpass", 180, 1.2))
    .connect(A.ronco)
    .connect(A.roncoG)
    .connect(saida);
}

/** The engine out of plain oscillators, for a device that can't run its voice. Built once. */
export function motorAntigo(): void {
  if (!AC || !master || A.pulso) return;
  montaEscape(master);
  A.adm = filtro("bandpass", 700, 1.4);
  A.admG = ganho(0);
  fonteRuido().connect(A.adm).connect(A.admG).connect(master);
  A.t1 = oscilador();
  A.t2 = oscilador();
  A.tG = ganho(0);
  A.t1.connect(A.tG);
  A.t2.connect(ganho(0.4)).connect(A.tG);
  A.tG.connect(master);
  A.tAr = filtro("bandpass", 5000, 3);
  A.tArG = ganho(0);
  fonteRuido().connect(A.tAr).connect(A.tArG).connect(master);
}

const volMotor = (): number => OPC.volMotor / 100;

/** Pitch and tone of a frame. */
export function tomAntigo({ rpm, carga, boost, bravo, som }: MotorOuvido): void {
  if (!A.sat) return;
  // A four-stroke cylinder fires every second turn: 4 cylinders at 3000 rpm give 50 * 4 / 2 = 100
  // Hz.
  desliza(A.pulso?.frequency, Math.max(20, ((rpm / 60) * som.cil) / 2), 0.015);
  desliza(A.vira?.frequency, Math.max(10, rpm / 60), 0.015);
  desliza(A.lope?.frequency, Math.max(2, rpm / 120), 0.02);
  // The lope is full up to 900 rpm and gone from 3400.
  desliza(A.lopeG?.gain, bravo * clamp(1 - (rpm - 900) / 2500, 0, 1) * 0.9, 0.05);
  desliza(A.lp?.frequency, 500 + 0.22 * rpm + 1600 * carga, 0.03);
  // Steps of 0.05 spare a new curve of 1024 points for each tiny change: load 0.5 and boost 0.33
  // give 3.33, taken as 3.35.
  const k = Math.round((1.5 + 3 * carga + boost) * 20) / 20;
  if (k === A.satK) return;
  A.satK = k;
  A.sat.curve = satCurva(k);
}

/** Levels of a frame; `ligado`: the engine is heard. */
export function nivelAntigo({ rpm, carga, boost, som }: MotorOuvido, ligado: boolean): void {
  if (!A.sat) return;
  const vm = ligado ? volMotor() : 0;
  const turbo = som.turbo ? vm : 0;
  desliza(A.escG?.gain, (0.05 + 0.09 * carga) * vm, 0.04);
  desliza(A.roncoG?.gain, (0.04 + 0.05 * carga) * vm, 0.04);
  desliza(A.adm?.frequency, 400 + 0.18 * rpm, 0.05);
  desliza(A.admG?.gain, carga * Math.min(1, rpm / 6000) * (som.turbo ? 0.02 : 0.05) * vm, 0.05);
  const apito = 900 + 3800 * boost + 0.15 * rpm;
  desliza(A.t1?.frequency, apito, 0.06);
  // Slightly more than an octave above the first tone, so the two don't fuse into one.
  desliza(A.t2?.frequency, 2.02 * apito, 0.06);
  desliza(A.tG?.gain, clamp(boost + 0.1 * carga, 0, 2.5) * 0.012 * turbo, 0.06);
  desliza(A.tArG?.gain, clamp(boost, 0, 2.5) * 0.018 * carga * turbo, 0.06);
}
