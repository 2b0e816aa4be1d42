import { type ArteDoCarro, part } from "../catalogue";
import { ganchos, tabelaDeArte } from "../core";
import type { Contexto, Tela } from "../core/canvas";
import { clamp } from "../core/numbers";
import type { Build, ConfigCenario, EstadoCarro, EstadoCena, Tune } from "../core/records";
import { alturaDesenho } from "../sim";
import { PPM, VW } from "./surface";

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

/** Shut-down area beyond the finish of a 201 m race, m. */
export const ESCAPE = 230;

/** Ground lines of the near and the far lane of animated scene cars. */
export const FAIXAS_ANIM = { ca: 292, la: 250 } as const;

export const TITULO_CEN: ConfigCenario = { id: "avenida", periodo: "noite", chuva: false };

/** The title's avenue: x of the leading car (px), its wheel angle, the camera (m). */
export let tituloX = -300;
export let tituloAng = 0;
export let tituloCam = 0;
export const poeTitulo = (x: number, ang: number, cam: number): void => {
  tituloX = x;
  tituloAng = ang;
  tituloCam = cam;
};

/** Rain over the outdoor places. */
export interface Gota {
  x: number;
  y: number;
  /** Length in px and speed in px/s. */
  l: number;
  v: number;
}
export const gotasHub: Gota[] = [];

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

export const ANIM_CENA: AnimacaoDeCena = {
  ativa: false,
  atores: {},
  chave: null,
  fade: null,
  tremor: 0,
  forca: 1,
  oy: null,
  t: 0,
  ult: null,
  est: null,
  fim: 0,
};

/** Every screen draws its cars through this call; false while the car's art isn't loaded. */
export function drawCar(g: Contexto, id: string, b: Build, x: number, groundY: number, st: EstadoCarro = {}): boolean {
  POSE_CARRO = null;
  return !!ganchos.desenhaCarro && ganchos.desenhaCarro(g, id, b, x, groundY, st) !== false;
}

/** The hood blower is drawn as the Pro Mod scoop. */
export const blowerProMod = (b: Build): boolean =>
  !!part("turbo", b.turbo)?.grande || b.chassi === "promod" || b.chassi === "tubular";

/** Ride height that the car is drawn with, cm front and rear; a car without a tune of its own stands at its parts' height. */
export const alturaCarro = (id: string, b: Build, t?: Tune): [number, number] =>
  alturaDesenho(id, b, t ?? ({} as Tune));

const NOITE_NO_POSTO: ConfigCenario = { id: "posto", periodo: "noite", chuva: false };
/** The art of the place stands in front of every layer nearer than this parallax factor. */
const CAMADAS_DE_LONGE = 0.3;

/** Night sky and city behind the fuel station and the junkyard. */
export function skyAndCity(g: Contexto, cam: number): void {
  const est = ganchos.estadoCena?.({ marcos: false, astro: [Math.round(0.82 * VW), -28] });
  if (est) ganchos.desenhaCeuCidadeCen?.(g, cam, NOITE_NO_POSTO, est, CAMADAS_DE_LONGE);
}

export interface OpcoesDeFundo {
  cfg?: ConfigCenario;
  est?: EstadoCena;
  /** Landmarks; drawn unless false. */
  marcos?: boolean;
  /** Speed of the camera, m/s. */
  v?: number;
  /** Where the sun or the moon stands. */
  astro?: [number, number] | null;
}

/** The backdrop of a place; the later layers take the state that comes back. */
export function trackBackground(g: Contexto, cam: number, local: string, o: OpcoesDeFundo = {}): EstadoCena | null {
  const cfg = o.cfg ?? ganchos.cenarioPorLocal?.(local, o);
  const v = o.v ?? 0;
  const est =
    o.est ??
    ganchos.estadoCena?.({ marcos: o.marcos !== false, v, dpx: (v * PPM) / 60, astro: o.astro ?? null }) ??
    null;
  if (cfg && est) ganchos.desenhaCenarioFundo?.(g, cam, cfg, est);
  return est;
}

/** The places' art was composed for a screen of this width, and hangs this far above it. */
const LARGURA_DA_ARTE = 640;
const ARTE_Y = -60;
const ARTE_ALTURA = 420;

function arteDoLugar(g: Contexto, lugar: "posto" | "desmanche"): number {
  const arte = ganchos.arteDoLugar?.(lugar, VW);
  if (arte) g.drawImage(arte, 0, ARTE_Y, VW, ARTE_ALTURA);
  return Math.round((VW - LARGURA_DA_ARTE) / 2);
}

/** The fuel station of a story scene. */
export function drawPosto(g: Contexto, carro?: { id: string; b: Build; st?: EstadoCarro } | null): void {
  skyAndCity(g, 0);
  const ox = arteDoLugar(g, "posto");
  ganchos.piscaLampadaPosto?.(g, ox);
  if (carro) drawCar(g, carro.id, carro.b, ox + 110, 272, carro.st);
}

/** The junkyard of a story scene. */
export function drawDesmanche(g: Contexto): void {
  skyAndCity(g, 2);
  ganchos.vivoDesmancheHub?.(g, arteDoLugar(g, "desmanche"));
}

/** A new scene starts still; the clock and the last backdrop stay. */
export function animLimpa(): void {
  Object.assign(ANIM_CENA, {
    ativa: false,
    atores: {},
    chave: null,
    fade: null,
    tremor: 0,
    forca: 1,
    oy: null,
    ult: null,
    fim: 0,
  } satisfies Partial<AnimacaoDeCena>);
  ganchos.letreiroCena?.(null);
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
