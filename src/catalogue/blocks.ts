/**
 * Describes the engine blocks that a build can carry, keyed by the id stored in `Build.bloco`. A
 * model names its factory block by such an id, and `defaultBuild` copies it into the new build.
 * Several blocks share one family, so `fam` alone does not identify a block.
 */
export interface Bloco {
  fam: string;
  /** Displacement, litres. */
  vd: number;
  /** Rev limit before camshaft, head and internals add theirs. */
  lim: number;
  /**
   * `ehRacing` goes by this flag, not by the "r" at the end of an id, so a new competition block
   * needs it set.
   */
  racing?: boolean;
  /** Strength beyond that of a competition block. */
  forcaF?: number;
}

/**
 * The ids are only labels: "4.1r" displaces 4.24 litres, so take the size from `vd`. Any string is
 * accepted as a key by the type, but an unknown id gives undefined; `ehRacing` checks with
 * `Object.hasOwn` first for that reason.
 */
export const BLOCOS: Record<string, Bloco> = {
  "1.6": { fam: "ap", vd: 1.59, lim: 6800 },
  "1.8": { fam: "ap", vd: 1.78, lim: 6600 },
  "2.0": { fam: "ap", vd: 1.98, lim: 6300 },
  "2.1r": { fam: "ap", vd: 2.08, lim: 7200, racing: true },
  "4.1": { fam: "s250", vd: 4.09, lim: 5600 },
  "4.1r": { fam: "s250", vd: 4.24, lim: 6400, racing: true },
  "bx1.6": { fam: "boxer", vd: 1.58, lim: 5200 },
  "bx1.9": { fam: "boxer", vd: 1.91, lim: 5600 },
  "bx2.3r": { fam: "boxer", vd: 2.33, lim: 6600, racing: true },
  "oh1.6": { fam: "ohc", vd: 1.6, lim: 6200 },
  "f1.8": { fam: "fam2", vd: 1.8, lim: 6300 },
  "f2.0": { fam: "fam2", vd: 2, lim: 6200 },
  "f2.2": { fam: "fam2", vd: 2.2, lim: 5900 },
  "fi2.0": { fam: "fam1", vd: 2, lim: 6300 },
  "xe2.0": { fam: "c20xe", vd: 2, lim: 7000 },
  "xe2.2r": { fam: "c20xe", vd: 2.24, lim: 7600, racing: true },
  "2.5": { fam: "s151", vd: 2.47, lim: 5000 },
  "v5.0": { fam: "v8", vd: 4.95, lim: 5800 },
  "v5.8r": { fam: "v8", vd: 5.75, lim: 6800, racing: true },
  "v8.6r": { fam: "v8", vd: 8.6, lim: 6400, racing: true, forcaF: 1.55 },
  "ea2.0": { fam: "ea888", vd: 1.98, lim: 6500 },
  "k2.0": { fam: "k20", vd: 2, lim: 8200 },
  "k2.4": { fam: "k20", vd: 2.35, lim: 7400 },
  "fr1.0": { fam: "fire", vd: 1, lim: 6500 },
  "fr1.4": { fam: "fire", vd: 1.37, lim: 6300 },
  "vh1.0": { fam: "vhc", vd: 1, lim: 6400 },
  "vh1.4": { fam: "vhc", vd: 1.39, lim: 6200 },
  "md2.0": { fam: "mod5", vd: 2, lim: 6750 },
  "md2.4": { fam: "mod5", vd: 2.45, lim: 6400 },
  "tc2.0": { fam: "tc16", vd: 2, lim: 6900 },
  "c1.6": { fam: "c16", vd: 1.6, lim: 7000 },
  "vh1.6": { fam: "vhc", vd: 1.6, lim: 6200 },
  "f2.4": { fam: "fam2", vd: 2.41, lim: 5800 },
  "fs1.05": { fam: "fs8", vd: 1.05, lim: 6000 },
  "fs1.3": { fam: "fs8", vd: 1.3, lim: 6000 },
  "fs1.5": { fam: "fs8", vd: 1.5, lim: 5900 },
  "ea1.0": { fam: "ea211", vd: 1, lim: 6300 },
  "dz2.0": { fam: "ea189", vd: 1.97, lim: 4800 },
  "dz3.0v": { fam: "ea897", vd: 2.97, lim: 4800 },
  "dz4.2": { fam: "d607", vd: 4.2, lim: 4200 },
  "dz4.0": { fam: "s4t", vd: 3.98, lim: 4000 },
  "dz3.9": { fam: "d4bt", vd: 3.92, lim: 4000 },
  "dz3.9q": { fam: "q20b", vd: 3.86, lim: 4000 },
  "dz2.8": { fam: "d407", vd: 2.8, lim: 4600 },
};
