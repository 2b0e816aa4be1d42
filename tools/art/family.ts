import type { Output } from "./output";

/** One family of pictures: `npm run art` runs them all. */
export interface Family {
  name: string;
  /** Draws everything and returns what is wrong with it, one line each. */
  draw(out: Output): string[] | Promise<string[]>;
}
