import type { Recebida, EstadoSala } from "../group/state";
import { aplicaFila } from "../group/queue";
import { redesenha } from "../group/world";

const MAX = 20;

/** Takes the queue from a message, which spares sixteen requests. False when the server has to be asked after all. */
export function filaDoCanal(st: EstadoSala, { f, lv }: Recebida<"fila">): boolean {
  if (!st.grande || !f || f.length > MAX) return false;
  const membros = new Set(st.membros.map((m) => m.id));
  const estranha = f.some((e) => !membros.has(e.user_id) || (e.estado === "pista" && e.user_id === st.eu));
  // Only the server sends a player to the track, or takes him off it.
  if (estranha || st.pista?.a === st.eu || st.pista?.b === st.eu) return false;
  aplicaFila(st, f, lv ?? null);
  redesenha(st);
  return true;
}
