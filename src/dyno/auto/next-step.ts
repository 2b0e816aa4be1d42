import { ganchos, S } from "../../core";
import { buscaGicleur } from "../tutor/setup-searches";
import type { CarroDaBancada } from "../../save";
import { type LinhaRef, refAcerto } from "../reference/reference-setup";
import { abreDaBancada, lugarDoAjuste } from "../reference/where-to-set";

/** The one change that helps most now, in plain words, and the way to it. */
export interface ProximoPasso {
  txt: string;
  /** The mixture has to become richer. */
  enriquece: boolean;
  /** What the button says when the way isn't the usual one. */
  botao?: string;
  vai(): void;
}

const sobe = (l: LinhaRef): boolean => (l.passos === null ? Number(l.ref) > Number(l.seu) : l.passos > 0);

/** The best jet at hand: the very best one may still have to be bought. */
function gicleur({ id, b, t }: CarroDaBancada, melhor: number, caixa: readonly number[]): number {
  if (caixa.includes(melhor)) return melhor;
  const { bons, F } = buscaGicleur(id, b, t);
  const longe = ({ lam }: { lam: number }): number => Math.abs(lam - F.ideal);
  return bons.filter(({ g }) => caixa.includes(g)).sort((x, y) => longe(x) - longe(y))[0]?.g ?? melhor;
}

/** From the box, or from the shop when it holds none that would do. */
function trocaGicleur(c: CarroDaBancada, l: LinhaRef, numeros: boolean): Omit<ProximoPasso, "enriquece"> {
  const caixa = (c.cliente && ganchos.gicleursBancada?.(S.cliente)) || S.gic.p;
  const novo = gicleur(c, Number(l.ref), caixa);
  const mais = sobe(l);
  const qual = mais ? "maior" : "menor";
  if (numeros ? caixa.includes(novo) : caixa.some((g) => (mais ? g > c.t.gic : g < c.t.gic)))
    return {
      txt: numeros
        ? `Troque o gicleur principal ${c.t.gic} pelo ${novo}.`
        : `Ponha um gicleur principal ${qual} e puxe de novo.`,
      vai: () => lugarDoAjuste(l.onde),
    };
  return {
    txt: numeros
      ? `Troque o gicleur principal ${c.t.gic} pelo ${novo}: ele se compra na Internet.`
      : `Falta um gicleur principal ${qual}: a sua caixinha não tem, compre um na Internet.`,
    botao: "Comprar gicleurs",
    vai: () => abreDaBancada("internet", { cat: "gp" }),
  };
}

function comNumeros(l: LinhaRef): string {
  return l.passos === null ? `Ponto inicial: de ${l.seu} para ${l.ref}.` : `${l.nome}: ${l.ref}.`;
}

function semNumeros(l: LinhaRef): string {
  const mais = sobe(l);
  return l.k === "ponto"
    ? `${mais ? "Adiante" : "Atrase"} o ponto aos poucos e puxe de novo.`
    : `${mais ? "Enriqueça" : "Empobreça"} o mapa de injeção aos poucos e puxe de novo.`;
}

/** Mixture first, then timing; null when both are right. */
export function proximoPasso(c: CarroDaBancada): ProximoPasso | null {
  const l = refAcerto(c.id, c.b, c.t).linhas.find(({ k, ok }) => !ok && (k === "mistura" || k === "ponto"));
  if (!l) return null;
  const numeros = ganchos.zeDaNumero?.(c.cliente) ?? true;
  const enriquece = l.k === "mistura" && sobe(l);
  if (l.k === "mistura" && l.passos === null) return { ...trocaGicleur(c, l, numeros), enriquece };
  return { txt: numeros ? comNumeros(l) : semNumeros(l), enriquece, vai: () => lugarDoAjuste(l.onde) };
}
