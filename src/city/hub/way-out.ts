import { ganchos, S } from "../../core";
import { janela, UI } from "../../shell";

/** The open window, and what the story wanted when it opened. */
let aberta: { janela: string | null; pedido: string } = { janela: null, pedido: "" };

function pedidoDaHistoria(): string {
  const m = ganchos.missaoPrincipal?.();
  const compras =
    janela === "internet" &&
    (ganchos.itensListaZe?.() ?? []).some(({ estado }) => /^(?:comprar|carrinho)$/.test(estado));
  return [m?.id, m && S.mis[m.id]?.obj, compras].join();
}

/** These show the way on themselves. */
const LEVAM_ADIANTE: readonly (string | null)[] = ["quadro", "circuito"];

/** Once something is done here that the story asked for, the lit button is the one that leads out, to the next step. */
export function mostraSaida(): void {
  const pedido = janela ? pedidoDaHistoria() : "";
  if (janela !== aberta.janela) aberta = { janela, pedido };
  UI.classList.toggle("feito-aqui", pedido !== aberta.pedido && !LEVAM_ADIANTE.includes(janela));
}
