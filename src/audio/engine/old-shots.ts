/*
 * Plays two one-shot sounds, a hiss and a pop, each made of a noise burst that runs through
 * filters and a falling gain into the master. A call builds its own nodes and schedules its whole
 * course at once on the context's clock, so shots may overlap and share nothing here. Without a
 * context or a master both do nothing.
 */
import { OPC } from "../../platform";
import { AC, filtro, ganho, master } from "../../shell";
import { rajada } from "../effects/noise-burst";

/** The hiss of a blow-off valve without the engine voice; `forca` 0.4..1.4. */
export function espirro(forca: number): void {
  if (!AC || !master) return;
  const t = AC.currentTime;
  const banda = filtro("bandpass", 3200, 0.9);
  banda.frequency.setValueAtTime(3200, t);
  banda.frequency.exponentialRampToValueAtTime(1400, t + 0.4);
  const tremula = ganho(1);
  const tremor = AC.createOscillator();
  // The gain swings by 0.45 around 1, so the hiss flutters between 0.55 and 1.45 at 26 Hz.
  tremor.frequency.value = 26;
  tremor.connect(ganho(0.45)).connect(tremula.gain);
  tremor.start(t);
  tremor.stop(t + 0.5);
  const nivel = ganho(0);
  nivel.gain.setValueAtTime(0, t);
  // An exponential fall can't leave 0, so a linear attack lifts the level first; `forca` above 1
  // gets no louder.
  nivel.gain.linearRampToValueAtTime((0.55 * Math.min(1, forca) * OPC.volMotor) / 100, t + 0.015);
  nivel.gain.exponentialRampToValueAtTime(0.001, t + 0.45);
  rajada(t, t + 0.5)
    .connect(banda)
    .connect(filtro("highpass", 900))
    .connect(tremula)
    .connect(nivel)
    .connect(master);
}

/** One pop of the exhaust without the engine voice. */
export function estalo(forca: number): void {
  if (!AC || !master) return;
  const t = AC.currentTime;
  const nivel = ganho(0);
  nivel.gain.setValueAtTime((0.5 * forca * OPC.volMotor) / 100, t);
  nivel.gain.exponentialRampToValueAtTime(0.001, t + 0.05 + 0.04 * Math.random());
  const surdo = filtro("lowpass", 1800 + 1500 * Math.random());
  rajada(t, t + 0.12, 1.5)
    .connect(surdo)
    .connect(nivel)
    .connect(master);
}
