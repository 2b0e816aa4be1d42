import { OPC } from "../../platform";
import { AC, saidaAudio } from "../../shell";

/** The two notes of the horn, Hz. */
const NOTAS = [392, 494];
const MUDO = 0.0001;

function nota(ac: AudioContext, hz: number, v: number, dura: number): void {
  const t = ac.currentTime;
  const o = ac.createOscillator();
  const abafa = ac.createBiquadFilter();
  const g = ac.createGain();
  o.type = "square";
  o.frequency.value = hz;
  abafa.type = "lowpass";
  abafa.frequency.value = 1800;
  g.gain.setValueAtTime(MUDO, t);
  g.gain.exponentialRampToValueAtTime(v, t + 0.02);
  g.gain.setValueAtTime(v, t + dura - 0.05);
  g.gain.exponentialRampToValueAtTime(MUDO, t + dura);
  o.connect(abafa).connect(g).connect(saidaAudio());
  o.onended = () => g.disconnect();
  o.start(t);
  o.stop(t + dura + 0.02);
}

/** Sounds the starter's horn; the third one is long. */
export function buzina(longa: boolean): void {
  const v = (0.06 * OPC.vol) / 100;
  if (!AC || !OPC.som || !(v > 0)) return;
  try {
    for (const hz of NOTAS) nota(AC, hz, v, longa ? 0.6 : 0.3);
  } catch {
    // The race goes on without it.
  }
}
