import type { ArgsDe, FotoDaSala } from "../../contract";
import { semFuncao } from "../../online";
import { envia } from "./send";
import { aplica } from "./snapshot";
import type { EstadoSala } from "./state";
import { agora, avisa, depois, ehAtual, redesenha } from "./world";

/** ms between two calls for the next pair. */
const ENTRE_CHAMADAS = 3000;

type DaFila = "fila_entrar" | "fila_sair" | "fila_tirar" | "fila_chamar" | "fila_volta";

/** Changes the queue and tells the others. Null when it stayed as it was. */
async function rpcFila<N extends DaFila>(
  st: EstadoSala,
  qual: N,
  mais: Omit<ArgsDe<N>, "p_sala">,
  quieto = false,
): Promise<FotoDaSala | null> {
  const r = await st.mundo.chama(qual, { p_sala: st.sala.id, ...mais } as ArgsDe<N>);
  if (!ehAtual(st)) return null;
  const foto = r.data as FotoDaSala | undefined;
  if (!foto) {
    if (semFuncao(r)) st.temFila = false;
    else if (!quieto && r.erro) avisa(st, r.erro, "pe");
    redesenha(st);
    return null;
  }
  aplica(st, foto);
  // In a small room everybody asks for it; sixteen would ask too often.
  envia(st, { k: "fila", ...(st.grande && { f: foto.fila, lv: foto.sala.fila_livre_ha }) });
  redesenha(st);
  return foto;
}

/** The next pair may go to the track: the server decides whether it does. */
export function chamaProximo(st: EstadoSala): void {
  if (st.chamando || agora(st) - st.chamouEm < ENTRE_CHAMADAS) return;
  st.chamando = true;
  st.chamouEm = agora(st);
  void rpcFila(st, "fila_chamar", {}, true).then(() => {
    st.chamando = false;
  });
}

/** The player's own pull is over. Until the server knows, nobody else gets the track. */
export function filaVolta(st: EstadoSala, r: number): void {
  if (!ehAtual(st) || !Number.isInteger(r) || st.voltas.has(r)) return;
  st.voltas.add(r);
  void rpcFila(st, "fila_volta", { p_rodada: r }, true).then((foto) => {
    if (foto) return;
    depois(st, ENTRE_CHAMADAS, () => {
      st.voltas.delete(r);
      if (st.pista?.r === r) filaVolta(st, r);
    });
  });
}

export async function filaEntrar(st: EstadoSala): Promise<void> {
  const motivo = st.mundo.impede();
  if (motivo) avisa(st, motivo, "pe");
  else if (await rpcFila(st, "fila_entrar", {})) avisa(st, "Você entrou na fila das puxadas.");
}

export const filaSair = (st: EstadoSala): void => void rpcFila(st, "fila_sair", {});

export const filaTirar = async (st: EstadoSala, quem: string): Promise<boolean> =>
  !!(await rpcFila(st, "fila_tirar", { p_quem: quem }));
