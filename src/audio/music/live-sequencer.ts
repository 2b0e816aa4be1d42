/*
 * Plays an endless tune by booking oscillators and noise bursts on the sound clock a little ahead
 * of time. Each frame `musAntigoTick` plans the steps that fall due, and `toca` turns the running
 * step count into drums, bass, chords and melody. All of them meet in one compressor before
 * `MUS.bus`, so the bus must exist before the first tick. The position lives in `seq` and outlasts
 * a silence.
 */
import { AC } from "../../shell";
import { MUS } from "./music-state";
import { midiHz, pele, ruidoDeBateria } from "./notes";

const MUS_BPM = 100;
/**
 * A step is a sixteenth: 60 / 100 / 4 = 0.15 s, so a bar of 16 steps lasts 2.4 s.
 */
const MUS_SEMI = 60 / MUS_BPM / 4;
const MUS_ACORDES = [
  [57, 60, 64],
  [53, 57, 60],
  [48, 52, 55],
  [55, 59, 62],
];
/**
 * One for each chord, an octave below its lowest note.
 */
const MUS_BAIXO = [45, 41, 36, 43];
const MUS_PENTA = [69, 72, 74, 76, 79, 81, 84];
/** Steps are planned so far ahead, s. */
const ADIANTE = 0.25;

interface Sequencia {
  ctx: AudioContext;
  entrada: GainNode;
  ruido: AudioBuffer;
  /** Time of the next step; null after silence. */
  prox: number | null;
  passo: number;
  parte: number;
}

let seq: Sequencia | null = null;

function comeca(ctx: AudioContext): Sequencia {
  const entrada = ctx.createGain();
  const junta = ctx.createDynamicsCompressor();
  junta.threshold.value = -18;
  junta.ratio.value = 3;
  entrada.connect(junta).connect(MUS.bus!);
  return { ctx, entrada, ruido: ruidoDeBateria(ctx), prox: null, passo: 0, parte: 0 };
}

function nota(
  s: Sequencia,
  onda: OscillatorType,
  hz: number,
  t: number,
  dura: number,
  pico: number,
  corte = 2400,
): void {
  const { ctx } = s;
  const som = ctx.createOscillator();
  som.type = onda;
  som.frequency.value = hz;
  const f = ctx.createBiquadFilter();
  f.frequency.value = corte;
  const g = ctx.createGain();
  // An exponential ramp can't touch zero, so it starts and ends at 0.0001.
  g.gain.setValueAtTime(0.0001, t);
  g.gain.exponentialRampToValueAtTime(pico, t + 0.012);
  g.gain.exponentialRampToValueAtTime(0.0001, t + dura);
  som.connect(f).connect(g).connect(s.entrada);
  som.start(t);
  som.stop(t + dura + 0.05);
}

function golpe(s: Sequencia, t: number, dura: number, pico: number, filtro: BiquadFilterType, hz: number): void {
  const { ctx } = s;
  const som = ctx.createBufferSource();
  som.buffer = s.ruido;
  const f = ctx.createBiquadFilter();
  f.type = filtro;
  f.frequency.value = hz;
  const g = ctx.createGain();
  g.gain.setValueAtTime(pico, t);
  g.gain.exponentialRampToValueAtTime(0.0001, t + dura);
  som.connect(f).connect(g).connect(s.entrada);
  // A random start in the first half of the noise makes hits differ and still leaves enough of its
  // one second for the longest.
  som.start(t, 0.5 * Math.random(), dura + 0.05);
}

function bateria(s: Sequencia, k: number, t: number): void {
  if (k === 0 || k === 10 || (k === 7 && s.parte >= 2))
    pele(s.ctx, s.entrada, t, {
      de: 140,
      ate: 45,
      cai: 0.12,
      dura: 0.32,
      nivel: (g) => {
        g.setValueAtTime(0.55, t);
        g.exponentialRampToValueAtTime(0.0001, t + 0.3);
      },
    });
  if (k === 4 || k === 12) {
    golpe(s, t, 0.16, 0.22, "bandpass", 1200);
    nota(s, "triangle", 190, t, 0.08, 0.08, 900);
  }
  if (s.parte >= 1 && k % 2 === 0) golpe(s, t, k % 4 === 2 ? 0.09 : 0.04, k % 4 === 2 ? 0.07 : 0.045, "highpass", 7000);
}

function melodia(s: Sequencia, k: number, a: number, t: number): void {
  if (s.parte % 2 && k % 2) nota(s, "square", midiHz(MUS_PENTA[(3 * k + 2 * a) % 7]), t, 1.4 * MUS_SEMI, 0.028, 2600);
  if (s.parte === 2 && [0, 3, 6, 8, 11, 14].includes(k)) {
    // Uses the lower five notes, an octave down in the first half of the bar: `a` = 1, `k` = 3
    // gives 79 - 12 = 67.
    const alta = MUS_PENTA[(a + k) % 5] - (k <= 7 ? 12 : 0);
    nota(s, "square", midiHz(alta), t, 2.6 * MUS_SEMI, 0.03, 2200);
  }
}

function toca(s: Sequencia, t: number): void {
  // A part lasts 8 bars. Step 0 counts too, so the first part heard is 1 and the sparse part 0
  // comes last.
  if (s.passo % 128 === 0) s.parte = (s.parte + 1) % 4;
  const k = s.passo % 16;
  const a = Math.floor(s.passo / 16) % 4;
  bateria(s, k, t);
  if ([0, 3, 6, 10, 14].includes(k))
    nota(s, "sawtooth", midiHz(MUS_BAIXO[a] + (k === 14 ? 12 : 0)), t, 2.2 * MUS_SEMI, 0.16, 520);
  if (k === 0 || k === 8)
    for (const n of MUS_ACORDES[a]) {
      nota(s, "triangle", midiHz(n), t, 7.5 * MUS_SEMI, 0.035, 1600);
      // Slightly sharp, so that it beats against the triangle.
      nota(s, "sawtooth", 1.004 * midiHz(n), t, 7.5 * MUS_SEMI, 0.012, 1100);
    }
  melodia(s, k, a, t);
}

/** Music out of single notes, for a device that can't render a loop ahead. */
export function musAntigoTick(nivel: number): void {
  const ctx = AC!;
  seq ??= comeca(ctx);
  if (nivel <= 0) {
    seq.prox = null;
    return;
  }
  const agora = ctx.currentTime;
  // After silence or a long gap between frames the missed steps aren't made up, which would sound
  // them all at once; the tune resumes at the same step.
  if (seq.prox === null || seq.prox < agora) seq.prox = agora + 0.05;
  for (; seq.prox < agora + ADIANTE; seq.prox += MUS_SEMI, seq.passo++) toca(seq, seq.prox);
}
