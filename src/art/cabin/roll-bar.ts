import { clamp } from "../../core";
import { K } from "../../platform";
import type { Armacao } from "./cage";
import type { TonsGaiola } from "./cage-colours";
import type { Ponto } from "../measure/silhouette";

/** First row of the longest run of glass in a column. */
function topoDoVidro({ t, topo, base }: Armacao, x: number): number {
  let melhor = topo;
  let maior = 0;
  let n = 0;
  for (let y = t.lugar.vid.y0 - 8; y <= base + 1; y++) {
    if (y <= base && t.vidro(x, y)) {
      n++;
      continue;
    }
    if (n > maior) {
      maior = n;
      melhor = y - n;
    }
    n = 0;
  }
  return melhor;
}

/** How deep the hoop is, from its near leg to the far one: as far as glass shows behind it. */
function fundura({ t, hx, e, yOmb }: Armacao, topoDoArco: number): number {
  const y = Math.round((topoDoArco + yOmb) / 2);
  let vidro = 0;
  while (vidro < 40 && t.vidro(hx - 1 - vidro, y)) vidro++;
  return Math.round(clamp(vidro - t.lugar.larg.wF - 2, 6, Math.max(8, 12 * e)));
}

/** Where the stays begin and where they point. */
interface Escora {
  /** Row at the hoop: behind the glass, and in the open behind a pick-up's cab. */
  sy: number;
  syF: number;
  alvo: Ponto;
}

function escoraDoCarro({ t, e, base, o }: Armacao, sy: number): Escora {
  const tras = o.meta?.wheels[0];
  const alvo: Ponto = tras ? [tras.cx * K, (tras.cy - tras.r) * K - 6 * e] : [t.lugar.vid.x0 - 30 * e, base + 34 * e];
  return { sy, syF: sy, alvo };
}

/** Pixels of air on the way from the cab to the bed. */
function arNoCaminho({ t }: Armacao, [ax, ay]: Ponto, [bx, by]: Ponto): number {
  const passos = Math.ceil(1.7 * Math.hypot(bx - ax, by - ay));
  let n = 0;
  for (let i = 0; i <= passos; i++) {
    const k = (1.7 * i) / passos;
    const ar = t.ar(Math.round(ax + (bx - ax) * k), Math.round(ay + (by - ay) * k));
    if (ar) n++;
    else if (n) return n;
  }
  return n;
}

/** Behind a pick-up's cab the stays come out and stand on the bed, as far back as they stay in the open. */
function escoraDaPicape(a: Armacao, sy: number): Escora {
  const { t, hx, e, base } = a;
  const topoDaCabine = t.topoDaLata(hx);
  const limite = topoDaCabine + 0.35 * (base - topoDaCabine);
  let xCab = Math.round(Math.min(t.lugar.vid.x0, hx - 4));
  while (xCab > 8 && t.topoDaLata(xCab) < limite) xCab--;
  let yCac = 0;
  for (let x = xCab - 6; x >= Math.max(2, xCab - 40); x--) yCac = Math.max(yCac, t.topoDaLata(x));

  const syF = Math.min(sy, yCac - Math.round(12 * e));
  const dy = Math.max(4, yCac + 2 - syF);
  let alcance = Math.round(20 * e);
  let melhor = -1;
  for (let L = alcance; melhor < 20 * e && L <= alcance + 80 * e; L += 4) {
    const ar = arNoCaminho(a, [hx, syF], [xCab - L, syF + dy]);
    if (ar <= melhor) continue;
    melhor = ar;
    alcance = L;
  }
  return { sy, syF, alvo: [hx - (hx - (xCab - alcance)) * 1.7, syF + 1.7 * dy] };
}

/** A hoop behind the seat with two stays to the rear. */
export function santoAntonio(a: Armacao): void {
  const { t, perto, longe, hx, base, yOmb, picape } = a;
  const { wP, wS, wF } = t.lugar.larg;
  const topo = topoDoVidro(a, hx);
  const dA = fundura(a, topo);
  const R = dA / 2;
  const yT = Math.max(topo, topoDoVidro(a, hx - dA)) + 1 + wP;
  const yR = yT + Math.round(R);
  // Against the dark cabin a black outline would eat the thin far tubes.
  const fundo: TonsGaiola = { ...longe, cont: longe.sombra };

  const arco = (de: number, ate: number, w: number, tons: TonsGaiola): void => {
    const n = Math.max(4, Math.round(1.6 * R));
    const ponto = (i: number): Ponto => {
      const ang = ((de + ((ate - de) * i) / n) * Math.PI) / 180;
      return [Math.round(hx - R + R * Math.cos(ang)), Math.round(yT + R - R * Math.sin(ang))];
    };
    for (let i = 0; i < n; i++) t.tubo(ponto(i), ponto(i + 1), w, tons);
  };

  const sy = yR + wP + 1;
  const { syF, alvo } = picape ? escoraDaPicape(a, sy) : escoraDoCarro(a, sy);
  const escora = (d: number, w: number, tons: TonsGaiola): void => {
    const x = Math.round(alvo[0] - d);
    t.tubo([hx - d, sy], [x, Math.round(alvo[1] + sy - syF)], w, tons);
    if (picape) t.tuboAtrasDaCabine([hx - d, syF], [x, Math.round(alvo[1])], w, tons);
  };

  t.tubo([hx - dA, yR], [hx - dA, base], wF, fundo);
  arco(180, 100, wF, fundo);
  escora(dA, wF, fundo);
  const barra = yOmb >= sy + wS + 4 && yOmb < base - 3;
  if (barra) t.tubo([hx - dA, yOmb], [hx, yOmb], wF, fundo);
  escora(0, wS, perto);
  t.tubo([hx, yR], [hx, base], wP, perto);
  arco(0, 100, wP, perto);
  if (barra) t.ponta(hx, yOmb, wP + 1, perto);
}
