/** Bits of a sample's `f`: what the driver does, and what the car shows. */
export const F = {
  freio: 1,
  chama: 2,
  para: 4,
  solto: 8,
  burn: 16,
  frita: 32,
  corte: 64,
  nitro: 128,
  estalo: 256,
} as const;
