/**
 * Exponential, logarithm, powers and angles made of exact operations alone (+ − × ÷ and the square root). JavaScript
 * engines round their own ones differently, and one last bit at the launch moves a run by hundredths of a second: with
 * these a run has the same time in every browser, on every phone and in the tests.
 */

/** ln 2 in two parts: the first has so few digits that its products with whole numbers are exact. */
const LN2 = 0.6931471803691238;
const LN2_RESTO = 1.9082149292705877e-10;
/** Both functions split their range into this many parts and sum a short series around the middle of one. */
const PARTES = 128;

/** 2^n from −1022 on. */
const POTENCIAS = new Float64Array(2046);
/** 2^(j/128). */
const FRACOES = new Float64Array(PARTES);
/** Inverse and logarithm of 1 + j/128. */
const INVERSOS = new Float64Array(PARTES + 1);
const LOGARITMOS = new Float64Array(PARTES + 1);

for (let n = 0, v = 2 ** -1022; n < 2046; n++, v *= 2) POTENCIAS[n] = v;
for (let j = 0; j < PARTES; j++) {
  const x = (j * (LN2 + LN2_RESTO)) / PARTES;
  let e = 1;
  for (let i = 20; i > 0; i--) e = 1 + (e * x) / i;
  FRACOES[j] = e;
}
for (let j = 0; j <= PARTES; j++) {
  const s = j / (2 * PARTES + j);
  let soma = 0;
  for (let i = 39; i > 0; i -= 2) soma = soma * s * s + 2 / i;
  INVERSOS[j] = PARTES / (PARTES + j);
  LOGARITMOS[j] = soma * s;
}

/** Adding it rounds a number below 2^51 to a whole one. */
const ARREDONDA = 1.5 * 2 ** 52;

/**
 * The number that a large function works on, and its answer. A browser makes room for each fraction that such a
 * function takes or returns, and every step of the simulation would leave garbage; the small ones around them become
 * part of their callers.
 */
const conta = { x: 0.5 };

function calculaExpo(): void {
  const { x } = conta;
  if (!(x > -700 && x < 709)) {
    conta.x = x < 0 ? 0 : x > 0 ? Number.POSITIVE_INFINITY : Number.NaN;
    return;
  }
  const k = x * (PARTES / (LN2 + LN2_RESTO)) + ARREDONDA - ARREDONDA;
  const r = x - k * (LN2 / PARTES) - k * (LN2_RESTO / PARTES);
  const r2 = r * r;
  const p = r + r2 * (1 / 2 + r * (1 / 6) + r2 * (1 / 24 + r * (1 / 120)));
  const f = FRACOES[k & (PARTES - 1)] * POTENCIAS[(k >> 7) + 1022];
  conta.x = f + f * p;
}

/** e to the power of `x`. */
export function expo(x: number): number {
  conta.x = x;
  calculaExpo();
  return conta.x;
}

/** The bits of a number: sign, exponent and first digits are in the second half. */
const NUMERO = new Float64Array(1);
const BITS = new Int32Array(NUMERO.buffer);

function calculaLn(): void {
  const { x } = conta;
  if (!(x >= 1e-300 && x <= 1e300)) {
    conta.x = lnDoExtremo(x);
    return;
  }
  NUMERO[0] = x;
  // x = m × 2^e with m in [1, 2), and j the part of that range that m is nearest to.
  const alto = BITS[1];
  const e = (alto >> 20) - 1023;
  const j = ((alto & 0xfffff) + 0x1000) >> 13;
  const r = x * (INVERSOS[j] * POTENCIAS[1022 - e]) - 1;
  const r2 = r * r;
  const p = r + r2 * (r * (1 / 3) - 1 / 2 + r2 * (r * (1 / 5) - 1 / 4 - r2 * (1 / 6)));
  conta.x = e * LN2 + (LOGARITMOS[j] + e * LN2_RESTO) + p;
}

/** Natural logarithm. */
export function ln(x: number): number {
  conta.x = x;
  calculaLn();
  return conta.x;
}

function lnDoExtremo(x: number): number {
  if (x === 0) return Number.NEGATIVE_INFINITY;
  if (!(x > 0)) return Number.NaN;
  if (x === Number.POSITIVE_INFINITY) return x;
  return x < 1 ? ln(x * 2 ** 500) - 500 * (LN2 + LN2_RESTO) : ln(x * 2 ** -500) + 500 * (LN2 + LN2_RESTO);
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
