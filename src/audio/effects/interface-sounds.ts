import { linha } from "../../core";
import { OPC } from "../../platform";
import { AC } from "../../shell";
import { type Peca, sopro, toca, tom } from "./sound-pieces";

/** The parts of a sound at a volume. */
type Som = (v: number) => Peca[];

const clique = (de: number, hz: number, v: number): Peca =>
  sopro("bandpass", 4, [de, hz], [de, 0.35 * v, de + 0.03, 0.001], de + 0.05);

/** Notes in a row; the last one rings out. */
const notas = (alturas: readonly number[], passo: number, v: number): Peca[] =>
  alturas.map((hz, i) => {
    const de = passo * i;
    const soa = i === alturas.length - 1 ? 0.5 : 0.14;
    return tom("square", [de, hz], [de, 0.0001, de + 0.01, 0.06 * v, de + soa, 0.0001], de + 0.6);
  });

const bipe = (hz: number, v: number): Peca => tom("square", [0, hz], [0, 0.05 * v, 0.06, 0.0001], 0.08);

/** Something drags on the ground. */
const raspa = (hz: number, q: number, v: number): Peca =>
  sopro("bandpass", q, [0, hz + 500 * Math.random()], [0, 0.0001, 0.03, v, 0.3, 0.0001], 0.33);

/** The front comes down: a thud, and the mass behind it. */
const baque = (corte: number, v: number, fim: number, hz: number, grave: number): Peca[] => [
  sopro("lowpass", 0.8, [0, corte], [0, v, fim, 0.0001], 0.34),
  tom("sine", [0, hz, 0.22, 32], [0, grave, 0.3, 0.0001], 0.32),
];

const pancada: Som = (v) => baque(900, 0.8 * v, 0.3, 85, 0.7 * v);

/** Sounds that follow the volume of the interface. */
const DA_INTERFACE = {
  ok: (v) => [clique(0, 3500, v), clique(0.045, 2600, v)],
  mover: (v) => [clique(0, 3500, v)],
  vitoria: (v) => notas([523, 659, 784, 1047, 1319], 0.08, v),
  derrota: (v) => notas([392, 330, 262, 196], 0.16, v),
  troca: (v) => [bipe(180, v)],
  batida: (v) => [tom("sawtooth", [0, 60], [0, 0.2 * v, 0.4, 0.0001], 0.42)],
} satisfies Readonly<Record<string, Som>>;

/** Sounds of the car, which follow the volume of the engine. */
const DO_CARRO = {
  engate: (v) => [
    sopro("bandpass", 3, [0, 2600], [0, 0.5 * v, 0.04, 0.001], 0.06),
    tom("sine", [0, 110, 0.08, 50], [0, 0.25 * v, 0.1, 0.001], 0.12),
  ],
  paraquedas: (v) => [
    sopro("bandpass", 0.8, [0, 2400, 0.9, 300], [0, 0.0001, 0.12, 0.5 * v, 1.1, 0.0001], 1.2),
    tom("sine", [0.35, 90, 0.6, 40], [0.34, 0.0001, 0.37, 0.4 * v, 0.65, 0.0001], 0.7),
  ],
  pneuEstouro: (v) => [
    sopro("lowpass", 0.7, [0, 5200, 0.28, 380], [0, 0.9 * v, 0.42, 0.0001], 0.45),
    tom("sine", [0, 120, 0.2, 34], [0, 0.6 * v, 0.3, 0.0001], 0.32),
  ],
  pneuVaza: (v) => [sopro("highpass", 0.9, [0, 2600, 1.8, 6500], [0, 0.0001, 0.06, 0.32 * v, 2, 0.0001], 2.05)],
  pneuAro: (v) => [
    sopro("bandpass", 5, [0, 1900 + 600 * Math.random()], [0, 0.0001, 0.02, 0.3 * v, 0.26, 0.0001], 0.3),
  ],
  empRaspa: (v) => [raspa(1300, 2.5, 0.34 * v)],
  barraRaspa: (v) => [raspa(3400, 6, 0.16 * v)],
  empPouso: (v) => baque(500, 0.35 * v, 0.16, 70, 0.3 * v),
  empPancada: pancada,
  empQuebra: (v) => [
    ...pancada(v),
    sopro("bandpass", 7, [0.05, 2800], [0.05, 0.0001, 0.06, 0.6 * v, 0.2, 0.0001], 0.22),
  ],
} satisfies Readonly<Record<string, Som>>;

export type NomeDoSom = keyof typeof DA_INTERFACE | keyof typeof DO_CARRO;

/** One short sound of the interface or of an event; what isn't listed beeps. */
export function somUi(tipo: NomeDoSom): void {
  if (!AC || !OPC.som || !OPC.volUi) return;
  const doCarro = linha<Som>(DO_CARRO, tipo);
  const v = ((doCarro ? OPC.volMotor : OPC.volUi) / 100) * (OPC.vol / 100);
  if (v <= 0) return;
  const som = doCarro ?? linha<Som>(DA_INTERFACE, tipo);
  try {
    toca(som ? som(v) : [bipe(440, v)]);
  } catch {
    // A sound that the device refuses is only missed.
  }
}
