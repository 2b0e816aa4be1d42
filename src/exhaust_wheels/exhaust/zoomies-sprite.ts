/*
 * Paints all the zoomies of a car into one sprite, cached in the table that the other pipes use.
 * The pipes' geometry becomes one painter each, and the pixel loop asks these for a colour, front
 * pipe first. Each painter works in the pipe's own axes: distance along it for heat, offset across
 * it for shade.
 */
import type { Build } from "../../core";
import { emBranco } from "../../platform";
import { COR_CONTORNO, mistura, type Rgb, ZOOMIE_BOCA, ZOOMIE_CALOR, ZOOMIE_TUBO } from "./pipe-colours";
import { CACHE_ESCAPE } from "./pipe-sprite";
import { geomZoomies, ZOOMIES, type Zoomie } from "./pipes";
import { pintaPixels, type SpriteNoCorpo } from "./pixel-sprite";

/** Computed pipes begin inside the body's lower edge, art pixels. */
const SOBE = 3;

function tom(u: number): Rgb {
  const degrau = [0.45, 0.05, -0.4, -0.75].findIndex((limite) => u > limite);
  return ZOOMIE_TUBO[degrau < 0 ? 4 : degrau];
}

/** Violet at the root, bronze at the mouth. */
function comCalor(cor: Rgb, t: number, L: number): Rgb {
  // Both tints fade to nothing at 45% of the length, so they meet without a seam: for L = 20,
  // violet falls from 0.32 to 0 at 9, then bronze climbs to 0.3 at 20.
  const meio = 0.45 * L;
  return t < meio
    ? mistura(cor, ZOOMIE_CALOR.violeta, 0.32 * (1 - t / meio))
    : mistura(cor, ZOOMIE_CALOR.bronze, (0.3 * (t - meio)) / (0.55 * L));
}

/** The painter of one pipe: what it puts on a pixel, or null. */
function pintor({ x, y, mx, my, livre }: Zoomie, R: number, ang: number): (px: number, py: number) => Rgb | null {
  const [ax, ay] = [x + 0.5, y - (livre ? 0 : SOBE) + 0.5];
  const [ux, uy] = [Math.cos(ang), Math.sin(ang)];
  const L = Math.hypot(mx + 0.5 - ax, my + 0.5 - ay);
  // Keeps q positive on the left edge, the lit one, whether the pipe points up or down.
  const lado = uy < 0 ? 1 : -1;
  return (px, py) => {
    const t = (px - ax) * ux + (py - ay) * uy;
    const q = lado * ((px - ax) * uy - (py - ay) * ux);
    // Tested before the length cut, since this ellipse reaches 0.6 R past the pipe's end.
    const boca = ((t - L) / (0.6 * R)) ** 2 + (q / R) ** 2;
    if (boca <= 1) return boca < 0.45 ? ZOOMIE_BOCA.dentro : boca < 0.75 ? ZOOMIE_BOCA.parede : ZOOMIE_BOCA.labio;
    if (t < 0 || t > L || Math.abs(q) > R) return null;
    return Math.abs(q) > R - 0.9 ? COR_CONTORNO : comCalor(tom(q / R), t, L);
  };
}

/** The picture of a car's zoomies; null where none fit. */
export function spriteZoomies(id: string, b: Build): SpriteNoCorpo | null {
  const canos = geomZoomies(id, b);
  if (!canos?.length) return null;
  // The mouth's y tells apart pipes shortened over lower ground.
  const nome = `${id}|zoomies|${canos.map((p) => [p.x, p.y, p.my].map((v) => v.toFixed(1)).join()).join(";")}`;
  const pronto = CACHE_ESCAPE.get(nome);
  if (pronto) return pronto;
  const R = canos[0].r ?? ZOOMIES.raio;
  const ang = canos[0].ang ?? ZOOMIES.ang;
  const xs = canos.flatMap((p) => [p.x, p.mx]);
  const ys = canos.flatMap((p) => [p.y, p.my]);
  const caixa = [
    Math.floor(Math.min(...xs)) - 6,
    Math.floor(Math.min(...ys)) - 6,
    Math.ceil(Math.max(...xs)) + 7,
    Math.ceil(Math.max(...ys)) + 7,
  ] as const;
  // Later pipes stand in front of earlier ones.
  const pintores = canos.map((p) => pintor(p, R, ang)).reverse();
  const sprite = pintaPixels(caixa, (x, y) => {
    for (const cor of pintores) {
      const rgb = cor(x, y);
      if (rgb) return rgb;
    }
    return null;
  });
  // A blank canvas isn't kept, so the next call paints again.
  if (!emBranco(sprite.c)) CACHE_ESCAPE.set(nome, sprite);
  return sprite;
}
