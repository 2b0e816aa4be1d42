/*
 * Shows a single card, either for a call that waits for an answer or for the wait until the
 * caller's room is open. Module-level references hold the card and its seconds, so a new card
 * replaces the former one and the countdown can be written without a search.
 */
import { cartaoDeConvite, meuEt, nomeCarro } from "../../online";
import { el } from "../../platform";
import { aceitar, recusar } from "./calls";
import { agora } from "./clock";
import type { EstadoRua } from "./state";

let cartao: HTMLElement | null = null;
let resta: HTMLElement | null = null;

export function fechaCartao(): void {
  cartao?.remove();
  cartao = resta = null;
}

export function contaNoCartao(segundos: string): void {
  if (resta && resta.textContent !== segundos) resta.textContent = segundos;
}

/** Somebody calls the player to a race, or opens the room for it. */
export function mostraCartao(st: EstadoRua): void {
  // Goes before the early return, so a state without a call, or with a driver who has left, shows
  // no stale card.
  fechaCartao();
  const { convite: c, esperaSala } = st;
  const com = c ?? esperaSala;
  const p = com && st.pilotos.get(com.com);
  if (!com || !p) return;
  // Rounded up and never below zero: 4200 ms left reads "5 s".
  resta = el("b", { class: "num convite-resta" }, `${Math.max(0, Math.ceil((com.ate - agora()) / 1000))} s`);
  const comum = { chip: "Racha!", sobre: "Rua online · 1x1", resta };
  cartao = c
    ? cartaoDeConvite({
        ...comum,
        texto: `${p.apelido} #${p.numero} chamou você para um racha 1x1 na rua com o ${nomeCarro(c.carro)}.`,
        pergunta: { apelido: p.apelido, dele: c.et, meu: meuEt("rua"), recusar: () => recusar(), aceitar },
      })
    : cartaoDeConvite({ ...comum, texto: `Você aceitou. Esperando ${p.apelido} abrir a sala do racha…` });
  if (!c) cartao.append(el("p", { class: "mut" }, "Os dois vão direto para a pista do racha online."));
  cartao.id = "rua-convite";
  document.body.append(cartao);
}
