/*
 * Pins exact results of the colour helpers, so that any change to the ramp arithmetic shows up as
 * different hex text.
 */
import { expect, test } from "vitest";
import { TONS_DE_PELE } from "../look/palettes";
import type { Rampa } from "../raster/tone-buffer";
import { gira, hexDe, rgbDe } from "./colour";
import { completa, rampa, rampaCabelo } from "./ramps";

/**
 * Joins the tones in ramp order, so one string comparison checks both their values and their
 * order.
 */
const emHex = (r: Rampa): string => r.map(hexDe).join(" ");

// The last check covers turning a hue: from 350 towards 52 by 10 goes up to 360, not back down,
// and from 50 it stops at 52 without overshooting.
test("lights turn warm and shades cool", () => {
  expect(emHex(rampa("#808080"))).toBe("#b6b4b0 #9d9b96 #808080 #575a69 #3f414b #24252b #1a1a21 #25262e");
  expect(emHex(rampa("#e2661f"))).toBe("#e2b685 #e29252 #e2661f #af3312 #7f170c #420e0e #2b0c10 #440f0f");
  expect(emHex(rampaCabelo("azul"))).toBe("#accee9 #76abe3 #3f7fe0 #183fb4 #0f1d78 #101244 #0e0f2f #0e1345");
  expect(emHex(completa(TONS_DE_PELE[3])).slice(-15)).toBe("#2a1a17 #442b22");
  expect([gira(350, 52, 10), gira(50, 52, 10)]).toEqual([360, 52]);
});

// Three digits are doubled, so "#fa0" reads as ffaa00; text that is no colour, the empty one
// included, gives middle grey.
test("colours are read with and without their sign", () => {
  expect(["#fa0", "e2661f", "verde", ""].map(rgbDe)).toEqual([
    [255, 170, 0],
    [226, 102, 31],
    [128, 128, 128],
    [128, 128, 128],
  ]);
});
