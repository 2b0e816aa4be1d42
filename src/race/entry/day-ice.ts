/*
 * Settles the ice once per car and day: the first call that needs it charges or refuses, and later
 * ones get the stored answer.
 */
import { buildOf, tuneOf, salvar } from "../../save";
import { IC_TIPO } from "../../catalogue";
import { S, brl } from "../../core";
import { toast } from "../../shell";

/** Ice for the water-to-air intercooler, asked for once per car and day: 1 bought, 0 not paid, null not needed. */
export function geloDoDia(): 0 | 1 | null {
  if (!S?.cur) return null;
  const car = S.cur;
  const b = buildOf(car);
  const t = tuneOf(car);
  if (b.ic !== "aragua" || !b.turbo || b.turbo === "none") {
    delete t.semGelo;
    return null;
  }
  // The first call on another day drops the answers of all cars together.
  if (S.gelo?.dia !== S.dia) S.gelo = { dia: S.dia, carros: {} };
  const { carros } = S.gelo;
  // A refusal is an answer too: 0 stands until the day changes, even if money comes in later.
  if (Object.hasOwn(carros, car)) return carros[car];

  const preco = IC_TIPO["aragua"].gelo;
  // Money equal to the price is enough and leaves 0.
  const comprou = S.money >= preco;
  if (comprou) {
    S.money -= preco;
    S.stats.gastos += preco;
    delete t.semGelo;
    toast(`Gelo no reservatório do intercooler: ${brl(preco)} (vale para o dia todo).`, "ok");
  } else {
    t.semGelo = true;
    toast("Sem dinheiro para o gelo: o intercooler ar-água vai esfriar pouco hoje.", "al");
  }
  carros[car] = comprou ? 1 : 0;
  salvar();
  return carros[car];
}
