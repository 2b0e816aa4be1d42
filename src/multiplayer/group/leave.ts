import { sai } from "../live/leave";
import { fechaParque } from "../park/track-channel";
import { envia } from "./send";
import type { EstadoSala } from "./state";
import { correndo, ehAtual, redesenha } from "./world";

/** A network that doesn't answer must not hold anybody, ms. */
const PRAZO = { tchau: 400, marca: 800, canal: 1500, servidor: 4000 };

function noMaximo(st: EstadoSala, ms: number, feito: Promise<unknown> | undefined): Promise<unknown> {
  return Promise.race([feito?.catch(() => {}), new Promise<void>((pronto) => st.mundo.corridas.depois(ms, pronto))]);
}

/** The player is in no room from here on; the rest goes on behind his back. `semServidor`: it already knows. */
export async function sair(st: EstadoSala, { semServidor = false } = {}): Promise<void> {
  if (!ehAtual(st)) return;
  const { mundo, canal, desafio } = st;
  if (correndo(st)) sai(mundo.corridas.st!);
  mundo.st = null;
  mundo.ocupado = "";
  if (st.convite) mundo.mostraConvite(null, st);
  fechaParque(st);
  if (desafio) envia(st, { k: "cancela", id: desafio.id, para: desafio.para });
  redesenha(st);
  if (canal && mundo.corridas.canalOk(canal)) {
    await noMaximo(st, PRAZO.tchau, canal.envia({ k: "tchau", de: st.eu }));
    await noMaximo(st, PRAZO.marca, canal.marca(null));
  }
  await noMaximo(st, PRAZO.canal, canal?.fecha());
  if (!semServidor) await noMaximo(st, PRAZO.servidor, mundo.chama("sair_sala", { p_sala: st.sala.id }));
  if (!mundo.st) redesenha(st);
}

/** The page closes: the others needn't wait, and the server can give the seat away. */
export function fechaPagina(st: EstadoSala): void {
  envia(st, { k: "tchau" });
  void st.mundo.chama("sair_sala", { p_sala: st.sala.id });
}
