import { caixa3, cil3, curva3, lerp3, type MarcasSolido, padColmeia, type Ponto3, segue3, vA } from "../../renderer";
import { luva3 } from "../../bay/fittings";
import type { Junta3 } from "../engine-build";
import { canoFinal3 } from "./exhaust-pipe";
import { type BocaTurbo, turbinaDet3, type Turbina3 } from "./turbo";

export interface LugarCompound {
  s: -1 | 1;
  tc: Ponto3;
  tax: Ponto3;
  Rc: number;
  filtro?: BocaTurbo;
  /** An intercooler between the two stages, and its centre. */
  inter?: boolean;
  mInter?: Ponto3;
  /** End of the downpipe along z, from `tc`. */
  zDp?: number;
  /** Its height; under the car unless told otherwise. */
  yDp?: number;
}

/** The small cooler between two stages; returns the ends of its upper and lower neck. */
export function interEstagio3(add: Junta3, m: Ponto3): [Ponto3, Ponto3] {
  const o: MarcasSolido = { cat: "turbo", grupo: "ic2" };
  const em = (y: number): Ponto3 => vA(m, [0, y, 0]);
  add(caixa3(m, [3.2, 4.6, 2.2], "aluminio", { ...o, pat: padColmeia }));
  for (const s of [1, -1]) {
    add(caixa3(em(5.4 * s), [3.6, 0.9, 2.6], "aluminio", o), cil3(em(6.2 * s), em(7.6 * s), 1.6, "aluminio", o));
  }
  return [em(7.6), em(-7.6)];
}

/** The second, larger turbo of a pair in a row, with the pipes between them. */
export function compoundEstagio3d(
  add: Junta3,
  hp: Pick<Turbina3, "dp" | "tax" | "Rc" | "boca">,
  o: LugarCompound,
): Turbina3 {
  const { s, tc, tax, Rc } = o;
  const marcas: MarcasSolido = { cat: "turbo", grupo: "tur1" };
  const T = turbinaDet3(add, { s, tc, tax, Rc, gr: "tur1", filtro: o.filtro || "tela" });

  const quente = [hp.dp, segue3(hp.dp, hp.tax, -3), vA(T.ent, [3 * s, -2, 3]), T.ent];
  const fimDp: Ponto3 = [T.dp[0] + 2 * s, o.yDp ?? -46, tc[2] + (o.zDp || -20)];
  add(curva3(quente, Math.max(2.4, 0.3 * hp.Rc), "inox", { ...marcas, quente: true }, 3));
  canoFinal3(add, T.dp, fimDp, Math.max(3, 0.45 * Rc), "inox", { quente: true });

  const ra = Math.max(2.4, 0.34 * hp.Rc);
  const chega = segue3(hp.boca, hp.tax, 5);
  const antes = segue3(chega, hp.tax, 4);
  const cano = (pontos: Ponto3[], passos: number) => add(curva3(pontos, ra, "cromo", marcas, passos));
  if (o.inter) {
    const m = o.mInter ?? vA(lerp3(T.saida, hp.boca, 0.5), [2 * s, 5, 0]);
    const [cima, baixo] = interEstagio3(add, m);
    cano([T.saida, segue3(T.saida, T.tv, 3), vA(baixo, [0, -3, 0]), baixo], 3);
    cano([cima, vA(cima, [0, 3, 0]), antes, chega], 4);
  } else {
    const meio = vA(lerp3(T.saida, chega, 0.5), [2 * s, 5, 0]);
    cano([T.saida, segue3(T.saida, T.tv, 4), meio, antes, chega], 4);
  }
  luva3(add, chega, hp.boca, ra + 0.35, "azul", marcas);
  return T;
}
