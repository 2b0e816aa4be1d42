import { LIVRE_X0, posicionaLivre, race } from "../../race";
import { toast } from "../../shell";
import { agora } from "./clock";
import type { EstadoRua, Motorista } from "./state";

/** m behind the start from which somebody counts as further on, and by which the own car may be off it. */
const ADIANTE = 30;
const NO_LUGAR = 1;

/** Who has only just come stands beside somebody who is already further up the avenue. Once a stay. */
export function encontra(st: EstadoRua, p: Motorista): void {
  if (st.encontrou) return;
  const L = race === st.R ? race.livre : undefined;
  const chegando = L?.parado && !L.saidas && Math.abs(st.R.s.x - LIVRE_X0) <= NO_LUGAR;
  if (!chegando || agora() > (st.encontraAte ?? Number.POSITIVE_INFINITY)) {
    st.encontrou = true;
    return;
  }
  if (p.x === null || p.x <= LIVRE_X0 + ADIANTE) return;
  st.encontrou = true;
  if (posicionaLivre(st.R, p.x)) toast(`Rua online: você chegou do lado de ${p.apelido} #${p.numero}.`, "ok");
}
