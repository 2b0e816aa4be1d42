import { ganchos } from "../../core";
import { cartaoDeConvite, nomeCarro } from "../../online";
import { $, el } from "../../platform";
import { aceitar, recusar } from "../group/challenges";
import type { ConviteDaSala, EstadoSala } from "../group/state";
import { agora } from "../group/world";

let cartao: HTMLElement | null = null;
let resta: HTMLElement | null = null;

/** Whole seconds until then. */
export const faltam = (st: EstadoSala, ate: number): string => `${Math.max(0, Math.ceil((ate - agora(st)) / 1000))} s`;

/** Somebody in the room asks the player to a race; null takes the card away. */
export function mostraConvite(c: ConviteDaSala | null, st: EstadoSala): void {
  cartao?.remove();
  cartao = resta = null;
  if (!c) return;
  const com = c.carro ? ` com o ${nomeCarro(c.carro)}` : "";
  resta = el("b", { class: "num convite-resta" }, faltam(st, c.ate));
  cartao = cartaoDeConvite({
    chip: "Desafio na sala!",
    sobre: c.serie === 3 ? "Melhor de 3" : "Uma passada",
    texto: `${c.apelido} #${c.numero} te desafiou para um racha na ${st.sala.local}${com}.`,
    resta,
    pergunta: {
      apelido: c.apelido,
      dele: c.et,
      meu: st.mundo.et(st.sala.local),
      recusar: () => recusar(st),
      aceitar: () => aceitar(st),
    },
  });
  document.body.append(cartao);
  ganchos.somUi?.("ok");
}

/** The seconds left, on the card and where the player waits for an answer. */
export function contaSegundos(st: EstadoSala): void {
  if (resta && st.convite) resta.textContent = faltam(st, st.convite.ate);
  const espera = $("#sg-espera");
  if (espera && st.desafio) espera.textContent = faltam(st, st.desafio.ate);
}
