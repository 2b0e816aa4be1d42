import { ganchos, S } from "../../core";
import { buscaGicleur } from "../tutor/setup-searches";
import type { CarroDaBancada } from "../../save";
import { type LinhaRef, refAcerto } from "../reference/reference-setup";
import { lugarDoAjuste } from "../reference/where-to-set";

/** The one change that helps most now, in plain words, and the way to it. */
export interface ProximoPasso {
  txt: string;
  vai(): void;
}

const sobe = (l: LinhaRef): boolean => (l.passos === null ? Number(l.ref) > Number(l.seu) : l.passos > 0);

/** The best jet at hand: the very best one may still have to be bought. */
function gicleur({ id, b, t, cliente }: CarroDaBancada, melhor: string): string {
  const caixa = cliente ? (ganchos.gicleursBancada?.(S.cliente) ?? S.gic.p) : S.gic.p;
  if (caixa.includes(Number(melhor))) return `Troque o gicleur principal ${t.gic} pelo ${melhor}.`;
  const { bons, F } = buscaGicleur(id, b, t);
  const tem = bons
    .filter(({ g }) => caixa.includes(g))
    .sort((x, y) => Math.abs(x.lam - F.ideal) - Math.abs(y.lam - F.ideal))[0];
  return tem
    ? `Troque o gicleur principal ${t.gic} pelo ${tem.g}.`
    : `Troque o gicleur principal ${t.gic} pelo ${melhor}: ele se compra na Internet.`;
}

function comNumeros(c: CarroDaBancada, l: LinhaRef): string {
  if (l.passos !== null) return `${l.nome}: ${l.ref}.`;
  return l.k === "mistura" ? gicleur(c, l.ref) : `Ponto inicial: de ${l.seu} para ${l.ref}.`;
}

function semNumeros(l: LinhaRef): string {
  const mais = sobe(l);
  if (l.k === "ponto") return `${mais ? "Adiante" : "Atrase"} o ponto aos poucos e puxe de novo.`;
  if (l.passos !== null) return `${mais ? "Enriqueça" : "Empobreça"} o mapa de injeção aos poucos e puxe de novo.`;
  return `Ponha um gicleur principal ${mais ? "maior" : "menor"} e puxe de novo.`;
}

/** Mixture first, then timing; null when both are right. */
export function proximoPasso(c: CarroDaBancada): ProximoPasso | null {
  const l = refAcerto(c.id, c.b, c.t).linhas.find(({ k, ok }) => !ok && (k === "mistura" || k === "ponto"));
  if (!l) return null;
  const numeros = ganchos.zeDaNumero?.(c.cliente) ?? true;
  return { txt: numeros ? comNumeros(c, l) : semNumeros(l), vai: () => lugarDoAjuste(l.onde) };
}
