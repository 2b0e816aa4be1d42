import { deUmaVez } from "../../core";
import { autoRunEmPartes, type OpcoesCorridaAuto, SEM_TEMPO } from "../../sim";
import type { RivalDoTicket } from "./ticket-rival";

type Carro = Pick<RivalDoTicket, "car" | "b" | "t">;
type Condicoes = Pick<OpcoesCorridaAuto, "local" | "dens" | "preparo">;

/** Times worked out already: a race asks for the same one on its card, in its scene and on the line. */
const TEMPOS = new Map<string, number>();
const GUARDA = 200;

/** From here on a run counts as one that never got there, s. */
export const SEM_CHEGADA = 90;

/** `tempoNatural` with a pause every few milliseconds. */
export function* tempoNaturalEmPartes({ car, b, t }: Carro, o: Condicoes): Generator<void, number> {
  const chave = JSON.stringify([car, b, t, o.local, o.dens, o.preparo]);
  const pronto = TEMPOS.get(chave);
  if (pronto !== undefined) return pronto;
  const { s } = yield* autoRunEmPartes(car, b, t, { ...o, burn: true, feather: true });
  const et = s.t201 ?? SEM_TEMPO;
  if (TEMPOS.size >= GUARDA) TEMPOS.delete(TEMPOS.keys().next().value!);
  TEMPOS.set(chave, et);
  return et;
}

/** Time of a rival's car over 201 m as it stands, s: with warm tyres and a careful foot. 99 = never got there. */
export const tempoNatural = (r: Carro, o: Condicoes): number => deUmaVez(tempoNaturalEmPartes(r, o));
