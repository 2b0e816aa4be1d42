import {
  cil3,
  curva3,
  esf3,
  type MarcasSolido,
  padDentes,
  type Ponto3,
  segue3,
  type TrocaMat,
  vA,
} from "../../../renderer";
import { espalha } from "../../engine-build";
import type { ObraLinha } from "../inline-build";

export const TAMPA: MarcasSolido = { cat: "tampa" };

/** Polished fins, and a polished surface. */
export const ALETA_CROMO: TrocaMat = { mat: "cromo", ton: 1 };
export const CROMO_LISO: TrocaMat = { mat: "cromo" };

const GOMOS = padDentes(12, 1);
const CIMA: Ponto3 = [0, 1, 0];

/** Cover bolts along both edges, at `x` from the middle. */
export function parafusosTampa({ add }: ObraLinha, x: number, y: number, zs: readonly number[], r: number): void {
  for (const s of [-1, 1]) for (const z of zs) add(esf3([s * x, y, z], r, "cromo", TAMPA));
}

export const aoLongo = ({ L }: ObraLinha, n: number, borda: number): number[] => espalha(n, -L + borda, L - borda);

export interface TampaOleo {
  pe: Ponto3;
  r: number;
  alt: number;
  cor: string;
  /** The way it points. */
  n?: Ponto3;
  grupo?: string;
}

/** The oil filler cap, with its grip. */
export function tampaOleo({ add }: ObraLinha, { pe, r, alt, cor, n = CIMA, grupo = "oleo" }: TampaOleo): void {
  const marcas = { ...TAMPA, grupo };
  const ate = segue3(pe, n, alt);
  add(cil3(pe, ate, r, cor, { ...marcas, pat: GOMOS }), cil3(ate, segue3(ate, n, 0.5), 0.42 * r, cor, marcas));
}

export const corO = ({ tampa }: ObraLinha, normal = "preto"): string => (tampa === "competicao" ? "vermelho" : normal);

/** Crankcase breather of a race cover: fitting, hose, and the small filter at its end. */
export function respiroCorrida({ add }: ObraLinha, pe: Ponto3, fim: Ponto3): void {
  const alto = vA(pe, [0, 2.4, 0]);
  const meio: Ponto3 = [(alto[0] + fim[0]) / 2, Math.max(alto[1], fim[1]) + 1.4, (alto[2] + fim[2]) / 2];
  add(
    cil3(pe, alto, 1.2, "azul", TAMPA),
    curva3([alto, meio, fim], 0.7, "preto", TAMPA, 3),
    cil3(vA(fim, [0, 0.4, 0]), vA(fim, [0, -2.4, -0.4]), 1.5, "azul", { ...TAMPA, pat: GOMOS }),
    cil3(vA(fim, [0, -2.4, -0.4]), vA(fim, [0, -2.9, -0.5]), 1.2, "cromo", TAMPA),
  );
}
