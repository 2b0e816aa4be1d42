import type { DadosQuadro } from "./cluster-record";

/** Fuel level and engine temperature, also when the caller doesn't tell them. */
export const combDe = (d: DadosQuadro): number => d.comb ?? 0.62;
export const tempDe = (d: DadosQuadro): number => d.temp ?? 86 + 14 * (d.calor ?? 0);
