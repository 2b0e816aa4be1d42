import { nivelDoModulo } from "../../catalogue";
import type { PecaBicos, PecaBomba } from "../../catalogue";
import { type Build, deUmaVez, type Tune } from "../../core";
import { type E, lamEquiv } from "../../sim";
import {
  janelaPontoEmPartes,
  bicoQueResolveEmPartes,
  bombaDaContaEmPartes,
  bombaParaMisturaEmPartes,
  bombaQueResolveEmPartes,
  DUTY_LIMITE,
  type BuscaGicleur,
  buscaGicleurEmPartes,
  type BuscaMapa,
  buscaMapaEmPartes,
  type Janela,
  type JanelaIgn,
} from "../../dyno";
import { faixaLam, type FaixaLam, type ResumoPuxada, simAula } from "../../save";

/** The pull of a setup, and the lambda that its engine wants. */
interface Lido {
  s: ResumoPuxada;
  F: FaixaLam;
}

type FaltaMistura =
  /** The pump runs short; `aoEnriquecer`: it would, with the mixture put right. */
  | { k: "bomba"; p: PecaBomba | null; aoEnriquecer?: true }
  | { k: "bicos"; p: PecaBicos | null }
  /** The map has to move; `lamErrada`: the module's own target is too lean. */
  | { k: "mapa"; m: BuscaMapa; lamErrada: boolean }
  | { k: "gic"; g: BuscaGicleur };

export type EstadoMistura = Lido & ({ ok: true } | ({ ok: false } & FaltaMistura));

export interface EstadoPonto {
  ok: boolean;
  s: ResumoPuxada;
  /** The settings that serve; null when every one knocks. */
  j: Janela | JanelaIgn | null;
  /** A module sets the timing: `atual` is its map as it stands, else the distributor's degrees. */
  ecu: boolean;
  atual: number;
}

/** How far above the green band a target may stand. */
const FOLGA_LAM = 0.04;
/** First cell of a lambda map that is under boost. */
const COM_PRESSAO = 2;

/** The highest lambda that the module aims at under boost, as petrol shows it. */
export const lamAlvoComPressao = (e: E, t: Tune): number => lamEquiv(e, Math.max(...t.lamAlvo.slice(COM_PRESSAO)));

/** The module aims at a mixture that is too lean under boost: its auto-tune would make it so. */
export const lamAlvoErrada = (e: E, b: Build, t: Tune): boolean =>
  e.injecao &&
  !!e.turbo &&
  nivelDoModulo(b.ecu) > 1 &&
  !!t.lamAlvo?.length &&
  lamAlvoComPressao(e, t) > faixaLam(e).hi + FOLGA_LAM;

/** What is wrong with the mixture. */
export function* estadoMisturaEmPartes(id: string, b: Build, t: Tune): Generator<void, EstadoMistura> {
  const s = simAula(id, b, t);
  const { E, bo, ln, lamPk, duty } = s;
  const F = faixaLam(E);
  const lido = { s, F };
  if (E.diesel) return { ok: true, ...lido };
  // Too rich a mixture drains a pump that is strong enough.
  const soRica = bo.length > 0 && lamPk < F.lo && (yield* bombaDaContaEmPartes(id, b, t));
  if (bo.length && !soRica) return { ok: false, k: "bomba", p: yield* bombaQueResolveEmPartes(id, b, t), ...lido };
  if (E.injecao && duty > DUTY_LIMITE && ln.length)
    return { ok: false, k: "bicos", p: yield* bicoQueResolveEmPartes(id, b, t), ...lido };
  if (!ln.length && lamPk >= F.lo && lamPk <= F.hi) return { ok: true, ...lido };

  const m = E.injecao ? yield* buscaMapaEmPartes(id, b, t) : null;
  const g = E.injecao ? null : yield* buscaGicleurEmPartes(id, b, t);
  const p = m?.melhor || g?.bons.length ? null : yield* bombaParaMisturaEmPartes(id, b, t);
  if (p) return { ok: false, k: "bomba", p, aoEnriquecer: true, ...lido };
  if (g) return { ok: false, k: "gic", g, ...lido };
  return { ok: false, k: "mapa", m: m!, lamErrada: lamAlvoErrada(E, b, t), ...lido };
}

/** Whether the ignition timing is where it gives its power without knock. */
export function* estadoPontoEmPartes(id: string, b: Build, t: Tune): Generator<void, EstadoPonto> {
  const s = simAula(id, b, t);
  const ecu = s.E.ecu !== "none";
  const atual = ecu ? 0 : t.ponto;
  if (s.E.diesel) return { ok: true, s, j: null, ecu, atual };
  const j = yield* janelaPontoEmPartes(id, b, t, ecu);
  return { ok: !s.kn.length && (!j || (atual >= j.lo && atual <= j.hi)), s, j, ecu, atual };
}

export const estadoMistura = (id: string, b: Build, t: Tune): EstadoMistura =>
  deUmaVez(estadoMisturaEmPartes(id, b, t));

export const estadoPonto = (id: string, b: Build, t: Tune): EstadoPonto => deUmaVez(estadoPontoEmPartes(id, b, t));
