import { hexRgb } from "../../platform";
import { smooth } from "../../core";
import { hx2, misCor } from "../../shell";

/** The colour times k: black stays black, so a light on something dark needs a large k. */
export const tomCor = (hex: string, k: number): string =>
  "#" +
  hexRgb(hex)
    .map((v) => hx2(v * k))
    .join("");

/** n colours from a to b, both included. */
export const rampa = (a: string, b: string, n = 5): string[] =>
  Array.from({ length: n }, (_, i) => misCor(a, b, i / (n - 1)));

/** Smoothstep of v between a and b. */
export const sst = (a: number, b: number, v: number): number => smooth((v - a) / (b - a));
