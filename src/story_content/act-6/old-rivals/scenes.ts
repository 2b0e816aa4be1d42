import { S } from "../../../core";
import { temModelo } from "../../../save";
import type { LinhaCena } from "../../../characters";
import { temFlag } from "../../guards";

export const CENAS_VELHOS_RIVAIS: Record<string, LinhaCena[]> = {
  jn2_inicio: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "{apelido}, pus turbo no {car:fernao}, pô! Escuta só como ele assobia agora!" },
    {
      q: "juninho",
      t: "Não ri. Eu vendi a bicicleta pra pagar a primeira parcela.",
    },
  ],
  jn_antes: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Vitória de verdade, {d_juninho}! Vitória moral, {v_juninho}! Somando, eu nunca perdi!" },
    {
      q: "juninho",
      t: "Vale mil ou vale só a revanche?!",
      se: () => S.money >= 1000,
      escolha: [
        { t: "R$ 1.000. Abate da bicicleta.", efeito: { aposta: 1000 } },
        { t: "Só a revanche.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "juninho",
      t: "Hoje é sem aposta! Vale só a revanche!",
      se: () => S.money < 1000,
      escolha: [{ t: "Só a revanche.", efeito: { aposta: 0 } }],
    },
  ],
  jn_vitoria: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Perdi, pô! Eu vendi a bicicleta pra isso?!",
    },
    { q: "juninho", t: "E agora eu volto pra casa como?! Ah, é. De carro." },
  ],
  jn_derrota: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Dessa vez eu ganhei de verdade, pô!" },
    {
      q: "juninho",
      t: "Alinha de novo, que tá empatado!",
      se: (placar) => placar("juninho").v === placar("juninho").d,
    },
    {
      q: "juninho",
      t: "Volta logo! Eu só sei perder, não sei o que a gente faz depois que ganha!",
      se: (placar) => placar("juninho").v !== placar("juninho").d,
    },
  ],

  mc_inicio: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Você tem um {car:imperial_cupe} e nem me chamou pra ver?",
      se: () => temModelo("imperial_cupe"),
    },
    {
      q: "marcao",
      t: "Vi o Festival lá da cerca, com as gêmeas.",
      se: () => !temModelo("imperial_cupe"),
    },
    {
      q: "marcao",
      t: "Refiz o meu inteiro. A turbina foi pra 80 milímetros. Corre comigo e me fala a verdade.",
    },
  ],
  mc_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Depois que você ganhou, eu passei a conferir o manômetro todo dia.",
      se: (placar) => placar("marcao").v === 1,
    },
    {
      q: "marcao",
      t: "Você já ganhou de mim {v_marcao} vezes, {apelido}.",
      se: (placar) => placar("marcao").v > 1,
    },
    { q: "marcao", t: "Hoje tem mais um quilo de pressão. Se a mangueira voar, você abaixa." },
  ],
  mc_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "Perdi. Fala a verdade: foi sorte, não foi?" },
    { q: "voce", t: "Foi um quilo a mais." },
    {
      q: "marcao",
      t: "Foi sorte. Amanhã eu conto isso na cidade inteira.",
    },
  ],
  mc_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Ganhei com um quilo a mais, {apelido}. Confere o seu manômetro.",
    },
  ],

  bi_inicio: [
    { cena: "garagem", palco: ["bia"] },
    {
      q: "bia",
      t: "Montei um sedã de madrugada, aqui mesmo.",
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Terminei um sedã e vim mostrar pra vocês.",
      se: () => !temFlag("bia_equipe"),
    },
    { q: "bia", t: "Vamos fazer um amistoso com ele no Autódromo?" },
  ],
  bi_antes: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Trouxe duas canetas. Se você achar um defeito no meu, anota também.",
      se: (placar) => placar("bia").v > placar("bia").d,
    },
    {
      q: "bia",
      t: "Se o meu carro tremer na reta, você me diz em que ponto foi?",
      se: (placar) => placar("bia").v <= placar("bia").d,
    },
  ],
  bi_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Perdi e achei três defeitos no meu carro. Você achou quantos?" },
    { q: "voce", t: "Nenhum. Eu tava correndo." },
  ],
  bi_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Uma corrida só não prova nada. Corre de novo, que a gente tira a média." },
  ],
};
