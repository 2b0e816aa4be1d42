/** Up to this height a window has no room for a title and long columns, px. */
const ALTURA = 520;

/** A phone on its side, or a page that is enlarged as much: little height, and nothing that may stand beside the rest. */
export const oficinaDeitada = (): boolean => window.innerHeight <= ALTURA && window.innerWidth > window.innerHeight;
