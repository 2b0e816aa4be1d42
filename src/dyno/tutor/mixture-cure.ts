import type { Build, Tune } from "../../core";
import { type FaixaLam, simAula } from "../../save";
import { copia, engineSpec, mapaBase } from "../../sim";
import { bombaParaMisturaEmPartes, DUTY_LIMITE } from "./fuel-hardware";
import { type BuscaGicleur, buscaGicleurEmPartes, buscaMapaEmPartes, mapaComToques } from "./setup-searches";

/**
 * What puts a mixture right: presses of the key that steps the whole fuel map, another main jet, a new base map, or a pump
 * that has fuel enough for the right one.
 */
export type CuraMistura =
  | { k: "toques"; n: number; mais: boolean }
  | { k: "gicleur"; busca: BuscaGicleur; novo: number; mais: boolean }
  | { k: "base" }
  | { k: "bomba"; id: string };

/** A player's own map goes for one that brings the mixture at least so much closer to the ideal. */
const VALE = 0.02;

const naFaixa = ({ lo, hi }: FaixaLam, lam: number): boolean => lam >= lo && lam <= hi;

/** Lean at one end and rich at the other, or in steps too coarse: no press that moves all cells mends such a map. */
function* doMapa(id: string, b: Build, t: Tune): Generator<void, CuraMistura | null> {
  const { melhor, F } = yield* buscaMapaEmPartes(id, b, t);
  const toques: CuraMistura | null = melhor?.k ? { k: "toques", n: melhor.k, mais: melhor.k > 0 } : null;
  if (melhor && naFaixa(F, melhor.lam)) return toques;
  const { ln, bo, lamPk, duty } = simAula(id, b, mapaBase(id, b, copia(t)));
  const alimenta = !ln.length && !bo.length && duty <= DUTY_LIMITE;
  if (alimenta && (!melhor || Math.abs(lamPk - F.ideal) < melhor.err - VALE)) return { k: "base" };
  const bomba = yield* bombaParaMisturaEmPartes(id, b, t);
  return bomba ? { k: "bomba", id: bomba.id } : toques;
}

function* doCarburador(id: string, b: Build, t: Tune): Generator<void, CuraMistura | null> {
  const busca = yield* buscaGicleurEmPartes(id, b, t);
  const { melhor, bons } = busca;
  const bomba = bons.length ? null : yield* bombaParaMisturaEmPartes(id, b, t);
  if (bomba) return { k: "bomba", id: bomba.id };
  const fica = melhor === null || melhor === t.gic || bons.some(({ g }) => g === t.gic);
  return fica ? null : { k: "gicleur", busca, novo: melhor, mais: melhor > t.gic };
}

/** Null where the mixture is as good as it gets. */
export const curaDaMisturaEmPartes = (id: string, b: Build, t: Tune): Generator<void, CuraMistura | null> =>
  engineSpec(id, b).injecao ? doMapa(id, b, t) : doCarburador(id, b, t);

/** The tune with it; a pump changes none. */
export function comCura(id: string, b: Build, t: Tune, cura: CuraMistura): Tune {
  switch (cura.k) {
    case "toques":
      return mapaComToques(engineSpec(id, b), t, cura.n);
    case "gicleur":
      return { ...t, gic: cura.novo };
    case "base":
      return mapaBase(id, b, copia(t));
    case "bomba":
      return t;
  }
}
