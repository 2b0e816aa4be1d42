import { letreiroCena } from "./scene-caption";
import { type Build, clamp, type EstadoCena } from "../../core";

/** Ground lines of the near and the far lane of animated scene cars. */
export const FAIXAS_ANIM = { ca: 292, la: 250 } as const;

export interface AtorDeCena {
  id: string;
  b: Build;
  /** Ride height front and rear, cm. */
  alt?: [number, number];
  /** Positions as fractions of the screen's width. */
  x0: number;
  x1: number;
  t0: number;
  /** Seconds; without it the car stands at its target. */
  dur?: number;
  faixa: "ca" | "la";
  farol?: boolean;
  /** Time of a headlight flash and how many. */
  pisca?: number;
  nPisca?: number;
  ang: number;
}

/** The animation of the story scene being played. */
export interface AnimacaoDeCena {
  /** An animation command ran in this scene. */
  ativa: boolean;
  atores: Record<string, AtorDeCena>;
  /** A key changes hands: places on the screen, or who gives and who takes it. */
  chave: { de: number; ate: number; t0: number; dur: number; quemDa?: string; quemPega?: string } | null;
  fade: { t0: number; dur: number; volta?: boolean; letreiro?: string } | null;
  /** Screen shake: seconds left and strength. */
  tremor: number;
  forca: number;
  /** Vertical offset of the stage, set by the camera. */
  oy: number | null;
  /** The clock, and the frame time of the previous step. */
  t: number;
  ult: number | null;
  /** Backdrop state of the last frame. */
  est: EstadoCena | null;
  fim: number;
}

const parada = (): Omit<AnimacaoDeCena, "t" | "est"> => ({
  ativa: false,
  atores: {},
  chave: null,
  fade: null,
  tremor: 0,
  forca: 1,
  oy: null,
  ult: null,
  fim: 0,
});

export const ANIM_CENA: AnimacaoDeCena = { ...parada(), t: 0, est: null };

/** A new scene starts still; the clock and the last backdrop stay. */
export function animLimpa(): void {
  Object.assign(ANIM_CENA, parada());
  letreiroCena(null);
}

export const animSuave = (k: number): number => (k <= 0 ? 0 : k >= 1 ? 1 : k * k * (3 - 2 * k));

/** Where an actor stands at clock t. */
export const animX = (a: Pick<AtorDeCena, "x0" | "x1" | "t0" | "dur">, t: number): number =>
  a.dur ? a.x0 + (a.x1 - a.x0) * animSuave((t - a.t0) / a.dur) : a.x1;

/** Advances the animation clock to the frame time t, in seconds. */
export function animPasso(t: number): void {
  const passo = ANIM_CENA.ult === null ? 0 : clamp(t - ANIM_CENA.ult, 0, 0.05);
  ANIM_CENA.ult = t;
  ANIM_CENA.t += passo;
  ANIM_CENA.tremor = Math.max(0, ANIM_CENA.tremor - passo);
}

/** Every move, fade and key animation is over at the next frame. */
export function animAdianta(): void {
  ANIM_CENA.t += 30;
  ANIM_CENA.tremor = 0;
}
