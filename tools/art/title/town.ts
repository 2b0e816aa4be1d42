import { rng } from "../../../src/core";
import { C } from "./colours";
import { type Easel, type Rgb, rgb } from "./easel";
import { FRONT } from "./plan";
import { front, H, level, project, W } from "./view";

const FAR: Rgb = rgb(0x7a3f62);
const HILL: Rgb = rgb(0x54305a);
const ROCK = { face: rgb(0x49305e), light: rgb(0x8a4a66), dark: rgb(0x35254c) };
const ROOFS: Rgb = rgb(0x2c2142);
const HOUSES: Rgb = rgb(0x372a4e);
const LAMP: readonly Rgb[] = [0xffd27a, 0xffb85a, 0xffe7b0].map(rgb);

/** The town below the hills: silhouettes, and the lights that come on. */
export function paintTown(e: Easel): void {
  e.glowing();
  e.shape("0,236 24,228,20 60,238,20 110,230,30 170,240,30 220,226,30 270,236,20 330,224 330,300 0,300", FAR);
  rock(e);
  e.shape("0,252 40,244,24 92,254,30 150,246,30 204,256,30 262,244,30 330,250 330,300 0,300", HILL);
  const random = rng(77);
  for (let k = 0; k < 60; k++) {
    const x = Math.floor(random() * 328);
    const y = 250 + Math.floor(random() * 16);
    e.dot(x, y, LAMP[k % 3]);
  }
  houses(e);
}

/** The high rock that gave the town its name. */
function rock(e: Easel): void {
  e.shape(
    "232,262 244,222,6 252,190,10 266,166,10 282,160,8 294,166,8 306,184,8 314,206,6 330,236,10 344,262",
    ROCK.face,
  );
  e.shape("282,160,4 294,166,8 306,184,8 314,206,6 330,236,10 344,262 318,262 308,226,6 298,192,6 288,172", ROCK.light);
  e.shape("232,262 244,222,6 252,190,10 266,166,10 276,161 262,186,6 256,216,6 252,262", ROCK.dark);
  e.line("276,176 272,200 277,226", ROCK.dark);
  e.line("290,190 293,214", ROCK.dark);
}

function houses(e: Easel): void {
  for (const [x, w, top, roof] of [
    [-8, 60, 258, 9],
    [46, 44, 264, 8],
    [84, 52, 254, 10],
    [130, 46, 262, 9],
    [170, 58, 256, 10],
    [222, 50, 264, 8],
    [264, 70, 256, 11],
  ]) {
    e.rect(x, top, w, 40, HOUSES);
    e.shape(`${x - 4},${top + 1} ${x + 8},${top - roof} ${x + w - 8},${top - roof} ${x + w + 4},${top + 1}`, ROOFS);
  }
  for (const [x, y, c] of [
    [12, 264, 0],
    [60, 269, 1],
    [98, 262, 0],
    [112, 262, 2],
    [144, 268, 0],
    [186, 264, 1],
    [202, 264, 1],
    [240, 270, 0],
    [286, 264, 2],
  ]) {
    e.rect(x, y, 6, 7, LAMP[c]);
    e.rect(x + 3, y, 1, 7, ROOFS);
  }
}

/** The yard's wall, and what grows over it. */
export function paintYardWall(e: Easel): void {
  e.on(front(FRONT));
  const top = 279;
  e.rect(0, top, 328, 140, C.plasterDark);
  e.rect(0, top + 84, 328, 56, C.concrete);
  for (let x = -4; x < 328; x += 13) {
    e.rect(x, top - 5, 13, 6, C.tile);
    e.rect(x + 1, top - 5, 11, 1, C.tileLight);
    e.rect(x + 12, top - 4, 1, 5, C.tileDark);
  }
  e.tone("0,285 328,285 328,288 0,288", 0.75);
}

/** Concrete slabs up to the kerb, then the street. */
const KERB = -215;

export function paintGround(e: Easel): void {
  e.on(level(0));
  const random = rng(5);
  e.rect(0, 417, W, 130, C.concrete);
  for (let z = FRONT; z > KERB; z -= 130) {
    for (let x = -900; x < 900; x += 150) {
      const near = Math.max(z - 130, KERB);
      const tone = 0.94 + random() * 0.1;
      const slab = [project(x, 0, z), project(x + 150, 0, z), project(x + 150, 0, near), project(x, 0, near)];
      e.poly(slab, [C.concrete[0] * tone, C.concrete[1] * tone, C.concrete[2] * tone]);
      e.line([slab[0], slab[3]], C.concreteDark);
      e.line([slab[3], slab[2]], C.concreteDark);
    }
  }
  const kerb = Math.round(project(0, 0, KERB)[1]);
  e.rect(0, kerb, W, H - kerb, C.iron);
  e.on(front(KERB));
  e.rect(0, kerb, W, 7, C.concreteDark);
  e.on(level(0));
  e.rect(0, kerb - 4, W, 4, C.concreteLight);
  e.rect(0, kerb + 7, W, 2, C.black);
}
