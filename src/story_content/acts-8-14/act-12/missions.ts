/*
 * Act 12 is described here as plain data: five missions, each pairing objectives with scene keys,
 * a reward and the ids it leads to through prox. The path forks after a12_carcaca. One branch runs
 * through a12_montar, a12_puxada and a12_marta, the other goes to a12_faisca, which also waits on
 * a12_puxada and hands over to act 13. The inicio and fim strings are keys of CENAS_12, so both
 * sides must be renamed together.
 */
import { missaoFeita } from "../../../events";
import type { Missao } from "../../../rules";

/** One turbo alone, whatever its size. */
export const TURBINAS_H5 = ["t47", "t50", "t58", "t67", "t72", "t80", "t88", "t98", "t106"];

/**
 * Figures here are repeated as words in the dialogue: preco 8000 and precoPainel 2500 in
 * h12_inicio, cv 450 in h12_puxada_inicio. Changing one means changing both. In a12_puxada, seq
 * puts the turbo before the dyno pull.
 */
export const MISSOES_12: Missao[] = [
  {
    id: "a12_carcaca",
    ato: 12,
    titulo: "O nove saiu torto",
    desc: "O Giovani guarda no Desmanche um {car:soberano} preto com 94 riscado no painel. O Tio Beto quer ele em casa.",
    obj: [
      {
        tipo: "flag",
        flag: "h12_fantasma",
        preco: 8000,
        precoPainel: 2500,
        txt: "Busque o carro do Fantasma no Desmanche",
      },
    ],
    inicio: "h12_inicio",
    fim: "h12_carcaca_fim",
    introNaHora: true,
    rec: { famaRua: 3 },
    prox: ["a12_montar", "a12_faisca"],
  },
  {
    id: "a12_montar",
    ato: 12,
    titulo: "Primeiro inteiro",
    desc: "Ponha um motor no carro do Fantasma e tudo o que mais faltar. A Oficina mostra a lista.",
    obj: [{ tipo: "completo", car: "soberano", txt: "Deixe o {car:soberano} sem nada faltando" }],
    inicio: "h12_montar_inicio",
    fim: "h12_montar_fim",
    rec: { dinheiro: 3000 },
    prox: ["a12_puxada"],
  },
  {
    id: "a12_puxada",
    ato: 12,
    titulo: "O carro que assobiava",
    desc: "Uma turbina só, como ele tinha: nada de biturbo nem de compressor. Depois, o rolo do Vorara.",
    obj: [
      { tipo: "peca", cat: "turbo", ids: TURBINAS_H5, txt: "Instale uma turbina no {car:soberano}" },
      { tipo: "dyno", car: "soberano", cv: 450, limpo: true, txt: "Puxe 450 cv limpos com o {car:soberano}" },
    ],
    seq: true,
    inicio: "h12_puxada_inicio",
    fim: "h12_puxada_fim",
    rec: { dinheiro: 5000, famaRua: 5 },
    prox: ["a12_marta"],
  },
  {
    id: "a12_marta",
    ato: 12,
    titulo: "Leite no fogo",
    desc: "A Dona Marta reconheceu o assobio. Ela espera com a Galera do racha, no Posto Brasil.",
    obj: [{ tipo: "evento", ev: "e12_marta", txt: "Vença a Dona Marta com o carro do Fantasma" }],
    inicio: "h12_marta_inicio",
    adiar: true,
    rec: { famaRua: 5 },
  },
  {
    id: "a12_faisca",
    ato: 12,
    titulo: "A fábrica do lado",
    desc: "A etapa de Vila Faísca passa ao lado da fábrica de fogos. Inscrição de R$ 4.000, na Secretaria do Autódromo.",
    obj: [{ tipo: "camp", camp: "c12_faisca", txt: "Vença a etapa de Vila Faísca" }],
    inicio: "h12_faisca_inicio",
    // The prox of a12_carcaca already leads here, so this extra test holds the race back until
    // a12_puxada is done too. It reads the state passed in as s.
    requer: (s) => missaoFeita(s, "a12_puxada"),
    requerTxt: "Espera os 450 cv do carro do Fantasma",
    rec: { famaPista: 8 },
    prox: ["a13_kit", "a13_galego"],
    ato_fim: 13,
  },
];
