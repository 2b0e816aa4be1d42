import { larguraArte, larguraComParaquedas, FRENTE_DO_NARIZ } from "../../art";
import { type Contexto, K } from "../../platform";
import { type Race, smooth } from "../../core";
import { ANCHOR, poeANCHOR, poeVW, VW } from "../../shell";
import { CHAO_CA } from "./scene-geometry";

/**
 * Scale of the scene in this frame: below 1 for a car too long for the screen. `dA` is how far the anchor moved for
 * it, px, and `y0` the scene row that stays where it was.
 */
export const ZOOM_CENA = { z: 1, dA: 0, y0: 0 };

/** Scene rows above the top of the unscaled screen. */
const ACIMA = 38;
/** The nose stays this far from the right edge; a car may be so much too long before the scene shrinks. */
const MARGEM = 49;
const TOLERA = 24;
const MENOR = 0.6;

/** Further scale at which an open parachute fits on a screen of this width. */
const zoomDoParaquedas = ({ s }: Race, largura: number): number =>
  s.chute > 0 ? Math.max(MENOR, Math.min(1, largura / (larguraComParaquedas(s) + FRENTE_DO_NARIZ))) : 1;

/** Scale at which the player's car fits on the screen; 1 while its art is missing. */
export function zoomCarroComprido(R: Race): number {
  const arte = larguraArte(R.s);
  const cabe = VW - MARGEM;
  return !arte || arte + 10 <= cabe + TOLERA ? 1 : Math.max(MENOR, cabe / (arte + 10));
}

/** Shrinks what is drawn from here on, in scene coordinates. */
export function zoomCena(g: Contexto): void {
  const { z, y0 } = ZOOM_CENA;
  if (z === 1) return;
  g.translate(0, y0 * (1 - z));
  g.scale(z, z);
}

/** The shrunken scene ends above the strip of instruments: its last row is drawn out over what is left. */
function estendeAteEmbaixo(g: Contexto, z: number, desce: number): void {
  const { canvas } = g;
  const linha = Math.floor((396 * z + desce - ACIMA) * K) - 2;
  if (linha <= 0 || linha >= canvas.height - 1) return;
  g.setTransform(1, 0, 0, 1, 0, 0);
  g.drawImage(canvas, 0, linha, canvas.width, 1, 0, linha + 1, canvas.width, canvas.height - linha - 1);
}

/**
 * Draws a frame on a screen widened so that the player's car fits, and its parachute while it is out; width and anchor
 * come back whatever happens.
 */
export function comZoom(g: Contexto, R: Race, desenha: () => void): void {
  const doCarro = zoomCarroComprido(R);
  const doPano = zoomDoParaquedas(R, VW / doCarro);
  if (doCarro * doPano === 1) {
    desenha();
    return;
  }
  // The scene shrinks while the canopy fills; its width changes once.
  const aberto = smooth(R.s.chute);
  const z = doCarro * (1 + (doPano - 1) * aberto);
  const desce = doCarro < 1 ? ACIMA : Math.min(ACIMA, CHAO_CA * (1 - z));
  const [vw, anchor] = [VW, ANCHOR];
  try {
    if (doCarro < 1) {
      poeVW(Math.ceil(vw / doCarro));
      poeANCHOR(Math.max(Math.round(0.64 * VW), Math.min(VW - MARGEM, larguraArte(R.s) + 10)));
    }
    poeVW(Math.ceil(vw / doCarro / doPano));
    Object.assign(ZOOM_CENA, { z, dA: ANCHOR - anchor, y0: z < 1 ? desce / (1 - z) : 0 });
    desenha();
  } finally {
    poeVW(vw);
    poeANCHOR(anchor);
    estendeAteEmbaixo(g, z, desce);
    Object.assign(ZOOM_CENA, { z: 1, dA: 0, y0: 0 });
  }
}
