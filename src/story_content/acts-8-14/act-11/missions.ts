/*
 * Lays out act 11 as data: what each mission asks, which scenes frame it, what it pays and what it
 * opens. a11_categoria leads to a11_ivone and a11_pipoca, a11_ivone leads to a11_etapa, and that
 * one ends the act and points to act 12. a11_bia stands outside this chain, as no prox here names
 * it.
 */
import { missaoFeita } from "../../../events";
import type { Missao } from "../../../rules";

/**
 * The scene names are keys of CENAS_11, tied to it only by spelling, so rename them in both
 * places.
 */
export const MISSOES_11: Missao[] = [
  {
    id: "a11_categoria",
    ato: 11,
    titulo: "A gaveta certa",
    desc: "A vistoria nacional só recebe carro que caiba em DT-B, DT-A, TT-B ou TT-A. A Secretaria mostra o que falta.",
    obj: [
      {
        tipo: "categoria",
        cats: ["DT-B", "DT-A", "TT-B", "TT-A"],
        txt: "Tenha um carro completo de DT-B, DT-A, TT-B ou TT-A",
      },
      { tipo: "peca", cat: "pneu", ids: ["radial", "drag_radial"], txt: "Use pneu Radial ou Drag radial" },
      { tipo: "peca", cat: "comb", ids: ["metanol"], txt: "Use Metanol" },
    ],
    inicio: "h11_inicio",
    fim: "h11_categoria_fim",
    introNaHora: true,
    rec: { dinheiro: 4000 },
    prox: ["a11_ivone", "a11_pipoca"],
  },
  {
    id: "a11_pipoca",
    ato: 11,
    titulo: "Esse não estoura",
    desc: "O Zé Pipoca recomenda pistão forte para você e deixou o carro dele com o Vorara, na Pistarra.",
    obj: [
      {
        tipo: "peca",
        cat: "internos",
        ids: ["forj4", "forj6", "forj8", "billet4", "billet6", "billet8"],
        txt: "Instale pistões e bielas forjados ou billet",
      },
      { tipo: "encomenda", enc: "enc11_pipoca", txt: "Entregue o carro do Zé Pipoca com 245 cv limpos" },
    ],
    inicio: "h11_pipoca_inicio",
    fim: "h11_pipoca_fim",
    rec: { famaRua: 3 },
  },
  {
    id: "a11_ivone",
    ato: 11,
    titulo: "Não é enfeite",
    desc: "O item 6 da comissária cabe numa caixa só: o Kit de segurança intermediário, na Internet.",
    obj: [
      {
        tipo: "peca",
        cat: "kitSeg",
        ids: ["inter", "completo"],
        txt: "Instale o Kit de segurança intermediário ou o completo",
      },
    ],
    inicio: "h11_ivone_inicio",
    fim: "h11_ivone_fim",
    rec: { dinheiro: 2000 },
    prox: ["a11_etapa"],
  },
  {
    id: "a11_etapa",
    ato: 11,
    titulo: "Moldura em tamanho de equipe",
    desc: "O Brasileiro corre em Pedra Alta. Inscreva o carro na categoria dele, na Secretaria do Autódromo.",
    obj: [
      { tipo: "cba", cats: ["dtb", "dta", "ttb", "tta"], pos: 3, txt: "Suba ao pódio em DT-B, DT-A, TT-B ou TT-A" },
    ],
    inicio: "h11_etapa_inicio",
    fim: "h11_etapa_fim",
    // a11_ivone names this mission in its prox, but the championship also asks for the category.
    // With only item 6 done the test gives false, and requerTxt says what is awaited. Zé Pipoca's
    // mission is not asked for, so the act can end without it.
    requer: (s) => missaoFeita(s, "a11_categoria") && missaoFeita(s, "a11_ivone"),
    requerTxt: "Espera a categoria e o item 6",
    rec: { dinheiro: 10_000, flags: ["h11_ferrumax"] },
    prox: ["a12_carcaca"],
    ato_fim: 12,
  },
  {
    id: "a11_bia",
    ato: 11,
    titulo: "Uma passada só",
    desc: "A Bia terminou um sedã e só aceita uma passada. Inscrição de R$ 1.000, na Secretaria do Autódromo.",
    obj: [{ tipo: "evento", ev: "e11_bia", txt: "Vença o sedã da Bia" }],
    inicio: "h11_bia_inicio",
    adiar: true,
    rec: { famaPista: 4 },
  },
];
