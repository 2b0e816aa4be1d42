import type { Canvas, Rgb } from "../bodywork/canvas";
import type { CarDesign, Frame, Shape } from "../bodywork/design";
import { mirrored } from "../bodywork/gloss";
import { archDistance, archRadius, archSwell, sideOf } from "../bodywork/shell";
import type { Vec } from "./camera";
import type { Scene } from "./scene";
import type { Solid } from "./solid";

/** The dark inside of a wheel arch, and how deep it is, cm. */
const WELL: Rgb = [15, 15, 19];
const WELL_DEPTH = 30;

/** Light falls from behind the viewer's left shoulder: so much darker is the nose, so much lighter the near side. */
const NOSE_SHADE = 0.2;
const NEAR_LIGHT = 0.12;
/** A nose mirrors the road before it. */
const NOSE_TILT = -0.3;

/** Presses the shell with its wheel arches; `flat` is the sheet of the car's plain side view. */
export function pressShell(scene: Scene, shell: Solid, design: CarDesign, frame: Frame, flat: Canvas): void {
  const { car } = scene;
  const plain = sideOf(flat, design);
  const arches = frame.wheels.map((wheel, k) => ({ wheel, arch: design.arches?.[k] ?? {} }));
  const flatPixel = ([x, y]: Vec): [number, number] => [flat.x(x) - 0.5, flat.y(y) - 0.5];
  /** Distance from the edge of the nearest wheel opening. */
  const opening = (p: Vec): number => {
    const [x, y] = flatPixel(p);
    return Math.min(...arches.map(({ wheel, arch }) => archDistance(x, y, wheel, arch) - archRadius(wheel, arch)));
  };

  const tilt = (p: Vec, [nx, ny, nz]: Vec): number => {
    const [x, y] = flatPixel(p);
    const column = Math.max(0, Math.min(flat.w - 1, Math.round(x)));
    const side = arches.reduce((t, { wheel, arch }) => t + archSwell(x, y, wheel, arch), plain.tilt(column, y));
    const level = side * Math.max(0, nz) + NOSE_TILT * Math.max(0, nx);
    return Math.max(-1, Math.min(1, ny + (1 - Math.abs(ny)) * level));
  };

  scene.put(
    shell,
    (x, y, { p, n }) => {
      if (shell.fullness(p) < 0.93) {
        car.trim(x, y, WELL);
        return;
      }
      car.paint(x, y, mirrored(tilt(p, n)) * (1 - NOSE_SHADE * Math.max(0, n[0])) * (1 + NEAR_LIGHT * n[2]));
      // The rolled edge of the wheel arch.
      const lip = n[2] > 0.5 ? opening(p) : Infinity;
      if (lip < 2.4) car.accentuate(x, y, lip < 1 ? -3 : 2);
    },
    (p) => Math.abs(p[2]) > shell.across.half - WELL_DEPTH && opening(p) < 0,
  );
}

/** The edges of the side's creases catch the light. */
export function creases(side: Canvas, { side: lines, length }: CarDesign): void {
  for (const { at, under, over } of lines) {
    if (over - under < 0.04) continue;
    const path: Shape = typeof at === "number" ? `0,${at} ${length},${at}` : at;
    side.line(path, (x, y) => side.accentuate(x, y, 2));
  }
}
