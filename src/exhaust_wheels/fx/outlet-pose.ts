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

/** Draws from here on only above the road and outside the wheels; `largo` covers whole clouds of smoke. */
export function recorteRodas(
  g: Contexto,
  ox: number,
  oy: number,
  { rodas, chao }: BocaEscape,
  { x = ESQUERDA, w = LARGURA } = {},
): void {
  g.beginPath();
  g.rect(ox - x, oy - 400, w, 400 + (chao === undefined ? 800 : chao / K));
  g.clip();
  if (!rodas) return;
  g.beginPath();
  g.rect(ox - x, oy - 400, w, 2400);
  for (const [cx, cy, R] of rodas) {
    g.moveTo(ox + (cx + R) / K, oy + cy / K);
    g.arc(ox + cx / K, oy + cy / K, R / K, 0, 2 * Math.PI);
  }
  g.clip("evenodd");
}
