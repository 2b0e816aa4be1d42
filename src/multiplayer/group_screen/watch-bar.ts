/*
 * Builds the strip that tells a room member where they are and lets them start or stop watching
 * the live track. The place is worked out from the room state on each call, with racing checked
 * before watching, and nothing is kept here. The button's clicks go to the park's watching code.
 */
import { ASSISTEM } from "../../contract";
import { comSentido } from "../../i18n";
import { bt } from "../../online";
import { el, type Filho } from "../../platform";
import type { EstadoSala } from "../group/state";
import { correndo } from "../group/world";
import { assistem, assistir, pararAssistir, temCorrida } from "../park/watching";

function botao(st: EstadoSala): Filho {
  const { assistindo, pedindo } = st.pq;
  // The order matters: a driver on the track gets no button, and a watcher gets the way back
  // before the full check, so a full stand never keeps anybody in.
  if (correndo(st)) return null;
  if (assistindo) return bt("Voltar para o parque", () => pararAssistir(st), { id: "pq-parar" });
  const cheia = assistem(st) >= ASSISTEM;
  const title = cheia
    ? "A pista já tem 6 pilotos assistindo."
    : temCorrida(st)
      ? "Ver os carros andando na pista"
      : "Sem corrida na pista agora";
  // A pending request also blocks the button, so a second tap can't ask twice.
  const off = pedindo || cheia || !temCorrida(st);
  return bt(pedindo ? comSentido("Entrando… (na sala)") : "Assistir ao vivo ▶", () => void assistir(st), {
    id: "pq-ver",
    title,
    off,
  });
}

/** Where the player is in a big room: in the park, at the track's side, or on it. */
export function barraDoParque(st: EstadoSala): HTMLElement {
  const { assistindo } = st.pq;
  const onde = correndo(st) ? "Na pista" : assistindo ? "Assistindo ao vivo" : "No parque";
  return el(
    "div",
    { id: "pq-assistir", class: assistindo ? "pq-barra vivo" : "pq-barra" },
    el("span", { class: assistindo ? "chip pe" : "chip" }, onde),
    el("span", { class: "mut" }, `${assistem(st)} de ${ASSISTEM} assistindo a pista`),
    botao(st),
    !assistindo &&
      !correndo(st) &&
      el(
        "p",
        { class: "mut pq-dica" },
        "No parque o telão mostra o resultado de cada corrida. Para ver os carros andando, toque em Assistir ao vivo (até 6 pilotos por vez).",
      ),
  );
}
