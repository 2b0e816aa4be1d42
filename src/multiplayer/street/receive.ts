/*
 * Hands a street message to its handler by kind, once its sender is found among the listed
 * drivers. Positions and phrases are for everybody; the other kinds count only when addressed to
 * this player.
 */
import type { MensagemDeRua } from "../../contract";
import { recebeCancela, recebeChamado, recebeResposta, recebeSala } from "./calls";
import { agora } from "./clock";
import { encontra } from "./meeting";
import { recebeFrase } from "./phrases";
import type { EstadoRua, Motorista } from "./state";

function recebePos(st: EstadoRua, p: Motorista, m: Extract<MensagemDeRua, { k: "pos" }>): void {
  // A sample that the track turns down changes nothing, neither the position nor the time last
  // seen.
  if (!p.T.chega(m, agora())) return;
  p.x = m.x;
  p.v = m.v || 0;
  p.vistoEm = agora();
  encontra(st, p);
}

/**
 * Looked up by own keys only, so a kind such as "toString" finds no inherited function.
 */
const TRATAMENTO = { chama: recebeChamado, resp: recebeResposta, sala: recebeSala, cancela: recebeCancela };

/** A message of another driver: one exists only once the street has listed them. */
export function recebe(st: EstadoRua, m: MensagemDeRua): void {
  const p = st.pilotos.get(m.de);
  if (!p) return;
  if (m.k === "pos") recebePos(st, p, m);
  else if (m.k === "frase") recebeFrase(p, m.i);
  else if (m.para === st.eu && Object.hasOwn(TRATAMENTO, m.k)) TRATAMENTO[m.k](st, p, m as never);
}
