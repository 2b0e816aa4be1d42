/*
 * Moves the game on by one day. The counter rises first, so deliveries and sponsor pay are judged
 * against the new day, and saving comes last so that it includes the changes made before it.
 */
import { extensivel, ganchos, brl } from "../core";
import { pneuDia } from "./cars/tyre-service";
import { toast } from "../shell";
import { salvar } from "./persist";
import { S } from "../core/loaded-game";
import { receberItem } from "./cars/stock";

const SEMANA = 7;

/** Hands over what is due and returns the number of items. */
function recebeEntregas(): number {
  // Overdue orders arrive too, and they are picked out before the list is cut down to later days.
  const chegaram = S.entregas.filter((e) => e.dia <= S.dia);
  S.entregas = S.entregas.filter((e) => e.dia > S.dia);
  const itens = chegaram.flatMap((e) => e.itens);
  itens.forEach(receberItem);
  return itens.length;
}

/** The sponsor pays on that day. */
export function diaDePagamento(dia = S.dia): boolean {
  // With patroDia at 10, pay falls on days 17 and 24 but not on day 10; without it, on multiples
  // of seven.
  const { patroDia } = S;
  if (!patroDia) return dia % SEMANA === 0;
  return dia > patroDia && (dia - patroDia) % SEMANA === 0;
}

function pagaPatrocinio(): void {
  const patro = S.patro ? ganchos.patroAtual?.() : null;
  if (!patro || !diaDePagamento()) return;
  S.money += patro.semana;
  toast(`${patro.nome} pagou a semana: + ${brl(patro.semana)}`, "ok");
}

/** The next game day. */
export const passarDia = extensivel((): void => {
  S.dia++;
  const itens = recebeEntregas();
  for (const id of S.owned) S.temp[id] = 0;
  for (const id of S.owned) pneuDia(id);
  ganchos.obrasDoDia?.();
  pagaPatrocinio();
  if (itens) toast(`Chegou encomenda: ${itens} ${itens === 1 ? "item" : "itens"} no estoque`, "ok");
  salvar();
});
