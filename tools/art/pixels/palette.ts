import type { Picture } from "./png";

interface Box {
  /** Colours as [red, green, blue, how many pixels]. */
  colours: number[][];
  /** Channel with the widest range, and how much it matters. */
  channel: number;
  weight: number;
}

function boxOf(colours: number[][]): Box {
  const box: Box = { colours, channel: 0, weight: 0 };
  const pixels = colours.reduce((sum, c) => sum + c[3], 0);
  for (let channel = 0; channel < 3; channel++) {
    const values = colours.map((c) => c[channel]);
    const weight = (Math.max(...values) - Math.min(...values)) * Math.sqrt(pixels);
    if (weight > box.weight) Object.assign(box, { channel, weight });
  }
  return box;
}

/** Cuts at the middle of the widest channel's range. */
function halves({ colours, channel }: Box): [Box, Box] {
  const values = colours.map((c) => c[channel]);
  const middle = (Math.max(...values) + Math.min(...values)) / 2;
  return [boxOf(colours.filter((c) => c[channel] <= middle)), boxOf(colours.filter((c) => c[channel] > middle))];
}

const mean = ({ colours }: Box): number[] => {
  const pixels = colours.reduce((sum, c) => sum + c[3], 0);
  return [0, 1, 2].map((k) => Math.round(colours.reduce((sum, c) => sum + c[k] * c[3], 0) / pixels));
};

/** The same picture in at most so many opaque colours, which keeps its file small. Transparent pixels stay as they are. */
export function fewerColours(pic: Picture, most: number): Picture {
  const seen = new Map<number, number[]>();
  const key = (i: number) => (pic.data[i] << 16) | (pic.data[i + 1] << 8) | pic.data[i + 2];
  for (let i = 0; i < pic.data.length; i += 4) {
    if (!pic.data[i + 3]) continue;
    const entry = seen.get(key(i));
    if (entry) entry[3]++;
    else seen.set(key(i), [pic.data[i], pic.data[i + 1], pic.data[i + 2], 1]);
  }
  if (seen.size <= most) return pic;
  const boxes = [boxOf([...seen.values()])];
  while (boxes.length < most) {
    const widest = boxes.reduce((best, box, k) => (box.weight > boxes[best].weight ? k : best), 0);
    if (!boxes[widest].weight) break;
    boxes.splice(widest, 1, ...halves(boxes[widest]));
  }
  const becomes = new Map<number, number[]>();
  for (const box of boxes) {
    const colour = mean(box);
    for (const [r, g, b] of box.colours) becomes.set((r << 16) | (g << 8) | b, colour);
  }
  const data = pic.data.slice();
  for (let i = 0; i < data.length; i += 4) if (data[i + 3]) data.set(becomes.get(key(i))!, i);
  return { ...pic, data };
}
