/*
 * Draws cars as PNG contact sheets in the system's temporary folder and prints the path of each
 * file written. The first argument picks a special sheet or names cars; without arguments the
 * whole of MODELS is drawn. A car goes from drawBody through `shown`, which paints it and puts on
 * its wheels, to `sheet`, which lays the pictures out on one background. For named cars,
 * measurements and the findings of `faults` are printed before their sheets are saved.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { tmpdir } from "node:os";
import { type Body, drawBody } from "./bodywork/body";
import { SCALE } from "./bodywork/canvas";
import { dragsterEngine, FLECHA_ENGINE } from "./bodywork/dragster-engine";
import { type Model, MODELS } from "./bodywork/models";
import { coloured, onWheels } from "./bodywork/showroom";
import { DESIGNS } from "./cars";
import { CORNERS } from "./corner/designs";
import { drawCorner } from "./corner/view";
import { faults } from "./measure/check";
import { partSheet } from "./parts/sheet";
import { encodePng, type Picture, picture } from "./pixels/png";
import { fittedWheel } from "./wheels/fitted";
import { wheelSheet } from "./wheels/sheet";

type Colour = readonly [number, number, number];

/**
 * The order matters: drawSheets calls these red, white and black by index, and its close-ups
 * alternate between the first two.
 */
const PAINTS: Colour[] = [
  [197, 40, 31],
  [233, 231, 224],
  [29, 29, 35],
];
const STREET: Colour = [134, 150, 166];
/**
 * In art pixels, so `sheet` enlarges it along with the pictures.
 */
const GAP = 14;

const shown = (body: Body, colour: Colour): Picture => {
  const painted = coloured(body, colour);
  const [rear, front] = body.wheels;
  const { id, kind } = body.model;
  if (kind === "dragster") addEngine(painted);
  return onWheels(body, painted, [fittedWheel(id, rear.r), fittedWheel(id, front.r)]);
};

/** The dragster's engine is a layer of its own. */
function addEngine(car: Picture): void {
  // Copied straight into the car's pixels, so it has to happen before onWheels gets the picture.
  // Wherever the engine has any alpha it replaces the car's pixel, alpha included, without
  // blending.
  const engine = dragsterEngine();
  const { x: x0, y: y0 } = FLECHA_ENGINE.motor;
  for (let i = 0; i < engine.w * engine.h; i++) {
    if (!engine.data[i * 4 + 3]) continue;
    const at = (Math.floor(i / engine.w) + y0) * car.w + (i % engine.w) + x0;
    car.data.set(engine.data.subarray(i * 4, i * 4 + 4), at * 4);
  }
}

function silhouette(pic: Picture): Picture {
  const out = picture(pic.w, pic.h);
  for (let i = 0; i < pic.w * pic.h; i++) if (pic.data[i * 4 + 3]) out.data.set([18, 18, 24, 255], i * 4);
  return out;
}

/** Pictures in columns, standing on common ground lines, each art pixel `zoom` pixels large. */
function sheet(pictures: readonly Picture[], columns: number, zoom: number): Picture {
  // The widest picture sets one width for all columns, while each row is only as high as its own
  // tallest. With a widest of 100, a cell is 114, and four columns make 4 * 114 + 14 = 470 before
  // zoom.
  const cell = Math.max(...pictures.map((p) => p.w)) + GAP;
  const rows: Picture[][] = [];
  for (let i = 0; i < pictures.length; i += columns) rows.push(pictures.slice(i, i + columns));
  const heights = rows.map((row) => Math.max(...row.map((p) => p.h)) + GAP);
  const out = picture((cell * columns + GAP) * zoom, (heights.reduce((a, b) => a + b, 0) + GAP) * zoom);
  for (let i = 0; i < out.w * out.h; i++) out.data.set([...STREET, 255], i * 4);
  let ground = 0;
  rows.forEach((row, r) => {
    // Now the lower edge of this row; shorter pictures start further down, so all of them end on
    // it.
    ground += heights[r];
    row.forEach((pic, c) => {
      const x0 = (GAP + c * cell) * zoom;
      const y0 = (ground - pic.h) * zoom;
      for (let y = 0; y < pic.h * zoom; y++) {
        for (let x = 0; x < pic.w * zoom; x++) {
          const i = (Math.floor(y / zoom) * pic.w + Math.floor(x / zoom)) * 4;
          const to = ((y0 + y) * out.w + x0 + x) * 4;
          // Only the three colours are mixed by the picture's alpha; the sheet's own alpha stays
          // 255.
          const cover = pic.data[i + 3] / 255;
          for (let k = 0; k < 3; k++) out.data[to + k] += (pic.data[i + k] - out.data[to + k]) * cover;
        }
      }
    });
  });
  return out;
}

