import {
  caixa3,
  cil3,
  curva3,
  esf3,
  faixa3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  type Ponto3,
} from "../../renderer";
import { BANCADAS_V, caixaNaBancada, desvioV, type ObraV, PASSO_VEE, Y_VEE } from "./vee-build";

const nervurasDoCarter: Padrao3 = (h) => (h.face === 0 && faixa3(h.l[2] + 100, 3) ? -1 : 0);
/** A groove between two cylinders. */
const sulcosDaBancada: Padrao3 = (h) =>
  h.face === 0 && Math.abs(((h.l[2] + 100) % PASSO_VEE) - PASSO_VEE / 2) < 0.7 ? -1 : 0;

export interface VaretaV {
  /** z of the oil filter. */
  zFiltro: number;
  /** Way of the dipstick's tube; its handle stands above the end. */
  vareta: readonly Ponto3[];
}

/** Block, pan, both rows of cylinders, oil filter and dipstick. */
export function blocoV({ add, L, blocoMat }: ObraV, { zFiltro, vareta }: VaretaV): void {
  const o: MarcasSolido = { cat: "bloco" };
  add(
    caixa3([0, Y_VEE - 2, 0], [15.5, 9, L], blocoMat, o),
    caixa3([0, Y_VEE - 15, 1], [13, 4.5, L - 3], "ferro", { ...o, pat: nervurasDoCarter }),
  );
  for (const s of BANCADAS_V) {
    const z = desvioV(s);
    add(
      caixaNaBancada(s, [13.5, 0, z], [8, 7.6, L - 0.5], blocoMat, { ...o, pat: sulcosDaBancada }),
      caixaNaBancada(s, [7, 6.4, z], [4, 2.4, L - 1], blocoMat, o),
    );
  }
  const [x, y, z] = vareta[vareta.length - 1];
  add(
    caixa3([0, Y_VEE + 10, 0], [6, 4, L - 1], blocoMat, o),
    cil3([-11, Y_VEE - 4, zFiltro], [-16.5, Y_VEE - 4, zFiltro], 4.2, "branco", { ...o, pat: padDentes(14, 1) }),
    curva3(vareta, 0.45, "cromo", o, 2),
    esf3([x, y + 1.2, z], 1.6, "amarelo", o),
  );
}
