/**
 * Exponential, logarithm, powers and angles made of exact operations alone (+ − × ÷ and the square root). JavaScript
 * engines round their own ones differently, and one last bit at the launch moves a run by hundredths of a second: with
 * these a run has the same time in every browser, on every phone and in the tests.
 */

/** ln 2 in two parts: the first has so few digits that its products with whole numbers are exact. */
const LN2 = 0.6931471803691238;
const LN2_RESTO = 1.9082149292705877e-10;
/** Both functions split their range into this many parts and sum a short series around the middle of one. */
const PARTES = 32;

/** 2^n from −1022 on. */
const POTENCIAS = new Float64Array(2046);
/** 2^(j/32), and the logarithm of the middle of the j-th part of [1, 2). */
const FRACOES = new Float64Array(PARTES);
const LOGARITMOS = new Float64Array(PARTES);
const meio = (j: number): number => 1 + (j + 0.5) / PARTES;

for (let n = 0, v = 2 ** -1022; n < 2046; n++, v *= 2) POTENCIAS[n] = v;
for (let j = 0; j < PARTES; j++) {
  const x = (j * (LN2 + LN2_RESTO)) / PARTES;
  let e = 1;
  for (let i = 20; i > 0; i--) e = 1 + (e * x) / i;
  FRACOES[j] = e;

  const s = (meio(j) - 1) / (meio(j) + 1);
  let soma = 0;
  for (let i = 39; i > 0; i -= 2) soma = soma * s * s + 2 / i;
  LOGARITMOS[j] = soma * s;
}

/** e to the power of `x`. */
export function expo(x: number): number {
  if (!(x > -700)) return Number.isNaN(x) ? x : 0;
  if (x > 709) return Number.POSITIVE_INFINITY;
  const k = Math.floor(x * 46.16624130844683 + 0.5);
  const r = x - k * (LN2 / PARTES) - k * (LN2_RESTO / PARTES);
  const r2 = r * r;
  const p = r + r2 * (1 / 2 + r * (1 / 6) + r2 * (1 / 24 + r * (1 / 120) + r2 * (1 / 720)));
  const f = FRACOES[k & 31];
  return (f + f * p) * POTENCIAS[(k >> 5) + 1022];
}

/** Natural logarithm. */
export function ln(x: number): number {
  if (!(x > 0 && x < Number.POSITIVE_INFINITY)) return x === 0 ? Number.NEGATIVE_INFINITY : x > 0 ? x : Number.NaN;
  // x = m × 2^e with m in [1, 2).
  let e = 0;
  while (x >= 32768) {
    x *= 1 / 32768;
    e += 15;
  }
  while (x < 1 / 32768) {
    x *= 32768;
    e -= 15;
  }
  const dobras = 15 - Math.clz32(x * 65536);
  const m = x * POTENCIAS[1022 - dobras];
  e += dobras;
  const j = ((m - 1) * PARTES) | 0;
  const c = meio(j);
  const s = (m - c) / (m + c);
  const s2 = s * s;
  return e * LN2 + (LOGARITMOS[j] + (e * LN2_RESTO + s * (2 + s2 * (2 / 3 + s2 * (2 / 5 + s2 * (2 / 7))))));
}

export const quadrado = (x: number): number => x * x;

/** `x` to the power of `p`, for positive `x`. */
export const potencia = (x: number, p: number): number => expo(p * ln(x));

/** π/2 in two parts: products of the first with the quarters of a thousand turns are exact. */
const QUARTO = 1.5707963267341256;
const QUARTO_RESTO = 6.077100506506192e-11;

/** Series of the cosine (`i` = 17) or of the sine over its angle (16), for angles up to an eighth of a turn. */
function serie(r2: number, i: number): number {
  let soma = 1;
  for (; i > 0; i -= 2) soma = 1 - (soma * r2) / (i * (i + 1));
  return soma;
}

/** Sine of `x` plus `quartos` quarters of a turn. */
function senoDe(x: number, quartos: number): number {
  const q = Math.floor(x / (Math.PI / 2) + 0.5);
  const r = x - q * QUARTO - q * QUARTO_RESTO;
  const lado = (q + quartos) & 3;
  const v = lado & 1 ? serie(r * r, 17) : r * serie(r * r, 16);
  return lado & 2 ? -v : v;
}
export const seno = (x: number): number => senoDe(x, 0);
export const cosseno = (x: number): number => senoDe(x, 1);

/** Angle whose tangent is `x`. */
export function arcoTangente(x: number): number {
  // Three halvings of the angle make the series short.
  for (let i = 0; i < 3; i++) x /= 1 + Math.sqrt(1 + x * x);
  let soma = 0;
  for (let i = 25; i > 0; i -= 2) soma = 1 / i - soma * x * x;
  return 8 * x * soma;
}

/** Hyperbolic tangent. */
export function tangenteHiper(x: number): number {
  const e = expo(-2 * Math.abs(x));
  return (Math.sign(x) * (1 - e)) / (1 + e);
}
