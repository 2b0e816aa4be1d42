/*
 * Dialogue for the rematches with Juninho, Marcão and Bia: an opening scene for each mission, then
 * one before the race, one for a win and one for a loss. A cena row sets the place and the people,
 * and the rows after it are spoken in order. Conditions in se are functions, so money, score and
 * save are read when asked and not at load. Where two guarded lines stand together, their
 * conditions are opposites, so one of them fits.
 */
import { S } from "../../../core";
import { temModelo } from "../../../save";
import type { LinhaCena } from "../../../characters";
import { biaNaEquipe } from "../../guards";

export const CENAS_VELHOS_RIVAIS: Record<string, LinhaCena[]> = {
  jn2_inicio: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "{apelido}, botei turbo no {car:fernao}, pô! Escuta só como ele assobia agora!" },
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
      // The limit equals the bet offered below, so nobody can stake more than they hold. Exactly
      // 1,000 still gets the offer; 999 gets the next line instead.
      se: () => S.money >= 1000,
      escolha: [
        { t: "R$ 1.000. Abate da bicicleta.", efeito: { aposta: 1000 } },
        { t: "Só a revanche.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "juninho",
      t: "Hoje é sem aposta! Vale só a revanche!",
      // The single answer still sets aposta to 0, so both branches leave the bet with a value.
      se: () => S.money < 1000,
      escolha: [{ t: "Só a revanche.", efeito: { aposta: 0 } }],
    },
  ],
  jn_vitoria: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Pô! Eu vendi a bicicleta pra isso?!",
    },
  ],
  jn_derrota: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Dessa vez eu ganhei de verdade, pô!" },
    {
      q: "juninho",
      t: "Alinha de novo! Tá empatado!",
      se: (placar) => placar("juninho").v === placar("juninho").d,
    },
    {
      q: "juninho",
      t: "Volta logo! Eu não sei o que a gente faz depois que ganha!",
      se: (placar) => placar("juninho").v !== placar("juninho").d,
    },
  ],

  mc_inicio: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "As minhas gêmeas viram o seu {car:imperial_cupe} e querem um igual. Eu falo que o meu é igual, e não adianta.",
      se: () => temModelo("imperial_cupe"),
    },
    {
      q: "marcao",
      t: "As minhas gêmeas viram o Festival da cerca. Agora, em casa, brincam de ser você.",
      se: () => !temModelo("imperial_cupe"),
    },
    {
      q: "marcao",
      t: "Refiz o carro inteiro e trouxe as duas. Elas falaram que sem corrida não vão embora.",
    },
  ],
  mc_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Da outra vez você ganhou. Em casa eu contei que fui eu.",
      // This one has no counterpart: with v at 0 the scene goes straight to the twins in the
      // stands.
      se: (placar) => placar("marcao").v > 0,
    },
    { q: "marcao", t: "Hoje as gêmeas tão na arquibancada, e não dá pra inventar nada." },
  ],
  mc_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "As meninas tão olhando. Fala que foi sorte?" },
    { q: "voce", t: "Foi sorte." },
  ],
  mc_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Um quilo a mais, {apelido}, só isso! Confere o seu manômetro.",
    },
  ],

  bi_inicio: [
    { cena: "garagem", palco: ["bia"] },
    {
      q: "bia",
      t: "Montei um sedã de madrugada, aqui mesmo. O Seu Zé apostou que solta alguma coisa.",
      se: biaNaEquipe,
    },
    {
      q: "bia",
      t: "Terminei um sedã. O Seu Zé apostou que solta alguma coisa.",
      // The negation needs a function of its own. Written as !biaNaEquipe() it would be worked out
      // once, at load, and would not follow the save.
      se: () => !biaNaEquipe(),
    },
    { q: "bia", t: "Se não soltar nada, ele põe os gicleurs em ordem. Você vem do lado e vê se cai alguma coisa?" },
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
      // Takes the ties as well: 1 and 1, or 0 and 0 before any race, land here, while 2 and 1 gets
      // the line above.
      se: (placar) => placar("bia").v <= placar("bia").d,
    },
  ],
  bi_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Achei três defeitos no meu carro. Você achou quantos?" },
    { q: "voce", t: "Ih. Era pra olhar o seu?" },
  ],
  bi_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Nenhuma corrida prova nada sozinha. Alinha aí. A gente tira a média." },
  ],
};
