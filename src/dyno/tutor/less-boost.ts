import { PARTS, type Peca } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { liberadaNv } from "../../save";
import { copia, type E, engineSpec, recursosModulo, SPRING } from "../../sim";
import { aplicaPeca } from "../../workshop";
import { servem } from "./fuel-hardware";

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

/** What spares an engine that no setting does: the strongest softer spring, or a module, which takes advance back under boost. */
export function* pecaQueAguentaEmPartes(
  id: string,
  b: Build,
  t: Tune,
  cat: "wg" | "ecu",
  aguenta: (b: Build, t: Tune) => boolean,
): Generator<void, Peca | null> {
  const { turbo, spring, ecu } = engineSpec(id, b);
  const molas = turbo && !turbo.mec ? PARTS.wg.filter((p) => SPRING[p.id] < spring) : [];
  const pecas =
    cat === "wg"
      ? servem(id, b, cat, molas, (p) => -SPRING[p.id])
      : servem(id, b, cat, ecu === "none" ? PARTS.ecu : [], (p) => p.preco);
  for (const p of pecas.filter((q) => liberadaNv(cat, q))) {
    yield;
    const [nb, nt] = [copia(b), copia(t)];
    aplicaPeca(id, nb, nt, cat, p.id, { simula: true });
    if (aguenta(nb, nt)) return p;
  }
  return null;
}
