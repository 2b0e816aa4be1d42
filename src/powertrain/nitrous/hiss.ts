import { AC, filtro, fonteRuido, ganho, master, ruido, saidaAudio } from "../../shell";

/** The two gains of the hiss, once it was heard. */
const SOM_NITRO: { g?: GainNode; ronco?: GainNode } = {};

/** Level and time constant (s) of the hiss and of the rumble under it. */
const CHIADO = [0.05, 0.04] as const;
const RONCO = [0.09, 0.06] as const;
/** Without a new word for so long the race is over or paused: silence, s. */
const CALA = 0.25;

function camada(tipo: BiquadFilterType, f: number, q: number): GainNode {
  const saida = ganho(0);
  fonteRuido()
    .connect(filtro(tipo, f, q))
    .connect(saida)
    .connect(master!);
  return saida;
}

function segue({ gain }: GainNode, nivel: number, [volume, tau]: readonly [number, number]): void {
  const agora = AC!.currentTime;
  gain.cancelScheduledValues(agora);
  gain.setTargetAtTime(volume * nivel, agora, tau);
  if (nivel > 0) gain.setTargetAtTime(0, agora + CALA, tau);
}

/** The nitrous hisses at that level, 0..1, until the next call; it falls silent by itself when none comes. */
export function somNitro(nivel: number): void {
  if (!AC || !master || (nivel === 0 && !SOM_NITRO.g)) return;
  try {
    SOM_NITRO.g ??= camada("bandpass", 5200, 0.7);
    SOM_NITRO.ronco ??= camada("lowpass", 900, 0.6);
  } catch {
    // The next call tries again.
    return;
  }
  segue(SOM_NITRO.g, nivel, CHIADO);
  segue(SOM_NITRO.ronco, nivel, RONCO);
}

/** The short blast of a purge. */
export function somPurga(): void {
  if (!AC) return;
  try {
    const agora = AC.currentTime;
    const fonte = AC.createBufferSource();
    fonte.buffer = ruido();
    const saida = ganho(0.0001);
    const { gain } = saida;
    gain.setValueAtTime(0.0001, agora);
    gain.exponentialRampToValueAtTime(0.32, agora + 0.05);
    gain.setValueAtTime(0.32, agora + 0.55);
    gain.exponentialRampToValueAtTime(0.001, agora + 0.95);
    fonte
      .connect(filtro("bandpass", 3400, 0.6))
      .connect(saida)
      .connect(master ?? saidaAudio());
    fonte.start(agora, Math.random());
    fonte.stop(agora + 1);
  } catch {
    // A device whose sound fails plays on in silence.
  }
}
