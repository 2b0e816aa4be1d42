import {
  caixa3,
  cil3,
  curva3,
  faixa3,
  type MarcasSolido,
  type Padrao3,
  type Ponto3,
  type Solido,
  type TrocaMat,
} from "../renderer";
import type { Folga3 } from "./clearance";

/** What stays with the bay, and what moves with the engine. */
export interface Amp3 {
  caixa: Solido[];
  fios: Solido[];
}

export const SEM_AMP: Amp3 = { caixa: [], fios: [] };

/** Where the box sits: its centre and half sizes, and the side of its connector. */
export interface LugarAmp3 {
  x: number;
  y: number;
  z: number;
  h: Ponto3;
  c: -1 | 1;
  canais: number;
}

const m = (grupo: string, pat?: Padrao3): MarcasSolido => ({ cat: "ampIgn", grupo, ...(pat && { pat }) });

/** The box finds room; `alem` beyond its +x end. */
export function cabeAmp3(folga: Folga3, { x, y, z, h }: LugarAmp3, alem: number): boolean {
  const xs = [-h[0] - 0.7, -h[0] / 2, 0, h[0] / 2, h[0] + alem];
  return !xs.some((dx) => [-h[1], 0, h[1]].some((dy) => folga.perto([x + dx, y + dy, z + 0.6 * h[2]], 0.25)));
}

const ETIQUETA: TrocaMat = { mat: "branco", ton: 1 };
const aletasComEtiqueta: Padrao3 = (h) => {
  if (h.face !== 2 || h.sg < 0) return 0;
  const [x, y] = h.l;
  if (Math.abs(x) < 2.4 && Math.abs(y) < 0.9) return ETIQUETA;
  return faixa3(y, 0.7) ? -1 : 0;
};

/** Box, end plate, screws and connector. */
export function caixaAmp3({ x, y, z, h, c, canais }: LugarAmp3): Solido[] {
  const caixa = m("ampCaixa");
  const zF = z + h[2];
  return [
    caixa3([x, y, z], h, "anod:#c8201a", m("ampCaixa", aletasComEtiqueta)),
    caixa3([x - c * (h[0] + 0.35), y, z], [0.35, h[1] + 0.2, h[2] + 0.15], "preto", caixa),
    ...[-1, 1].map((s) => {
      const [xs, ys] = [x + s * (h[0] - 0.9), y + h[1] - 0.7];
      return cil3([xs, ys, zF], [xs, ys, zF + 0.3], 0.45, "cromo", caixa);
    }),
    caixa3([x + c * (h[0] + 0.6), y, z + 0.1], [0.6, alturaConector(h[1], canais), 0.9], "plastico", m("ampConector")),
  ];
}

/** Half height of the connector: it grows with the channels. */
export const alturaConector = (hy: number, canais: number): number => Math.min(hy, 0.26 * canais + 0.4);

const aneis: Padrao3 = (h) => (Math.floor(h.y * 7) % 2 === 1 ? -1 : 0);

/** The red loom along its way, and a black lead up from every coil. */
export const fiosAmp3 = (linha: readonly Ponto3[], bobinas: readonly Ponto3[], topos: readonly Ponto3[]): Solido[] => [
  ...curva3(linha, 0.5, "vermelho", m("ampFio", aneis), 3),
  ...bobinas.map(([x, y, z], i) => cil3([x, y - 0.1, z], topos[i], 0.62, "preto", m("ampPlugue"))),
];

/** A clip that holds the loom to the sheet metal. */
export const presilha3 = (c: Ponto3, h: Ponto3): Solido => caixa3(c, h, "preto", m("ampPresilha"));
