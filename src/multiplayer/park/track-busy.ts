import type { EstadoSala } from "../group/state";
import { correndo } from "../group/world";
import { tvAoVivo, tvViva } from "../tv/alive";

/** A big room has one track: somebody is on it. */
export const pistaOcupada = (st: EstadoSala): boolean =>
  st.grande && (st.pista !== null || tvAoVivo(st) || correndo(st));

/** The queue waits while a challenge or a heat has the track. */
export const filaEspera = (st: EstadoSala): boolean =>
  st.grande &&
  [...st.tvs.values()].some((tv) => !tv.d.startsWith("F") && !tv.resultado && !tv.encerrada && tvViva(st, tv));
