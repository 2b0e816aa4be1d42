import { capBomba, PARTS, type Peca, type PecaBicos, type PecaBomba, pecaDesligada } from "../../catalogue";
import { type Build, deUmaVez, type Tune } from "../../core";
import { copia, type E, engineSpec, mapaBase } from "../../sim";
import { aplicaPeca, bloqueioInstalar } from "../../workshop";
import { faixaLam, simAula } from "../../save";
import { buscaGicleurEmPartes, buscaMapaEmPartes, mapaComToques } from "./setup-searches";

/** Injector duty that leaves a margin, and the highest that still does. */
const DUTY_BOM = 0.85;
export const DUTY_LIMITE = 0.9;

/** Parts that may go on this car, small to large. */
export const servem = <P extends Peca>(
  id: string,
  b: Build,
  cat: string,
  pecas: readonly P[],
  tamanho: (p: P) => number,
): P[] =>
  pecas
    .filter((p) => !p.oculto && !pecaDesligada(cat, p.id) && !bloqueioInstalar(id, cat, p, b))
    .sort((x, y) => tamanho(x) - tamanho(y));

/** Pumps by what they feed. */
export function bombasQueServem(id: string, b: Build): PecaBomba[] {
  const { cil } = engineSpec(id, b);
  return servem(id, b, "bomba", PARTS.bomba, (p) => capBomba(p, cil));
}

/** Those that feed more than the fitted one. */
export function bombasMaiores(id: string, b: Build): PecaBomba[] {
  const { cil, bombaCap } = engineSpec(id, b);
  return bombasQueServem(id, b).filter((p) => capBomba(p, cil) > bombaCap);
}

/** The pump only runs short because the mixture is too rich: with the right jet or map it is strong enough. */
export function* bombaDaContaEmPartes(id: string, b: Build, t: Tune): Generator<void, boolean> {
  const e = engineSpec(id, b);
  if (!e.injecao) return (yield* buscaGicleurEmPartes(id, b, t)).bons.length > 0;
  const { melhor } = yield* buscaMapaEmPartes(id, b, t);
  return !!melhor && melhor.lam <= faixaLam(e).hi;
}

/** Asked for more fuel the pump gives no more: the setup that asks for it; null while there is as much left as it takes. */
export function alemDaBomba(id: string, b: Build, t: Tune): Tune | null {
  if (deUmaVez(bombaDaContaEmPartes(id, b, t))) return null;
  const e = engineSpec(id, b);
  const maisRico = e.injecao ? mapaComToques(e, t, 3) : { ...t, gic: t.gic + 10 };
  return simAula(id, b, maisRico).bo.length ? maisRico : null;
}

/** The smallest pump with which the mixture can be put right; null when none does, or the fitted one. */
export function* bombaParaMisturaEmPartes(id: string, b: Build, t: Tune): Generator<void, PecaBomba | null> {
  if (yield* bombaDaContaEmPartes(id, b, t)) return null;
  for (const p of bombasMaiores(id, b)) if (yield* bombaDaContaEmPartes(id, { ...b, bomba: p.id }, t)) return p;
  return null;
}

/** The smallest pump that ends a shortfall, for the right mixture too where there is one; the largest when none does. */
export function* bombaQueResolveEmPartes(id: string, b: Build, t: Tune): Generator<void, PecaBomba | null> {
  const certa = yield* bombaParaMisturaEmPartes(id, b, t);
  if (certa) return certa;
  const maiores = bombasMaiores(id, b);
  for (const p of maiores) {
    if (!simAula(id, { ...b, bomba: p.id }, t).bo.length) return p;
    yield;
  }
  return maiores.at(-1) ?? null;
}

export const bombaQueResolve = (id: string, b: Build, t: Tune): PecaBomba | null =>
  deUmaVez(bombaQueResolveEmPartes(id, b, t));

/** lb/h per cylinder. */
export const vazaoDe = ({ lbh, n }: Pick<PecaBicos, "lbh" | "n">): number => lbh * n;

/** Injectors by their flow. */
export const bicosQueServem = (id: string, b: Build): PecaBicos[] =>
  servem(
    id,
    b,
    "bicos",
    PARTS.bicos.filter(({ n }) => n > 0),
    vazaoDe,
  );

/** The smallest injectors that have flow to spare with the map remade for them; the largest when none have. */
export function* bicoQueResolveEmPartes(id: string, b: Build, t: Tune): Generator<void, PecaBicos | null> {
  const { bicoLbh, bicoN } = engineSpec(id, b);
  const maiores = bicosQueServem(id, b).filter((p) => vazaoDe(p) > bicoLbh * bicoN);
  let serve: PecaBicos | null = null;
  for (const p of maiores) {
    const [nb, nt] = [{ ...b }, copia(t)];
    aplicaPeca(id, nb, nt, "bicos", p.id, { simula: true });
    const { duty } = simAula(id, nb, mapaBase(id, nb, nt));
    if (duty <= DUTY_BOM) return p;
    if (duty <= DUTY_LIMITE) serve ??= p;
    yield;
  }
  return serve ?? maiores.at(-1) ?? null;
}

export const bicoQueResolve = (id: string, b: Build, t: Tune): PecaBicos | null =>
  deUmaVez(bicoQueResolveEmPartes(id, b, t));

/** cv that injectors can feed: those of the engine, or a part's. */
export const capBicosCv = (e: E, p?: Pick<PecaBicos, "lbh" | "n">): number =>
  Math.round((1.6 * (p ? vazaoDe(p) : e.vazao) * e.cil) / e.fuel.mult);
