import type { Build, Tune } from "../../core";
import { type E, engineSpec, recursosModulo } from "../../sim";

/** The module sets the boost of this engine gear by gear. */
export const peloModulo = ({ turbo, ecu }: E): boolean => !!turbo && !turbo.mec && !!recursosModulo(ecu)?.boostGear;

/** Steps of a module's pressure that are tried, bar. */
const PASSO = 0.2;

/** The same tune with as much less boost as it takes until the engine bears it; null when no boost to spare does it. */
export function* menosPressaoEmPartes(
  id: string,
  b: Build,
  t: Tune,
  aguenta: (menos: Tune) => boolean,
): Generator<void, Tune | null> {
  const e = engineSpec(id, b);
  if (!e.turbo || e.turbo.mec) return null;
  const { parafuso = 0, boostGear } = t;
  const provas: Tune[] = [];
  if (peloModulo(e))
    for (let bar = Math.max(...boostGear) - PASSO; bar > e.spring + 0.1 * parafuso; bar -= PASSO) {
      const teto = Number(bar.toFixed(1));
      provas.push({ ...t, boostGear: boostGear.map((marcha) => Math.min(marcha, teto)) });
    }
  else for (let voltas = parafuso - 1; voltas >= 0; voltas--) provas.push({ ...t, parafuso: voltas });
  for (const menos of provas) {
    yield;
    if (aguenta(menos)) return menos;
  }
  return null;
}
