/*
 * Sets up the one customer order of these acts: a sedan that smokes and floods, to be handed back
 * with 74 cv.
 */
import type { LinhaEncomenda } from "../../story";

export const ENCOMENDAS_DA_ESCOLA: Record<string, LinhaEncomenda> = {
  enc31_aula: {
    cliente: "Cleide",
    char: null,
    car: "fernao_sedan",
    paint: "branco",
    pecas: { alim: "carb2" },
    estrago: { gic: 160, ponto: 4 },
    alvo: { cv: 74, limpo: true },
    premio: 3000,
    sintoma: "Afoga e solta fumaça. A minha irmã fala pra todo mundo que ele bebe mais que o meu marido.",
  },
};
