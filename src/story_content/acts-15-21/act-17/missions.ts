/*
 * Defines the missions of act 17 as a list of linked records. Each record names its objective, its
 * reward where it has one and, through prox, the ids it opens, so the main chain runs from the
 * parts purchase to the client's car, the duel and the national stage, then fans out into four act
 * 18 missions. The inicio and fim strings match scene keys in CENAS_17, which is how a mission
 * gets its dialogue. The cupê mission stands beside the chain: no prox in the list points to it
 * and it opens nothing itself.
 */
import type { Missao } from "../../../rules";
import { BI_COMP_H6 } from "../part-lists";

/**
 * These links are plain strings, so renaming a mission or a scene means changing each place that
 * spells it; the compiler has no reason to object to a stale one. The tipo of an objective decides
 * which other fields go with it: peca takes a category and part ids, while dyno takes a car, a
 * figure and limpo, here 900 clean cv from an imperial_cupe. In a17_flt, pos 1 asks for first
 * place in one of four categories. The duel has neither inicio nor fim; its texts are the h17_mc
 * scenes. Amounts quoted in desc and txt are prose and must be kept in step by hand.
 */
export const MISSOES_17: Missao[] = [
  {
    id: "a17_bi",
    ato: 17,
    titulo: "Zona norte",
    desc: "O Marcão só conversa com quem tem biturbo ou compressor. Os dois estão na Internet.",
    obj: [
      { tipo: "peca", cat: "turbo", ids: BI_COMP_H6, txt: "Instale biturbo ou compressor num seis cilindros ou V8" },
    ],
    inicio: "h17_bi_inicio",
    fim: "h17_bi_fim",
    rec: { dinheiro: 6000 },
    prox: ["a17_marcao"],
  },
  {
    id: "a17_marcao",
    ato: 17,
    titulo: "O cliente do Marcão",
    desc: "O {car:soberano} de um cliente do Marcão bate pino na pressão. Aceite o serviço com o Vorara, na Pistarra.",
    obj: [{ tipo: "encomenda", enc: "enc17_marcao", txt: "Entregue o carro do cliente com 600 cv limpos" }],
    inicio: "h17_marcao_inicio",
    fim: "h17_marcao_fim",
    prox: ["a17_mc"],
  },
  {
    id: "a17_mc",
    ato: 17,
    titulo: "Placa contra placa",
    desc: "Duas vitórias decidem quem volta para casa sem placa. Inscrição de R$ 2.000, na Secretaria do Autódromo.",
    obj: [{ tipo: "evento", ev: "e17_marcao", txt: "Vença o Marcão e as duas turbinas" }],
    rec: { famaPista: 8 },
    prox: ["a17_flt"],
  },
  {
    id: "a17_flt",
    ato: 17,
    titulo: "Turbina: 1,000",
    desc: "O Marcão só perde para quem ganha o Brasileiro. Ganhe uma etapa: uma turbina só e, acima de 240 km/h, gaiola B e paraquedas duplo.",
    obj: [
      {
        tipo: "cba",
        cats: ["flt", "fld", "tta", "dta"],
        pos: 1,
        txt: "Ganhe uma etapa do Brasileiro em FLT, FLD, TT-A ou DT-A",
      },
    ],
    inicio: "h17_flt_inicio",
    fim: "h17_flt_fim",
    rec: { dinheiro: 15_000, famaPista: 15, flags: ["h17_flt"] },
    prox: ["a18_galao", "a18_quirino", "a18_tati", "a18_tambor"],
    ato_fim: 18,
  },
  {
    id: "a17_avelino",
    ato: 17,
    titulo: "O fundo do pedal",
    desc: "O Seu Avelino nunca ouviu um {car:imperial_cupe} com tudo. Puxe um seu no Dinamômetro.",
    obj: [
      {
        tipo: "dyno",
        car: "imperial_cupe",
        cv: 900,
        limpo: true,
        txt: "Puxe 900 cv limpos com um {car:imperial_cupe}",
      },
    ],
    inicio: "h17_avelino_inicio",
    adiar: true,
    fim: "h17_avelino_fim",
    rec: { famaRua: 5 },
  },
];
