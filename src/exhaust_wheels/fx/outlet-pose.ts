import { artParaCena, type PoseCarro } from "../../art";
import { type Contexto, K } from "../../core";
import type { BocaEscape } from "../hooks";

/** Less than this the body hardly turns, rad. */
const RETO = 0.03;

/** The mouths turned with the pose of the car drawn last, whose body's corner is (ox, oy). */
export function pontaNaPose(boca: BocaEscape, pose: PoseCarro | null, ox: number, oy: number): BocaEscape {
  const tf = pose?.tf;
  if (!tf || Math.abs(tf.rot) < RETO) return boca;
  const todas = (boca.todas ?? [boca]).map((b): BocaEscape => {
    const [x, y] = artParaCena(tf, b.x, b.y);
    // What hid the gas behind the body doesn't fit a turned one.
    return { ...b, x: (x - ox) * K, y: (y - oy) * K, ang: b.ang + tf.rot, sobLata: undefined };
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