/** What a designer must know: axles, and how low the tail may hang. */
function guide({ wheels: [rear, front], wheelie }: Body): string {
  const cm = (px: number) => (px / SCALE).toFixed(1);
  const a = (wheelie * Math.PI) / 180;
  // Turns the car about its rear axle by the wheelie angle and solves for the height at which a
  // point d behind the axle just touches the ground. With r = 12, d = 60 and 30 degrees: 12 - (12
  // - 30) / 0.866, about 32.8 pixels, which `cm` divides by SCALE. The places 0 to 40 are in cm,
  // counted from 2 pixels inside the picture's left edge.
  const low = [0, 10, 20, 40].map((x) => {
    const d = rear.cx - 2 - x * SCALE;
    return `${cm(rear.r - (rear.r - d * Math.sin(a)) / Math.cos(a))} at ${x}`;
  });
  return `front axle at ${cm(front.cx - 2)}, tyre ${cm(rear.r)}; lowest tail ${low.join(", ")}`;
}

/** Every car that has a picture from its front corner, in three paints. */
function cornerSheet(): Picture {
  const views = Object.entries(CORNERS).map(([id, corner]) =>
    drawCorner(MODELS.find((m) => m.id === id)!, DESIGNS[id], corner),
  );
  // As many columns as paints, so each view fills one row.
  return sheet(
    views.flatMap((view) => PAINTS.map((colour) => coloured(view, colour))),
    PAINTS.length,
    1,
  );
}

/**
 * Contact sheets, outside the project: `npm run art -- sheets` draws all cars, `sheets fernao lince` only these, large,
 * `sheets corners` the views from the front corner, `sheets wheels` all rims, and `sheets parts` the parts.
 */
export function drawSheets(ids: readonly string[]): void {
  const folder = join(tmpdir(), "ronquel-art");
  mkdirSync(folder, { recursive: true });
  const save = (name: string, pic: Picture) => {
    writeFileSync(join(folder, `${name}.png`), encodePng(pic));
    console.log(join(folder, `${name}.png`));
  };
  if (ids[0] === "corners") {
    save("corners", cornerSheet());
    return;
  }
  if (ids[0] === "wheels") {
    save("wheels", wheelSheet(ids.slice(1)));
    return;
  }
  if (ids[0] === "parts") {
    save("parts", partSheet(ids.slice(1)));
    return;
  }
  // Ids must exist in MODELS: the `!` only quiets the type checker.
  const models: Model[] = ids.length ? ids.map((id) => MODELS.find((m) => m.id === id)!) : [...MODELS];
  const all = models.map((model) => drawBody(model, DESIGNS[model.id]));
  if (ids.length) {
    for (const body of all) console.log(`${body.model.id}: ${guide(body)}`, ...faults(body).map((f) => `\n  ${f}`));
    save(
      "close",
      sheet(
        all.map((body, k) => shown(body, PAINTS[k % 2])),
        1,
        3,
      ),
    );
    save(
      "paints",
      sheet(
        all.flatMap((body) => PAINTS.map((colour) => shown(body, colour))),
        3,
        1,
      ),
    );
    return;
  }
  for (const [name, colour] of Object.entries({ red: PAINTS[0], white: PAINTS[1], black: PAINTS[2] })) {
    const painted = all.map((body) => shown(body, colour));
    save(`cars-${name}`, sheet(painted, 4, 1));
  }
  // The paint makes no difference here, since `silhouette` gives every pixel that isn't fully
  // transparent the same dark colour.
  save(
    "outlines",
    sheet(
      all.map((body) => silhouette(shown(body, PAINTS[0]))),
      5,
      1,
    ),
  );
}
