import { ganchos, S } from "../../core";
import { carCtx } from "../../save";
import { janela, janelaArgs, UI } from "../../shell";
import { listaChama, novasQueServem } from "../../workshop";

/** Something to buy or to fit is left in the open window, which shows it. */
const faltaAqui = (): boolean =>
  janela === "internet" ? listaChama() : janela === "oficina" && !S.cliente && novasQueServem(carCtx()).length > 0;

/** What somebody may have come for: an objective of the story, an order, a part to fit. */
function pendente(falta: boolean): string {
  const m = ganchos.missaoPrincipal?.();
  return JSON.stringify([m?.id, m && S.mis[m.id]?.obj, S.pedidos, S.estoque.map(({ cat, id }) => cat + id), falta]);
}

/** The open window, and what was left to do when it opened. */
let aberta: { janela: unknown; pendente: string } = { janela: null, pendente: "" };

/** These show the way on themselves. */
const LEVAM_ADIANTE: readonly (string | null)[] = ["quadro", "circuito"];

/** Once done here is what was to do, the lit button is the one that leads out, to the next step. */
export function mostraSaida(): void {
  const falta = faltaAqui();
  const agora = janela ? pendente(falta) : "";
  // Who goes to the module or the reference from the rollers, and back to them, hasn't come for something else.
  const daqui = janelaArgs["volta"] ?? janela;
  if (daqui !== aberta.janela) aberta = { janela: daqui, pendente: agora };
  UI.classList.toggle("feito-aqui", agora !== aberta.pendente && !falta && !LEVAM_ADIANTE.includes(janela));
}
