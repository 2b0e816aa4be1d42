const MATRIZ = [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5];

/** Thresholds of an ordered dither, −0.47 to 0.47, row by row. */
export const BAYER3: readonly number[] = MATRIZ.map((v) => (v + 0.5) / 16 - 0.5);

export const limiar3 = (x: number, y: number): number => BAYER3[(y & 3) * 4 + (x & 3)];
