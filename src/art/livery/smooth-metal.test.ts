import { expect, test } from "vitest";
import { lugarNaLata, metalLiso } from "./smooth-metal";

const [W, H] = [80, 60];

/** A side that is painted from row 10 to row 49, but for the rows given. */
function lado(...semTinta: [de: number, ate: number][]): Uint8ClampedArray {
  const m = new Uint8ClampedArray(W * H * 4);
  for (let y = 10; y < 50; y++) {
    if (semTinta.some(([de, ate]) => y >= de && y <= ate)) continue;
    for (let x = 0; x < W; x++) m[(y * W + x) * 4 + 3] = 255;
  }
  return m;
}

test("what is read goes over a moulding, and moves away from a window", () => {
  const luz = new Uint8ClampedArray(W * H * 4).fill(255);
  const lugar = (m: Uint8ClampedArray): [number, number] | null =>
    lugarNaLata(metalLiso(m, luz, { model: "nenhum", wheels: [] } as never, W, H).m, W, H, 20, 10, 40, 30);
  expect(lugar(lado())).toEqual([40, 30]);
  expect(lugar(lado([28, 31]))).toEqual([40, 30]);
  expect(lugar(lado([10, 34]))).toEqual([40, 40]);
  expect(lugar(lado([10, 44]))).toBeNull();
  // A door handle is as high as a moulding, but short.
  const macaneta = lado();
  for (let y = 28; y < 32; y++) for (let x = 30; x < 50; x++) macaneta[(y * W + x) * 4 + 3] = 0;
  expect(lugar(macaneta)).not.toEqual([40, 30]);
});
