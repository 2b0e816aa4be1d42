/*
 * Paints what lies beyond the yard on the left: hills, rock, houses, church and wires. glowing()
 * is called once at the start and no helper names a plane, so it holds for all of them. Depth
 * comes from order alone, the far things first; the yard wall, which the scene paints later, hides
 * the feet of the houses.
 */
import { rng } from "../../../src/core";
import { type Rgb, rgb } from "../pixels/colour";
import type { Easel } from "./easel";

const FAR: Rgb = rgb(0x7d4064);
const HILL: Rgb = rgb(0x553059);
const ROCK = { face: rgb(0x5a3560), light: rgb(0x96506a), dark: rgb(0x3c284f), seam: rgb(0x452b54) };
const ROOF: Rgb = rgb(0x2a2040);
const ROOF_LIGHT: Rgb = rgb(0x5d3a5a);
const HOUSE: Rgb = rgb(0x382b4e);
const WIRE: Rgb = rgb(0x2a2142);
const WINDOWS: readonly Rgb[] = [0xffd27a, 0xffb85a, 0xffe7b0].map(rgb);

/** The town below its hills, with the lights that come on. */
export function paintTown(e: Easel): void {
  e.glowing();
  e.shape("0,232 30,224,20 66,236,20 112,228,30 168,240,30 216,228,30 262,236,20 330,222 330,300 0,300", FAR);
  rock(e);
  e.shape("0,250 40,242,24 92,254,30 150,246,30 204,256,30 262,244,30 330,250 330,300 0,300", HILL);
  const random = rng(77);
  for (let k = 0; k < 70; k++) e.dot(Math.floor(random() * 328), 247 + Math.floor(random() * 14), WINDOWS[k % 3]);
  houses(e);
  wires(e);
}

/** The high rock that gave the town its name, with the last sun on its western side. */
function rock(e: Easel): void {
  e.shape(
    "226,262 240,222,6 250,190,10 264,164,10 280,157,8 293,163,8 306,182,8 315,206,6 331,236,10 344,262",
    ROCK.face,
  );
  // Light and shade go over the full outline and repeat its points along the edges, so a change to
  // the silhouette has to be made in these shapes too.
  e.shape("226,262 240,222,6 250,190,10 264,164,10 276,158 262,184,6 256,212,8 246,240,4 244,262", ROCK.light);
  e.shape("286,159 293,163,8 306,182,8 315,206,6 331,236,10 344,262 322,262 310,228,6 300,196,6 292,176,4", ROCK.dark);
  e.line("276,176 271,200 276,228", ROCK.seam);
  e.line("285,182 290,212 288,232", ROCK.seam);
  e.line("262,206 258,232", ROCK.seam);
  e.shape("262,262 270,240,4 280,250,4 290,236,4 304,262", ROCK.dark);
}

function houses(e: Easel): void {
  for (const [x, w, top, roof] of [
    [-8, 60, 258, 9],
    [46, 44, 264, 8],
    [84, 52, 254, 10],
    [170, 58, 256, 10],
    [222, 50, 264, 8],
    [264, 70, 256, 11],
  ]) {
    e.rect(x, top, w, 40, HOUSE);
    // The eaves stand 4 out on both sides and the ridge is 8 in: the house at 46, 44 wide, gets
    // eaves from 42 to 94 and a ridge from 54 to 82.
    e.shape(`${x - 4},${top + 1} ${x + 8},${top - roof} ${x + w - 8},${top - roof} ${x + w + 4},${top + 1}`, ROOF);
    e.rect(x + 8, top - roof, w - 16, 1, ROOF_LIGHT);
  }
  church(e);
  for (const [x, y, c] of [
    [12, 264, 0],
    [60, 269, 1],
    [98, 262, 0],
    [112, 262, 2],
    [186, 264, 1],
    [202, 264, 1],
    [240, 270, 0],
    [286, 264, 2],
    [300, 264, 2],
  ]) {
    e.rect(x, y, 6, 7, WINDOWS[c]);
    e.rect(x + 3, y, 1, 7, ROOF);
  }
}

function church(e: Easel): void {
  e.rect(146, 232, 14, 60, HOUSE);
  e.rect(146, 232, 2, 60, ROOF_LIGHT);
  e.shape("144,233 153,214 162,233", ROOF);
  e.line("153,214 145,232", ROOF_LIGHT);
  e.rect(152, 207, 2, 9, ROOF);
  e.rect(150, 209, 6, 2, ROOF);
  e.rect(151, 240, 4, 7, WINDOWS[1]);
  e.rect(130, 252, 42, 40, HOUSE);
  e.shape("127,253 151,241 175,253", ROOF);
}

/** Two lines from the street to the meter, and who rests on them. */
function wires(e: Easel): void {
  for (const [from, sag, to] of [
    [118, 132, 106],
    [124, 141, 112],
  ]) {
    let last = from;
    for (let x = 0; x < 342; x++) {
      const t = x / 342;
      // A quadratic curve that is drawn towards sag without reaching it: the upper wire, with 118,
      // 132 and 106, passes its middle at 122.
      const y = Math.round((1 - t) ** 2 * from + 2 * t * (1 - t) * sag + t * t * to);
      // Fills the step from the last y, and stays at least one pixel high where the wire runs
      // level.
      e.rect(x, Math.min(y, last), 1, Math.max(1, Math.abs(y - last)), WIRE);
      last = y;
    }
  }
  // Five rows from 117 put the feet at 121, where the upper wire runs under the first bird.
  for (const x of [196, 206, 232]) e.stamp(x, 117, [".##..", "####.", ".####", ".###.", "..#.."], { "#": WIRE });
}
