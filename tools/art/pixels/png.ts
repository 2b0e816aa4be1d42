import { deflateSync } from "node:zlib";

/** An RGBA picture, four bytes a pixel, row by row. */
export interface Picture {
  w: number;
  h: number;
  data: Uint8Array | Uint8ClampedArray;
}

export const picture = (w: number, h: number): Picture => ({ w, h, data: new Uint8Array(w * h * 4) });

const CRC = Uint32Array.from({ length: 256 }, (_, n) => {
  for (let k = 0; k < 8; k++) n = n & 1 ? 0xedb88320 ^ (n >>> 1) : n >>> 1;
  return n >>> 0;
});

function chunk(type: string, body: Uint8Array): Buffer {
  const out = Buffer.alloc(12 + body.length);
  out.writeUInt32BE(body.length, 0);
  out.write(type, 4, "latin1");
  out.set(body, 8);
  let crc = 0xffffffff;
  for (let i = 4; i < 8 + body.length; i++) crc = CRC[(crc ^ out[i]) & 255] ^ (crc >>> 8);
  out.writeUInt32BE((crc ^ 0xffffffff) >>> 0, 8 + body.length);
  return out;
}

/** Colours in the order they are met; nothing when there are more than a palette holds. */
function paletteOf(pic: Picture): { colours: number[]; index: Uint8Array } | undefined {
  const seen = new Map<number, number>();
  const index = new Uint8Array(pic.w * pic.h);
  const view = new DataView(pic.data.buffer, pic.data.byteOffset, pic.data.byteLength);
  for (let i = 0; i < index.length; i++) {
    // Every fully transparent pixel is the same one, whatever colour lies under it.
    const c = pic.data[i * 4 + 3] === 0 ? 0 : view.getUint32(i * 4);
    let n = seen.get(c);
    if (n === undefined) {
      n = seen.size;
      if (n === 256) return undefined;
      seen.set(c, n);
    }
    index[i] = n;
  }
  return { colours: [...seen.keys()], index };
}

function packed(index: Uint8Array, w: number, h: number, bits: number): Uint8Array {
  const stride = Math.ceil((w * bits) / 8) + 1;
  const rows = new Uint8Array(stride * h);
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const at = x * bits;
      rows[y * stride + 1 + (at >> 3)] |= index[y * w + x] << (8 - bits - (at & 7));
    }
  }
  return rows;
}

function trueColour(pic: Picture): Uint8Array {
  const stride = pic.w * 4 + 1;
  const rows = new Uint8Array(stride * pic.h);
  for (let y = 0; y < pic.h; y++) {
    rows[y * stride] = 1; // each byte as the difference from the pixel to its left
    for (let i = 0; i < pic.w * 4; i++) {
      const at = y * pic.w * 4 + i;
      rows[y * stride + 1 + i] = pic.data[at] - (i >= 4 ? pic.data[at - 4] : 0);
    }
  }
  return rows;
}

/** The smallest plain PNG of a picture: with a palette whenever its colours fit into one. */
export function encodePng(pic: Picture): Uint8Array {
  const pal = paletteOf(pic);
  const count = pal?.colours.length ?? 0;
  const bits = !pal ? 8 : count <= 2 ? 1 : count <= 4 ? 2 : count <= 16 ? 4 : 8;
  const head = Buffer.alloc(13);
  head.writeUInt32BE(pic.w, 0);
  head.writeUInt32BE(pic.h, 4);
  head[8] = bits;
  head[9] = pal ? 3 : 6;
  const parts = [Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]), chunk("IHDR", head)];
  if (pal) {
    parts.push(
      chunk("PLTE", Uint8Array.from(pal.colours.flatMap((c) => [c >>> 24, (c >>> 16) & 255, (c >>> 8) & 255]))),
    );
    parts.push(chunk("tRNS", Uint8Array.from(pal.colours.map((c) => c & 255))));
  }
  const rows = pal ? packed(pal.index, pic.w, pic.h, bits) : trueColour(pic);
  parts.push(chunk("IDAT", deflateSync(rows, { level: 9, memLevel: 9 })), chunk("IEND", new Uint8Array()));
  return Buffer.concat(parts);
}
