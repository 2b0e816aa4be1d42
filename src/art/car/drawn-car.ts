import { type ArteDoCarro, part } from "../../catalogue";
import { type Build, type EstadoDesenho, ganchos, type Tune } from "../../core";
import { type Contexto, tabelaDeArte, type Tela } from "../../platform";
import { alturaDesenho } from "../../sim";

/** How the car drawn last stood on screen: flames, headlight beams and the shift light are placed by it. */
export interface PoseCarro {
  /** Drawing position. */
  x: number;
  groundY: number;
  /** Pivot on screen (rear axle after ride height), the body's rotation, and the rear axle in the art. */
  tf: { ax: number; ay: number; rot: number; cx: number; cy: number };
  meta: ArteDoCarro;
  /** A funny-car body. */
  fc: boolean;
  b: Build;
  /** Wheelie: pitch (rad), front wheel off the ground (px), shift of the front (px), something scrapes. */
  emp: { ang: number; lev: number; dx: number; raspa: boolean };
}

/** Null while a car is being drawn and after one whose art isn't loaded. */
export let POSE_CARRO: PoseCarro | null = null;
export const poePOSE_CARRO = (p: PoseCarro | null): void => {
  POSE_CARRO = p;
};

/** Droop travel of the front suspension, px. */
export const CURSO_EXT_F = 4;

/** Polished metal of the hood blowers and scoops. */
export const METAL = {
  luz: "#f4f6fa",
  claro: "#d4d9e1",
  medio: "#a7aeb9",
  escuro: "#6e7480",
  fundo: "#3e434c",
  cont: "#0e0d12",
} as const;

/** Hood blower sprites; emptied whenever the car art is rebuilt. */
export const CACHE_BLOWER_CAPO = tabelaDeArte<Tela, "hat" | "corneta" | "carb">("blower do capô");

/** Every screen draws its cars through this call; false while the car's art isn't loaded. */
export function drawCar(
  g: Contexto,
  id: string,
  b: Build,
  x: number,
  groundY: number,
  st: EstadoDesenho = {},
): boolean {
  POSE_CARRO = null;
  return !!ganchos.desenhaCarro && ganchos.desenhaCarro(g, id, b, x, groundY, st) !== false;
}

/** The hood blower is drawn as the Pro Mod scoop. */
export const blowerProMod = (b: Build): boolean =>
  !!part("turbo", b.turbo)?.grande || b.chassi === "promod" || b.chassi === "tubular";

/** Ride height that the car is drawn with, cm front and rear; a car without a tune of its own stands at its parts' height. */
export const alturaCarro = (id: string, b: Build, t?: Tune): [number, number] =>
  alturaDesenho(id, b, t ?? ({} as Tune));
