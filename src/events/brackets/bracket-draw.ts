import { arredonda, type Build, deUmaVez, rng, S } from "../../core";
import { buildOf, salvar, tuneOf, difAtual } from "../../save";
import { LEN402, predictETEmPartes } from "../../sim";
import { rivalTuneEmPartes } from "../../rules";
import { type DefElim, type Elim, EU, type Inscrito, listaRodada, type LutaElim, PARES } from "./bracket-record";

/** What the player's reaction adds to the predicted time, s. */
const REACAO = 0.12;

/** Time over the race's distance of a driver who aims at `etAlvo` over 201 m, in parts. */
export function* etCorridaEmPartes(
  car: string,
  b: Build,
  etAlvo: number,
  local: string,
  dist: number,
): Generator<void, number> {
  const et = arredonda(etAlvo * difAtual().et, 3);
  if (dist !== 402) return et;
  const copia = { ...b };
  const t = yield* rivalTuneEmPartes(car, copia);
  const previsto = yield* predictETEmPartes(car, copia, t, local, LEN402);
  return arredonda((et * previsto.etFim) / previsto.et, 3);
}

export const etCorridaPiloto = (...o: Parameters<typeof etCorridaEmPartes>): number =>
  deUmaVez(etCorridaEmPartes(...o));

/** What the player's car is expected to run there, in parts. */
export function* meuTempoEmPartes({ local, dist }: Pick<DefElim, "local" | "dist">): Generator<void, number> {
  const longa = dist === 402;
  const { cur } = S;
  const previsto = yield* predictETEmPartes(cur, buildOf(cur), tuneOf(cur), local, longa ? LEN402 : null);
  return longa ? previsto.etFim : previsto.et;
}

const luta = (a: Inscrito | null, b: Inscrito | null): LutaElim => ({ a, b, v: null });

/** Draws a new elimination and stores it. */
export function iniciarElim(def: DefElim, meuTempo = deUmaVez(meuTempoEmPartes(def))): Elim {
  const inscritos = [{ i: EU, et: meuTempo + REACAO }, ...def.pil.map(({ etCorrida }, i) => ({ i, et: etCorrida }))];
  const seeds = inscritos.sort((a, b) => a.et - b.et).map(({ i }) => i);
  const E: Elim = {
    ...def,
    seeds,
    chave: PARES.map(([a, b]) => luta(seeds[a], seeds[b])),
    semi: [],
    final: null,
    rodada: 0,
    eliminado: false,
    resultado: null,
    luta: null,
    fechado: false,
    dia: S.dia,
  };
  S.elim = E;
  salvar();
  return E;
}

/** One run of a driver without the player beside: rarely it brings no time. */
function corre(E: Elim, i: Inscrito, r: () => number): number {
  if (r() < 0.03) return 99 + r();
  return E.pil[i].etCorrida * (1 + (r() - 0.4) * 0.03) + 0.06 + 0.16 * r();
}

/** Decides a heat between two drivers of the game. */
export function lutaIAElim(E: Elim, a: Inscrito, b: Inscrito, r: () => number): Inscrito {
  const deA = corre(E, a, r);
  return deA <= corre(E, b, r) ? a : b;
}

const perdeu = ({ a, b, v }: LutaElim): Inscrito => (v === a ? b! : a!);

/** Once every heat of the round is decided, the next one is drawn, or the night is over. */
export function avancaElim(E: Elim): void {
  if (listaRodada(E).some(({ v }) => v === null)) return;
  const { chave, semi, final } = E;
  if (E.rodada === 0) {
    E.semi = [luta(chave[0].v, chave[1].v), luta(chave[2].v, chave[3].v)];
    E.rodada = 1;
  } else if (E.rodada === 1) {
    E.final = luta(semi[0].v, semi[1].v);
    E.rodada = 2;
  } else if (final) E.resultado = [final.v!, ...[final, ...semi, ...chave].map(perdeu)];
}

const doJogador = ({ a, b }: LutaElim): boolean => a === EU || b === EU;

/** The player's next heat; the others of the round that come before it are decided on the way. */
export function proximaLutaElim(E: Elim | null | undefined): LutaElim | null {
  if (!E || E.resultado || E.eliminado) return null;
  const r = rng(S.dia * 13 + E.rodada * 7 + E.dia * 3 + 1);
  for (const l of listaRodada(E)) {
    if (l.v !== null || l.a === null || l.b === null) continue;
    if (doJogador(l)) return l;
    l.v = lutaIAElim(E, l.a, l.b, r);
  }
  avancaElim(E);
  return proximaLutaElim(E);
}

/** Runs what is left of the night without the player. */
export function simulaRestoElim(E: Elim): void {
  const r = rng(S.dia * 5 + E.dia + 77);
  for (let passo = 0; passo < 6 && !E.resultado; passo++) {
    for (const l of listaRodada(E)) {
      if (l.v !== null || l.a === null || l.b === null) continue;
      l.v = doJogador(l) ? contraQuem(l) : lutaIAElim(E, l.a, l.b, r);
    }
    avancaElim(E);
  }
}

/** The player's opponent in a heat. */
export const contraQuem = ({ a, b }: LutaElim): Inscrito => (a === EU ? b : a)!;
