import { hx2 } from "./colours";

type Rgb = readonly [r: number, g: number, b: number];

/** Outer and inner tone against the grey level of the puff. */
const TONS: Readonly<Record<string, readonly [fora: Rgb, dentro: Rgb]>> = {
  agua: [
    [2, 4, 8],
    [44, 46, 50],
  ],
  mista: [
    [-22, -16, -4],
    [20, 24, 34],
  ],
  borracha: [
    [-60, -48, -22],
    [-14, -4, 22],
  ],
  queimado: [
    [-104, -98, -84],
    [-62, -56, -40],
  ],
};

/** Diesel smoke has tones of its own. */
const TONS_DIESEL: typeof TONS = {
  diesel: [
    [26, 25, 28],
    [58, 56, 60],
  ],
  dz0: [
    [17, 16, 19],
    [26, 25, 28],
  ],
  dz2: [
    [70, 66, 66],
    [104, 96, 90],
  ],
};

const emHex = (c0: number, tom: Rgb): string => "#" + tom.map((d) => hx2(c0 + d)).join("");

/** Outer and inner colour of a smoke puff around the grey level c0; null for an unknown colour name. */
export function tonsFumacaBurn(cor: string, c0: number): [fora: string, dentro: string] | null {
  const daBorracha = Object.hasOwn(TONS, cor);
  if (!daBorracha && !Object.hasOwn(TONS_DIESEL, cor)) return null;
  const [fora, dentro] = daBorracha ? TONS[cor] : TONS_DIESEL[cor];
  const base = daBorracha ? c0 : 0;
  return [emHex(base, fora), emHex(base, dentro)];
}
