import {
  anodDe,
  ANIM3,
  caixa3,
  cil3,
  curva3,
  esf3,
  frac,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  type Ponto3,
  type TrocaMat,
  tubo3,
} from "../../renderer";
import type { Junta3 } from "../engine-build";

const FECHADA: TrocaMat = { mat: "aluminioF", ton: 0 };
const FECHADA_LINHA: TrocaMat = { mat: "aluminioF", ton: -2 };
const ABERTA_PALHETA: TrocaMat = { mat: "aluminio", ton: 2 };

/** Three butterflies: closed plates, or open ones with the dark mouth between them. */
const borboletas: Padrao3 = (h) => {
  const f = frac((h.l[1] + 100) / 1.7);
  if (ANIM3.borb) return f < 0.2 ? ABERTA_PALHETA : -3;
  return f < 0.08 ? FECHADA_LINHA : FECHADA;
};

export interface LugarChapeu {
  /** Centre of the case, and its top. */
  x: number;
  top: number;
  z: number;
  /** Half width and half length of the case. */
  hw: number;
  hl: number;
  grande: boolean;
  nm: boolean;
}

/** The injector hat on a blower; returns its top. */
export function chapeuBlower3(add: Junta3, { x, top, z, hw, hl, grande, nm }: LugarChapeu): number {
  const o: MarcasSolido = { cat: "alim", grupo: "boca" };
  const hb = 4.4 * (grande ? 1.25 : 1);
  const lb = (grande ? 0.5 : 0.56) * hl;
  const wb = 0.66 * hw;
  const yb = top + 0.7 + hb;
  add(
    caixa3([x, yb, z - 1], [wb, hb, lb], "cromo", o),
    caixa3([x, yb + hb + 0.3, z - 1.4], [wb + 0.5, 0.35, lb + 0.4], "cromo", o),
    caixa3([x, yb + 0.2, z - 1 + lb + 0.1], [wb - 0.8, hb - 1, 0.35], "preto", { ...o, borb: true, pat: borboletas }),
  );
  for (let k = 0; k < 3; k++) {
    const y = yb - hb + 1.5 + (k * (2 * hb - 3)) / 2;
    add(tubo3([x - wb + 0.6, y, z + lb - 0.4], [x + wb - 0.6, y, z + lb - 0.4], 0.28, "cromo", o));
  }
  add(
    caixa3([x + wb + 0.6, yb - 0.5, z + lb - 2], [0.4, 1.6, 1.2], "aluminio", o),
    tubo3([x + wb + 0.9, yb - 1.6, z + lb - 2.5], [x + wb + 0.9, yb - 4, z - lb], 0.3, "cromo", o),
    esf3([x, yb + hb + 0.6, z - 1], 0.4, "cromo", { ...o, emite: "boca" }),
  );
  if (nm) bicosNitrometano(add, { x, y: yb + hb, z: z - 1, wb, lb, n: grande ? 8 : 6 });
  return yb + hb;
}

interface Bicos {
  x: number;
  /** Top of the hat. */
  y: number;
  z: number;
  wb: number;
  lb: number;
  /** Nozzles of each side. */
  n: number;
}

/** Nozzles along both edges of the hat, fed from one block behind it. */
function bicosNitrometano(add: Junta3, { x, y, z, wb, lb, n }: Bicos): void {
  const o: MarcasSolido = { cat: "alim" };
  const bloco: Ponto3 = [x, y + 1.2, z - lb - 1.5];
  add(caixa3(bloco, [2.4, 1, 1.2], anodDe("azul"), o));
  for (const s of [1, -1]) {
    for (let i = 0; i < n; i++) {
      const bico: Ponto3 = [x + s * (wb - 1.4), y + 0.7, z - lb + 1.6 + (i * (2 * lb - 3.2)) / (n - 1)];
      const ponta: Ponto3 = [bico[0], bico[1] + 1.1, bico[2]];
      add(cil3(bico, ponta, 0.42, "latao", o));
      if (i % 2) continue;
      const chega: Ponto3 = [x + 1.6 * s, bloco[1], bloco[2]];
      const arco: Ponto3 = [(ponta[0] + chega[0]) / 2, y + 2.2, (ponta[2] + chega[2]) / 2];
      add(curva3([ponta, arco, chega], 0.22, "trancado", o, 2));
    }
  }
}

const PREGAS = padDentes(36, 1);

/** Two carburettors on a blower, each under its air cleaner; returns their top. */
export function carburadoresBlower3(
  add: Junta3,
  { x, top, z, hl }: Pick<LugarChapeu, "x" | "top" | "z" | "hl">,
): number {
  const o: MarcasSolido = { cat: "alim" };
  for (const zz of [z - 0.42 * hl, z + 0.42 * hl]) {
    const pe = (de: number, ate: number, r: number, mat: string, pat?: Padrao3) =>
      add(cil3([x, top + de, zz], [x, top + ate, zz], r, mat, pat ? { ...o, pat } : o));
    add(
      caixa3([x, top + 2.6, zz], [4.4, 2, 4.4], "aluminio", o),
      caixa3([x, top + 4.8, zz], [4.7, 0.3, 4.7], "latao", o),
    );
    pe(5.1, 8.6, 6.6, "preto", PREGAS);
    pe(8.6, 9.4, 6.8, "cromo");
    pe(9.4, 10.4, 1.2, "cromo");
  }
  return top + 10;
}
