import type { Contexto } from "../../platform";
import { UI, VH, VW, movReduzidoArv } from "../../shell";
import { fundoEmObra } from "./hub-art-cache";

const ABRE_MS = 140;
const PASSOS = 4;
/** The stage may be moved and shaken: the curtain reaches past the screen. */
const SOBRA = 100;

/** The background that the curtain hides, and since when it opens; 0: it is still shut. */
let atras: string | null = null;
let abreDesde = 0;

/** Something is still behind the curtain: whoever stands before the place waits for it to open. */
export const atrasDaCortina = (): boolean => atras !== null;

function fecha(g: Contexto, alfa: number): void {
  g.save();
  g.globalAlpha = alfa;
  g.fillStyle = "#0e0d15";
  g.fillRect(-SOBRA, -SOBRA, VW + 2 * SOBRA, VH + 2 * SOBRA);
  g.restore();
}

/** Nothing is hidden any more: whoever was waiting has left for a place that stands. */
export function semCortina(): void {
  if (atras === null) return;
  atras = null;
  UI.classList.remove("atras-da-cortina");
}

/** Night lies over a place, and its labels wait, until its background is painted. */
export function cortina(g: Contexto, fundo: string, emObra = fundoEmObra(fundo)): void {
  if (emObra) {
    if (atras === null) UI.classList.add("atras-da-cortina");
    atras = fundo;
    abreDesde = 0;
    fecha(g, 1);
    return;
  }
  if (atras !== fundo) {
    semCortina();
    return;
  }
  if (!abreDesde) {
    abreDesde = performance.now();
    UI.classList.remove("atras-da-cortina");
  }
  const passo = Math.ceil(((performance.now() - abreDesde) / ABRE_MS) * PASSOS);
  if (passo > PASSOS || movReduzidoArv()) atras = null;
  else fecha(g, 1 - passo / (PASSOS + 1));
}
