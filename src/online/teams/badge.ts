/*
 * Draws a team badge as a 16 by 16 pixel picture from a figure id and two colours.
 * `pixelsDoEmblema` decides each pixel from its place and its neighbours, `emblemaUrl` paints the
 * result on a canvas and turns it into a data address, and `emblema` wraps that in an image
 * element. Finished addresses are kept in a map by id and colours, so a redraw of the same badge
 * paints nothing.
 */
import { linha } from "../../core";
import { canvasDe, el, fazComTelas, hexRgb, liberaCanvas } from "../../platform";
import { hx2 } from "../../shell";
import { DESENHOS, EMBLEMAS } from "./emblems";

const LADO = 16;
/** The figure's distance from the edge. */
const MARGEM = 2;

const BORDA = "#0b0a12";
const BRANCO = "#f4f1e8";

/** The colour on its way to white (255) or black (0). */
export const mistura = (cor: string, alvo: 0 | 255, f: number): string =>
  `#${hexRgb(cor)
    .map((v) => hx2(v + (alvo - v) * f))
    .join("")}`;

const naPonta = (v: number): boolean => v < 2 || v > LADO - 3;
/**
 * With 16 pixels a side the corner zone is 0, 1, 14 and 15; of the four pixels in a corner only
 * the inner one, such as (1, 1), stays.
 */
const quaseNaPonta = (v: number): boolean => v === 1 || v === LADO - 2;

/** Each corner lacks three pixels. */
export const dentro = (x: number, y: number): boolean =>
  x >= 0 && y >= 0 && x < LADO && y < LADO && (!naPonta(x) || !naPonta(y) || (quaseNaPonta(x) && quaseNaPonta(y)));

const vizinhos = (x: number, y: number) =>
  [
    [x - 1, y],
    [x + 1, y],
    [x, y - 1],
    [x, y + 1],
  ] as const;

/** The badge's colours, row by row; null is transparent. */
export function pixelsDoEmblema(id: string, cor1: string, cor2: string): (string | null)[] {
  const { linhas } = linha(DESENHOS, id) ?? DESENHOS[EMBLEMAS[0]];
  // Outside the drawing counts as empty, so neighbours can be asked for without a bounds check.
  const figura = (x: number, y: number): string => linhas[y - MARGEM]?.[x - MARGEM] ?? ".";
  const claro = mistura(cor1, 255, 0.38);
  const fundo = { alto: mistura(cor2, 255, 0.22), baixo: mistura(cor2, 0, 0.3) };
  const pinta = (x: number, y: number): string | null => {
    if (!dentro(x, y)) return null;
    const ao = vizinhos(x, y);
    // The order of the tests decides which rule wins: the rim comes first, then the figure, then a
    // dark line around it, and the light and shaded background edges last.
    if (ao.some(([vx, vy]) => !dentro(vx, vy))) return BORDA;
    const f = figura(x, y);
    if (f === "#") return figura(x, y - 1) === "." ? claro : cor1;
    if (f === "w") return BRANCO;
    if (f === "k" || ao.some(([vx, vy]) => figura(vx, vy) !== ".")) return BORDA;
    if (x === 1 || y === 1) return fundo.alto;
    return x === LADO - 2 || y === LADO - 2 ? fundo.baixo : cor2;
  };
  // Index 35, for example, is x 3 in row 2.
  return Array.from({ length: LADO * LADO }, (_, i) => pinta(i % LADO, Math.floor(i / LADO)));
}

const CACHE_EMB = new Map<string, string>();

/** A team's badge as the address of a picture. */
export function emblemaUrl(id: string, cor1: string, cor2: string): string {
  const chave = [id, cor1, cor2].join("|");
  const pronto = CACHE_EMB.get(chave);
  if (pronto) return pronto;
  const { v: c, inteiro } = fazComTelas(() => {
    const [tela, g] = canvasDe(LADO, LADO);
    for (const [i, cor] of pixelsDoEmblema(id, cor1, cor2).entries()) {
      if (!cor) continue;
      g.fillStyle = cor;
      g.fillRect(i % LADO, Math.floor(i / LADO), 1, 1);
    }
    return tela;
  });
  const url = c.toDataURL();
  liberaCanvas(c);
  // A blank picture would stay blank.
  if (inteiro) CACHE_EMB.set(chave, url);
  return url;
}

export const nomeDoEmblema = (id: string): string => linha(DESENHOS, id)?.nome ?? "";

export const emblema = (
  eq: { emblema: string; cor1: string; cor2: string },
  lado = 32,
  classe = "",
): HTMLImageElement =>
  el("img", {
    class: `eq-emblema ${classe}`.trim(),
    src: emblemaUrl(eq.emblema, eq.cor1, eq.cor2),
    width: lado,
    height: lado,
    alt: nomeDoEmblema(eq.emblema),
    draggable: "false",
  });
