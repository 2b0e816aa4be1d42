import type { Camada, CamadaPintada, Marco, OpcoesCamada, OpcoesMarco, PecaPintada } from "./scenery-records";
import type { Tela } from "../core";

/** From this parallax on a layer passes fast enough to blur. */
const BORRA_DESDE = 0.7;

/** A tiling layer with its top at row y. */
export const cam_ = (f: number, y: number, obj: CamadaPintada | PecaPintada, extra: OpcoesCamada = {}): Camada => ({
  f,
  y,
  P: obj.c.width,
  c: obj.c,
  luzes: obj.luzes ?? [],
  borra: f >= BORRA_DESDE && !extra.quadros,
  ordem: 0,
  ...extra,
});

/** A landmark at xm metres from the start line, dx px beside it. */
export const marco_ = (f: number, xm: number, dx: number, y: number, c: Tela, extra: OpcoesMarco = {}): Marco => ({
  marco: true,
  f,
  xm,
  dx,
  y,
  c,
  luzes: [],
  ordem: 0,
  ...extra,
});
