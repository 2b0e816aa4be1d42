import { buildOf, tuneOf } from "../../save";
import { DEGRAUS, tuneDegrau } from "../../rules";
import { mkBuild } from "../../catalogue";
import { deUmaVez, quandoFolgar, S } from "../../core";
import type { LocalCorrida } from "../../race";
import { modo } from "../../shell";
import { type PrevisaoET, predictET, predictETEmPartes } from "../../sim";

/** Predicted times of the ladder's cars, by "step:place": the ladder never changes. */
export const ETS_DEGRAU = new Map<string, number>();

/** The run of the car of a ladder step over 201 m at a place, in parts. */
function passadaDoDegrau(i: number, local: LocalCorrida): Generator<void, PrevisaoET> {
  const passo = DEGRAUS[i];
  const b = mkBuild(passo.car, passo.b);
  return predictETEmPartes(passo.car, b, tuneDegrau(passo, b), local);
}

/** What that car needs for it, s. */
export function etDegrau(i: number, local: LocalCorrida): number {
  const chave = `${i}:${local}`;
  let et = ETS_DEGRAU.get(chave);
  if (et === undefined) {
    et = deUmaVez(passadaDoDegrau(i, local)).et;
    ETS_DEGRAU.set(chave, et);
  }
  return et;
}

/** The table is complete at a place: asking it takes no time. */
export const escadaPronta = (local: LocalCorrida): boolean => DEGRAUS.every((_, i) => ETS_DEGRAU.has(`${i}:${local}`));

/** Works out what the table still lacks at a place, in parts. */
export function* escadaEmPartes(local: LocalCorrida): Generator<void> {
  for (const i of DEGRAUS.keys()) {
    const chave = `${i}:${local}`;
    if (!ETS_DEGRAU.has(chave)) ETS_DEGRAU.set(chave, (yield* passadaDoDegrau(i, local)).et);
  }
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

/** What the current car runs there as it stands. */
export const etJogador = (local: LocalCorrida): number => predictET(S.cur, buildOf(S.cur), tuneOf(S.cur), local).et;

/** How long a race or a scene is left in peace before the next try, ms. */
const OUTRA_VEZ = 4000;
/**
 * Works the table out while nobody waits, a few milliseconds at a time: the first board of a visit needs all of it, and
 * by then the browser has compiled the simulation that every screen of the game asks.
 */
export function aqueceEscada(): void {
  const falta = (["rua", "pista"] as const)
    .flatMap((local) => DEGRAUS.map((_, i) => ({ i, local })))
    .find(({ i, local }) => !ETS_DEGRAU.has(`${i}:${local}`));
  if (!falta) return;
  const partes = passadaDoDegrau(falta.i, falta.local);
  const continua = (): void => {
    if (modo === "corrida" || modo === "cena") setTimeout(continua, OUTRA_VEZ);
    else quandoFolgar(anda);
  };
  const anda = (temTempo: () => boolean): void => {
    let parte = partes.next();
    while (!parte.done && temTempo()) parte = partes.next();
    if (parte.done) {
      ETS_DEGRAU.set(`${falta.i}:${falta.local}`, parte.value.et);
      aqueceEscada();
    } else continua();
  };
  continua();
}
