import { createCanvas, ImageData } from "@napi-rs/canvas";
import type { Family } from "../family";
import type { Picture } from "../pixels/png";
import { parkCar } from "./banner-car";
import { paintScene } from "./scene";

/** Pixels of the file for one of the picture, and how faithful the file is. Small windows get the small file. */
const FILES = [
  { suffix: "", size: 2, quality: 86 },
  { suffix: "_p", size: 1, quality: 90 },
] as const;

function jpeg(pic: Picture, size: number, quality: number): Uint8Array {
  const small = createCanvas(pic.w, pic.h);
  small.getContext("2d").putImageData(new ImageData(new Uint8ClampedArray(pic.data), pic.w, pic.h), 0, 0);
  const large = createCanvas(pic.w * size, pic.h * size);
  const g = large.getContext("2d");
  g.imageSmoothingEnabled = false;
  g.drawImage(small, 0, 0, large.width, large.height);
  return large.encodeSync("jpeg", quality);
}

/** The uncle's garage in the evening, behind the title's menu: with a car of its own, and empty for the player's. */
export const title: Family = {
  name: "title",
  draw(out) {
    const scene = paintScene();
    const write = (name: string): void => {
      for (const { suffix, size, quality } of FILES)
        out.bytes(`v2/titulo/${name}${suffix}.jpg`, jpeg(scene, size, quality));
    };
    write("garagem_vazia");
    parkCar(scene);
    write("garagem");
    return [];
  },
};
