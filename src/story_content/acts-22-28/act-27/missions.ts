/*
 * Defines the act 27 missions as a chain linked by id: paying for the trip leads to the timed run,
 * then the championship, then the race against Bia, whose prox leaves the act for a28_laudo and
 * carries ato_fim 28. Scenes are also referred to by string, so a mistyped name is not caught by
 * the string itself.
 */
import { BLOCOS } from "../../../catalogue";
import type { Missao } from "../../../rules";

/** Blocks that a racing engine begins with. */
const BLOCOS_COMP_H7 = (): string[] => Object.keys(BLOCOS).filter((id) => BLOCOS[id].racing);

/**
 * Builds a fresh array per call, and the block list is taken from BLOCOS at that moment, so a new
 * block marked racing qualifies without an edit here, unlike the fixed billet ids. Limits shown to
 * the player are copied by hand: et 6.6 must match "6,60 s". Cash rewards total 50,000, less than
 * the 60,000 trip.
 */
export const missoes27 = (): Missao[] => [
  {
    id: "a27_viagem",
    ato: 27,
    titulo: "O convite da Capital",
    desc: "O maior desafio ProMod do país é na Capital. O pagamento da viagem fica no Calendário da garagem.",
    obj: [
      {
        tipo: "compra",
        id: "h27_viagem",
        preco: 60_000,
        txt: "Viagem para o desafio da Capital",
        titulo: "Viagem para o desafio da Capital",
        desc: "Carreta, pneu, combustível, hotel e vaga no box para a equipe.",
      },
    ],
    inicio: "h27_viagem_inicio",
    fim: "h27_viagem_fim",
    introNaHora: true,
    rec: { famaPista: 5 },
    prox: ["a27_tomada"],
  },
  {
    id: "a27_tomada",
    ato: 27,
    titulo: "O portão fecha às 22h00",
    desc: "O Comandante Brás cobra um tempo, e a comissária lacra o motor. As peças estão na Internet, e o treino de 402 m, na Secretaria do Autódromo.",
    obj: [
      {
        tipo: "peca",
        cat: "bloco",
        ids: BLOCOS_COMP_H7(),
        txt: "Instale um bloco de competição",
      },
      {
        tipo: "peca",
        cat: "internos",
        ids: ["billet4", "billet6", "billet8"],
        txt: "Instale pistões e bielas billet",
      },
      { tipo: "tempo", local: "pista", dist: 402, et: 6.6, txt: "Faça 402 m em 6,60 s ou menos no Autódromo" },
    ],
    inicio: "h27_tomada_inicio",
    fim: "h27_tomada_fim",
    rec: { dinheiro: 15_000, famaPista: 10 },
    prox: ["a27_desafio"],
  },
  {
    id: "a27_desafio",
    ato: 27,
    titulo: "Onde fica Pedra Alta?",
    desc: "É o que a arquibancada da Capital pergunta. Inscrição de R$ 12.000, na Secretaria do Autódromo.",
    obj: [{ tipo: "camp", camp: "c27_promod", txt: "Vença o Desafio ProMod da Capital" }],
    rec: { dinheiro: 20_000, flags: ["h27_campeao_promod"] },
    extra: { diamantes: 20 },
    prox: ["a27_bia"],
  },
  {
    id: "a27_bia",
    ato: 27,
    titulo: "Só por correr",
    desc: "A Bia acertou o ProMod reserva da Capital e vai dirigir. Sem inscrição, na Secretaria do Autódromo.",
    obj: [{ tipo: "evento", ev: "e27_bia", txt: "Vença a Bia no ProMod da Capital" }],
    inicio: "h27_bia_inicio",
    introNaHora: true,
    rec: { dinheiro: 15_000, famaPista: 10 },
    prox: ["a28_laudo"],
    ato_fim: 28,
  },
];
