import { type Build, linha } from "../../core";
import { clamp } from "../../core/numbers";
import { type Combustivel, FUEL } from "./tables";

/** Nitromethane: fuel factor, torque gain, lost advance and octane when pure; blends on offer; price and density from 0 to 100 %. */
export const NM = {
  multPuro: 7,
  ganho: 1.35,
  mbt: 13,
  oct: 26,
  pctPad: 30,
  pcts: [10, 20, 30, 40, 50, 60, 70, 80, 90],
  precoL: [8, 200],
  dens: [0.79, 1.14],
};

/** Lambda that a blend asks for; `p` is the share of nitromethane. */
export const lamNitrometano = (p: number): number => 0.88 - 0.45 * p;

/** Fuel record of a blend of nitromethane and methanol. */
export function combNitrometano(pct?: number | null): Combustivel {
  const p = clamp((pct ?? NM.pctPad) / 100, 0.05, 0.95);
  const lamReq = lamNitrometano(p);
  return {
    oct: FUEL.metanol.oct - NM.oct * p,
    mult: FUEL.metanol.mult * (1 - p) + NM.multPuro * p,
    nome: "nitrometano",
    nm: p,
    pct: Math.round(100 * p),
    lamReq,
    k: lamReq / 0.88,
  };
}

const entre = (pontas: number[], p: number): number => pontas[0] * (1 - p) + pontas[1] * p;

/** kg per litre, and reais per litre. */
export const densNm = (p: number): number => entre(NM.dens, p);
export const precoLitroNm = (p: number): number => Math.round(entre(NM.precoL, p));

export const combDoBuild = (b: Build): Combustivel =>
  b.comb === "nitrometano" ? combNitrometano(b.nmPct) : (linha(FUEL, b.comb) ?? FUEL.gas);

/** The fuel's part of the signature of a build. */
export const combSig = (b: Build): string =>
  b.comb === "nitrometano" ? "nitrometano" + Math.round(b.nmPct ?? NM.pctPad) : (b.comb ?? "");
