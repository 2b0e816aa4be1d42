/*
 * Checks that the whole family of cars passes measurement without a fault, and that encoded
 * pictures decode to identical bytes.
 */
import { loadImage, createCanvas } from "@napi-rs/canvas";
import { expect, test } from "vitest";
import { bodies } from "./bodywork/family";
import { faults } from "./measure/check";
import { encodePng, picture } from "./pixels/png";

test("the game can measure every car: driver, door, lamps, tail, paint", { timeout: 60_000 }, () => {
  const cars = bodies();
  expect(cars).toHaveLength(43);
  expect(cars.flatMap((body) => faults(body).map((fault) => `${body.model.id}: ${fault}`))).toEqual([]);
});

test.each([2, 3, 16, 200, 4000])("a picture of %i colours comes back from its file pixel by pixel", async (colours) => {
  const pic = picture(67, 61);
  for (let i = 0; i < 67 * 61; i++) {
    // The 4087 pixels cover even 4000 colours, and each index gives a distinct colour: the low
    // byte goes to red, and the upper bits to green, at most 249.
    const c = i % colours;
    // The first colour is transparent.
    if (c) pic.data.set([c & 255, c >> 4, 255 - (c & 127), 255], i * 4);
  }
  const g = createCanvas(67, 61).getContext("2d");
  g.drawImage(await loadImage(Buffer.from(encodePng(pic))), 0, 0);
  expect(Buffer.compare(Buffer.from(g.getImageData(0, 0, 67, 61).data), Buffer.from(pic.data))).toBe(0);
});
