import { type Build, emFatias, S, type Tune } from "../../core";
import { cvDepoisDoPlano } from "../../save";
import { peakPower } from "../../sim";
import { planoInstalar } from "../fit";
import type { PlanoInstalar } from "../hooks";

/** The only categories that move the power. */
export const CATS_POTENCIA = [
  ...["bloco", "cabecote", "internos", "comando", "alim", "coletor", "coletorEsc", "bomba"],
  ...["bicos", "saida", "comb", "turbo", "wg", "ic", "ign", "ecu"],
];

/** Change of the peak power in whole cv; null where the part moves none, or it can't be computed. */
export function deltaCv(
  car: string,
  b: Build,
  t: Tune,
  cat: string,
  id: string,
  plano?: PlanoInstalar | null,
): number | null {
  if (b.falta?.includes("motor") || !CATS_POTENCIA.includes(cat)) return null;
  const passos = plano && !plano.erro ? plano.passos : [{ cat, id }];
  try {
    const ganho = Math.round(cvDepoisDoPlano(car, b, t, passos) - peakPower(car, b, t).cv);
    return Number.isFinite(ganho) ? ganho : null;
  } catch {
    return null;
  }
}

/** "+11 cv", "−20 cv"; nothing for no change. */
export const textoGanho = (ganho: number | null | undefined): string =>
  ganho ? `${ganho > 0 ? "+" : "\u2212"}${Math.abs(ganho)} cv` : "";

/** A car as it stands: what a gain depends on, also through the plan that leads to the part. */
export interface Ponto {
  car: string;
  b: Build;
  t: Tune;
  chave: string;
}

/** Parts that are paid and not on a car. */
const compradas = (): { cat: string; id: string }[] =>
  [...S.estoque, ...S.entregas.flatMap(({ itens }) => itens)].map(({ cat, id }) => ({ cat, id: String(id) }));

export const pontoDe = (car: string, b: Build, t: Tune): Ponto => ({
  car,
  b,
  t,
  chave: JSON.stringify([car, b, t, S.nivel, S.liberadas, compradas().map(({ cat, id }) => `${cat}:${id}`)]),
});

export interface PedidoDeGanho {
  cat: string;
  id: string;
  /** Absent: it is made when the gain is worked out. */
  plano?: PlanoInstalar | null;
}

const GANHO_LOJA_MAX = 600;

/** Gains worked out since the page was loaded, by the car as it stood and the part. */
const GANHO_LOJA = new Map<string, number | null>();

const chaveDe = ({ chave }: Ponto, { cat, id }: PedidoDeGanho): string => `${chave}|${cat}:${id}`;

/** A gain that was worked out before; undefined when it wasn't. */
export const ganhoPronto = (ponto: Ponto, pedido: PedidoDeGanho): number | null | undefined =>
  GANHO_LOJA.get(chaveDe(ponto, pedido));

/** The gain of one part, worked out at most once while nothing changes. */
export function ganhoDe(ponto: Ponto, pedido: PedidoDeGanho): number | null {
  const pronto = ganhoPronto(ponto, pedido);
  if (pronto !== undefined) return pronto;
  const { car, b, t } = ponto;
  const { cat, id, plano = planoInstalar(car, cat, id) } = pedido;
  const ganho = deltaCv(car, b, t, cat, id, plano);
  if (GANHO_LOJA.size > GANHO_LOJA_MAX) GANHO_LOJA.clear();
  GANHO_LOJA.set(chaveDe(ponto, pedido), ganho);
  return ganho;
}

/** What was bought for its power and waits to be fitted: the best of each category. */
export function aMontar(ponto: Ponto): PedidoDeGanho[] {
  const melhores = new Map<string, PedidoDeGanho & { ganho: number }>();
  for (const { cat, id } of compradas()) {
    if (!CATS_POTENCIA.includes(cat) || planoInstalar(ponto.car, cat, id).erro) continue;
    const ganho = ganhoDe(ponto, { cat, id }) ?? 0;
    if (ganho > (melhores.get(cat)?.ganho ?? 0)) melhores.set(cat, { cat, id, ganho });
  }
  return [...melhores.values()];
}

function* umPorUm(ponto: Ponto, pedidos: readonly PedidoDeGanho[]): Generator<void, void> {
  for (const pedido of pedidos) {
    ganhoDe(ponto, pedido);
    yield;
  }
}

/** Gains that are worked out on the spot, ms. */
const JA_MS = 5;

/**
 * Works the gains of a list out without holding a frame up. True when all of them are there on return; otherwise
 * `pronto` is called once they are, a little later.
 */
export function pedeGanhos(ponto: Ponto, pedidos: readonly PedidoDeGanho[], pronto: () => void): boolean {
  const faltam = pedidos.filter((pedido) => ganhoPronto(ponto, pedido) === undefined);
  const fim = performance.now() + JA_MS;
  while (faltam.length && performance.now() < fim) ganhoDe(ponto, faltam.shift()!);
  if (!faltam.length) return true;
  emFatias(umPorUm(ponto, faltam), pronto);
  return false;
}
