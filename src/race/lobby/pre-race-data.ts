import { buildOf, simAulaEmPartes, tuneOf } from "../../save";
import { type Build, type Corrida, emFatias, type Race, S, type Tune } from "../../core";
import { copia, LEN, predictETEmPartes, type PrevisaoET, reservNecessarioEmPartes } from "../../sim";
import { arEChao } from "../entry/prepare";
import { previsaoDaCorrida } from "../entry/predicted-run";
import { corrida, race } from "../state";
import { distDe } from "../entry/ticket";

/** What every part of the pre-race card reads. */
export interface DadosPre {
  c: Corrida;
  R: Race;
  car: string;
  b: Build;
  t: Tune;
  /** Length of the run, m, and whether it is the quarter mile. */
  dist: number;
  longa: boolean;
  previsao: PrevisaoET;
}

export function dadosPre(): DadosPre {
  const c = corrida!;
  const car = S.cur;
  const b = buildOf(car);
  const t = tuneOf(car);
  const dist = distDe(c);
  return { c, R: race!, car, b, t, dist, longa: dist > LEN, previsao: previsaoDaCorrida(car, b, t, c.local, dist) };
}

/** What the card asks of the car besides its times: whether the tank is large enough, and what a pull would show. */
export function* perigosEmPartes(id: string, b: Build, t: Tune): Generator<void> {
  yield* reservNecessarioEmPartes(id, b, t);
  yield* simAulaEmPartes(id, b, t);
}

/** The runs that the card speaks of, and the mentor after the race: the rival's, the player's on a plain day and today. */
function* previsoesEmPartes(): Generator<void> {
  const [c, R, id] = [corrida!, race!, S.cur];
  if (R._rivalVem) yield* R._rivalVem();
  // Copies: the player may go on setting the car meanwhile.
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  for (const ar of [null, arEChao(c, R.clima)]) yield* predictETEmPartes(id, b, t, c.local, distDe(c), "assistido", ar);
  yield* perigosEmPartes(id, b, t);
}

let desiste = (): void => {};

/**
 * Calls `mostra` once the car's predicted runs are known: at once, or after they were worked out while the game goes on.
 * Only the latest call counts.
 */
export function quandoPrevisto(mostra: () => void): void {
  desiste();
  const [partes, R] = [previsoesEmPartes(), race];
  if (partes.next().done) mostra();
  else desiste = emFatias(partes, mostra, { aVista: true, espera: () => race === R });
}
