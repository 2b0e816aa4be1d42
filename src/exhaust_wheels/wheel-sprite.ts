import type { RodaDoCarro } from "../catalogue";
import { canvasDe, K, type Tela } from "../core";
import { img, ready } from "../shell";

/** The frames of a turning wheel with its tyre, side by side on one sheet. */
export interface FolhaDeRoda {
  c: Tela;
  /** Side of a frame, art pixels, and how many there are. */
  D: number;
  N: number;
  /** Radius of tyre and rim, scene units. */
  Rt: number;
  Ri: number;
  /** Angle after which the wheel looks the same, rad. */
  per: number;
  /** Depth of the tread lugs, art pixels. */
  garra: number;
}

const folhas = new Map<string, FolhaDeRoda>();

/** The wheel sheet of a car; null while its pictures load. With `parado` only that frame is drawn. */
export function rodaSprite(
  modelo: string,
  roda: RodaDoCarro,
  aro: string,
  pneu: string,
  _parado?: number,
): FolhaDeRoda | null {
  const arte = img(`assets/v2/rodas/orig_${modelo}.png`);
  if (!ready(arte)) return null;
  const chave = [modelo, roda.r, roda.esc, aro, pneu].join("|");
  let folha = folhas.get(chave);
  if (!folha) {
    const Rt = roda.r * roda.esc;
    const D = Math.ceil(2 * Rt * K);
    const [c, g] = canvasDe(D, D);
    g.drawImage(arte, 0, 0, D, D);
    folha = { c, D, N: 1, Rt, Ri: 0.66 * Rt, per: 2 * Math.PI, garra: 0 };
    folhas.set(chave, folha);
  }
  return folha;
}

export const quadroRoda = ({ per, N }: FolhaDeRoda, ang: number): number => {
  const volta = ((ang % per) + per) % per;
  return Math.floor((volta / per) * N) % N;
};
