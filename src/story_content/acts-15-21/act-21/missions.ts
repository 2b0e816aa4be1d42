/*
 * Defines the four missions of act 21 as a single chain: each names its successor in `prox`, and
 * the last names none. Scenes, the championship and the event are tied in by string ids, with the
 * dialogue kept in `CENAS_21`. A renamed id therefore has to change on both sides, and in
 * `LINHA_H6` for the missions themselves.
 */
import type { Missao } from "../../../rules";

/**
 * Some figures live twice. The 40_000 of the trip is also spoken as "quarenta mil" in
 * `h21_viagem_inicio`, and `et: 8` appears as 8,00 s in `txt` and 8,000 in `h21_classif_inicio`.
 * Entry fees stand only in `desc` here. `a21_fln` has no `fim`; its closing dialogue is under
 * `h21_fln_vitoria`.
 */
export const MISSOES_21: Missao[] = [
  {
    id: "a21_viagem",
    ato: 21,
    titulo: "Lugar na janela",
    desc: "A final nacional da Força Livre é na Capital. O pagamento da viagem fica no Calendário da garagem.",
    obj: [
      {
        tipo: "compra",
        id: "h21_viagem",
        preco: 40_000,
        txt: "Viagem para a Capital",
        titulo: "Viagem para a Capital",
        desc: "Carreta, hotel, pneu e combustível da equipe para a final nacional da Força Livre.",
      },
    ],
    inicio: "h21_viagem_inicio",
    fim: "h21_viagem_fim",
    prox: ["a21_classif"],
  },
  {
    id: "a21_classif",
    ato: 21,
    titulo: "Tempo de entrada",
    desc: "A Ivone cobra um tempo de entrada e lacra o câmbio e o motor. O câmbio se troca na Oficina, e o treino de 402 m é na Secretaria do Autódromo.",
    obj: [
      {
        tipo: "peca",
        cat: "caixa",
        ids: ["forjado", "arr2"],
        txt: "Instale o Câmbio forjado ou o Estilingue de 2 marchas",
      },
      {
        tipo: "peca",
        cat: "internos",
        ids: ["billet4", "billet6", "billet8"],
        txt: "Instale pistões e bielas billet",
      },
      { tipo: "tempo", local: "pista", dist: 402, et: 8, txt: "Faça 402 m em 8,00 s ou menos no Autódromo" },
    ],
    inicio: "h21_classif_inicio",
    fim: "h21_classif_fim",
    rec: { famaPista: 5 },
    prox: ["a21_fln"],
  },
  {
    id: "a21_fln",
    ato: 21,
    titulo: "Cadeira de casa",
    desc: "Pedra Alta veio de ônibus para a final nacional. Inscrição de R$ 8.000, na Secretaria do Autódromo.",
    obj: [{ tipo: "camp", camp: "c21_fln", txt: "Vença a Final Nacional da Força Livre" }],
    inicio: "h21_fln_inicio",
    rec: { dinheiro: 20_000, famaPista: 25, nivel: 6, flags: ["h21_fln"] },
    extra: { diamantes: 30 },
    prox: ["a21_valdir"],
  },
  {
    id: "a21_valdir",
    ato: 21,
    titulo: "Pista alugada",
    desc: "O Doutor Valdir quer uma última passada de 402 m. Inscrição de R$ 3.000, na Secretaria do Autódromo.",
    obj: [{ tipo: "evento", ev: "e21_valdir", txt: "Vença o Doutor Valdir e as turbinas em série" }],
    inicio: "h21_valdir_inicio",
    fim: "h21_valdir_fim",
    rec: { dinheiro: 10_000, flags: ["h21_valdir"] },
  },
];
