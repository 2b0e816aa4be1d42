import type { Build } from "../core/records";
import { CARS } from "./car-models";
import { porModelo } from "../core/unit-ids";

export interface Conversor {
  /** Stall speed in rpm and torque ratio at stall; absent: the converter chosen for the car. */
  stall?: number;
  tr?: number;
  /** Gear index (0 = first) from which the converter locks up; −1 never. */
  lockup: number;
}

export interface Caixa {
  /** Manual with clutch, torque converter, or dog engagement (shifts without lifting). */
  tipo: "manual" | "conv" | "dog";
  marchas: number[];
  re: number;
  /** Shift time, s. */
  troca: number;
  /** N·m that the box takes. */
  nm: number;
  /** kg against a factory box. */
  kg: number;
  /** Efficiency on top of the driveline's. */
  eta: number;
  /** Mountings that it fits; "*" fits all. */
  mont: string[] | "*";
  /** Families that it bolts to without an adapter bellhousing. */
  fams?: string[];
  /** Models that it comes from, and those that have it from the factory. */
  de?: string[];
  serieDe?: string[];
  conv?: Conversor;
  /** rpm drop of an automatic's shift; absent: 0.25. */
  quedaTroca?: number;
  /** The owner sets every ratio. */
  ajustavel?: boolean;
  /** Transmission brake for the launch. */
  trava?: boolean;
  /** First gears to choose from. */
  primeiras?: number[];
}

const JAGUATIRICAS = ["jaguatirica", "jaguatirica_v6"];

export const CAIXAS: Record<string, Caixa> = {
  kensei6: {
    tipo: "manual",
    marchas: [3.267, 2.13, 1.517, 1.147, 0.921, 0.738],
    re: 3.58,
    troca: 0.17,
    nm: 340,
    kg: 3,
    eta: 1,
    mont: ["transversal"],
    fams: ["k20"],
    de: ["kensei"],
    serieDe: ["kensei"],
  },
  auto6: {
    tipo: "conv",
    marchas: [3.35, 1.99, 1.31, 0.97, 0.76, 0.6],
    re: 3.39,
    troca: 0.32,
    nm: 450,
    kg: 36,
    eta: 0.955,
    mont: ["transversal"],
    fams: ["ea888"],
    de: ["varsa"],
    serieDe: ["varsa"],
    conv: { stall: 2400, tr: 1.9, lockup: 2 },
    quedaTroca: 0.35,
  },
  auto8: {
    tipo: "conv",
    marchas: [4.71, 3.14, 2.11, 1.67, 1.29, 1, 0.84, 0.67],
    re: 3.3,
    troca: 0.26,
    nm: 700,
    kg: 40,
    eta: 0.955,
    mont: ["longitudinal"],
    fams: ["ea189", "ea897"],
    de: JAGUATIRICAS,
    serieDe: JAGUATIRICAS,
    conv: { stall: 2000, tr: 1.9, lockup: 1 },
    quedaTroca: 0.3,
  },
  forjado: {
    tipo: "dog",
    marchas: [2.92, 2.05, 1.56, 1.24, 1],
    re: 2.6,
    troca: 0.055,
    nm: 3000,
    kg: -3,
    eta: 1.01,
    mont: "*",
    ajustavel: true,
  },
  forjado6: {
    tipo: "dog",
    marchas: [2.92, 2.18, 1.71, 1.39, 1.16, 1],
    re: 2.6,
    troca: 0.055,
    nm: 3000,
    kg: -1,
    eta: 1.01,
    mont: "*",
    ajustavel: true,
  },
  arr2: {
    tipo: "conv",
    marchas: [1.76, 1],
    re: 1.82,
    troca: 0.16,
    nm: 6000,
    kg: 16,
    eta: 0.97,
    mont: ["longitudinal"],
    fams: ["s250", "s151"],
    conv: { lockup: -1 },
    trava: true,
    quedaTroca: 0.2,
    primeiras: [1.76, 1.82, 1.96, 2.08],
  },
};

/** Aftermarket converters for a box that has no stall of its own. */
export const CONVERSORES: Record<string, { stall: number; tr: number }> = {
  r3500: { stall: 3500, tr: 2.1 },
  r4500: { stall: 4500, tr: 2 },
  r5500: { stall: 5500, tr: 1.85 },
};

export const CONV_PAD = "r4500";

/** Price of changing the converter. */
export const CUSTO_CONVERSOR = 1300;

/** N·m that the factory box takes, where the general rule of `nmCaixaSerie` does not tell it. */
export const NM_CAIXA_SERIE = porModelo<number>({
  kensei: 340,
  varsa: 450,
  soberano: 560,
  imperial_cupe: 650,
  imperial_rural: 650,
  bravio: 800,
  corisco: 3200,
  flecha: 3200,
  jaguatirica: 700,
  jaguatirica_v6: 700,
  boiadeira: 800,
  tropeira: 620,
});

/** Factor of the gear set on the capacity of a manual or factory box. */
export const NM_REL: Record<string, number> = { serie: 1, curto: 1.1, competicao: 2.2 };

export type MontagemCx = "traseiro" | "longitudinal" | "transversal" | "longFwd";

const naTabela = (caixa: string | undefined): caixa is string => !!caixa && Object.hasOwn(CAIXAS, caixa);

/** The fitted gearbox; an id that the table does not hold counts as "serie". */
export const caixaCambio = (b: Partial<Build> | null | undefined): string => (naTabela(b?.caixa) ? b.caixa : "serie");

export function caixaConv(b: Partial<Build> | null | undefined): boolean {
  const caixa = caixaCambio(b);
  return caixa !== "serie" && CAIXAS[caixa].tipo === "conv";
}

export const caixaFabrica = (id: string): string => CARS[id]?.serie?.caixa ?? "serie";

export function caixaOriginal(id: string, b: Partial<Build> | null | undefined): boolean {
  const caixa = caixaCambio(b);
  return caixa === "serie" || caixa === caixaFabrica(id);
}

export const forjadoCx = (caixa: string): boolean => naTabela(caixa) && CAIXAS[caixa].tipo === "dog";

export function montagemCx(id: string): MontagemCx {
  const modelo = CARS[id];
  if (modelo?.pos === "traseira") return "traseiro";
  if (modelo?.kind === "rwd") return "longitudinal";
  return modelo?.transversal ? "transversal" : "longFwd";
}

export function nmCaixaSerie(id: string): number {
  const propria = NM_CAIXA_SERIE[id];
  if (propria !== undefined) return propria;
  const modelo = CARS[id];
  if (modelo?.pos === "traseira") return 300;
  if (modelo?.kind === "rwd") return modelo.cil >= 8 ? 800 : modelo.cil >= 6 ? 620 : 380;
  return modelo?.transversal ? 400 : 420;
}
