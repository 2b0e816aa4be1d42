import { develop, sheetFor } from "../bodywork/body";
import { type Canvas, Kind, type Rgb, SCALE } from "../bodywork/canvas";
import type { CarDesign, Part } from "../bodywork/design";
import type { Model } from "../bodywork/models";
import type { Picture } from "../pixels/png";
import { fillPolygon, smoothed } from "../pixels/shapes";
import type { Camera } from "./camera";
import { furnish, putWheels, standOut } from "./fittings";
import { creases, pressShell } from "./metal";
import { Scene } from "./scene";
import { type Across, Solid } from "./solid";

/** What a car shows from its front corner and its side view leaves open. */
export interface CornerDesign {
  shell: Across;
  /** Drawn on the nose: x counts across the car, from its middle to the far side. */
  front: readonly Part[];
  /** Drawn on bonnet, windscreen and roof: x from the front axle, y across the car as on the nose. */
  above: readonly Part[];
  /** Drawn on the front bumper, as on the nose. */
  bumper: readonly Part[];
}

/** A car seen from its front corner, and where its paint is. */
export function drawCorner(model: Model, design: CarDesign, corner: CornerDesign): { art: Picture; mask: Picture } {
  const { car: flat, frame } = sheetFor(model, design);
  const shell = new Solid(design.shell, corner.shell);
  const { half } = corner.shell;
  const scene = new Scene([
    [0, 0, -half],
    [design.length, shell.box[1][1], half],
  ]);
  const { car, camera } = scene;

  pressShell(scene, shell, design, frame, flat);
  const side = scene.side(
    shell,
    (x, y) => [x, y, shell.side(x, y)],
    (n) => n[2] > 0.2 && n[1] < 0.75,
  );
  creases(side, design);
  const draw = (parts: readonly Part[], on: Canvas): void => {
    for (const part of parts) part(on, frame);
  };
  draw(design.parts, side);
  draw(corner.front, scene.front(shell));
  draw(corner.above, scene.above(shell, (frame.wheels[1].cx - flat.x(0)) / SCALE));
  furnish(scene, shell, frame);

  for (const part of side.proud ?? []) {
    const [solid] = standOut(scene, shell, part);
    if (part.kind === "bumper" && part.shape[0][0] > design.length / 2) draw(corner.bumper, scene.front(solid));
  }
  putWheels(scene, shell, model, frame);
  outline(car);
  const pictures = develop(car);
  shade(pictures.art, camera, design.length, half);
  return pictures;
}

const OUTLINE: Rgb = [14, 14, 19];

/** A dark line all round, as the game draws it behind its cars. */
function outline(car: Canvas): void {
  const solid = car.kind.slice();
  const filled = (x: number, y: number): boolean => car.inside(x, y) && solid[car.at(x, y)] !== Kind.Nothing;
  for (let y = 0; y < car.h; y++) {
    for (let x = 0; x < car.w; x++) {
      if (filled(x, y)) continue;
      if (filled(x - 1, y) || filled(x + 1, y) || filled(x, y - 1) || filled(x, y + 1)) car.trim(x, y, OUTLINE);
    }
  }
}

/** The shadow on the road covers every second pixel: pictures know no half transparency. */
function shade(art: Picture, camera: Camera, length: number, half: number): void {
  const [x0, x1, z] = [10, length - 12, half - 6];
  const edge = smoothed([
    [x0, z, 30],
    [x1, z, 30],
    [x1, -z, 30],
    [x0, -z, 30],
  ]).map(([x, z]) => camera.spot([x, 0, z]));
  fillPolygon(edge, art.w, art.h, (x, y) => {
    const i = (y * art.w + x) * 4;
    if ((x + y) % 2 && !art.data[i + 3]) art.data[i + 3] = 255;
  });
}
