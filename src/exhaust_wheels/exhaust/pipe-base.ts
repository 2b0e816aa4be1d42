import {
  COR_ANEL,
  COR_CONTORNO,
  COR_FLANGE,
  COR_FURO,
  COR_PARAFUSO,
  COR_PLACA,
  COR_PORCA,
  type Rgb,
} from "./pipe-colours";
import { ANEL_FOLGA, FLANGE_FOLGA } from "./pipe-kinds";
import { luzDe } from "./pixel-sprite";

/** Six bolts on a circle: the one under the pixel, lit on its upper left. */
function parafuso(dx: number, dy: number, r: number): Rgb | null {
  for (let i = 0; i < 6; i++) {
    const a = ((30 + 60 * i) * Math.PI) / 180;
    const [px, py] = [dx - r * Math.cos(a), dy - r * Math.sin(a)];
    if (Math.abs(px) <= 1.5 && Math.abs(py) <= 1.5) return px + py < 0 ? COR_PARAFUSO.clara : COR_PARAFUSO.escura;
  }
  return null;
}

/** The bolted plate of a fender pipe. Seen with its pipe upright, only the side towards the light shows its face. */
export function placa(dx: number, dy: number, R: number, deFrente: boolean): Rgb | null {
  const Rf = R + FLANGE_FOLGA;
  const d = Math.hypot(dx, dy);
  if (d > Rf + 1) return null;
  if (d > Rf) return COR_CONTORNO;
  const cabeca = parafuso(dx, dy, Rf - 2.2);
  if (cabeca) return cabeca;
  if (d > Rf - 1.2) return luzDe(dx, dy) > 0.3 ? COR_PLACA.luz : COR_PLACA.sombra;
  const graus = (Math.atan2(dy, dx) * 180) / Math.PI;
  return deFrente || graus >= 171 || graus <= -99 ? COR_PLACA.base : COR_PLACA.sombra;
}

/** The trim ring of a bumper pipe, around its hole. */
export function anel(dx: number, dy: number, R: number): Rgb | null {
  const d = Math.hypot(dx, dy);
  const Ra = R + ANEL_FOLGA;
  if (d > Ra + 1) return null;
  if (d > Ra) return COR_CONTORNO;
  if (d <= R + 0.3) return COR_FURO;
  return luzDe(dx, dy) > 0.2 ? COR_FLANGE.clara : COR_FLANGE.escura;
}

/** Where the nuts sit on the ring of a stack, as shares of its half width. */
const PORCAS = [-0.86, -0.42, 0, 0.42, 0.86];

/**
 * The flat ring with its nuts on which a stack stands, along the bonnet's slope. `frente`: only what stands in front of
 * the pipe.
 */
export function anelDoCapo(dx: number, dy: number, inc: number, R: number, ra: number, frente: boolean): Rgb | null {
  const a = dx * Math.cos(inc) + dy * Math.sin(inc);
  const n = dy * Math.cos(inc) - dx * Math.sin(inc);
  const diante = !frente || n > 0.3;
  if ((a / ra) ** 2 + (n / 1.6) ** 2 <= 1) {
    const porca = n > -0.6 && n < 1 && PORCAS.some((p) => Math.abs(a - p * ra) <= 0.9);
    if (porca) return !frente || Math.abs(a) < R ? (a < 0 ? COR_PORCA.clara : COR_PORCA.escura) : null;
    return diante ? (n < -0.5 ? COR_ANEL.luz : COR_ANEL.base) : null;
  }
  return diante && (a / (ra + 1)) ** 2 + (n / 2.6) ** 2 <= 1 ? COR_CONTORNO : null;
}
