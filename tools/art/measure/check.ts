/*
 * Runs the measuring functions of src/art over a finished body and turns whatever is out of
 * tolerance into messages. `faults` makes the paint mask once and hands it to the groups of checks
 * that need it; they read its alpha bytes as painted or not. A passed check leaves `false` in a
 * group's list, and `faults` drops those at the end. Coordinates are pixels, with y growing
 * downwards and the car facing right, so the rear wheel comes first in the pair.
 */
import { fundoDasColunas, medeBatente } from "../../../src/art/measure/bump-stop";
import { inicioDoCapo, medeLataria } from "../../../src/art/measure/bonnet";
import { medeVidros } from "../../../src/art/measure/glass";
import { luzDaTinta } from "../../../src/art/measure/paint";
import { topoDasColunas } from "../../../src/art/measure/pixels";
import { medeAssento } from "../../../src/art/measure/seat";
import { medeAncoras, perfilDosPixels } from "../../../src/art/measure/silhouette";
import { farolDaArte, lanternaDaArte } from "../../../src/art/car/lamp-search";
import type { Body } from "../bodywork/body";
import { BASE } from "../bodywork/gloss";
import { glassEdge } from "../bodywork/materials";
import { coloured, paintMask } from "../bodywork/showroom";

type Mask = Uint8ClampedArray;
type Faults = (string | false)[];

/** Light of the paint as the game expects it, at growing shares of its pixels, and how far it may be off. */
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
  const mask = paintMask(body);
  const found: Faults = [...outline(body), ...paint(body, mask)];
  // A dragster is judged by outline and paint alone; the lamp, door and window measures do not run
  // for it.
  if (body.model.kind !== "dragster")
    found.push(...lamps(body, mask), ...bonnetAndDoor(body, mask), ...windows(body, mask));
  return found.filter((fault) => fault !== false);
}

function outline({ art, design, model, wheels: [rear, front], wheelie }: Body): Faults {
  const strike = medeBatente(fundoDasColunas(art), { x: rear.cx, y: rear.cy }, rear.r).ang;
  const out: Faults = [Math.abs(strike - wheelie) > 0.75 && `tail strike ${strike}°, not ${wheelie.toFixed(1)}°`];
  for (const { size = 1.1, square = 2, covered } of design.arches ?? []) {
    // Reach of the arch along its diagonal, taking it as a superellipse with exponent `square`. At
    // 2 it is a circle and the reach is `size`; size 1.1 with square 4 gives 1.1 * 2 ** 0.25 =
    // 1.31, which is over the limit of 1.23.
    const corner = size * 2 ** (0.5 - 1 / square);
    out.push(
      !covered && corner > 1.23 && `wheel arch reaches ${corner.toFixed(2)} tyre radii: the road shows behind the tyre`,
    );
  }
  // These two kinds are held only to the tail strike and the arches; bumper, boot edge and hatch
  // shape are not measured.
  if (model.kind === "dragster" || model.kind === "funny-car") return out;
  const { para, tampa, hatch } = medeAncoras(perfilDosPixels(art), rear, front);
  const wanted = model.kind === "hatch" || model.kind === "estate";
  out.push(
    para[0] > 4 && `rear bumper begins at column ${para[0]}`,
    tampa[0] > 60 && `boot edge jumps to column ${tampa[0]}`,
    model.kind !== "rear-engined" && hatch !== wanted && `tail ${hatch ? "measures" : "does not measure"} as a hatch`,
  );
  return out;
}

function paint(body: Body, mask: Mask): Faults {
  const { art, wheels } = body;
  const [rear, front] = wheels;
  const spread = luzDaTinta(art, mask, BASE) ?? [];
  let swallowed = 0;
  // Starts at 3 and steps by 4 to visit alpha bytes only. It counts pixels that are paint in the
  // measured mask but not in the body's own.
  for (let i = 3; i < mask.length; i += 4) if (mask[i] && !body.mask.data[i]) swallowed++;
  // The number's disc has a radius of 17 px and sits 14 px ahead of mid-wheelbase, 1.15 tyre radii
  // above the front hub.
  const disc = paintShare(art.w, mask, (rear.cx + front.cx) / 2 + 14, front.cy - 1.15 * front.r, 17);
  return [
    ...SPREAD.map(
      ([due, slack], k) =>
        Math.abs(spread[k] - due) > slack && `light spread: ${spread[k].toFixed(2)} where ${due} is due`,
    ),
    swallowed > 24 && `${swallowed} px of trim too thin: paint swallows them`,
    strips(body) > 6 && `a strip of paint ${strips(body)} px high is left behind the rear pane`,
    body.model.kind !== "dragster" && disc < 0.8 && `door number stands on ${(disc * 100).toFixed(0)} % paint`,
  ];
}

/** Rows in which the outline and the rear pane leave a few pixels of paint between them. */
function strips({ art, mask }: Pick<Body, "art" | "mask">): number {
  // Colours become strings such as "r,g,b" because `includes` would compare arrays by identity.
  const tones = [0, 0.4, 1].map((v) => String(glassEdge(v, 0, 0)));
  let rows = 0;
  for (let y = 0; y < art.h; y++) {
    let x = 0;
    while (x < art.w && !art.data[(y * art.w + x) * 4 + 3]) x++;
    const edge = x;
    while (x < art.w && mask.data[(y * art.w + x) * 4 + 3]) x++;
    const at = (y * art.w + x) * 4;
    // Counts the row when 1 to 4 px of paint are followed directly by a glass edge tone: paint
    // from column 10 to 12 counts, from 10 to 14 does not.
    if (x > edge && x <= edge + 4 && tones.includes(String([...art.data.subarray(at, at + 3)]))) rows++;
  }
  return rows;
}

