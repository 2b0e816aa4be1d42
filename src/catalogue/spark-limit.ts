import type { Build } from "../core/records";
import { part } from "./parts";

/** Boost up to which coils fire cleanly, and what happens above it. */
export const FAISCA = {
  limiteBobina: true,
  /** bar by fuel. */
  limite: { gasolina: 2.4, etanol: 2, metanol: 1.7, nitrometano: 1.5 } as Record<string, number>,
  /** bar gained with a spark amplifier that has a channel for each coil. */
  comAmp: 5,
  /** Misfire per bar above the limit. */
  queda: 0.45,
};

/** Amplifiers come with 4, 6 or 8 channels: a three-cylinder engine uses three of four. */
export const canaisAmp = (cil: number): number => (cil === 3 ? 4 : cil);

/** A spark amplifier that serves every coil of the engine. */
export const ampDoBuild = (b: Partial<Build>, cil: number): boolean =>
  !!b.ampIgn && b.ampIgn !== "nao" && b.ign === "bobinas" && part("ampIgn", b.ampIgn)?.canais === canaisAmp(cil);
