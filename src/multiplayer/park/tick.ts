import type { EstadoSala } from "../group/state";
import { agora, correndo } from "../group/world";
import { salvaCarro } from "./cars";
import { solta } from "./track-channel";
import { cuidaDoLugar } from "./watching";

const CARRO_MS = 10_000;
/** Steps with the track held and nothing to race after which it is given back. */
const OCIOSOS = 3;

/** The track is open for a race that is still to come, or already on. */
const vaiCorrer = (st: EstadoSala): boolean =>
  correndo(st) || !!st.pq.entrando || !!st.aceitando || !!st.desafio || !!st.mundo.ocupado;

/** Once a second in a big room. */
export function cuidaDoParque(st: EstadoSala): void {
  const { pq } = st;
  cuidaDoLugar(st);
  if (agora(st) - pq.carroEm > CARRO_MS && !correndo(st)) void salvaCarro(st);
  pq.ocioso = pq.usos.has("corre") && !vaiCorrer(st) ? pq.ocioso + 1 : 0;
  if (pq.ocioso < OCIOSOS) return;
  pq.ocioso = 0;
  solta(st, "corre");
}
