import type { Contexto } from "../../platform";
import { misCor } from "../../shell";
import { pxR, pxRets, traco } from "../art";

const TOPO = -80;
/** Height over which the sheets come towards the viewer. */
const FUNDO = 68;

const VEIO = "#74492a";

/** Timber across the roof: top edge, height, and the colour and height of its lit edge. */
const TERCAS = [
  [-66, 6],
  [-42, 4.5],
] as const;

/** Corrugated roof on timber seen from below, across a screen W wide whose left edge is at -ox. */
export function telhadoGaragem(g: Contexto, W: number, ox: number): void {
  const x0 = -ox;
  for (let y = TOPO; y < TOPO + FUNDO; y++) {
    const t = (y - TOPO) / FUNDO;
    const clara = Math.floor((y - TOPO) / (2 + 3 * (1 - t))) % 2 === 1;
    pxR(g, x0, y, W, 1, clara ? misCor("#b4b2aa", "#8a887f", t) : misCor("#9c9a92", "#77756d", t));
  }
  for (let x = x0 - 120; x < W + 40; x += 46) {
    traco(g, "rgba(60,40,24,.55)", 1, [
      [x, -12],
      [x + 0.12 * (x - 320), TOPO],
    ]);
  }
  for (const [y, h] of TERCAS) {
    pxRets(g, [
      [x0, y + h, W, 1.5, "rgba(0,0,0,.22)"],
      [x0, y, W, h, "#5a3a20"],
      [x0, y, W, h - 1.5, "#8a5c34"],
      [x0, y, W, 0.5, "#a8744a"],
    ]);
    veios(g, x0, W, 11, y + 1.5, h - 4);
  }
  pxRets(g, [
    [x0, -15, W, 13, "#5a3a20"],
    [x0, -15, W, 11, "#8a5c34"],
    [x0, -15, W, 1.5, "#b07a4a"],
    [x0, -5, W, 0.5, "#6e4628"],
  ]);
  veios(g, x0, W, 9, -12.5, 7);
  pxR(g, x0, -2, W, 3, "rgba(0,0,0,.35)");
}

/** Grain: a dash every `passo` px, up and down over `alt`. */
function veios(g: Contexto, x0: number, W: number, passo: number, y: number, alt: number): void {
  for (let x = x0, i = 0; x < x0 + W; x += passo, i++) {
    const dy = Math.floor((((i * 7) % 5) / 5) * 2 * alt) / 2;
    pxR(g, x + ((i * 3) % 4), y + dy, 4 + ((i * 5) % 4), 0.5, VEIO);
  }
}
