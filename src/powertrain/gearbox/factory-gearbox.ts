import { CARS, caixaFabrica } from "../../catalogue";
import { type Build, S } from "../../core";
import { condDe } from "../../save";

/**
 * A model that leaves the factory with a gearbox of the table always names it in its build. A kit once paid for the
 * car's own gearbox is settled: that gearbox goes to the stock.
 */
export function normCaixaFabrica(car: string, b: Build): Build {
  const fabrica = b && CARS[car] ? caixaFabrica(car) : "serie";
  if (fabrica === "serie") return b;
  const jaDizia = b.caixa === fabrica;
  if (!b.caixa || b.caixa === "serie") b.caixa = fabrica;
  if (!b.kitsCx?.includes(fabrica)) return b;
  b.kitsCx = b.kitsCx.filter((id) => id !== fabrica);
  if (jaDizia && S.builds[car] === b) S.estoque.push({ cat: "caixa", id: fabrica, cond: condDe(car, "caixa") });
  return b;
}
