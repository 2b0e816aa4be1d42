import { type Build, MAN } from "../../../core";
import { type Junta3, junta3 } from "../../engines/engine-build";
import { famArte, sobre3 } from "../../engines/family/family-rules";
import type { Solido } from "../../renderer";
import { arref3, type Arref3, lugaresVao3, type Lugares3, oleoGeo, type Oleo3 } from "../cooling";
import { arranjoCofre, type Arranjo3 } from "../placement";
import type { Vao3 } from "../bay-size";
import type { Sobrealimentacao } from "../../../sim";

const SEM_PINTURA = "#e9e7e0";

/** Painted sheet metal in the car's colour. */
export function lataria3(b: Build): string {
  const cores = MAN?.paints;
  return "lata:" + (cores && b.paint && Object.hasOwn(cores, b.paint) ? cores[b.paint] : SEM_PINTURA);
}

/** The bay of a front engine that is being built. */
export interface Casca3 {
  id: string;
  b: Build;
  fam: string;
  arr: Arranjo3;
  V: Vao3;
  /** Middle and half length of the bay along z. */
  Zm: number;
  Lz: number;
  /** Half width for rails, wheel arches and towers, which never stand closer. */
  Xi: number;
  /** Front axle. */
  zE: number;
  /** Reference for the radiator's half width. */
  xR: number;
  cor: string;
  A: Arref3;
  L: Lugares3;
  O: Oleo3;
  T: Sobrealimentacao | undefined;
  P: Solido[];
  add: Junta3;
}

export function comecaCasca(id: string, b: Build, V: Vao3): Casca3 {
  const P: Solido[] = [];
  const { X, Zt, Zf, Zt0 } = V;
  return {
    id,
    b,
    fam: famArte(id, b),
    arr: arranjoCofre(id, b),
    V,
    Zm: (Zt + Zf) / 2,
    Lz: (Zf - Zt) / 2,
    Xi: Math.max(X, 60),
    zE: Zt0 + 22,
    xR: 0.58 * X,
    cor: lataria3(b),
    A: arref3(id, b),
    L: lugaresVao3(id, b),
    O: oleoGeo(id, b),
    T: sobre3(b),
    P,
    add: junta3(P),
  };
}

export const LADOS: readonly (-1 | 1)[] = [-1, 1];
