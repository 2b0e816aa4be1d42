/*
 * Paints the driver's arms and hands in art pixels, building each limb from straight lines laid
 * over one another: dark outline, fill, then thin lines of light or shade. `pintaBraco` works out
 * the elbow from shoulder, hand and arm length, and `pintaMao` is a separate call, so the caller
 * can order hands and arms among other things. Both darken the far side and leave out its finer
 * shading. The clothing tones come from one `tonsRoupa` record that the caller makes and passes
 * in.
 */
import type { Contexto } from "../../platform";
import type { AparenciaPiloto, Rgb } from "./driver-record";
import type { Ponto } from "../measure/silhouette";
import { linhaA, mixP, pxA, rgbHexP } from "../drawing/primitives";

const CONTORNO = "#0b0a10";
const PRETO: Rgb = [0, 0, 0];
const BRANCO: Rgb = [255, 255, 255];

/** The far arm is in the dark of the cabin. */
const ESCURO_LONGE = 0.38;

/** Colours of an outfit: as it is, in the light, strongly lit, in shade, and its outline. */
export interface TonsRoupa {
  base: Rgb;
  luz: Rgb;
  luz2: Rgb;
  sombra: Rgb;
  cont: Rgb;
}

export const tonsRoupa = (base: Rgb): TonsRoupa => ({
  base,
  luz: mixP(base, BRANCO, 0.22),
  luz2: mixP(base, BRANCO, 0.42),
  sombra: mixP(base, PRETO, 0.4),
  cont: mixP(base, PRETO, 0.62),
});

export interface Braco {
  ombro: Ponto;
  mao: Ponto;
  /** From shoulder to hand when stretched. */
  comprimento: number;
  /** Width of upper arm and forearm. */
  largo: number;
  fino: number;
  longe: boolean;
}

/** The elbow always bends downwards. */
function cotoveloDe({ ombro: [sx, sy], mao: [mx, my], comprimento }: Braco): Ponto {
  const dx = mx - sx;
  const dy = my - sy;
  // The lower bound of 1 avoids a division by zero when the hand lies on the shoulder.
  const d = Math.max(1, Math.hypot(dx, dy));
  const meio = comprimento / 2;
  // Half the distance and half the arm form a right triangle: with length 10 and the hand 8 to the
  // right, h is √(25 − 16) = 3 and the elbow lies at (4, 3) from the shoulder. A hand out of reach
  // gives 0, a straight arm, where the root would be NaN.
  const h = d / 2 >= meio ? 0 : Math.sqrt(meio * meio - (d * d) / 4);
  // Flips the perpendicular for a hand to the left of the shoulder, so that its y part stays
  // positive, which is down.
  const lado = dx < 0 ? -1 : 1;
  return [Math.round(sx + dx / 2 + (-dy / d) * lado * h), Math.round(sy + dy / 2 + (dx / d) * lado * h)];
}

/** A line shifted up (negative) or down. */
const traco = (g: Contexto, a: Ponto, b: Ponto, cor: Rgb | string, larg = 1, dy = 0): void =>
  linhaA(g, a[0], a[1] + dy, b[0], b[1] + dy, typeof cor === "string" ? cor : rgbHexP(cor), larg);

const metade = (n: number): number => Math.floor(n / 2);

function mangaCurta(g: Contexto, { ombro, largo, longe }: Braco, cotovelo: Ponto, cor: (c: Rgb) => Rgb, t: TonsRoupa) {
  // The sleeve ends 44% of the way to the elbow and is one pixel wider than the arm it covers.
  const fim: Ponto = [
    Math.round(ombro[0] + (cotovelo[0] - ombro[0]) * 0.44),
    Math.round(ombro[1] + (cotovelo[1] - ombro[1]) * 0.44),
  ];
  const w = largo + 1;
  traco(g, ombro, fim, longe ? CONTORNO : t.cont, w + 2);
  traco(g, ombro, fim, cor(t.base), w);
  if (!longe) traco(g, ombro, fim, t.luz, 1, -metade(w));
  // The hem runs across the arm.
  const dx = cotovelo[0] - ombro[0];
  const dy = cotovelo[1] - ombro[1];
  const d = Math.max(1, Math.hypot(dx, dy));
  const meia = metade(w);
  // The arm's direction turned a quarter and scaled to half the sleeve's width, so the hem reaches
  // from edge to edge at any slant.
  const [nx, ny] = [(-dy / d) * meia, (dx / d) * meia];
  linhaA(g, fim[0] - nx, fim[1] - ny, fim[0] + nx, fim[1] + ny, rgbHexP(cor(t.sombra)));
}

