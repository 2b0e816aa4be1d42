/** Brightness of a material at a pixel: a factor on its colour. */
export type Textura = (x: number, y: number) => number;

/** The same number for the same cell, evenly spread from 0 to 1. */
function acaso(x: number, y: number): number {
  let h = Math.imul(x, 374761393) ^ Math.imul(y, 668265263);
  h = Math.imul(h ^ (h >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 2 ** 32;
}

/** A whole number from -n to n. */
const passo = (x: number, y: number, n: number): number => Math.floor((2 * n + 1) * acaso(x, y)) - n;

/** Dashboard plastic: a fine grain of three tones. */
export const plastico: Textura = (x, y) => 1 + 0.13 * passo(x >> 1, y >> 1, 1);

/** Metal drawn lengthwise. */
export const escovado: Textura = (x, y) => 1 + 0.05 * passo(Math.floor((x + 97 * acaso(0, y)) / 97), y, 2);

/** Veneer with long waving veins. */
export const madeira: Textura = (x, y) => {
  const fibra = y + 9 * Math.sin(x / 41 + y / 70) + 6 * Math.sin(x / 97 + y / 40);
  return 1 + 0.16 * Math.round(1.4 * Math.sin(fibra / 2.6) + 0.7 * Math.sin(fibra / 7));
};
