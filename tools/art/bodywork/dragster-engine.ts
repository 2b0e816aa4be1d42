import { type Picture, picture } from "../pixels/png";
import { corners, fillPolygon, smoothed } from "../pixels/shapes";
import type { Rgb } from "./canvas";
import { black, chrome, type Material, plastic, steel } from "./materials";

/**
 * The dragster's engine is a layer of its own: the game shakes it, moves its belt, opens its throttle and swaps its
 * top. All places are art pixels of the whole car.
 */
export const FLECHA_ENGINE = {
  motor: {
    x: 125,
    y: 85,
    w: 187,
    h: 162,
    correia: [273, 146, 296, 187],
    boca: [284, 99, 3, 6],
    tampa: [188, 156, 270, 176],
  },
  zoom: [
    [200, 184],
    [218, 184],
    [236, 184],
    [254, 184],
  ],
  zoomAng: -2.25,
  zoomL: 50,
  zoomR: 4.7,
};

const gold: Material = (v) => (v < 0.2 ? [222, 184, 96] : v < 0.65 ? [178, 132, 52] : [122, 84, 34]);
const red: Material = (v) => (v < 0.2 ? [214, 74, 58] : v < 0.7 ? [166, 38, 32] : [104, 22, 24]);
const OUTLINE: Rgb = [14, 13, 18];

export function dragsterEngine(): Picture {
  const { x: x0, y: y0, w, h } = FLECHA_ENGINE.motor;
  const pic = picture(w, h);
  const put = (x: number, y: number, c: Rgb) => {
    if (x >= x0 && y >= y0 && x < x0 + w && y < y0 + h) pic.data.set([...c, 255], ((y - y0) * w + x - x0) * 4);
  };
  const piece = (shape: string, material: Material) => {
    const dots: [number, number][] = [];
    const span = new Map<number, [number, number]>();
    fillPolygon(smoothed(corners(shape)), x0 + w, y0 + h, (x, y) => {
      dots.push([x, y]);
      const s = span.get(x);
      if (s) s[1] = y;
      else span.set(x, [y, y]);
    });
    for (const [x, y] of dots)
      for (const [dx, dy] of [
        [-1, 0],
        [1, 0],
        [0, -1],
        [0, 1],
      ])
        put(x + dx, y + dy, OUTLINE);
    for (const [x, y] of dots) {
      const [top, bottom] = span.get(x)!;
      const look = material((y - top + 0.5) / (bottom - top + 1), x, y);
      if (typeof look !== "number") put(x, y, look);
    }
  };
  // Gearbox and coupler towards the rear axle
  piece("127,196,3 127,214,3 160,218 160,192", steel);
  piece("158,186,4 158,224,4 186,226 186,182", black);
  for (const x of [164, 171, 178]) piece(`${x},189 ${x},221 ${x + 2},221 ${x + 2},189`, steel);
  // Block, sump, heads and covers
  piece("184,186 184,226 274,226 274,186", steel);
  piece("190,226 194,240,4 262,240,4 268,226", black);
  for (let x = 192; x < 270; x += 18) piece(`${x},204,2 ${x},216,2 ${x + 10},216,2 ${x + 10},204,2`, black);
  piece("186,176,2 186,190 272,190 272,176,2", steel);
  piece("188,158,4 188,177 270,177 270,158,4", red);
  for (let x = 197; x < 268; x += 18) piece(`${x},163,2 ${x},168,2 ${x + 8},168,2 ${x + 8},163,2`, chrome);
  // Manifold, blower with its ribs, injector hat with the mouth forwards
  piece("192,148 190,157 268,157 266,148", steel);
  piece("186,118,6 186,149,4 272,149,4 272,118,6", chrome);
  for (let x = 194; x < 268; x += 8) piece(`${x},122 ${x},145 ${x + 2},145 ${x + 2},122`, plastic);
  piece("196,112 194,119 266,119 264,112", gold);
  piece("198,112 202,96,10 226,88,14 286,89,3 288,109,3 264,112", red);
  piece("280,91,2 280,107,2 288,107,2 288,91,2", black);
  // Belt drive: two pulleys and the toothed belt between them
  piece("273,146,6 273,187,6 296,187,6 296,146,6", plastic);
  piece("277,150,4 277,162,4 292,162,4 292,150,4", steel);
  piece("277,171,4 277,184,4 292,184,4 292,171,4", steel);
  piece("271,192,4 271,214,4 300,214,4 300,192,4", steel);
  piece("278,197,4 278,209,4 292,209,4 292,197,4", gold);
  // Fuel lines and magneto
  piece("298,168,3 298,186,3 308,186,3 308,168,3", gold);
  return pic;
}
