import { linePixels, type Shape, type Spot } from "../pixels/shapes";
import type { Canvas, Rgb } from "./canvas";
import type { Part } from "./design";
import { chrome, type Material, plastic, RUBBER } from "./materials";

export { panel } from "./shell";

const put = (car: Canvas, x: number, y: number, look: Rgb | number): void => {
  if (typeof look === "number") car.paint(x, y, look);
  else car.trim(x, y, look);
};

/** The pixels of a shape with their place between its upper (0) and lower (1) edge. */
function columns(car: Canvas, shape: Shape, each: (x: number, y: number, v: number) => void): void {
  const dots: Spot[] = [];
  const span = new Map<number, [number, number]>();
  car.fill(shape, (x, y) => {
    dots.push([x, y]);
    const s = span.get(x);
    if (s) s[1] = y;
    else span.set(x, [y, y]);
  });
  for (const [x, y] of dots) {
    const [top, bottom] = span.get(x)!;
    each(x, y, (y - top + 0.5) / (bottom - top + 1));
  }
}

/** Any piece of one material. */
export const piece =
  (shape: Shape, material: Material): Part =>
  (car) =>
    columns(car, shape, (x, y, v) => put(car, x, y, material(v, x, y)));

/** A piece let into the body: it never reaches past the outline. */
export const inlay =
  (shape: Shape, material: Material): Part =>
  (car) =>
    columns(car, shape, (x, y, v) => {
      if (car.isSolid(x, y)) put(car, x, y, material(v, x, y));
    });

/** A gap between two panels. */
export const gap =
  (path: Shape, light = 2): Part =>
  (car) =>
    car.seam(path, light);

/** A finer joint than a gap: fuel flaps, bumper caps, trim lines. Gaps proper must stay few to stay dark. */
export const joint =
  (path: Shape): Part =>
  (car) =>
    car.line(path, (x, y) => {
      car.accentuate(x, y, -4);
    });

/** The outline of a small door, such as the fuel filler's. */
export const flap = (x: number, y: number, w: number, h: number): Part =>
  joint([
    [x, y],
    [x + w, y],
    [x + w, y + h],
    [x, y + h],
    [x, y],
  ]);

/** A pressed line: light above, shadow below (or the other way round for a groove). */
export const fold =
  (path: Shape, light = 2, shadow = -2): Part =>
  (car) =>
    car.line(path, (x, y) => {
      car.accentuate(x, y, light);
      car.accentuate(x, y + 1, shadow);
    });

/** A moulding along the side, `width` art pixels high (at least 2, or the paint swallows it). */
export const strip =
  (path: Shape, width: number, material: Material): Part =>
  (car) => {
    const shadow: Spot[] = [];
    car.line(path, (x, y) => {
      for (let k = 0; k < width; k++) {
        if (car.isSolid(x, y + k)) put(car, x, y + k, material((k + 0.5) / width, x, y + k));
      }
      shadow.push([x, y + width]);
    });
    for (const [x, y] of shadow) car.accentuate(x, y, -2);
  };

export interface BumperLook {
  /** Height in cm of a rubber or chrome strip along it, and its material. */
  strip?: readonly [from: number, to: number, Material];
}

/** A bumper: the metal under it lies in its shadow. */
export const bumper =
  (shape: Shape, material: Material, { strip: insert }: BumperLook = {}): Part =>
  (car) => {
    if (car.proud) {
      car.proud.push({ kind: "bumper", shape: car.placed(shape), material, strip: insert });
      return;
    }
    const lowest = new Map<number, number>();
    columns(car, shape, (x, y, v) => {
      put(car, x, y, material(v, x, y));
      lowest.set(x, Math.max(y, lowest.get(x) ?? 0));
    });
    for (const [x, y] of lowest) {
      car.accentuate(x, y + 1, -3);
      car.accentuate(x, y + 2, -2);
    }
    if (!insert) return;
    const [from, to, look] = insert;
    const top = Math.round(car.y(to));
    const bottom = Math.max(top + 2, Math.round(car.y(from)));
    car.fill(shape, (x, y) => {
      if (y >= top && y < bottom) put(car, x, y, look((y - top + 0.5) / (bottom - top), x, y));
    });
  };

