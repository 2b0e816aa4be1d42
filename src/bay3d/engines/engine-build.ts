import type { CoresDoMotor } from "../../art";
import { type Familia, motorDeFam, part } from "../../catalogue";
import type { Build } from "../../core";
import type { Sobrealimentacao } from "../../sim";
import { type Arranjo3, baiaNoMotor, type BaiaNoMotor } from "../bay/placement";
import { extremos3, type Solido } from "../renderer";
import { ARTE_FAM, type ArteFamilia } from "./family/family-art";
import { coresFam } from "./family/family-colours";
import { sobre3 } from "./family/family-rules";

/** Appends solids, or lists of them, in this order. */
export type Junta3 = (...solidos: (Solido | readonly Solido[])[]) => void;

export const junta3 =
  (P: Solido[]): Junta3 =>
  (...solidos) => {
    for (const s of solidos) {
      if ("t" in s) P.push(s);
      else P.push(...s);
    }
  };

/** Finish of the valve covers. */
export type TampaMotor = "original" | "enrugada" | "aletada" | "competicao";

const tampaDe = (b: Build): TampaMotor => (part("tampa", b.tampa) ? (b.tampa as TampaMotor) : "original");

/** Evenly spread values, both ends included. */
export const espalha = (n: number, de: number, ate: number): number[] =>
  Array.from({ length: n }, (_, i) => de + ((ate - de) * i) / (n - 1));

/** An engine that is being built: what it is built from, and its solids so far. Builders add their own fields. */
export interface Obra3 {
  id: string;
  b: Build;
  fam: string;
  /** Looks and facts of the family. */
  F: ArteFamilia;
  M: Familia;
  /** Where it will sit; null for the engine alone. */
  arr: Arranjo3 | null;
  baia: BaiaNoMotor;
  /** Turbo or supercharger. */
  T: Sobrealimentacao | undefined;
  tampa: TampaMotor;
  /** All as "#rrggbb". */
  cores: CoresDoMotor;
  P: Solido[];
  add: Junta3;
}

export function comecaMotor(id: string, b: Build, fam: string, arr: Arranjo3 | null): Obra3 {
  const P: Solido[] = [];
  return {
    id,
    b,
    fam,
    F: ARTE_FAM[fam],
    M: motorDeFam(fam),
    arr,
    baia: baiaNoMotor(id, arr),
    T: sobre3(b),
    tampa: tampaDe(b),
    cores: coresFam(id, b, fam),
    P,
    add: junta3(P),
  };
}

/** The highest point of the solids that a test picks; `aoMenos` without any. */
export const topoDe3 = (P: readonly Solido[], serve: (p: Solido) => boolean, aoMenos: number): number =>
  P.reduce((y, p) => (serve(p) ? Math.max(y, extremos3(p, 1)[1]) : y), aoMenos);
