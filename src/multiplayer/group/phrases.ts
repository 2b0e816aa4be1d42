import { FRASE_MS, fraseValida } from "../../online";
import { nome } from "./drivers";
import { envia } from "./send";
import type { EstadoSala, Recebida } from "./state";
import { agora, redesenha } from "./world";

/** Phrases may come a little closer together than they were sent. */
const DELES_MS = 0.75 * FRASE_MS;

/** Says a phrase to the room; true when it went out. */
export function frase(st: EstadoSala, i: number): boolean {
  if (!fraseValida(i) || agora(st) - st.fraseEm < FRASE_MS) return false;
  st.fraseEm = agora(st);
  envia(st, { k: "frase", i });
  st.mundo.balao("Você", i, "eu");
  return true;
}

export function recebeFrase(st: EstadoSala, { de, i }: Recebida<"frase">): void {
  const ultima = st.fraseDe.get(de);
  if (!fraseValida(i) || (ultima !== undefined && agora(st) - ultima < DELES_MS)) return;
  st.fraseDe.set(de, agora(st));
  if (!st.mudos.has(de)) st.mundo.balao(nome(st, de), i, "ele");
}

/** Hides a driver's phrases in this room, or shows them again. */
export function silenciar(st: EstadoSala, id: string): void {
  if (id === st.eu) return;
  if (!st.mudos.delete(id)) st.mudos.add(id);
  redesenha(st);
}
