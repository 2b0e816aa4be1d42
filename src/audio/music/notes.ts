/** Frequency of a MIDI note. */
export const midiHz = (nota: number): number => 440 * 2 ** ((nota - 69) / 12);

/** A second of white noise for the drums. */
export function ruidoDeBateria(ctx: BaseAudioContext): AudioBuffer {
  const ruido = ctx.createBuffer(1, ctx.sampleRate, ctx.sampleRate);
  const amostras = ruido.getChannelData(0);
  for (let i = 0; i < amostras.length; i++) amostras[i] = Math.random() * 2 - 1;
  return ruido;
}

/** A drum's skin: a sine that drops. */
export function pele(
  ctx: BaseAudioContext,
  para: AudioNode,
  t: number,
  o: { de: number; ate: number; cai: number; nivel: (g: AudioParam) => void; dura: number },
): void {
  const som = ctx.createOscillator();
  som.frequency.setValueAtTime(o.de, t);
  som.frequency.exponentialRampToValueAtTime(o.ate, t + o.cai);
  const g = ctx.createGain();
  o.nivel(g.gain);
  som.connect(g).connect(para);
  som.start(t);
  som.stop(t + o.dura);
}
