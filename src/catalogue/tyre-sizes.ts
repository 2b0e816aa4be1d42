import type { Build } from "../core/records";
import type { TamanhoPneu } from "./build-record";
import { ehAwd } from "./car-kind";
import { CARS } from "./car-models";

/** "T" is the model's driven axle, also with the four-wheel-drive kit; "L" the other one. */
export type Eixo = "T" | "L";
export type Lado = "frente" | "tras";

/** The tyre of one axle. */
export interface Medida {
  /** Compound. */
  c: string;
  /** Section width and overall diameter, mm. */
  larg: number;
  diam: number;
  perfil?: number;
  /** Rim, inches. */
  aro: number;
  /** Sidewall height, mm. */
  flanco: number;
  /** The size as shown: "195/50 R15" or "28×10,5-15". */
  txt: string;
}

/** Default size per drive and compound. */
export const MED_PAD: Record<"fwd" | "rwd", Record<string, TamanhoPneu>> = {
  fwd: {
    rua: { larg: 175, perfil: 70, aro: 13 },
    radial: { larg: 195, perfil: 50, aro: 15 },
    drag_radial: { larg: 205, perfil: 60, aro: 14 },
    slick: { larg: 216, diam: 24, aro: 13 },
  },
  rwd: {
    rua: { larg: 195, perfil: 70, aro: 14 },
    radial: { larg: 225, perfil: 50, aro: 15 },
    drag_radial: { larg: 275, perfil: 60, aro: 15 },
    slick: { larg: 267, diam: 28, aro: 15 },
  },
};

type Faixa = [min: number, max: number, passo: number];

/** Sizes that the workshop offers: width in mm, profile in % or slick diameter in inches, rim in inches. */
export const MED_FAIXA: Record<string, { larg: Faixa; perfil?: Faixa; diam?: Faixa; aro: Faixa }> = {
  rua: { larg: [155, 235, 10], perfil: [35, 80, 5], aro: [13, 17, 1] },
  radial: { larg: [165, 245, 10], perfil: [35, 60, 5], aro: [13, 17, 1] },
  drag_radial: { larg: [185, 315, 10], perfil: [45, 70, 5], aro: [13, 17, 1] },
  slick: { larg: [203, 267, 6.35], diam: [22, 29.5, 0.5], aro: [13, 17, 1] },
};

/** Factory diameter of a model without its own, mm. */
export const DIAM_SERIE = { fwd: 575, rwd: 629 };

/** Compounds that a four-wheel-drive car may run on its other axle. */
export const PNEUS_EIXO = ["rua", "radial", "drag_radial", "slick"];

const virgula = (n: number): string => String(n).replace(".", ",");

/** An inch, mm. */
export const POLEGADA = 25.4;

/** Inches to the nearest half, with a decimal comma. */
export const fmtPol = (polegadas: number): string => virgula(Math.round(polegadas * 2) / 2);

export function calcMed(t: TamanhoPneu, c: string): Medida {
  const aroMm = t.aro * POLEGADA;
  const diam = t.diam ? t.diam * POLEGADA : aroMm + (2 * t.larg * (t.perfil ?? 0)) / 100;
  const txt = t.diam ? `${virgula(t.diam)}×${fmtPol(t.larg / POLEGADA)}-${t.aro}` : `${t.larg}/${t.perfil} R${t.aro}`;
  return { c, larg: t.larg, perfil: t.perfil, diam, aro: t.aro, flanco: (diam - aroMm) / 2, txt };
}

const driveDe = (id: string): "fwd" | "rwd" => CARS[id]?.kind ?? "fwd";

export const medRuaDe = (id: string): TamanhoPneu => CARS[id]?.pneuSerie ?? MED_PAD[driveDe(id)].rua;

export const diamSerie = (id: string): number => CARS[id]?.diam ?? DIAM_SERIE[driveDe(id)];

/** Factory diameter of the driven or of the other axle. */
export const diamSerieEixo = (id: string, motriz: boolean): number => (!motriz && CARS[id]?.diamL) || diamSerie(id);

/** The other axle runs a compound of its own: only with four-wheel drive. */
export const pneuSeparado = (b: Partial<Build> | null | undefined): boolean =>
  ehAwd(b) && !!b?.pneuL && PNEUS_EIXO.includes(b.pneuL);

/** Tyre compound of an axle. */
export function pneuDoEixo(b: Partial<Build>, eixo: Eixo): string {
  const motriz = b.pneu ?? "rua";
  if (eixo !== "L") return motriz;
  if (ehAwd(b)) return pneuSeparado(b) ? b.pneuL! : motriz;
  return b.pneuL === "magrela" ? "magrela" : "rua";
}

/** Distinct compounds on the wheels that pull. */
export function pneusTracao(b: Partial<Build>): string[] {
  return ehAwd(b) ? [...new Set([pneuDoEixo(b, "T"), pneuDoEixo(b, "L")])] : [pneuDoEixo(b, "T")];
}

export const eixoDoLado = (id: string, lado: Lado): Eixo =>
  (lado === "frente") === (driveDe(id) === "fwd") ? "T" : "L";

export const ladoDoEixo = (id: string, eixo: Eixo): Lado =>
  (eixo === "T") === (driveDe(id) === "fwd") ? "frente" : "tras";

const padraoDe = (id: string, c: string): TamanhoPneu => {
  const padroes = MED_PAD[driveDe(id)];
  return c !== "rua" && Object.hasOwn(padroes, c) ? padroes[c] : medRuaDe(id);
};

function medMotriz(id: string, b: Partial<Build>): Medida {
  const c = b.pneu ?? "rua";
  const escolhida = b.medT?.c === c ? b.medT : null;
  return calcMed(escolhida ? { ...padraoDe(id, c), ...escolhida } : padraoDe(id, c), c);
}

function medLivre(id: string, b: Partial<Build>): Medida {
  const c = pneuDoEixo(b, "L");
  if (ehAwd(b) && c !== "rua") {
    if (!pneuSeparado(b)) return medMotriz(id, b);
    return calcMed(b.medL?.c === c ? { ...padraoDe(id, c), ...b.medL } : padraoDe(id, c), c);
  }
  if (b.pneuL === "magrela") return calcMed({ larg: 135, perfil: 80, aro: driveDe(id) === "rwd" ? 15 : 14 }, "magrela");
  return calcMed(b.medL && !b.medL.c ? { ...medRuaDe(id), ...b.medL } : medRuaDe(id), "rua");
}

/** The tyre of one axle of a car. */
export function medDe(id: string, b: Partial<Build>, eixo: Eixo): Medida {
  const fixa = CARS[id]?.medFixa;
  if (fixa) return eixo === "L" ? calcMed(fixa.L, "magrela") : calcMed(fixa.T, "slick");
  return eixo === "L" ? medLivre(id, b) : medMotriz(id, b);
}
