import { ganchos } from "../../core";
import { chama } from "../../online";
import { despede } from "../live/leave";
import type { EstadoRacha } from "../live/state";

/** Network that doesn't answer must not hold anybody, ms. */
const PRAZO = { marca: 800, canal: 1500, sala: 4000 };

const noMaximo = (ms: number, feito: Promise<unknown> | undefined): Promise<unknown> =>
  Promise.race([feito?.catch(() => {}), new Promise((pronto) => setTimeout(pronto, ms))]);

/** The farewell to the last room; it goes on behind the player's back. */
export let despedida: Promise<void> = Promise.resolve();

/** How the server hears of it: a room in which somebody raced ends with its owner. */
function comoSai(st: EstadoRacha): "encerrar_sala" | "sala_sem_dono" | "sair_sala" {
  if (st.papel === "dono") return st.feitas > 0 ? "encerrar_sala" : "sair_sala";
  return st.op?.oi ? "sair_sala" : "sala_sem_dono";
}

async function fechaTudo(st: EstadoRacha): Promise<void> {
  const { canal, desafio, sala } = st;
  if (desafio?.enviado && !desafio.aceito)
    void ganchos.Online?.mandarPara?.(desafio.id, { k: "cancela", sala: sala.id });
  await despede(st);
  if (st.mundo.canalOk(canal)) await noMaximo(PRAZO.marca, canal?.marca(null));
  await noMaximo(PRAZO.canal, canal?.fecha());
  await noMaximo(PRAZO.sala, chama(comoSai(st), { p_sala: sala.id }));
}

export function sairDaSala(st: EstadoRacha): void {
  despedida = fechaTudo(st).then(() => st.mundo.redesenha());
}
