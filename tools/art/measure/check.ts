import type { Body } from "../bodywork/body";
import { BASE } from "../bodywork/gloss";
import { headlamp, tailLamp } from "./lamps";
import { grownMask, lightSpread, repainted } from "./paint";
import { bonnet, cowl, doorSeam, profile, tail, tailStrike } from "./silhouette";
import { panes, seat } from "./windows";

/** Shares of the paint's light as the game expects them; thin lines may push the darkest ones a little. */
const SPREAD: [number, number][] = [
  [0.64, 0.2],
  [0.86, 0.05],
  [0.95, 0.04],
  [1, 0.03],
  [1.05, 0.04],
  [1.09, 0.05],
  [1.15, 0.12],
];

/**
 * The game finds driver, doors, lamps and places for parts by measuring the picture. Every entry of the result is a
 * measure that fails on this body, with what was found.
 */
export function faults(body: Body): string[] {
  const { art, model, wheels } = body;
  const [rear, front] = wheels;
  const out: string[] = [];
  const need = (ok: boolean, text: string) => {
    if (!ok) out.push(text);
  };
  const mask = grownMask(art, body.mask);
  const outline = profile(art);

  for (const { size = 1.1, square = 2, covered } of body.design.arches ?? []) {
    const corner = size * 2 ** (0.5 - 1 / square);
    need(
      !!covered || corner <= 1.23,
      `wheel arch reaches to ${corner.toFixed(2)} tyre radii: the road shows behind the tyre`,
    );
  }

  const strike = tailStrike(outline, rear);
  need(Math.abs(strike - body.wheelie) <= 0.75, `tail strike ${strike}°, not ${body.wheelie.toFixed(1)}°`);
  const red = tailLamp(art, mask, rear);
  need(!!red && red.n >= 30, "tail lamp: no red group");
  const back = tail(art, outline, rear);
  if (model.kind !== "dragster" && model.kind !== "funny-car") {
    need(back.mount[0] <= 4, `rear bumper begins at column ${back.mount[0]}`);
    need(back.lid[0] <= 60, `boot edge jumps to column ${back.lid[0]}`);
    const hatch = model.kind === "hatch" || model.kind === "estate";
    if (model.kind !== "rear-engined")
      need(back.hatch === hatch, hatch ? "tail does not measure as a hatch" : "tail measures as a hatch");
  }
  if (model.kind === "dragster") return out;

  const lamp = headlamp(art, mask, front);
  need(!!lamp && lamp.n >= 40, "headlamp: no bright group");
  if (lamp && model.lampAt) {
    const [x, y] = model.lampAt;
    need(
      Math.abs(lamp.x1 + 1 - x) <= 5 && Math.abs(lamp.y - y) <= 6,
      `headlamp ends at ${lamp.x1 + 1}, ${lamp.y.toFixed(0)}, not ${x}, ${y}`,
    );
  }

  const start = cowl(art, outline, wheels);
  need(start !== undefined, "no bonnet behind the windscreen");
  if (start !== undefined) {
    need(bonnet(art, outline, start).length >= 25, "bonnet shorter than 25 columns");
    const white = repainted(art, mask, BASE, [255, 255, 255]);
    const door = doorSeam(white, mask, outline, front, start);
    need(door !== undefined, `no front door seam near column ${start}`);
    if (door !== undefined && model.kind !== "funny-car")
      need(sideExit(body, mask, door), "no plain fender for a side exhaust");
  }

  const sticker = body.design.sticker ?? model.stickerAt;
  const found = seat(panes(art, mask), wheels, sticker);
  const aim = rear.cx + 0.47 * (front.cx - rear.cx);
  need(!!found, "no window holds a driver");
  if (found) {
    need(found.clear >= 30, `only ${found.clear} px of glass over the driver's shoulder`);
    need(
      found.pane.x0 <= aim && found.pane.x1 >= aim + 18,
      `driver sits in the window ${found.pane.x0}-${found.pane.x1}, wheelbase wants ${aim.toFixed(0)}`,
    );
  }
  if (sticker) need(stickerHolds(body, sticker), `class sticker leaves the car at ${sticker}`);

  lightSpread(art, mask, BASE).forEach((v, k) => {
    const [target, slack] = SPREAD[k];
    need(Math.abs(v - target) <= slack, `light spread: ${v.toFixed(2)} where ${target} is due`);
  });
  const swallowed = mask.reduce((n, m, i) => n + (m && !body.mask.data[i * 4 + 3] ? 1 : 0), 0);
  need(swallowed <= 24, `${swallowed} px of trim too thin: paint swallows them`);
  const disc = paintShare(body, mask, (rear.cx + front.cx) / 2 + 14, front.cy - 1.15 * front.r, 17);
  need(disc >= 0.8, `door number stands on ${(disc * 100).toFixed(0)} % paint`);
  return out;
}

function paintShare({ art }: Body, mask: Uint8Array, cx: number, cy: number, r: number): number {
  let all = 0;
  let hit = 0;
  for (let y = Math.ceil(cy - r); y <= cy + r; y++) {
    for (let x = Math.ceil(cx - r); x <= cx + r; x++) {
      if (Math.hypot(x - cx, y - cy) > r) continue;
      all++;
      if (x >= 0 && y >= 0 && x < art.w && y < art.h && mask[y * art.w + x]) hit++;
    }
  }
  return hit / all;
}

/** A pipe through the fender needs a disc of plain metal between door and wheel (behind it on a rear-engined car). */
function sideExit(body: Body, mask: Uint8Array, door: number): boolean {
  const behind = body.model.kind === "rear-engined";
  const wheel = body.wheels[behind ? 0 : 1];
  const clear = Math.max(wheel.r + 2, 1.25 * wheel.r) + 3 + 12.4;
  for (let x = behind ? 16 : Math.ceil(door + 13.4); x <= wheel.cx; x++) {
    for (let y = 4; y < wheel.cy; y++) {
      if (Math.hypot(x - wheel.cx, y - wheel.cy) >= clear && paintShare(body, mask, x, y, 11) === 1) return true;
    }
  }
  return false;
}

function stickerHolds({ art }: Body, [cx, cy]: readonly [number, number]): boolean {
  for (let y = cy - 8; y < cy + 8; y++)
    for (let x = cx - 19; x < cx + 19; x++) if (art.data[(y * art.w + x) * 4 + 3] < 200) return false;
  return true;
}
