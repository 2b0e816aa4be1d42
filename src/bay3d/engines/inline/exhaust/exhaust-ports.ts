import { coletorEscDe, part } from "../../../../catalogue";
import { caixa3, curva3, esf3, type MarcasSolido, type Padrao3, type Ponto3, type Solido } from "../../../renderer";
import { espalha } from "../../engine-build";
import type { ObraLinha } from "../inline-build";

export const ESC: MarcasSolido = { cat: "coletorEsc", grupo: "esc" };
export const PRIMARIO: MarcasSolido = { ...ESC, primario: true };

/** The exhaust side of an engine: what its manifold is made of, and its ports. */
export interface LadoQuente3 {
  tipo: string;
  fundido: boolean;
  mat: string;
  /** Radius of a primary, and height of the ports. */
  rP: number;
  y: number;
  /** x at a distance out of the head. */
  fora(d: number): number;
  porta(i: number): Ponto3;
  /** A primary from its port. */
  cano(pontos: readonly Ponto3[], passos: number): Solido[];
}

export function ladoQuente3(o: ObraLinha): LadoQuente3 {
  const { id, b, F, turbo, seis, cruzFluxo, hh, hw, ladoE, zc } = o;
  const tipo = part("coletorEsc", coletorEscDe(id, b))?.tipo ?? (turbo ? "log" : "ferro");
  const fundido = tipo === "ferro" || tipo === "log";
  const mat = fundido ? (F.escMat ?? "fundido") : "inox";
  const rP = fundido ? 2.4 : seis ? 1.5 : 1.75;
  const y = cruzFluxo ? hh : hh - 1.5;
  return {
    ...{ tipo, fundido, mat, rP, y },
    fora: (d) => ladoE * (hw + d),
    porta: (i) => [ladoE * hw, y, zc(i)],
    cano: (pontos, passos) => curva3(pontos, rP, mat, PRIMARIO, passos),
  };
}

/** The plate that bolts the manifold to the head. */
export function flangeEscape(o: ObraLinha, q: LadoQuente3): void {
  const { add, F, L, ncil } = o;
  const { fora, y, mat, fundido } = q;
  add(
    caixa3([fora(0.4), y, 0], [0.4, fundido ? 2.9 : 2.5, L - 2.6], mat, ESC),
    espalha(ncil + 1, -L + 2.6, L - 2.6).map((z) => esf3([fora(0.9), y + 2.1, z], 0.55, "cromo", ESC)),
  );
  if (F.tres && fundido) defletor(o, q);
}

function defletor({ add, L, ncil, zc }: ObraLinha, { fora, y }: LadoQuente3): void {
  const m: MarcasSolido = { cat: "coletorEsc", grupo: "defletor" };
  const vincos: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[2]) < L - 5 && (h.l[2] + 44) % 2.2 < 0.6 ? -1 : 0);
  add(
    caixa3([fora(4.2), y + 4.1, 0], [4, 0.3, L - 3.4], "aluminio", { ...m, pat: vincos }),
    caixa3([fora(8.1), y + 2.3, 0], [0.3, 2, L - 3.4], "aluminio", m),
  );
  for (let i = 0; i < ncil; i++) add(esf3([fora(2.2), y + 4.6, zc(i)], 0.6, "cromo", m));
}
