import type { Build, Tune } from "../../core";
import { marchasDe } from "../car/gearbox";

/** Forward gears of the fitted gearbox; the tune's per-gear tables grow to that length by their last value. */
export function marchasNoModulo(id: string, b: Build, t: Tune): number {
  const marchas = Math.max(1, contaMarchas(id, b, t) ?? (t.gears?.length || 5));
  for (const campo of ["boostGear", "ignGear"] as const) {
    const tabela = t[campo]?.length ? t[campo] : [0];
    while (tabela.length < marchas) tabela.push(tabela[tabela.length - 1]);
    t[campo] = tabela;
  }
  return marchas;
}

/** Forward gears of the fitted gearbox; nothing when it cannot be told. */
export function contaMarchas(id: string, b: Build, t: Tune): number | undefined {
  try {
    return marchasDe(id, b, t).length || undefined;
  } catch {
    return undefined;
  }
}
