import { artParaCena, type PoseCarro } from "../../art";
import { type Contexto, K } from "../../platform";
import type { BocaEscape } from "../hooks";

/** Less than this the body hardly turns, rad, and hardly moves, px. */
const RETO = 0.03;
const PARADO = 1.5;

/** The mouths where the pose of the car drawn last puts them: turned, or lifted by slicks that grow. (ox, oy) is the parked body's corner. */
export function pontaNaPose(boca: BocaEscape, pose: PoseCarro | null, ox: number, oy: number): BocaEscape {
  const tf = pose?.tf;
  if (!tf) return boca;
  const torto = Math.abs(tf.rot) >= RETO;
  const [x0, y0] = artParaCena(tf, boca.x, boca.y);
  if (!torto && Math.hypot(x0 - ox - boca.x / K, y0 - oy - boca.y / K) < PARADO) return boca;
  const todas = (boca.todas ?? [boca]).map((b): BocaEscape => {
    const [x, y] = artParaCena(tf, b.x, b.y);
    const posta = { ...b, x: (x - ox) * K, y: (y - oy) * K };
    // What hid the gas behind the body doesn't fit a turned one.
    return torto ? { ...posta, ang: b.ang + tf.rot, sobLata: undefined } : posta;
  });
  return { ...todas[0], todas };
}

const ESQUERDA = 400;
const LARGURA = 1600;

/** The outline of what lies above the road and outside the wheels, for a body whose corner is (ox, oy). */
function contorna(p: CanvasPath, ox: number, oy: number, { rodas, chao }: BocaEscape, x: number, w: number): void {
  const solo = chao === undefined ? 800 : chao / K;
  p.rect(ox - x, oy - 400, w, 400 + solo);
  for (const [cx, cy, R] of rodas ?? []) {
    const [x0, y0, r] = [cx / K, cy / K, R / K];
    // From the road over the top and down to it: below, the circle would open the view again.
    const a = Math.asin(Math.min(1, (solo - y0) / r));
    p.moveTo(ox + x0 + r * Math.cos(a), oy + y0 + r * Math.sin(a));
    p.arc(ox + x0, oy + y0, r, a, -Math.PI - a, true);
    p.closePath();
  }
}

/** Outlines from the body's corner, by the wheels that they leave out. */
const CONTORNOS = new WeakMap<object, { x: number; linha: Path2D }>();

/** Draws from here on only above the road and outside the wheels; `largo` covers whole clouds of smoke. */
export function recorteRodas(
  g: Contexto,
  ox: number,
  oy: number,
  boca: BocaEscape,
  { x = ESQUERDA, w = LARGURA } = {},
): void {
  const { rodas } = boca;
  if (!rodas || typeof Path2D === "undefined") {
    g.beginPath();
    contorna(g, ox, oy, boca, x, w);
    g.clip("evenodd");
    return;
  }
  let pronto = CONTORNOS.get(rodas);
  if (pronto?.x !== x) {
    pronto = { x, linha: new Path2D() };
    contorna(pronto.linha, 0, 0, boca, x, w);
    CONTORNOS.set(rodas, pronto);
  }
  g.translate(ox, oy);
  g.clip(pronto.linha, "evenodd");
  g.translate(-ox, -oy);
}
