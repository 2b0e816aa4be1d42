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
  segue3,
  tamanho3,
  type TrocaMat,
  vA,
  vN,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { ALIM } from "./intake-side";

const EIXO: TrocaMat = { mat: "cromo", ton: -1 };
const PALHETA: TrocaMat = { mat: "latao", ton: -1 };

/** The closed plate in a throttle's mouth. */
export const padBorboleta: Padrao3 = (h, p) => {
  if (!h.cap || p.t !== "cyl" || tamanho3(h.rad) > 0.78 * p.r) return 0;
  return Math.abs(h.rad[1]) < 0.4 ? EIXO : PALHETA;
};

/** What an engine without forced induction breathes through in its bay; `d` is the way its throttle faces. */
export function filtroDaBorboleta(o: ObraLinha, boca: Ponto3, d: Ponto3): void {
  const { arr, T, transv, ladoA } = o;
  if (!arr || T) return;
  if (transv && ladoA < 0 && d[2] >= 0) caixaDoFiltro(o, boca, d);
  else filtroCone(o, boca, d);
}

const sanfona: Padrao3 = (h) => (Math.floor(h.y * 5) % 2 ? -1 : 0);
const tampaDoFiltro: Padrao3 = (h) => {
  if (h.face !== 1) return 0;
  if (Math.abs(h.l[0]) > 4.5 || Math.abs(h.l[2]) > 5.5) return 1;
  return faixa3(h.l[0], 1.8) ? -1 : 0;
};

/** A bellows hose over the front of the engine to the air box beside it. */
function caixaDoFiltro({ add, L, hw, topo, ladoA }: ObraLinha, boca: Ponto3, d: Ponto3): void {
  const m: MarcasSolido = { ...ALIM, grupo: "caixaFiltro" };
  const c: Ponto3 = [-ladoA * (hw + 15.5), topo - 2.5, L + 8.5];
  const sai = segue3(boca, d, 3.6);
  const caminho: Ponto3[] = [
    boca,
    sai,
    [0.75 * boca[0], 0.5 * (sai[1] + topo + 4.6), Math.max(sai[2], L + 7.5)],
    [0.5 * c[0], topo + 2.8, L + 9.4],
    [c[0] + 4.6 * ladoA, c[1] + 1.6, c[2]],
  ];
  add(
    curva3(caminho, 3.1, "borracha", { ...ALIM, grupo: "sanfona", pat: sanfona }, 4),
    caixa3(c, [5.4, 4.2, 6.4], "grafite", { ...m, pat: tampaDoFiltro }),
    caixa3(vA(c, [0, -11, 0]), [1.4, 7, 1.4], "preto", m),
  );
  for (const dx of [-4.6, 4.6]) {
    for (const dz of [-5.6, 5.6]) add(esf3(vA(c, [dx, 4.2, dz]), 0.55, "cromo", m));
  }
}

/** A pod filter on a short elbow. */
function filtroCone({ add, arr, fam, transv }: ObraLinha, boca: Ponto3, d: Ponto3): void {
  // Only the family whose filter counts as part of the engine's length keeps a group of its own.
  const m: MarcasSolido = { ...ALIM, grupo: fam === "ap" && !transv ? "filtroAr" : "caixaFiltro" };
  const lado = Math.sign(boca[0]);
  const apertado = !transv && (arr?.Zrad ?? 99) - boca[2] < 13;
  const eixo: Ponto3 = vN(
    apertado ? [0.95 * lado, 0.35, 0.12] : transv ? [0.25 * lado, 0.35, 0.9 * d[2]] : [0.42 * lado, 0.2, 0.88 * d[2]],
  );
  const colo = vA(segue3(boca, d, 2), [0.6 * lado, 0.2, 0]);
  const em = (k: number): Ponto3 => segue3(colo, eixo, k);
  add(
    curva3([boca, colo, em(1.4)], 3.5, "borracha", m, 2),
    cil3(em(1), em(1.9), 4.9, "borracha", m),
    cil3(em(1.9), em(7.5), 4.5, "azul", { ...m, pat: padDentes(18, 1) }),
    cil3(em(7.5), em(8.2), 3.6, "cromo", m),
  );
}
