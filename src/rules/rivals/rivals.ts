import { type Build, deUmaVez, ganchos, type Tune } from "../../core";
import { mkBuild } from "../../catalogue";
import { DEGRAUS, DEGRAUS_ALT, type Degrau, type LinhaRival, TABELA_RIVAIS } from "./rival-tables";
import { rivalTuneEmPartes } from "./rival-tune";

/** A named opponent. The build is shared: copy it before laying paint or a number over it. */
export interface Rival extends Omit<LinhaRival, "pecas"> {
  build: Build;
}

/** Every named opponent of the game; the story adds its own. */
export const RIVAIS: Record<string, Rival> = {};

/** Makes the builds of the catalogue's rivals; engines and parts must be complete. */
export function fazRivais(): void {
  for (const [id, { pecas, ...rival }] of Object.entries(TABELA_RIVAIS)) {
    RIVAIS[id] = { ...rival, build: mkBuild(rival.car, pecas) };
  }
}

/** `tuneDegrau` with a pause every few milliseconds. */
export const tuneDegrauEmPartes = (degrau: Degrau, b: Build): Generator<void, Tune> =>
  rivalTuneEmPartes(degrau.car, b, degrau.t && { ...degrau.t });

export const tuneDegrau = (degrau: Degrau, b: Build): Tune => deUmaVez(tuneDegrauEmPartes(degrau, b));

/** The car of step `i`, or one of its alternatives; `r` gives a number in [0, 1). */
export function degrauVariado(i: number, r: () => number): Degrau {
  const alternativas = DEGRAUS_ALT[i].filter((d) => ganchos.carroPronto?.(d.car) ?? true);
  const candidatos = [DEGRAUS[i], ...alternativas];
  return candidatos[Math.floor(r() * candidatos.length)] ?? DEGRAUS[i];
}
