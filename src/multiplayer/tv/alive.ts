import type { EstadoSala } from "../group/state";
import type { CorridaNaTV } from "./state";

/** ms without news after which a race isn't live: a race whose cars are seen, and one of which only the end is told. */
const TV_PARADO_MS = 25_000;
const PARADO_LONGE_MS = 170_000;

/** The racers' own messages don't reach this device. */
export const vejoDeLonge = (st: EstadoSala): boolean => st.grande && st.pq.canal === null;

export const tvViva = (st: EstadoSala, { ultimo }: CorridaNaTV): boolean =>
  st.mundo.corridas.agora() - ultimo < (vejoDeLonge(st) ? PARADO_LONGE_MS : TV_PARADO_MS);

/** Somebody races now. */
export const tvAoVivo = (st: EstadoSala): boolean =>
  [...st.tvs.values()].some((tv) => !tv.resultado && !tv.encerrada && tvViva(st, tv));
