import { buildOf, tuneOf } from "../../save";
import { DEGRAUS, tuneDegrau } from "../../rules";
import { mkBuild } from "../../catalogue";
import { deUmaVez, quandoFolgar, S } from "../../core";
import type { LocalCorrida } from "../../race";
import { modo } from "../../shell";
import { predictETEmPartes, type PrevisaoET, previsaoJogador } from "../../sim";

/** Predicted times of the ladder's cars, by "step:place": the ladder never changes. */
export const ETS_DEGRAU = new Map<string, number>();

/** Times that are being worked out: whoever asks for one goes on with it. */
const EM_OBRA = new Map<string, Generator<void, PrevisaoET>>();

/** The run of the car of a ladder step over 201 m at a place, in parts. */
function passadaDoDegrau(i: number, local: LocalCorrida): Generator<void, PrevisaoET> {
  const passo = DEGRAUS[i];
  const b = mkBuild(passo.car, passo.b);
  return predictETEmPartes(passo.car, b, tuneDegrau(passo, b), local);
}

/** What that car needs for it, s. */
function* tempoDoDegrau(i: number, local: LocalCorrida): Generator<void, number> {
  const chave = `${i}:${local}`;
  for (;;) {
    const et = ETS_DEGRAU.get(chave);
    if (et !== undefined) return et;
    const obra = EM_OBRA.get(chave) ?? passadaDoDegrau(i, local);
    EM_OBRA.delete(chave);
    const parte = obra.next();
    if (parte.done) ETS_DEGRAU.set(chave, parte.value.et);
    else {
      EM_OBRA.set(chave, obra);
      yield;
    }
  }
}

export const etDegrau = (i: number, local: LocalCorrida): number => deUmaVez(tempoDoDegrau(i, local));

/** The table is complete at a place: asking it takes no time. */
export const escadaPronta = (local: LocalCorrida): boolean => DEGRAUS.every((_, i) => ETS_DEGRAU.has(`${i}:${local}`));

/** Works out what the table still lacks at a place, in parts. */
export function* escadaEmPartes(local: LocalCorrida): Generator<void> {
  for (const i of DEGRAUS.keys()) yield* tempoDoDegrau(i, local);
}

/** Cars slower than this don't race, s. */
const LENTO_DEMAIS = 40;

/** The ladder step whose car runs that time there most nearly; of two equally near ones the lower. */
export function degrauPara(alvo: number, local: LocalCorrida): number {
  let melhor = 0;
  let longe = Infinity;
  for (const i of DEGRAUS.keys()) {
    const et = etDegrau(i, local);
    if (et >= LENTO_DEMAIS || Math.abs(et - alvo) >= longe) continue;
    longe = Math.abs(et - alvo);
    melhor = i;
  }
  return melhor;
}

/** What the current car runs there as it stands, in parts: `etJogador` then takes no time. */
export const tempoDoJogadorEmPartes = (local: LocalCorrida): Generator<void, PrevisaoET> =>
  predictETEmPartes(S.cur, buildOf(S.cur), tuneOf(S.cur), local, null, "assistido");

/** What the current car runs there as it stands. */
export const etJogador = (local: LocalCorrida): number =>
  previsaoJogador(S.cur, buildOf(S.cur), tuneOf(S.cur), local).et;

/** All times that a day's offers ask for, in parts: the ladder's and the player's own. */
export function* temposDoDia(): Generator<void> {
  for (const local of ["rua", "pista"] as const) {
    yield* escadaEmPartes(local);
    yield* tempoDoJogadorEmPartes(local);
  }
}

/** How long a race or a scene is left in peace before the next try, ms. */
const OUTRA_VEZ = 4000;
/**
 * Works the table out while nobody waits, a few milliseconds at a time: the first board of a visit needs all of it, and
 * by then the browser has compiled the simulation that every screen of the game asks.
 */
export function aqueceEscada(): void {
  const partes = (function* () {
    yield* escadaEmPartes("rua");
    yield* escadaEmPartes("pista");
  })();
  const continua = (): void => {
    if (modo === "corrida" || modo === "cena") setTimeout(continua, OUTRA_VEZ);
    else quandoFolgar(anda);
  };
  const anda = (temTempo: () => boolean): void => {
    let parte = partes.next();
    while (!parte.done && temTempo()) parte = partes.next();
    if (!parte.done) continua();
  };
  continua();
}
