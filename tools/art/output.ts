/*
 * Collects the files of a run and touches the disk only where content differs. `png` and `json`
 * encode their input and pass it to `bytes`, which does the recording, comparing and writing; the
 * totals are read from what it recorded.
 */
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { encodePng, type Picture } from "./pixels/png";

/** Everything a run of the art programs makes, written under `root` only where it changed. */
export class Output {
  private readonly written = new Map<string, number>();
  changed = 0;

  constructor(private readonly root: string) {}

  png(path: string, picture: Picture): void {
    // Alpha must be 0 or 255; the check comes before encoding, so a refused picture leaves no
    // file.
    if (picture.data.some((v, i) => i % 4 === 3 && v !== 0 && v !== 255))
      throw new Error(`${path} has half transparent pixels`);
    this.bytes(path, encodePng(picture));
  }

  json(path: string, value: unknown): void {
    this.bytes(path, new TextEncoder().encode(`${JSON.stringify(value, null, 1)}\n`));
  }

  bytes(path: string, data: Uint8Array): void {
    if (this.written.has(path)) throw new Error(`${path} is drawn twice`);
    // Recorded before the comparison, so `count` and `weight` include unchanged files too.
    this.written.set(path, data.length);
    const file = join(this.root, path);
    if (same(file, data)) return;
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, data);
    this.changed++;
  }

  get count(): number {
    return this.written.size;
  }

  /** Bytes of all files whose path begins so. */
  weight(prefix = ""): number {
    let sum = 0;
    for (const [path, size] of this.written) if (path.startsWith(prefix)) sum += size;
    return sum;
  }
}

/**
 * A file that cannot be read, such as one not yet made, counts as different and gets written.
 */
function same(file: string, data: Uint8Array): boolean {
  try {
    return Buffer.compare(readFileSync(file), data) === 0;
  } catch {
    return false;
  }
}