export type Lens = "head" | "turn" | "tail" | "reverse" | "smoke";

/** Upper edge, body, lower edge and rib of each kind of lamp glass. */
const LENSES: Record<Lens, [Rgb, Rgb, Rgb, Rgb]> = {
  head: [
    [248, 250, 250],
    [234, 238, 241],
    [164, 176, 192],
    [190, 200, 212],
  ],
  turn: [
    [250, 178, 76],
    [236, 140, 34],
    [182, 96, 22],
    [214, 120, 26],
  ],
  tail: [
    [226, 66, 52],
    [186, 32, 26],
    [128, 18, 20],
    [158, 24, 22],
  ],
  reverse: [
    [196, 200, 202],
    [176, 182, 184],
    [146, 152, 156],
    [160, 166, 170],
  ],
  smoke: [
    [96, 62, 62],
    [70, 46, 48],
    [52, 38, 42],
    [60, 42, 44],
  ],
};

/** The road in the lower half of a headlamp's reflector: still bright enough for the game to find the lamp by. */
const ROAD: Rgb = [200, 209, 220];

export interface LampLook {
  /** Vertical ribs in the glass, every so many art pixels. */
  ribs?: number;
  /** Dark or bright ring around the glass. */
  rim?: Material;
  /** A round reflector behind clear glass shows as a bow in its lower half, this many pixels inside its edge. */
  bowl?: number;
}

export const lamp =
  (shape: Shape, lens: Lens, { ribs = 0, rim, bowl = 0 }: LampLook = {}): Part =>
  (car) => {
    const [top, body, bottom, rib] = LENSES[lens];
    const glass = new Set<number>();
    const lower = new Set<number>();
    columns(car, shape, (x, y, v) => {
      glass.add(car.at(x, y));
      if (v > 0.5) lower.add(car.at(x, y));
      const middle = lens === "head" && v > 0.56 ? ROAD : body;
      car.trim(x, y, v < 0.16 ? top : v > 0.84 ? bottom : ribs && x % ribs === 0 ? rib : middle);
    });
    let layer = glass;
    for (let depth = 1; depth <= bowl; depth++) {
      const inner = new Set([...layer].filter((i) => [-1, 1, -car.w, car.w].every((d) => layer.has(i + d))));
      if (depth === bowl)
        for (const i of layer) if (!inner.has(i) && lower.has(i)) car.trim(i % car.w, Math.floor(i / car.w), bottom);
      layer = inner;
    }
    for (const i of glass) {
      const x = i % car.w;
      const y = Math.floor(i / car.w);
      for (const [dx, dy] of [
        [-1, 0],
        [1, 0],
        [0, -1],
        [0, 1],
      ]) {
        if (glass.has(car.at(x + dx, y + dy)) || !car.isSolid(x + dx, y + dy)) continue;
        if (rim) put(car, x + dx, y + dy, rim(dy < 0 ? 0.3 : 0.9, x, y));
        else car.accentuate(x + dx, y + dy, dy < 0 ? -3 : -2);
      }
    }
  };

/** A lever or a bar to pull: at its rear lower corner, `length` cm long. */
export const handle =
  (x: number, y: number, material: Material = plastic, length = 13): Part =>
  (car) => {
    const [from, begins] = car.spot(x, y);
    const [to, ends] = car.spot(x + length, y);
    const x0 = Math.round(from);
    const x1 = Math.round(to);
    for (let px = x0; px <= x1; px++) {
      const top = Math.round(begins + ((ends - begins) * (px - x0)) / (x1 - x0)) - 3;
      for (let k = 0; k < 4; k++) {
        if ((px === x0 || px === x1) && (k === 0 || k === 3)) continue;
        put(car, px, top + k, material((k + 0.5) / 4, px, top + k));
        // A handle in the car's colour would drown in the door without its own light and shadow.
        car.accentuate(px, top + k, k === 0 ? 3 : k === 3 ? -2 : 1);
      }
      car.accentuate(px, top - 1, -3);
      car.accentuate(px, top + 4, -5);
      car.accentuate(px, top + 5, -2);
    }
  };

