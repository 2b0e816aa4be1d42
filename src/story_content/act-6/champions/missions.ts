/*
 * Chains the three main missions of act 6, each naming its successor in prox, with the last
 * leading on to a7_convite. Opening scenes, the championship and the events are string ids that
 * must match keys in the block champions/install.ts registers.
 */
import { missaoFeita } from "../../../events";
import type { Missao } from "../../../rules";

export const MISSOES_CAMPEOES: Missao[] = [
  {
    id: "a6_convite",
    ato: 6,
    titulo: "Três envelopes",
    desc: "Serra Fria, Porto Maresia e a Capital mandaram os seus campeões. O desafio é na Secretaria do Autódromo.",
    obj: [{ tipo: "camp", camp: "desafio_cidades", txt: "Vença os três do Desafio das Cidades" }],
    inicio: "a6_inicio",
    introNaHora: true,
    rec: { dinheiro: 10_000, famaPista: 10 },
    prox: ["a6_classico"],
  },
  {
    id: "a6_classico",
    ato: 6,
    titulo: "Como saiu da fábrica",
    desc: "O Tio Beto quer correr contra o {car:fernao} que foi dele. Volte tudo para peça de série: as boas esperam no Estoque.",
    obj: [{ tipo: "evento", ev: "classicos_beto", txt: "Vença o Tio Beto no Encontro de clássicos" }],
    inicio: "cl_inicio",
    rec: { famaRua: 10 },
    prox: ["a6_rei"],
  },
  {
    id: "a6_rei",
    ato: 6,
    titulo: "A conta de 94",
    desc: "Lázaro perdeu para o Fantasma em 1994 e nunca parou de varrer a avenida. Hoje ele quer acertar a conta.",
    obj: [{ tipo: "evento", ev: "lz_revanche", txt: "Vença o Lázaro na avenida" }],
    inicio: "lz_inicio",
    rec: { dinheiro: 10_000, flags: ["coroa"] },
    extra: { diamantes: 30 },
    // Finishing a6_classico is not enough: the rematch also waits for the first win over Lázaro on
    // the night ladder, which its dialogue takes as already settled.
    requer: (s) => missaoFeita(s, "rm6_rei"),
    requerTxt: "Abre depois de vencer o Rei da Madrugada na avenida",
    prox: ["a7_convite"],
    ato_fim: 7,
  },
];
