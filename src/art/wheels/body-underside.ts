import { K, type Tela } from "../../platform";

/** Opaque enough to touch the road. */
const LATA = 128;

const FUNDO_LATA = new WeakMap<Tela, Int16Array>();

/** Lowest row of a body sprite per column, −1 for an empty one. */
export function fundoLata(corpo: Tela): Int16Array {
  const pronto = FUNDO_LATA.get(corpo);
  if (pronto) return pronto;
  const { width: w, height: h } = corpo;
  const p = corpo.getContext("2d")!.getImageData(0, 0, w, h).data;
  const fundo = new Int16Array(w);
  for (let x = 0; x < w; x++) {
    let y = h - 1;
    while (y >= 0 && p[(y * w + x) * 4 + 3] <= LATA) y--;
    fundo[x] = y;
  }
  FUNDO_LATA.set(corpo, fundo);
  return fundo;
}

/**
 * Share of the tyres' sag (dR, dF) that the body can take before it touches the road, 0..1. hR and hF are the body's
 * present lift over the axles, xR the rear axle, wb the wheelbase and `chao` the art's ground line; scene units.
 */
export function cabeDescer(
  corpo: Tela,
  hR: number,
  hF: number,
  dR: number,
  dF: number,
  xR: number,
  wb: number,
  chao: number,
): number {
  if (dR <= 0 && dF <= 0) return 1;
  let fundo: Int16Array;
  try {
    fundo = fundoLata(corpo);
  } catch {
    return 1;
  }
  let cabe = 1;
  for (let x = 0; x < fundo.length && cabe > 0; x += 3) {
    if (fundo[x] < 0) continue;
    const t = (x / K - xR) / wb;
    const desce = dR + (dF - dR) * t;
    if (desce <= 0.01) continue;
    const folga = hR + (hF - hR) * t - (fundo[x] / K + 0.5 - chao);
    cabe = Math.min(cabe, Math.max(0, folga / desce));
  }
  return cabe;
}
