import { type Build, ganchos, type Save } from "../../core";
import { S } from "../../core/loaded-game";

/** Refund for a Funny Car body without a recorded price: it is a car of its own now. */
export const PRECO_FUNNYCAR_ANTIGO = 52000;

const ehCarroceria = (item: { cat: string; id?: string; pid?: string }): boolean =>
  item.cat === "fibra" && (item.id ?? item.pid) === "funnycar";

const valor = (pago: number | undefined): number => (pago ? Math.round(pago) : PRECO_FUNNYCAR_ANTIGO);

function credita(s: Save, din: number): void {
  s.money += din;
  s.avisoFC = (s.avisoFC ?? 0) + din;
}

export const creditoFunnyCar = (din: number): void => credita(S, din);

/** Bodies in the stock are bought back. Returns the refund. */
export function devolveFunnyCarEstoque(s: Save): number {
  const soltas = s.estoque.filter(ehCarroceria);
  if (!soltas.length) return 0;
  const din = soltas.reduce((soma, item) => soma + valor(item.pago), 0);
  s.estoque = s.estoque.filter((item) => !ehCarroceria(item));
  s.carrinho = s.carrinho.filter((item) => !ehCarroceria(item));
  if (s.desm) s.desm.itens = s.desm.itens.filter((item) => !ehCarroceria(item));
  credita(s, din);
  return din;
}

/** The same for a body fitted to a car. */
export function devolveFunnyCarMontado(id: string, b: Build): void {
  if (b.fibra !== "funnycar") return;
  b.fibra = "original";
  creditoFunnyCar(valor(ganchos.pagoQueSai?.(id, "fibra", "funnycar").pago));
}
