import type { Contexto } from "../../platform";
import { pxR, pxRets, type Ret } from "../art";

const VIDRO = "#0d1a2a";

/** Cars on the avenue: where on the way they are at time 0, whether they drive to the right, colour. */
const mapaCarros = [
  [0, 1, "#c8313a"],
  [0.35, 1, "#f2f0e8"],
  [0.6, -1, "#3f86e8"],
  [0.85, -1, "#e0b02a"],
] as const;

/** Ways a second, and how far past the screen's borders a way goes. */
const RITMO = 0.035;
const FORA = 20;

/** Where a car of the avenue is on a screen W wide. */
export function xNaAvenida(fase: number, sentido: number, t: number, W: number): number {
  const u = (((fase + RITMO * t * sentido) % 1) + 1) % 1;
  return Math.round(-FORA + u * (W + 2 * FORA));
}

export function transitoDaAvenida(g: Contexto, t: number, W: number): void {
  for (const [fase, sentido, cor] of mapaCarros) {
    const carro: Ret[] = [
      [1, 1, 10, 5, "#0006"],
      [0, 0, 10, 5, cor],
      [sentido > 0 ? 6 : 2, 1, 2, 3, VIDRO],
    ];
    pxRets(g, carro, xNaAvenida(fase, sentido, t, W), sentido > 0 ? 264 : 253);
  }
}

/** One run on the drag strip: its length in s and the share of it that the car waits at the start. */
const PUXADA = 6;
const ESPERA = 0.2;
const ATE_A_BARREIRA = 160;

/** How far the car of the strip has come. */
export const xNaPista = (t: number): number =>
  Math.round(ATE_A_BARREIRA * (Math.max(0, (t % PUXADA) / PUXADA - ESPERA) / (1 - ESPERA)) ** 2);

export function puxadaNaPista(g: Contexto, t: number, ox: number): void {
  const carro: Ret[] = [
    [0, 0, 10, 5, "#e2661f"],
    [6, 1, 2, 3, VIDRO],
  ];
  pxRets(g, carro, ox + 470 + xNaPista(t), 62);
  const esperando = t % PUXADA < PUXADA * ESPERA;
  if (esperando && Math.floor(4 * t) % 2) pxR(g, ox + 488, 58, 2, 2, "#ffab1f");
}
