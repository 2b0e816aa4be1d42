/*
 * Pays the player back for "paracima" exits and gives the other old exits their present ids,
 * wherever a save keeps them. The refund runs first because it looks for "paracima" in the builds,
 * which normSaida then works on. Only the garage, the stock and the deliveries earn money; the
 * customer's car and the rivals are just normalised.
 */
import { PRECO_PARACIMA, SAIDA_VELHA, normSaida } from "../../catalogue";
import type { Save, Build } from "../../core";

interface ItemDeSaida {
  cat: string;
  id?: string;
  pid?: string;
  cond?: number;
}

interface CarroDePiloto {
  car: string;
  b?: Build;
}

/** Where else a save keeps parts and builds; the fields belong to other rooms. */
interface OutrosCarros {
  temporada?: Record<string, { pilotos?: (CarroDePiloto | null)[] } | null>;
  lista?: { pilotos?: (CarroDePiloto | null)[] } | null;
}

const ehParacima = (i: ItemDeSaida): boolean => i.cat === "saida" && i.id === "paracima";

/**
 * A fitted or undelivered exit counts at full price, a stocked one by its wear: cond 50 gives
 * half, and a missing cond counts as 100. Cart lines go without adding to the sum.
 */
function devolveParacima(s: Save): number {
  let devolve = 0;
  for (const b of Object.values(s.builds ?? {})) if (b?.saida === "paracima") devolve += PRECO_PARACIMA;
  if (s.estoque) {
    for (const i of s.estoque.filter(ehParacima)) devolve += Math.round((PRECO_PARACIMA * (i.cond ?? 100)) / 100);
    s.estoque = s.estoque.filter((i) => !ehParacima(i));
  }
  for (const entrega of s.entregas ?? []) {
    devolve += PRECO_PARACIMA * entrega.itens.filter(ehParacima).length;
    entrega.itens = entrega.itens.filter((i) => !ehParacima(i));
  }
  if (s.carrinho) s.carrinho = s.carrinho.filter((i) => !ehParacima(i));
  return devolve;
}

function renomeiaSaida(i: ItemDeSaida): void {
  if (i.cat !== "saida") return;
  if (i.id && SAIDA_VELHA.includes(i.id)) i.id = "lateral";
  if (i.pid && SAIDA_VELHA.includes(i.pid)) i.pid = "lateral";
  else if (i.pid === "paracima") i.pid = "traseira";
}

/** Brings a save from the time of other exits up to date; harmless on any other. */
export function migrarSaidasSave(s: Save): void {
  const devolve = devolveParacima(s);
  if (devolve) s.money += devolve;

  // The new list holds the same item objects as the save, so renaming them here changes the save
  // itself.
  const itens: ItemDeSaida[] = [
    ...(s.estoque ?? []),
    ...(s.carrinho ?? []),
    ...(s.entregas ?? []).flatMap((e) => e.itens),
    ...(s.desm?.itens ?? []),
  ];
  itens.forEach(renomeiaSaida);

  for (const [id, b] of Object.entries(s.builds ?? {})) normSaida(id, b);
  if (s.cliente) normSaida(s.cliente.car, s.cliente.b);
  const { temporada, lista } = s as Save & OutrosCarros;
  const pilotos = [...Object.values(temporada ?? {}).flatMap((t) => t?.pilotos ?? []), ...(lista?.pilotos ?? [])];
  for (const piloto of pilotos) if (piloto?.b) normSaida(piloto.car, piloto.b);
}
