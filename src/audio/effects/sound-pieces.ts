import { AC, filtro, ganho, saidaAudio } from "../../shell";
import { rajada } from "./noise-burst";

/** A value that moves exponentially from point to point: time in s, value, time, value. */
export type Curva = readonly number[];

/** One part of a sound: filtered noise or one oscillator. It starts where its level does and stops at `ate`. */
export interface Peca {
  fonte: { ruido: BiquadFilterType; q: number } | { onda: OscillatorType };
  hz: Curva;
  nivel: Curva;
  ate: number;
}

export const sopro = (ruido: BiquadFilterType, q: number, hz: Curva, nivel: Curva, ate: number): Peca => ({
  fonte: { ruido, q },
  hz,
  nivel,
  ate,
});

export const tom = (onda: OscillatorType, hz: Curva, nivel: Curva, ate: number): Peca => ({
  fonte: { onda },
  hz,
  nivel,
  ate,
});

function move(param: AudioParam, curva: Curva, t0: number): void {
  param.setValueAtTime(curva[1], t0 + curva[0]);
  for (let i = 2; i < curva.length; i += 2) param.exponentialRampToValueAtTime(curva[i + 1], t0 + curva[i]);
}

function oscilador(onda: OscillatorType, hz: Curva, t0: number, de: number, ate: number): OscillatorNode {
  const o = AC!.createOscillator();
  o.type = onda;
  move(o.frequency, hz, t0);
  o.start(de);
  o.stop(ate);
  return o;
}

function ruidoFiltrado(tipo: BiquadFilterType, q: number, hz: Curva, t0: number, de: number, ate: number): AudioNode {
  const f = filtro(tipo, hz[1], q);
  move(f.frequency, hz, t0);
  return rajada(de, ate).connect(f);
}

/** Plays the parts of one sound, past the master level. */
export function toca(pecas: readonly Peca[]): void {
  const t0 = AC!.currentTime;
  for (const { fonte, hz, nivel, ate } of pecas) {
    const de = t0 + nivel[0];
    const g = ganho(0);
    move(g.gain, nivel, t0);
    const som =
      "ruido" in fonte
        ? ruidoFiltrado(fonte.ruido, fonte.q, hz, t0, de, t0 + ate)
        : oscilador(fonte.onda, hz, t0, de, t0 + ate);
    som.connect(g).connect(saidaAudio());
  }
}
