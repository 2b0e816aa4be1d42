import { aberta, chama } from "../../online";
import { $ } from "../../platform";
import { sai, voltaParaSala } from "../live/leave";
import type { EstadoRacha } from "../live/state";

/** ms between two signs of life of an owner, and out of view after which the room is left. */
const VIVA = 10_000;
const FORA = 25_000;

/** Whole seconds that a challenge still waits. */
export const faltaDoDesafio = (st: EstadoRacha): number =>
  Math.max(0, Math.ceil(((st.desafio?.ate ?? 0) - st.mundo.agora()) / 1000));

function vigiaDesafio(st: EstadoRacha): void {
  const { desafio } = st;
  if (!desafio || desafio.aceito || st.op?.oi) return;
  if (st.mundo.agora() > desafio.ate) {
    voltaParaSala(st, `${desafio.apelido} não respondeu ao desafio.`);
    return;
  }
  const conta = $("#racha-conta");
  const texto = `${faltaDoDesafio(st)} s`;
  if (conta && conta.textContent !== texto) conta.textContent = texto;
}

/** Nobody stays in a room that they don't look at. */
function vigiaVista(st: EstadoRacha): void {
  if (st.fase !== "sala" || aberta()) {
    st.foraDesde = null;
    return;
  }
  st.foraDesde ??= st.mundo.agora();
  if (st.mundo.agora() - st.foraDesde < FORA) return;
  st.mundo.avisa("Você saiu da sala do racha online.");
  sai(st);
}

/** Once a step of a one-on-one room. */
export function cuidaDaSala(st: EstadoRacha): void {
  if (st.modo !== "1x1") return;
  const agora = st.mundo.agora();
  if (st.papel === "dono" && agora - st.vivoEm >= VIVA) {
    st.vivoEm = agora;
    void chama("sala_viva", { p_sala: st.sala.id });
  }
  vigiaDesafio(st);
  if (st.mundo.st === st) vigiaVista(st);
}
