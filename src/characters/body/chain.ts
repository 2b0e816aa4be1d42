/*
 * Draws the neck chain as curves from one side of the neck to the other, stamped in metal or gold.
 * `corrente` takes the heavy steel kind first and stops there; otherwise it lays a thin gold
 * thread and hangs a cross or a plain two-point pendant on it. The dip `yp` is shared with `cruz`,
 * so thread and cross stay joined.
 */
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import { type Ponto, rnd } from "../raster/lines";
import { carimba, escurece } from "../raster/retouch";
import type { Quadro } from "../raster/tone-buffer";
import type { Esqueleto } from "./skeleton";

/** Two rows of heavy steel links. */
function cubana(Q: Quadro, { E, b, cx, yOmbro }: Esqueleto, M: Materiais): void {
  for (const dy of [0, 1]) {
    const fio = Q.m().curva([
      [cx - b.pesc - 0.8 * E, yOmbro - 0.6 * E + dy],
      [cx - 0.6 * E, yOmbro + 4 * E + dy],
      [cx + b.pesc + 0.8 * E, yOmbro - 0.6 * E + dy],
    ]);
    // Adding `dy` cancels the one-pixel drop, so links line up in both rows. Where x + y is odd in
    // the upper row both get 1; where it is even the upper gets 0 and the lower 3.
    carimba(Q, fio, M.metal, (_tom, x, y) => ((x + y + dy) % 2 ? 1 : dy * 3));
  }
}

function cruz(Q: Quadro, { E, cx, idTronco }: Esqueleto, M: Materiais, yp: number): void {
  const xc = rnd(cx - E);
  const y0 = rnd(yp + 0.4 * E);
  // The minimums keep the cross readable on small figures: at E = 1 it is 4 high, with a bar 3
  // wide.
  const h = Math.max(4, rnd(4 * E));
  const bx = Math.max(1, rnd(E));
  const w = E >= 1.3 ? 2 : 1;
  const braco = y0 + rnd(0.3 * h);
  const m = Q.m()
    .ret(xc, y0, w, h)
    .ret(xc - bx, braco, 2 * bx + w, 1);
  carimba(Q, m, M.ouro, (_tom, x, y) => (x === xc && y < y0 + h - 1 ? 0 : 2));
  const sombra: Ponto[] = [
    [xc + 1, y0 + h],
    [xc + bx + 1, braco + 1],
  ];
  escurece(Q, Q.m().px(sombra), 1, [idTronco]);
}

export function corrente(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  if (D.corrente === "cubana") {
    cubana(Q, K, M);
    return;
  }
  const { E, b, cx, yOmbro, yAxila } = K;
  const yp = yAxila + (D.pingente === "cruz" ? 4 : 3) * E;
  const fio = Q.m().curva([
    [cx - b.pesc - 0.6 * E, yOmbro],
    [cx - E, yp],
    [cx + b.pesc + 0.6 * E, yOmbro],
  ]);
  carimba(Q, fio, M.ouro, (_tom, x, y) => ((x + y) % 2 ? 1 : 2));
  if (D.pingente === "cruz") {
    cruz(Q, K, M, yp);
    return;
  }
  const pingente: Ponto[] = [
    [cx - E, yAxila + 3.4 * E],
    [cx - E, yAxila + 4.4 * E],
  ];
  carimba(Q, Q.m().px(pingente), M.ouro, 1);
}
