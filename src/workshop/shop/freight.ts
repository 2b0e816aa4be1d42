import { ganchos } from "../../core";

export type ChaveFrete = "normal" | "expresso";

export interface Frete {
  nome: string;
  desc: string;
  /** Charge for parts worth that much, reais. */
  custo(subtotal: number): number;
  /** Days until the order arrives. */
  dias: number;
}

const GRATIS_DE = 800;

/** The ways to get a part, in the order in which they are offered. */
export const FRETE: Readonly<Record<ChaveFrete, Frete>> = {
  normal: { nome: "Normal", desc: "Chega amanhã", custo: (s) => (s >= GRATIS_DE ? 0 : 40), dias: 1 },
  expresso: { nome: "Motoboy expresso", desc: "Chega agora", custo: (s) => 60 + Math.round(s * 0.04), dias: 0 },
};

export const CHAVES_FRETE = Object.keys(FRETE) as ChaveFrete[];

/** What is charged: with the pass the courier comes for free. */
export const custoFrete = (chave: ChaveFrete, subtotal: number): number =>
  chave === "expresso" && ganchos.vipAtivo?.() ? 0 : FRETE[chave].custo(subtotal);
