import { OPC } from "../../platform";
import { A, AC, filtro, fonteRuido, ganho, master } from "../../shell";
import { desliza } from "./levels";

declare module "../../shell/sound" {
  interface NosDeAudio {
    // ── tyre squeal: a band of noise, and a tone with its vibrato ──
    pn?: BiquadFilterNode;
    pnG?: GainNode;
    pt?: OscillatorNode;
    vib?: OscillatorNode;
    ptG?: GainNode;
    // ── noise of the road: rolling, wind, the air that the car cuts ──
    rolF?: BiquadFilterNode;
    rolG?: GainNode;
    ventoF?: BiquadFilterNode;
    ventoG?: GainNode;
    corteF?: BiquadFilterNode;
    corteG?: GainNode;
  }
}

/** Shared noise through a filter, silent until it is driven. */
function camada(tipo: BiquadFilterType, hz: number, q: number): [BiquadFilterNode, GainNode] {
  const f = filtro(tipo, hz, q);
  const g = ganho(0);
  fonteRuido().connect(f).connect(g).connect(master!);
  return [f, g];
}

function montaPneu(): void {
  [A.pn, A.pnG] = camada("bandpass", 1300, 9);
  const tom = AC!.createOscillator();
  tom.type = "triangle";
  tom.frequency.value = 1150;
  const vibrato = AC!.createOscillator();
  vibrato.frequency.value = 7;
  vibrato.connect(ganho(45)).connect(tom.frequency);
  A.ptG = ganho(0);
  tom.connect(A.ptG).connect(master!);
  tom.start();
  vibrato.start();
  A.pt = tom;
  A.vib = vibrato;
}

/** Tyres, road and wind: they run for the whole visit, at level 0 while the car stands. */
export function* montaRuidos(): Generator<void, void> {
  montaPneu();
  yield;
  [A.rolF, A.rolG] = camada("bandpass", 320, 0.7);
  [A.ventoF, A.ventoG] = camada("lowpass", 420, 0.5);
  [A.corteF, A.corteG] = camada("bandpass", 2400, 0.6);
}

/** `v` in m/s. */
export function ruidoDaEstrada(v: number): void {
  const liga = OPC.som ? 1 : 0;
  const rola = Math.min(1, v / 45);
  desliza(A.rolF?.frequency, 220 + 9 * v, 0.1);
  desliza(A.rolG?.gain, (liga * rola * 0.07 * OPC.volMotor) / 100, 0.1);
  desliza(A.ventoG?.gain, v > 8 ? liga * Math.min(1, (v / 60) ** 2) * 0.07 : 0, 0.15);
  desliza(A.ventoF?.frequency, 300 + 12 * v, 0.2);
  desliza(A.corteG?.gain, v > 25 ? liga * Math.min(1, (v / 70) ** 3) * 0.025 : 0, 0.15);
}

/** `canta`: how much the tyres slide, 0..1. */
export function ruidoDosPneus(canta: number): void {
  const nivel = OPC.som ? canta : 0;
  desliza(A.pn?.frequency, 1150 + 300 * canta, 0.05);
  desliza(A.pnG?.gain, 0.12 * nivel, 0.05);
  desliza(A.ptG?.gain, 0.025 * nivel, 0.05);
}