/** The keyhole beside a handle. */
export const keyhole =
  (x: number, y: number): Part =>
  (car) => {
    const [px, py] = car.spot(x, y).map(Math.round);
    for (let dy = 0; dy < 3; dy++)
      for (let dx = 0; dx < 3; dx++)
        put(car, px + dx, py + dy, chrome(dx === 1 && dy === 1 ? 0.5 : 0.3, px, py) as Rgb);
  };

/** The dark underside that shows below the sill between two places. */
export const underside =
  (from: number, to: number, height: number, depth = 3): Part =>
  (car) => {
    const [x0, begins] = car.spot(from, height);
    const [x1, ends] = car.spot(to, height);
    for (let x = Math.round(x0); x <= x1; x++) {
      for (let k = 0; k < depth; k++) {
        const y = Math.round(begins + ((ends - begins) * (x - x0)) / (x1 - x0)) + k;
        if (!car.isSolid(x, y)) car.trim(x, y, k === depth - 1 ? [30, 28, 32] : RUBBER);
      }
    }
  };

/** A thin line of one colour over whatever is there: wipers, rods, edges of glass. */
export const wire =
  (path: Shape, colour: Rgb = RUBBER): Part =>
  (car) => {
    for (const [x, y] of linePixels(car.pixels(path, false))) car.trim(x, y, colour);
  };

/** Air slots in a pillar or wing: dark slits, each with a lit lower lip. */
export const vent =
  (x: number, y: number, length: number, slots: number, pitch = 3): Part =>
  (car) => {
    for (let k = 0; k < slots; k++) {
      const py = Math.round(car.y(y)) + k * (pitch + 1);
      for (let px = Math.round(car.x(x)); px < car.x(x + length); px++) {
        put(car, px, py, RUBBER);
        put(car, px, py + 1, [44, 44, 50]);
        car.accentuate(px, py + 2, 2);
      }
    }
  };

export interface MirrorLook {
  width?: number;
  height?: number;
  foot?: Material;
}

/** A door mirror seen from its side: its shell stands on a foot whose rear lower corner is at the place given. */
export const mirror =
  (
    x: number,
    y: number,
    material: Material = plastic,
    { width = 14, height = 10, foot = plastic }: MirrorLook = {},
  ): Part =>
  (car, frame) => {
    const shell: Shape = [
      [x, y + 1.5, 2],
      [x, y + height, 3],
      [x + width * 0.7, y + height, 6],
      [x + width, y + 3, 4],
      [x + width - 1, y + 1.5, 1],
    ];
    if (car.proud) {
      car.proud.push({ kind: "mirror", shape: car.placed(shell), material });
      return;
    }
    piece(
      [
        [x + 3, y - 2],
        [x + 3, y + 3],
        [x + width + 2, y + 3],
        [x + width + 5, y - 2],
      ],
      foot,
    )(car, frame);
    const dots = new Set<number>();
    columns(car, shell, (px, py, v) => {
      put(car, px, py, material(v, px, py));
      dots.add(car.at(px, py));
    });
    // Its dark outline keeps it apart from the glass behind.
    for (const i of dots) {
      for (const d of [-1, 1, -car.w, car.w])
        if (!dots.has(i + d)) car.trim((i + d) % car.w, Math.floor((i + d) / car.w), RUBBER);
    }
  };

/** Parts drawn for another place, moved forwards by `by` cm. */
export const moved =
  (by: number, parts: readonly Part[]): Part =>
  (car, frame) => {
    const there: Canvas = Object.create(car, { x: { value: (cm: number) => car.x(cm + by) } });
    for (const part of parts) part(there, frame);
  };
