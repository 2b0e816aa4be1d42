/** Up to this height the panels stand beside the yard, px. */
const DEITADO = 520;
/** Beside a yard on a lying phone, and above it, px. */
const NO_CELULAR = { aoLado: 300, acima: 76 };
/** What a window leaves of the screen's width, and what else stands in it: bar, lines and panels; rem. */
const FORA = { largura: 4.4, altura: 23.5 };

/**
 * Screen pixels of one pixel of the yard: the largest whole multiple that fits, counted in the pixels of the device, so
 * that all of them come out alike.
 */
export function pontoDoPatio(W: number, H: number): number {
  const { innerWidth: w, innerHeight: h, devicePixelRatio: fino = 1 } = window;
  const rem = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
  const [largura, altura] =
    h <= DEITADO
      ? [w - NO_CELULAR.aoLado, h - NO_CELULAR.acima]
      : [w - FORA.largura * rem, Math.max(h - FORA.altura * rem, h / 2)];
  return Math.max(1, Math.floor(Math.min(largura / W, altura / H) * fino)) / fino;
}
