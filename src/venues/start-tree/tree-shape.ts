/** The start tree in art pixels: its front is painted flat and then turned about an upright axis. */
export const ARV = {
  /** The flat front. */
  FW: 140,
  FH: 306,
  /** The body's sprite. */
  W: 148,
  H: 326,
  /** Column of the axis on the front and on the sprite, and how far the front's top lies under the sprite's. */
  CX: 70,
  XC: 64,
  PY: 12,
  /** The row of the front that keeps its height: the viewer's eyes. */
  YH: 200,
  /** Turn, rad, and distance of the viewer. */
  ANG: 0.62,
  F: 1300,
} as const;

const SEN = Math.sin(ARV.ANG);
const COS = Math.cos(ARV.ANG);

/** A point of the front, `d` px before it, on the sprite; `s` is the scale there. */
export function projArv(xf: number, yf: number, d = 0): { x: number; y: number; s: number } {
  const u = xf - ARV.CX;
  const s = ARV.F / (ARV.F - u * SEN - d * COS);
  return { x: ARV.XC + (u * COS - d * SEN) * s, y: ARV.PY + ARV.YH + (yf - ARV.YH) * s, s };
}

/** The column of the front that a column of the sprite shows, and the scale there. */
export function colunaDaFrente(x: number): { xf: number; s: number } {
  const a = x - ARV.XC;
  const u = (ARV.F * a) / (ARV.F * COS + a * SEN);
  return { xf: Math.round(ARV.CX + u), s: ARV.F / (ARV.F - u * SEN) };
}
