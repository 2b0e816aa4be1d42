/*
 * Turns a bare grey body into the picture of a finished car. The grown mask decides which pixels
 * take the colour, and the light measured from the grey art shapes it. The wheeled picture is then
 * stacked from back to front: dark wheel wells, outline, wheels, body. It is two pixels larger
 * each way than the art, so every layer is shifted by one.
 */
import { curvaDeLuz, faixaPintada, luzDaTinta, mascaraCrescida, pinta } from "../../../src/art/measure/paint";
import { type Picture, picture } from "../pixels/png";
import type { Body } from "./body";
import type { Rgb } from "./canvas";
import { BASE } from "./gloss";

const GREY: Rgb = [BASE, BASE, BASE];

type Pictures = Pick<Body, "art" | "mask">;

/** Where the game puts paint: the mask with every speck that paint all but encloses. */
export const paintMask = ({ art, mask }: Pictures): Uint8ClampedArray => mascaraCrescida(art, mask, GREY);

/** The bare body in a colour, with the gloss that players see. */
export function coloured(body: Pictures, cor: Rgb): Picture & { data: Uint8ClampedArray } {
  const { art } = body;
  const mask = paintMask(body);
  // Painting goes into a copy, so the same body can be coloured again from its grey art.
  const data = Uint8ClampedArray.from(art.data);
  pinta(data, art.w, mask, {
    base: GREY,
    cor,
    curva: curvaDeLuz(luzDaTinta(art, mask, BASE)),
    faixa: faixaPintada(mask, art.w, art.h),
  });
  return { w: art.w, h: art.h, data };
}

/** The car as the game will show it: a coloured body on its wheels, with the dark backing of its outline. */
export function onWheels(body: Body, art: Picture, wheel: readonly [Picture, Picture]): Picture {
  const out = picture(art.w + 2, art.h + 2);
  const put = (x: number, y: number, c: Rgb) => {
    if (x >= 0 && y >= 0 && x < out.w && y < out.h) out.data.set([...c, 255], (y * out.w + x) * 4);
  };
  const solid = (x: number, y: number) =>
    x >= 0 && y >= 0 && x < art.w && y < art.h && art.data[(y * art.w + x) * 4 + 3] > 0;
  for (const { cx, cy, r } of body.wheels) {
    for (let y = Math.floor(cy - r * 1.25); y < cy + r * 0.3; y++) {
      for (let x = Math.floor(cx - r * 1.25); x < cx + r * 1.25; x++) {
        if (Math.hypot(x + 0.5 - cx, y + 0.5 - cy) > r * 1.2 || solid(x, y)) continue;
        // The well is 10 at hub height and below, and 22 one radius above it.
        const v = 10 + 12 * Math.max(0, (cy - y) / r);
        put(x + 1, y + 1, [v, v, v + 5]);
      }
    }
  }
  // Starts at -1 and runs to the art's full size because the outline of a body that touches the
  // border lies one pixel outside it.
  for (let y = -1; y <= art.h; y++) {
    for (let x = -1; x <= art.w; x++) {
      if (!solid(x, y) && (solid(x - 1, y) || solid(x + 1, y) || solid(x, y - 1) || solid(x, y + 1)))
        put(x + 1, y + 1, [14, 14, 19]);
    }
  }
  body.wheels.forEach(({ cx, cy }, k) => {
    const w = wheel[k];
    for (let y = 0; y < w.h; y++) {
      for (let x = 0; x < w.w; x++) {
        const i = (y * w.w + x) * 4;
        if (w.data[i + 3])
          put(Math.round(cx - w.w / 2) + x + 1, Math.round(cy - w.h / 2) + y + 1, [
            w.data[i],
            w.data[i + 1],
            w.data[i + 2],
          ]);
      }
    }
  });
  // The body must come last, so that its arches cover the tops of the tyres.
  for (let y = 0; y < art.h; y++) {
    for (let x = 0; x < art.w; x++) {
      const i = (y * art.w + x) * 4;
      if (art.data[i + 3]) put(x + 1, y + 1, [art.data[i], art.data[i + 1], art.data[i + 2]]);
    }
  }
  return out;
}
