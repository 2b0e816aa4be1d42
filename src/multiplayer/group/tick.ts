import { protege } from "../../shell";
import { cuidaDoParque } from "../park/tick";
import { acordaTV, cuidaDaTV } from "../tv/age";
import { venceDesafios } from "./challenges";
import { sair } from "./leave";
import { trackPresenca } from "./presence";
import { pulso } from "./pulse";
import { checaFila } from "./queue";
import type { EstadoSala } from "./state";
import { agora, avisa, depois, ehAtual } from "./world";

const TIQUE_MS = 1000;
/** Steps so far apart mean that the device slept, ms. */
const DORMIU_MS = 5000;
const PULSO_MS = 10_000;
/** ms after the own last call from which the queue is looked at again. */
const FILA_MS = 5000;
/** Age of a list by which somebody who waits asks for a new one, ms. */
const VELHA_MS = 4000;
/** ms away from the Online window after which the room is left. */
const FORA_MS = 90_000;

function cuidaDaFila(st: EstadoSala): void {
  if (!st.temFila) return;
  const t = agora(st);
  if ((st.pista || st.fila.length) && t - st.chamouEm > FILA_MS) checaFila(st);
  const espero = !st.pista && st.fila.length > 1 && st.fila.some((f) => f.id === st.eu);
  if (!espero || t - st.filaEm < VELHA_MS || t - st.refrescoEm < VELHA_MS || st.pulsando) return;
  st.refrescoEm = t;
  void pulso(st);
}

/** Nobody keeps a seat in a room that they don't look at. */
function vigiaVista(st: EstadoSala): void {
  const { mundo } = st;
  if (mundo.janelaAberta() || mundo.corridas.st || mundo.entretido()) {
    st.foraDesde = null;
    return;
  }
  st.foraDesde ??= agora(st);
  if (agora(st) - st.foraDesde < FORA_MS) return;
  avisa(st, "Você saiu da sala online.");
  void sair(st);
}

function tique(st: EstadoSala): void {
  // Another tab signed out, or in as somebody else.
  if (st.mundo.conta() !== st.eu) {
    void sair(st, { semServidor: true });
    return;
  }
  const parou = agora(st) - st.tiqueEm;
  if (parou > DORMIU_MS) acordaTV(st, parou);
  st.tiqueEm = agora(st);
  if (agora(st) - st.pulsoEm > PULSO_MS) void pulso(st);
  trackPresenca(st);
  if (st.grande) cuidaDoParque(st);
  cuidaDaFila(st);
  venceDesafios(st);
  cuidaDaTV(st);
  vigiaVista(st);
}

/** The room's steps, once a second for as long as the player is in it. */
export function comecaTique(st: EstadoSala): void {
  if (!ehAtual(st)) return;
  protege("sala online", () => tique(st));
  depois(st, TIQUE_MS, () => comecaTique(st));
}
