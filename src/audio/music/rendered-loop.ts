/*
 * Renders eight bars of synthesized music into a buffer that can then loop like a decoded file.
 * `musPrepararReserva` has every bar book its notes on one `Banda` at absolute times, and only
 * then starts the rendering. `Banda` holds the mix: a compressor for everything and an echo for
 * the notes that ask for it. The result lands in `MUS.reserva`; a failure sets `MUS.antigo`
 * instead, and the live sequencer takes over.
 */
import { AC } from "../../shell";
import { MUS } from "./music-state";
import { midiHz, pele, ruidoDeBateria } from "./notes";

const BPM = 112;
/**
 * 60 / 112 / 4 = 0.134 s, which makes a bar 2.14 s and the eight bars 17.14 s.
 */
const PASSO = 60 / BPM / 4;
const COMPASSO = 16 * PASSO;
const COMPASSOS = 8;

const ACORDES = [
  [57, 60, 64, 71],
  [53, 57, 60, 64],
  [50, 53, 57, 60],
  [52, 56, 59, 62],
];
const BAIXOS = [33, 29, 26, 28];
/**
 * By number of the chord: the first two bars of every four have no melody.
 */
const MELODIA: Readonly<Record<number, readonly number[] | undefined>> = { 2: [79, 76, 74], 3: [72, 71, 68] };
const PASSOS_MELODIA = [0, 6, 10];
const ARPEJO = [0, 1, 2, 3, 2, 1, 2, 3];

interface Nota {
  onda: OscillatorType;
  hz: number;
  t: number;
  dura: number;
  pico: number;
  corte: number;
  /** Cents. */
  desafina?: number;
  eco?: boolean;
}

/** The band that plays the loop. */
class Banda {
  private readonly ctx: OfflineAudioContext;
  private readonly soma: GainNode;
  private readonly eco: DelayNode;
  private readonly ruido: AudioBuffer;

  constructor(ctx: OfflineAudioContext) {
    // Must come first, since `ganho` and `filtro` read it.
    this.ctx = ctx;
    this.ruido = ruidoDeBateria(ctx);
    this.soma = this.ganho(0.9);
    const junta = ctx.createDynamicsCompressor();
    junta.threshold.value = -16;
    junta.ratio.value = 4;
    junta.attack.value = 0.005;
    junta.release.value = 0.15;
    this.soma.connect(junta).connect(ctx.destination);
    this.eco = ctx.createDelay(1);
    this.eco.delayTime.value = 3 * PASSO;
    const surdo = this.filtro("lowpass", 3000);
    this.eco.connect(surdo);
    // The echo feeds itself: each repeat comes three steps later, duller and at 0.38 of the one
    // before. A gain of 1 or more here would keep it from dying away.
    surdo.connect(this.ganho(0.38)).connect(this.eco);
    surdo.connect(this.ganho(0.35)).connect(this.soma);
  }

  private ganho(v: number): GainNode {
    const g = this.ctx.createGain();
    g.gain.value = v;
    return g;
  }

  private filtro(tipo: BiquadFilterType, hz: number, q = 1): BiquadFilterNode {
    const f = this.ctx.createBiquadFilter();
    f.type = tipo;
    f.frequency.value = hz;
    f.Q.value = q;
    return f;
  }

  nota({ onda, hz, t, dura, pico, corte, desafina = 0, eco }: Nota): void {
    const som = this.ctx.createOscillator();
    som.type = onda;
    som.frequency.value = hz;
    som.detune.value = desafina;
    const f = this.filtro("lowpass", corte);
    // The filter opens wide and closes during the note, which gives it a plucked beginning: the
    // bass falls from 800 to 320 Hz.
    f.frequency.setValueAtTime(2.5 * corte, t);
    f.frequency.exponentialRampToValueAtTime(corte, t + Math.min(0.3, dura));
    const g = this.ganho(0);
    g.gain.setValueAtTime(0.0001, t);
    g.gain.exponentialRampToValueAtTime(pico, t + 0.006);
    g.gain.exponentialRampToValueAtTime(0.0001, t + dura);
    som.connect(f).connect(g).connect(this.soma);
    if (eco) g.connect(this.eco);
    som.start(t);
    som.stop(t + dura + 0.05);
  }