function lamps({ art, model, wheels: [rear, front] }: Body, mask: Mask): Faults {
  const head = farolDaArte(art, mask, front);
  const tail = lanternaDaArte(art, mask, rear);
  // A lamp that was not found fails the first comparison, so `n` is read only from an existing
  // group.
  const out: Faults = [
    (tail?.tom !== "vermelho" || tail.n < 30) && "tail lamp: no red group",
    (head?.tom !== "claro" || head.n < 40) && "headlamp: no bright group",
  ];
  if (head && model.lampAt) {
    const [x, y] = model.lampAt;
    // The lamp's end is taken one column past `x1`. With 200 wanted, an `x1` of 194 gives 195,
    // which is just within the 5 columns allowed.
    const off = Math.abs(head.x1 + 1 - x) > 5 || Math.abs(head.y - y) > 6;
    out.push(off && `headlamp ends at ${head.x1 + 1}, ${head.y.toFixed(0)}, not ${x}, ${y}`);
  }
  return out;
}

function bonnetAndDoor(body: Body, mask: Mask): Faults {
  const { art, model, wheels } = body;
  // Without a bonnet start the other measures would have nothing to go by, so this fault is
  // reported alone.
  if (inicioDoCapo(topoDasColunas(art), ...wheels) === null) return ["no bonnet behind the windscreen"];
  const { capo, achou, xCapo, xPorta } = medeLataria(coloured(body, [255, 255, 255]), mask, ...wheels);
  // The side exhaust is tried only once a seam is found, since its search starts from the door's
  // column.
  return [
    capo.length < 25 && "bonnet shorter than 25 columns",
    !achou && `no front door seam near column ${xCapo}`,
    achou && model.kind !== "funny-car" && !sideExit(body, mask, xPorta) && "no plain fender for a side exhaust",
  ];
}

function windows({ art, design, model, wheels }: Body, mask: Mask): Faults {
  const [rear, front] = wheels;
  const sticker = design.sticker ?? model.stickerAt;
  const seat = medeAssento(medeVidros(art, mask), rear, front, sticker ? [...sticker] : null);
  const out: Faults = [!!sticker && !stickerHolds(art, sticker) && `class sticker leaves the car at ${sticker}`];
  if (!seat?.jan) return [...out, "no window holds a driver"];
  // The driver's place is 47 % of the wheelbase ahead of the rear axle. With hubs at 60 and 260
  // that is 154, so the window must begin by column 154 and reach at least 172.
  const aim = rear.cx + 0.47 * (front.cx - rear.cx);
  const { x0, x1 } = seat.jan;
  const clear = seat.cinta - seat.teto + 1;
  return [
    ...out,
    clear < 28 && `only ${clear} px of glass for the driver's head`,
    (x0 > aim || x1 < aim + 18) && `driver sits in the window ${x0}-${x1}, the wheelbase wants ${aim.toFixed(0)}`,
  ];
}

/**
 * Share of painted pixels in a disc, from 0 to 1. Columns are not clipped to the row, so callers
 * must keep the disc inside the picture.
 */
function paintShare(w: number, mask: Mask, cx: number, cy: number, r: number): number {
  let all = 0;
  let hit = 0;
  for (let y = Math.ceil(cy - r); y <= cy + r; y++) {
    for (let x = Math.ceil(cx - r); x <= cx + r; x++) {
      if (Math.hypot(x - cx, y - cy) > r) continue;
      all++;
      if (mask[(y * w + x) * 4 + 3]) hit++;
    }
  }
  return hit / all;
}

/** A pipe through the fender needs a disc of plain metal between door and wheel (behind it on a rear-engined car). */
function sideExit({ art, model, wheels }: Body, mask: Mask, door: number): boolean {
  const behind = model.kind === "rear-engined";
  const wheel = wheels[behind ? 0 : 1];
  // Least distance from the hub to the disc's centre: a wheel radius of 20 gives 25 + 3 + 12.4 =
  // 40.4.
  const clear = Math.max(wheel.r + 2, 1.25 * wheel.r) + 3 + 12.4;
  // Starting at column 16 and row 12 keeps the disc of radius 11 inside the picture. `door` does
  // not matter on a rear-engined car, where the search runs up to the rear hub.
  for (let x = behind ? 16 : Math.ceil(door + 13.4); x <= wheel.cx; x++) {
    for (let y = 12; y < wheel.cy; y++) {
      if (Math.hypot(x - wheel.cx, y - wheel.cy) >= clear && paintShare(art.w, mask, x, y, 11) === 1) return true;
    }
  }
  return false;
}

/**
 * The sticker covers 38 by 16 px around its centre, and one pixel with alpha below 200 is enough
 * to refuse it.
 */
function stickerHolds({ w, data }: Body["art"], [cx, cy]: readonly [number, number]): boolean {
  for (let y = cy - 8; y < cy + 8; y++)
    for (let x = cx - 19; x < cx + 19; x++) if (data[(y * w + x) * 4 + 3] < 200) return false;
  return true;
}
