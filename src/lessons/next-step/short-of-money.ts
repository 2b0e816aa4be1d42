import { custoRevisao, impedeCorrer } from "../../workshop";
import { S } from "../../core";
import { missaoPrincipal } from "../../story";
import { compraDe, passoPeca } from "./part-step";

/** What the car needs before it may run again, reais. */
export const custoDoConserto = (id: string): number =>
  S.quebrado[id]?.custo ?? S.cxQuebrado?.[id]?.custo ?? (impedeCorrer(id) ? custoRevisao(id) : 0);

/** The next thing to pay for, a repair or a part of the story, costs more than there is. */
export function faltaDinheiro(): boolean {
  if (custoDoConserto(S.cur) > S.money) return true;
  const m = missaoPrincipal();
  const o = m?.obj[S.mis[m.id].obj.indexOf(false)];
  if (o?.tipo !== "peca" || !passoPeca(o).txt) return false;
  const falta = compraDe(o);
  return !!falta && falta.custo > S.money;
}
