import { buildOf, DEGRAUS, mkBuild, tuneDegrau, tuneOf } from "../catalogue";
import type { LocalCorrida } from "../race";
import { modo, S } from "../shell";
import { predictET } from "../sim";

/** Predicted times of the ladder's cars, by "step:place": the ladder never changes. */
export const ETS_DEGRAU = new Map<string, number>();

/** What the car of a ladder step runs over 201 m at a place, s. */
export function etDegrau(i: number, local: LocalCorrida): number {
  const chave = `${i}:${local}`;
  let et = ETS_DEGRAU.get(chave);
  if (et === undefined) {
    const passo = DEGRAUS[i];
    const b = mkBuild(passo.car, passo.b);
    et = predictET(passo.car, b, tuneDegrau(passo, b), local).et;
    ETS_DEGRAU.set(chave, et);
  }
  return et;
}

/** What the current car runs there as it stands. */
export const etJogador = (local: LocalCorrida): number => predictET(S.cur, buildOf(S.cur), tuneOf(S.cur), local).et;

/** How long a race or a scene is left in peace before the next try, ms. */
const OUTRA_VEZ = 4000;
/** Between two predictions where the browser can't tell that it is idle, ms. */
const FOLGA = 250;

const quandoFolgar = (faz: () => void): void => {
  if (typeof requestIdleCallback === "function") requestIdleCallback(faz);
  else setTimeout(faz, FOLGA);
};

/** Works the table out one car at a time while nobody waits: the first board of a visit needs all of it. */
export function aqueceEscada(): void {
  const falta = (["rua", "pista"] as const)
    .flatMap((local) => DEGRAUS.map((_, i) => ({ i, local })))
    .find(({ i, local }) => !ETS_DEGRAU.has(`${i}:${local}`));
  if (!falta) return;
  if (modo === "corrida" || modo === "cena") {
    setTimeout(aqueceEscada, OUTRA_VEZ);
    return;
  }
  quandoFolgar(() => {
    etDegrau(falta.i, falta.local);
    aqueceEscada();
  });
}
