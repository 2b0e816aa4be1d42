/** Up to this height the panels stand beside the yard, px. */
const DEITADO = 520;
/** What a window leaves of the screen's width; what else stands in it: bar, lines and panels, or on a phone the panels beside it. */
const FORA = { largura: 72, altura: 400, aoLado: 300, acima: 76 };

/**
 * Screen pixels of one pixel of the yard: the largest whole multiple that fits, counted in the pixels of the device, so
 * that all of them come out alike.
 */
export function pontoDoPatio(W: number, H: number): number {
  const { innerWidth: w, innerHeight: h, devicePixelRatio: fino = 1 } = window;
  const [largura, altura] =
    h <= DEITADO ? [w - FORA.aoLado, h - FORA.acima] : [w - FORA.largura, Math.max(h - FORA.altura, h / 2)];
  return Math.max(1, Math.floor(Math.min(largura / W, altura / H) * fino)) / fino;
}
