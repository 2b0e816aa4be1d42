/*
 * Builds the controls under a live result and keeps them in step with the race's state.
 * proximaPassada creates the elements and remembers them in naTela; atualizaResultado later
 * rewrites the text and button there from what controleDe works out. Only the last controls built
 * are remembered.
 */
import { el } from "../../platform";
import { voltaParaSala } from "../live/leave";
import { pedeRevanche } from "../live/rematch";
import type { EstadoRacha } from "../live/state";

/** The controls under the result on the screen. */
let naTela: { st: EstadoRacha; estado: HTMLElement; botao: HTMLButtonElement } | null = null;

interface Controle {
  texto: string;
  rotulo: string;
  off: boolean;
}

function controleDe(st: EstadoRacha): Controle {
  // True in a best of three without a series winner: the same button then moves the series on
  // instead of offering a rematch.
  const aberta = st.serie === 3 && !st.serieVenc;
  const nome = st.op?.apelido ?? "O adversário";
  const rotulo = aberta ? "Pronto ▶" : "Revanche";
  // The order of these checks is the priority. A departure hides a lost connection, and the
  // player's own request hides the other's, so the button works only when none of the first three
  // cases holds.
  if (st.saiu) {
    const saiu = `${nome} saiu ${st.grupo ? "do desafio" : "da sala"}.`;
    return { texto: st.serieWo && st.serieVenc === st.eu ? `${saiu} A série é sua por W.O.` : saiu, rotulo, off: true };
  }
  if (st.caiuEm !== null) return { texto: "Sem conexão: tentando reconectar…", rotulo, off: true };
  if (st.revanche.eu) {
    const texto = aberta ? `Esperando ${nome} apertar Pronto…` : `Esperando ${nome} aceitar a revanche…`;
    return { texto, rotulo: "Esperando…", off: true };
  }
  if (st.revanche.ele)
    return { texto: aberta ? `${nome} já apertou Pronto!` : `${nome} quer revanche!`, rotulo, off: false };
  const espera = aberta ? "Próxima passada da série: começa quando os dois apertarem Pronto." : "";
  return { texto: espera, rotulo, off: false };
}

/** Shows what the next run waits for. */
export function atualizaResultado(st: EstadoRacha): void {
  // A late change to an earlier race must not write over the controls of the current one.
  if (naTela?.st !== st) return;
  const { estado, botao } = naTela;
  const { texto, rotulo, off } = controleDe(st);
  estado.textContent = texto;
  botao.textContent = rotulo;
  botao.disabled = off;
}

export const botaoVoltar = (st: EstadoRacha, pri = false): HTMLElement =>
  el(
    "button",
    { id: "onl-sair-sala", class: pri ? "btn pri" : "btn", type: "button", onclick: () => voltaParaSala(st) },
    st.grupo ? "Voltar para a sala" : "Sair da sala",
  );

/** Home, what the next run waits for, and on to it. */
export function proximaPassada(st: EstadoRacha): HTMLElement[] {
  const estado = el("p", { class: "res-estado", role: "status" });
  const botao = el("button", { class: "btn pri", type: "button", onclick: () => void pedeRevanche(st) });
  naTela = { st, estado, botao };
  // Fills the text and label, which are still empty. It needs naTela set first, or it would return
  // early.
  atualizaResultado(st);
  return [botaoVoltar(st), estado, botao];
}
