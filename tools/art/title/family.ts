import { createCanvas, ImageData } from "@napi-rs/canvas";
import type { Family } from "../family";
import type { Picture } from "../pixels/png";
import { parkCar } from "./banner-car";
import { paintScene } from "./scene";

/** The picture is painted in whole pixels of the large file; small windows get the small one. */
const FILES = [
  { suffix: "", width: 1920, quality: 90 },
  { suffix: "_p", width: 1440, quality: 86 },
] as const;

function jpeg(pic: Picture, width: number, quality: number): Uint8Array {
  const painted = createCanvas(pic.w, pic.h);
  painted.getContext("2d").putImageData(new ImageData(new Uint8ClampedArray(pic.data), pic.w, pic.h), 0, 0);
  const large = createCanvas(pic.w * 2, pic.h * 2);
  const g = large.getContext("2d");
  g.imageSmoothingEnabled = false;
  g.drawImage(painted, 0, 0, large.width, large.height);
  if (width === large.width) return large.encodeSync("jpeg", quality);
  const small = createCanvas(width, Math.round((width * pic.h) / pic.w));
  const h = small.getContext("2d");
  h.imageSmoothingQuality = "high";
  h.drawImage(large, 0, 0, small.width, small.height);
  return small.encodeSync("jpeg", quality);
}

/** The uncle's garage in the evening, behind the title's menu: with a car of its own, and empty for the player's. */
export const title: Family = {
  name: "title",
  draw(out) {
    const scene = paintScene();
    const write = (name: string): void => {
      for (const { suffix, width, quality } of FILES)
        out.bytes(`v2/titulo/${name}${suffix}.jpg`, jpeg(scene, width, quality));
    };
    write("garagem_vazia");
    const outline = parkCar(scene);
    write("garagem");
    // The light that runs over its paint stays on it.
    out.png("v2/titulo/carro.png", outline);
    return [];
  },
};
