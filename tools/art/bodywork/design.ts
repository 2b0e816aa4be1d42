import type { Shape } from "../pixels/shapes";
import type { Canvas } from "./canvas";
import type { Material } from "./materials";
import type { Model } from "./models";

export type { Point, Shape } from "../pixels/shapes";

/**
 * A line along the side, from the tail to the nose, where the metal changes its tilt (-1 looks at the road, 0 at us,
 * 1 at the sky). `under` and `over` are the tilts just below and above it: different ones make a crease, equal ones a
 * soft bulge. Between two lines the tilt passes evenly from one to the other.
 */
export interface SideLine {
  at: number | Shape;
  under: number;
  over: number;
  /** Where a crease begins and ends; it fades into the side there. */
  from?: number;
  to?: number;
}

export interface Arch {
  /** Size of the opening beside the tyre, 1.04 to 1.2. */
  size?: number;
  /** 2 is round; up to 3 the arch gets flatter on top and squarer. */
  square?: number;
  /** Width of the lip that stands out around it, cm, and how far it leans up. */
  lip?: number;
  lean?: number;
  /** A bright or black moulding on its edge. */
  moulding?: Material;
  /** The metal covers the tyre: no opening. */
  covered?: boolean;
}

/** Something fitted to the shell. Parts are drawn in their order. */
export type Part = (car: Canvas, frame: Frame) => void;

/** The car's measures in art pixels, for parts that hang on wheels or road. */
export interface Frame {
  model: Model;
  design: CarDesign;
  wheels: readonly [Wheel, Wheel];
  /** Pitch at which the tail touches the road, radians. */
  wheelie: number;
}

export interface Wheel {
  cx: number;
  cy: number;
  r: number;
}

/** One car as its designer thinks of it, in centimetres: x from the rearmost point forwards, y up from the road. */
export interface CarDesign {
  length: number;
  /** Rear axle, behind the rearmost point. */
  axle: number;
  /** Outline of the painted metal without bumpers, clockwise from the lower rear corner. */
  shell: Shape;
  /** From the sill up to the belt line. */
  side: readonly SideLine[];
  /** Lean of the cabin above the topmost side line. */
  cabin?: number;
  /** Depth of the rounding under the roof, bonnet and boot edges. */
  edge?: number;
  /** Depth of the rounding towards tail and nose. */
  ends?: readonly [number, number];
  arches?: readonly [Arch, Arch];
  parts: readonly Part[];
  /** How far from the tail the factory pipe ends; it hangs as low as it may. */
  tailpipe?: number | "none";
  /** Centre of the class sticker, art pixels, when the model's fixed place does not suit this glass. */
  sticker?: readonly [number, number];
  /** Size and road row of a picture that must fit fixed places, art pixels. */
  sheet?: { w: number; h: number; ground: number };
  /** Further fields of the car's entry in the manifest. */
  record?: Record<string, unknown>;
}
