import { type Rgb, rgb } from "../pixels/colour";

/** How a surface answers to light: one of seven tones, the darkest first. */
export interface Material {
  tones: readonly Rgb[];
  /** Share of the light that it mirrors instead of scattering it. */
  mirror: number;
  /** Strength of the small bright spot. */
  shine: number;
}

const mix = (a: Rgb, b: Rgb, t: number): Rgb =>
  [0, 1, 2].map((k) => Math.round(a[k] + (b[k] - a[k]) * t)) as unknown as Rgb;

/** Shadows of the whole game sink towards violet, lights rise towards sodium. */
const NIGHT: Rgb = rgb(0x17132a);
const LAMP: Rgb = rgb(0xfff3d6);
/** Bare metal mirrors the sky. */
const SKY: Rgb = rgb(0xf3f7ff);

/** Seven tones around a colour. */
const tonesOf = (colour: number, lift = 0.72, lamp = LAMP): Rgb[] => {
  const c = rgb(colour);
  return [
    mix(c, NIGHT, 0.84),
    mix(c, NIGHT, 0.64),
    mix(c, NIGHT, 0.42),
    mix(c, NIGHT, 0.2),
    c,
    mix(c, lamp, lift * 0.45),
    mix(c, lamp, lift),
  ];
};

const made = (colour: number, mirror: number, shine: number, lift?: number): Material => ({
  tones: tonesOf(colour, lift),
  mirror,
  shine,
});

const metal = (colour: number, mirror: number, shine: number, lift: number): Material => ({
  tones: tonesOf(colour, lift, SKY),
  mirror,
  shine,
});

export const painted = (colour: number): Material => made(colour, 0.12, 0.55);
export const anodised = (colour: number): Material => made(colour, 0.45, 0.75, 0.8);
export const cloth = (colour: number): Material => made(colour, 0, 0, 0.4);
export const plastic = (colour: number): Material => made(colour, 0.05, 0.3, 0.5);

export const castIron = metal(0x6d6a70, 0, 0.08, 0.34);
export const rust = made(0x8a5238, 0, 0.05, 0.34);
export const castAluminium = metal(0xa3a8b0, 0.12, 0.12, 0.55);
export const aluminium = metal(0xb9c0ca, 0.55, 0.5, 0.85);
export const steel = metal(0x8f96a3, 0.5, 0.5, 0.8);
export const chrome = metal(0xaeb8c8, 0.95, 0.8, 0.95);
export const inox = made(0xb59a78, 0.5, 0.5, 0.8);
export const burnt = made(0x6f6390, 0.5, 0.4, 0.6);
export const brass = made(0xd0a23e, 0.45, 0.6, 0.8);
export const copper = made(0xc0703c, 0.4, 0.5, 0.7);
export const rubber = made(0x4c4958, 0, 0.16, 0.34);
export const dark = made(0x2b2837, 0, 0, 0.2);
export const black = plastic(0x484556);
export const red = painted(0xd0342c);
export const redAnodised = anodised(0xd62e33);
export const blueAnodised = anodised(0x2a6fe0);
export const white = painted(0xe8e4da);
export const yellow = painted(0xf0b52c);
export const orange = painted(0xe8772a);
export const green = painted(0x3a9a5f);
export const blue = painted(0x2f66c4);

/** A lamp's lens: bright all over, a little less towards its rim. */
export function lit(colour: number, strength = 1): Material {
  const c = rgb(colour).map((v) => Math.round(v * strength)) as unknown as Rgb;
  return { tones: [0.5, 0.34, 0.18, 0.07, 0, 0, 0].map((t) => mix(c, NIGHT, t)), mirror: 0, shine: 0 };
}

/** Shines by itself, the same from everywhere. */
export const glow = (colour: number): Material => ({
  tones: Array.from({ length: 7 }, () => rgb(colour)),
  mirror: 0,
  shine: 0,
});
