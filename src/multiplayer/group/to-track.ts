import { pista } from "../park/track-channel";
import type { EstadoSala } from "./state";
import { avisa, ehAtual, redesenha } from "./world";

export const SEM_PISTA = "Não deu para conectar na pista. Tente de novo.";

/** The races of a small room run on its own channel; a big one has another for its track. */
export const abreAPista = async (st: EstadoSala): Promise<boolean> => !st.grande || (await pista(st, "corre"));

/** True once the player can race, still in this room. */
export async function vaiPraPista(st: EstadoSala): Promise<boolean> {
  const aberta = await abreAPista(st);
  if (aberta) await st.mundo.terminaGesto();
  if (!ehAtual(st)) return false;
  if (!aberta) {
    avisa(st, SEM_PISTA, "pe");
    redesenha(st);
  }
  return aberta;
}

/** Number of the next run from the server; null when it gives none. */
async function reservar(st: EstadoSala): Promise<number | null> {
  const r = await st.mundo.chama("proxima_rodada", { p_sala: st.sala.id, p_n: 1 });
  if (ehAtual(st) && r.erro) avisa(st, r.erro, "pe");
  return r.data !== undefined && r.data > 0 ? r.data : null;
}

/** The same for who calls the others: with the number of their run. */
export async function chamaPraPista(st: EstadoSala): Promise<[r: number | null, aberta: boolean]> {
  const pronta = await Promise.all([reservar(st), abreAPista(st)]);
  await st.mundo.terminaGesto();
  return pronta;
}
