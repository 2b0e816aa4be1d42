import { local } from "./place";
import { modo } from "../screens";
import { telaDe, VW } from "../surface";

/** Every place is composed on a stage of this width, centred on the screen. */
const LARGURA_DO_PALCO = 640;
/** The hub shows that stage so far down. */
export const OY_LOCAL = 60;
/** People stand 1.75 m tall: 60 scene units a metre over the 76 px of a figure. */
export const ESC_PESSOA = (1.75 * 60) / 76;

/** The garage is drawn larger about this height of the screen, in landscape windows of at least this height, px. */
export const ZOOM_GARAGEM = 1.08;
export const ZOOM_ANCORA_Y = 340;
export const ZOOM_ALTURA_MIN = 500;

/** Screen x of the stage's left edge. */
export const oxC = (): number => Math.round((VW - LARGURA_DO_PALCO) / 2);

export function zoomLugar(): number {
  const { innerWidth: w, innerHeight: h } = window;
  return modo === "hub" && local === "garagem" && w >= h && h >= ZOOM_ALTURA_MIN ? ZOOM_GARAGEM : 1;
}

/** Window position of a point of the place's screen. */
export function telaDeLugar(x: number, y: number): [number, number] {
  const z = zoomLugar();
  return telaDe(VW / 2 + (x - VW / 2) * z, ZOOM_ANCORA_Y + (y - ZOOM_ANCORA_Y) * z);
}
