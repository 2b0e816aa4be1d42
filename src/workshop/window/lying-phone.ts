import { temToque } from "../../shell";

/** Up to this height a window has no room for a title and long columns, px. */
const ALTURA = 520;

/** A phone on its side: little height, thumbs at both edges. */
export const oficinaDeitada = (): boolean =>
  temToque() && window.innerHeight <= ALTURA && window.innerWidth > window.innerHeight;