  /** `n`: index of the step, from which each hit gets its own noise. */
  golpe(n: number, t: number, dura: number, pico: number, filtro: BiquadFilterType, hz: number, q?: number): void {
    const som = this.ctx.createBufferSource();
    som.buffer = this.ruido;
    const g = this.ganho(0);
    g.gain.setValueAtTime(0.0001, t);
    g.gain.exponentialRampToValueAtTime(pico, t + 0.001);
    g.gain.exponentialRampToValueAtTime(0.0001, t + dura);
    som
      .connect(this.filtro(filtro, hz, q))
      .connect(g)
      .connect(this.soma);
    // The offset depends on the step alone and stays below 0.5 s: step 40 gives 0.548, folded to
    // 0.048. Steps 64 apart sound the same stretch, so bars 5 to 8 repeat the noise of bars 1 to
    // 4.
    som.start(t, ((n % 64) * 0.0137) % 0.5, dura + 0.05);
  }

  bumbo(t: number): void {
    pele(this.ctx, this.soma, t, {
      de: 150,
      ate: 48,
      cai: 0.1,
      dura: 0.35,
      nivel: (g) => {
        g.setValueAtTime(0.0001, t);
        g.exponentialRampToValueAtTime(0.9, t + 0.002);
        g.exponentialRampToValueAtTime(0.0001, t + 0.32);
      },
    });
  }
}

function bateria(banda: Banda, n: number, t: number): void {
  const k = n % 16;
  if (k % 4 === 0) banda.bumbo(t);
  if (k === 4 || k === 12) {
    banda.golpe(n, t, 0.22, 0.4, "bandpass", 1800, 0.8);
    banda.nota({ onda: "triangle", hz: 190, t, dura: 0.1, pico: 0.25, corte: 900 });
  }
  if (k % 2 === 0) banda.golpe(n, t, k % 4 === 2 ? 0.07 : 0.035, k % 4 === 2 ? 0.1 : 0.05, "highpass", 8000);
}

function passo(banda: Banda, n: number, acorde: readonly number[], baixo: number): void {
  const k = n % 16;
  const t = n * PASSO;
  bateria(banda, n, t);
  if (k % 2) {
    // Odd steps 1, 3, 5 to 15 become places 0 to 7 of the arpeggio, an octave above the chord.
    // Step 7 takes place 3, for the first chord 71 + 12 = 83.
    const hz = midiHz(acorde[ARPEJO[(k >> 1) % 8]] + 12);
    banda.nota({ onda: "square", hz, t, dura: 0.9 * PASSO, pico: 0.045, corte: 1800, eco: true });
    return;
  }
  const noBumbo = k % 4 === 0;
  const hz = midiHz(baixo + (k % 8 === 6 ? 12 : 0));
  // On a beat the bass comes 30 ms late and softer, so that the attack of the kick is heard first.
  const quando = t + (noBumbo ? 0.03 : 0);
  banda.nota({ onda: "sawtooth", hz, t: quando, dura: 1.6 * PASSO, pico: noBumbo ? 0.2 : 0.28, corte: 320 });
}

function compasso(banda: Banda, c: number): void {
  const a = c % 4;
  const t = c * COMPASSO;
  for (let k = 0; k < 16; k++) passo(banda, c * 16 + k, ACORDES[a], BAIXOS[a]);
  for (const hz of ACORDES[a].map(midiHz))
    for (const desafina of [-8, 8])
      banda.nota({ onda: "sawtooth", hz, t, dura: 0.98 * COMPASSO, pico: 0.026, corte: 1400, desafina, eco: true });
  MELODIA[a]?.forEach((nota, i) => {
    const quando = t + PASSOS_MELODIA[i] * PASSO;
    banda.nota({ onda: "triangle", hz: midiHz(nota), t: quando, dura: 4 * PASSO, pico: 0.12, corte: 3000, eco: true });
  });
}

/** Renders the loop that plays in place of files that failed. The first four bars are its introduction. */
export async function musPrepararReserva(): Promise<void> {
  // Set before anything is awaited: the player asks again on later frames and would otherwise
  // start a second rendering.
  MUS.reserva = "fazendo";
  try {
    const taxa = AC!.sampleRate;
    // The extra second leaves room for notes and echoes that ring past the last bar.
    const ctx = new OfflineAudioContext(2, Math.ceil((COMPASSOS * COMPASSO + 1) * taxa), taxa);
    const banda = new Banda(ctx);
    for (let c = 0; c < COMPASSOS; c++) compasso(banda, c);
    const buf = await ctx.startRendering();
    // Bars 5 to 8 book the same notes as 1 to 4, but with the echoes of the bars before them
    // already sounding. Looping only this half, from 8.57 to 17.14 s, lets its end run into its
    // beginning.
    MUS.reserva = { arq: "", buf, ini: 4 * COMPASSO, fim: COMPASSOS * COMPASSO };
  } catch {
    // `MUS.reserva` stays at "fazendo", so the rendering isn't tried again.
    MUS.antigo = true;
  }
}
