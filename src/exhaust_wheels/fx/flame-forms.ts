/**
 * How a tongue of flame looks: a fireball, a crack of the rev limiter, the lick of a shift, a pop, and one that stands
 * still.
 */
export type FormaDaChama = "tiro" | "corte" | "troca" | "estalo" | "fixa";

/** Share of its full length in each phase of a tongue's life. */
export const CHAMA_FASES: Readonly<Record<FormaDaChama, readonly number[]>> = {
  tiro: [0.42, 0.78, 1, 1, 0.96, 0.86, 0.7, 0.5],
  corte: [0.55, 1, 1, 0.85, 0.62, 0.4],
  troca: [0.6, 1, 0.95, 0.72, 0.45],
  estalo: [0.7, 1, 0.6],
  fixa: [1],
};

export const faseDaChama = (forma: FormaDaChama, fase: number): number => {
  const fases = CHAMA_FASES[forma];
  return fases[Math.min(fase, fases.length - 1)];
};

// What a tongue carries besides its body, as bits.
/** Shock diamonds. */
export const CH_DIAM = 1;
/** A white flash as it is born. */
export const CH_CLARAO = 2;
/** Pieces that tear off. */
export const CH_PEDACO = 4;
/** It spreads along the ground. */
export const CH_CHAO = 8;

/** Lengths that flames are painted in, art pixels: few enough for every picture to be used again. */
export const chamaQ = (L: number): number => (L > 48 ? Math.round(L / 8) * 8 : Math.max(8, Math.round(L / 4) * 4));

/** Directions that flames are painted in. */
export const CHAMA_ANGS = 32;

export function anguloDaChama(ang: number): number {
  const i = Math.round((ang / (2 * Math.PI)) * CHAMA_ANGS) % CHAMA_ANGS;
  return i < 0 ? i + CHAMA_ANGS : i;
}
