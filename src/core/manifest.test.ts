/*
 * Checks against the manifest on disk that `poeMAN` leaves no catalogue paint without a colour.
 */
import { instalaCatalogo, PAINT_NAMES } from "../catalogue";
import { readFileSync } from "node:fs";
import { expect, it } from "vitest";
import { MAN, poeMAN } from "./manifest";

it("knows the colour of every paint, and keeps those of the art", () => {
  const manifesto = JSON.parse(readFileSync("public/assets/manifest.json", "utf8"));
  instalaCatalogo();
  // "verde" gets a made-up colour, so an overwrite by `poeMAN` would show.
  poeMAN({ ...manifesto, paints: { ...manifesto.paints, verde: "#010203" } });
  expect(Object.keys(MAN!.paints)).toEqual(expect.arrayContaining(Object.keys(PAINT_NAMES)));
  expect(MAN!.paints).toMatchObject({ verde: "#010203", bege: "#cbb994" });
});
