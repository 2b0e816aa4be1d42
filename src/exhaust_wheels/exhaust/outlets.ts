import { arteDe, corpoCarro, fundoLata } from "../../art";
import { saidaDoEscape, wheelSet } from "../../catalogue";
import { type Build, porBuild } from "../../core";
import { K, type Tela } from "../../platform";
import type { BocaEscape } from "../hooks";
import { CANO_BAIXO } from "./pipe-kinds";
import { canosEscape, geomZoomies, ZOOMIES } from "./pipes";

/** Radius of a factory tailpipe, art pixels. */
const RAIO = 3;
/** Gas shows this far around a tyre, scene units. */
const EM_VOLTA = 5;
/** Far enough outside every screen, art pixels. */
const LONGE = 3000;

const SOB_LATA = new WeakMap<Tela, Path2D>();

/** One line along the underside: cutting with many boxes takes a hundred times as long. */
function contorna(corpo: Tela): Path2D {
  const fundo = fundoLata(corpo);
  const W = corpo.width;
  const livre = new Path2D();
  livre.moveTo(-LONGE, 2 * LONGE);
  livre.lineTo(-LONGE, -LONGE);
  let antes = -LONGE;
  for (let x = 0; x <= W; x++) {
    const y = x < W && fundo[x] >= 0 ? fundo[x] + 3 : -LONGE;
    if (y === antes) continue;
    livre.lineTo(x, antes);
    livre.lineTo(x, y);
    antes = y;
  }
  livre.lineTo(W + LONGE, -LONGE);
  livre.lineTo(W + LONGE, 2 * LONGE);
  livre.closePath();
  return livre;
}

/** What is seen below, before and behind the body, art pixels; null while there is no body. */
export function caminhoSobLata(id: string, b: Build): Path2D | null {
  if (typeof Path2D === "undefined") return null;
  const corpo = corpoCarro(id, b);
  if (!corpo?.width) return null;
  let livre = SOB_LATA.get(corpo);
  if (!livre) SOB_LATA.set(corpo, (livre = contorna(corpo)));
  return livre;
}

/** Adds what hides the gas under the car and behind it. */
function esconde(id: string, b: Build, bocas: BocaEscape[]): void {
  const meta = arteDe(id, b);
  const escondidas = bocas.filter((boca) => boca.baixo || boca.tras);
  if (!meta || !escondidas.length) return;
  if (escondidas.some((boca) => boca.baixo)) {
    const rodas = wheelSet(id, b).map(({ cx, r, esc }): [number, number, number] => {
      const Rt = r * (esc || 1);
      return [cx * K, (meta.ground - Rt) * K, (Rt + EM_VOLTA) * K];
    });
    for (const boca of escondidas) if (boca.baixo) Object.assign(boca, { rodas, chao: meta.ground * K });
  }
  const sobLata = caminhoSobLata(id, b);
  if (sobLata) for (const boca of escondidas) boca.sobLata = sobLata;
}

/** Every mouth of a build, the main exhaust before the wastegate. */
export function bocasEscape(id: string, b: Build): BocaEscape[] {
  const zoomies = saidaDoEscape(b).fim === "zoomies" && geomZoomies(id, b);
  if (zoomies) {
    return zoomies.map(({ mx: x, my: y, ang = ZOOMIES.ang, r = ZOOMIES.raio }) => ({ x, y, ang, r, tipo: "escape" }));
  }
  const bocas = canosEscape(id, b).map(
    ({ tipo, boca, chave, e }): BocaEscape => ({
      x: e.x,
      y: e.y,
      ang: e.ang,
      r: e.r ?? RAIO,
      tipo: boca,
      ...(tipo && CANO_BAIXO.includes(tipo) && { baixo: true }),
      ...(e.reto && { reto: true }),
      ...(chave === "traseira" && { tras: true }),
    }),
  );
  esconde(id, b, bocas);
  return bocas;
}

/** The main mouth of a car, with all of them in `todas`; a guess near the rear bumper where nothing is known. */
export const pontaEscape = porBuild((id, b): BocaEscape => {
  const todas = bocasEscape(id, b);
  const lider = todas.find((boca) => boca.tipo === "escape") ?? todas[0];
  if (lider) return { x: lider.x, y: lider.y, ang: lider.ang, r: lider.r, todas };
  const meta = arteDe(id, b);
  return { x: 12, y: meta ? (meta.ground - 18) * K : 0, ang: Math.PI, r: RAIO };
});
