/** Height of the capitals, in game pixels. */
export const CAPITAL = 40;

/** A letter's outline and the holes in it, upright: x to the right, y down. Chamfered like stamped metal. */
export interface Letter {
  width: number;
  outline: string;
  holes?: readonly string[];
}

const ROUND = "8,0 25,0 33,8 33,32 25,40 8,40 0,32 0,8";
const INNER = "13,10 20,10 22,12 22,28 20,30 13,30 11,28 11,12";

export const LETTERS: Readonly<Record<string, Letter>> = {
  R: {
    width: 33,
    outline: "0,0 25,0 33,8 33,18 27,24 34,40 22,40 16,26 11,26 11,40 0,40",
    holes: ["11,9 20,9 22,11 22,15 20,17 11,17"],
  },
  O: { width: 33, outline: ROUND, holes: [INNER] },
  N: { width: 34, outline: "0,0 11,0 23,20 23,0 34,0 34,40 23,40 11,20 11,40 0,40" },
  Q: { width: 33, outline: ROUND, holes: [INNER] },
  /** The tail of the Q, which lies over its bowl and hangs below the line. */
  ",": { width: 0, outline: "13,21 24,21 38,50 25,50" },
  U: { width: 33, outline: "0,0 11,0 11,28 13,30 20,30 22,28 22,0 33,0 33,32 25,40 8,40 0,32" },
  E: { width: 29, outline: "0,0 29,0 29,9 11,9 11,16 26,16 26,24 11,24 11,31 29,31 29,40 0,40" },
  L: { width: 28, outline: "0,0 11,0 11,31 28,31 28,40 0,40" },
};