/** An arm from the shoulder to the hand. */
export function pintaBraco(g: Contexto, b: Braco, vis: AparenciaPiloto, t: TonsRoupa): void {
  const { ombro, mao, largo, fino, longe } = b;
  const cotovelo = cotoveloDe(b);
  const cor = (c: Rgb): Rgb => (longe ? mixP(c, PRETO, ESCURO_LONGE) : c);
  // Both outlines come before any fill; otherwise the forearm's outline would cut a dark line
  // through the upper arm at the elbow.
  traco(g, ombro, cotovelo, longe ? CONTORNO : t.cont, largo + 2);
  traco(g, cotovelo, mao, CONTORNO, fino + 2);
  if (vis.manga === "longa") {
    traco(g, ombro, cotovelo, cor(t.base), largo);
    traco(g, cotovelo, mao, longe ? cor(t.base) : t.luz, fino);
    if (longe) return;
    traco(g, ombro, cotovelo, t.luz2, 1, -metade(largo));
    traco(g, cotovelo, mao, t.luz2, 1, -metade(fino));
    return;
  }
  const s = vis.pele;
  traco(g, ombro, cotovelo, cor(s[2]), largo);
  traco(g, cotovelo, mao, cor(s[2]), fino);
  if (!longe) {
    traco(g, ombro, cotovelo, s[1], 1, -metade(largo));
    traco(g, cotovelo, mao, s[1], 1, -metade(fino));
    // An even width has no middle row, hence the − 1: width 4 puts light at −2 and shade at 1,
    // width 5 at −2 and 2.
    if (fino >= 4) traco(g, cotovelo, mao, s[3], 1, fino % 2 ? metade(fino) : metade(fino) - 1);
  }
  // Goes last because it covers the bare upper arm painted above.
  if (vis.manga === "curta") mangaCurta(g, b, cotovelo, cor, t);
}

interface TonsMao {
  base: string;
  luz: string;
  sombra: string;
}

const LUVA: Record<"perto" | "longe", TonsMao> = {
  perto: { base: "#80838f", luz: "#bcc0ca", sombra: "#5f626e" },
  longe: { base: "#4b4d59", luz: "#6b6e7a", sombra: "#5f626e" },
};

function tonsMao({ macacao, pele: s }: AparenciaPiloto, longe: boolean): TonsMao {
  // Overalls bring gloves, so skin colours count only without them.
  if (macacao) return LUVA[longe ? "longe" : "perto"];
  return {
    base: rgbHexP(longe ? mixP(s[3], PRETO, 0.3) : s[2]),
    luz: rgbHexP(longe ? s[3] : s[1]),
    sombra: rgbHexP(s[3]),
  };
}

export interface Mao {
  em: Ponto;
  e: number;
  longe: boolean;
  /** The thumb rests on a button. */
  polegar?: boolean;
}

export function pintaMao(g: Contexto, { em, e, longe, polegar }: Mao, vis: AparenciaPiloto): void {
  const w = Math.max(3, Math.round(4.6 * e));
  const h = Math.max(4, Math.round(5.4 * e));
  const x = em[0] - metade(w);
  const y = em[1] - metade(h);
  const { base, luz, sombra } = tonsMao(vis, longe);
  // A rectangle one pixel larger all round; the fill on top leaves just its rim as outline.
  pxA(g, x - 1, y - 1, w + 2, h + 2, CONTORNO);
  pxA(g, x, y, w, h, base);
  pxA(g, x, y, w, 1, luz);
  if (!longe) {
    pxA(g, x, y + h - 1, w, 1, sombra);
    if (!vis.macacao && h >= 5) pxA(g, x + w - 1, y, 1, h, sombra);
  }
  if (!polegar) return;
  pxA(g, x - 3, y + h - 3, 3, 3, CONTORNO);
  pxA(g, x - 2, y + h - 2, 2, 1, vis.macacao ? "#e3e6ec" : rgbHexP(vis.pele[1]));
}
