/*
 * Lets the owner hand the room over or put a driver out. Both ask the server first and change the
 * local state only when it answers with a snapshot; a refusal is just shown to the player.
 */
import { nome } from "./drivers";
import { tiraDaqui } from "./receive";
import { envia } from "./send";
import { aplica } from "./snapshot";
import type { EstadoSala } from "./state";
import { avisa, ehAtual, redesenha } from "./world";

const podeMandar = (st: EstadoSala, id: string): boolean => st.dono === st.eu && id !== st.eu;

/** Gives the room to another driver. */
export async function passar(st: EstadoSala, id: string): Promise<void> {
  if (!podeMandar(st, id)) return;
  const r = await st.mundo.chama("passar_sala", { p_sala: st.sala.id, p_para: id });
  // The player may have left while the call was under way.
  if (!ehAtual(st)) return;
  if (!r.data) {
    avisa(st, r.erro, "pe");
    return;
  }
  void envia(st, { k: "dono", novo: id });
  aplica(st, r.data);
  redesenha(st);
}

/** Puts a driver out of the room for good. */
export async function expulsar(st: EstadoSala, id: string): Promise<void> {
  if (!podeMandar(st, id)) return;
  // Read before the driver is taken out below, for the closing notice.
  const quem = nome(st, id);
  const r = await st.mundo.chama("expulsar_da_sala", { p_sala: st.sala.id, p_quem: id });
  if (!ehAtual(st)) return;
  if (!r.data) {
    avisa(st, r.erro, "pe");
    return;
  }
  // From here his messages and presence are ignored, even while the channel still lists him.
  tiraDaqui(st, id);
  void envia(st, { k: "expulsa", quem: id });
  aplica(st, r.data);
  avisa(st, `${quem} saiu da sala.`, "ok");
  redesenha(st);
}
