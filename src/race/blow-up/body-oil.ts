import { CORPOS } from "../../art";
import { rngDe, type Build, clamp } from "../../core";
import { canvasDe, K, type Tela, vazioVelho } from "../../platform";
import { pontosMotor } from "./engine-points";
import { OLEO, OLEO_BRILHO } from "./oil-colours";

/** Steps from a clean body to a covered one. */
const PASSOS = 12;

/** Oil that runs down from the engine; `q` of `PASSOS`. */
function pintaOleo(corpo: Tela, id: string, b: Build, q: number): Tela {
  const [c, g] = canvasDe(corpo.width, corpo.height);
  const P = pontosMotor(id, b);
  if (!P) return c;
  const [cx, cy, r] = [P.lata.x * K, P.lata.y * K, P.meta.wheels[0].r * K];
  const u = rngDe("oleo|" + id);
  const ret = (cor: string, x: number, y: number, w: number, h: number): void => {
    g.fillStyle = cor;
    g.fillRect(x, y, w, h);
  };
  for (let i = 0; i < 7; i++) {
    const x = Math.round(cx + (u() - 0.5) * 1.6 * r);
    const y = Math.round(cy + (u() - 0.3) * 0.4 * r);
    const L = Math.round(((8 + u() * 1.1 * r) * q) / PASSOS);
    const w = u() < 0.4 ? 3 : 2;
    ret(OLEO[i % 2], x, y, w, L);
    ret(OLEO[i % 2], x - 1, y + L - 2, w + 2, 3);
    if (L > 4) ret(OLEO_BRILHO, x, y + 2, 1, Math.max(1, L - 6));
  }
  for (let i = 0; i < 18; i++) {
    const x = Math.round(cx + (u() - 0.5) * 2.2 * r);
    const y = Math.round(cy - 0.3 * r + u() * 0.6 * r);
    ret(OLEO[i % 3], x, y, 2 + Math.floor(3 * u()), 2);
  }
  g.globalCompositeOperation = "destination-in";
  g.drawImage(corpo, 0, 0);
  return c;
}

/** Sheet of oil runs over a body picture, kept on it in steps: a level of 0..1 is how full it is. */
export function oleoNaLata(id: string, b: Build, corpo: Tela, nivel: number): Tela {
  const q = Math.round(clamp(nivel, 0, 1) * PASSOS);
  const guardadas = (corpo._oleo ??= new Map());
  const chave = `${id}|${q}`;
  const pronta = guardadas.get(chave);
  if (pronta && !vazioVelho(pronta)) return pronta;
  const folha = pintaOleo(corpo, id, b, q);
  guardadas.set(chave, folha);
  CORPOS.reconta();
  return folha;
}
