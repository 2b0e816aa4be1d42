/*
 * Holds the dialogue of the prologue: arriving by bus, taking over the garage, and the first
 * lessons in measuring, tuning and launching, up to the meeting with Juninho. The scenes follow
 * one another as a tutorial, and each closing scene gives the instruction for the next step. The
 * separate `quebra` scene is for engine failures and picks its lines from the current car's state
 * and a running count. Nothing here changes state; the conditions only read it.
 */
import { S } from "../../../core";
import type { LinhaCena } from "../../../characters";
import { viuAbertura } from "../../guards";

/**
 * Lines with `viuAbertura` refer to an earlier story about a lost car and come in groups: the
 * receipt talk in `intro` and the `{nome:lince}` question in `p3_fim`. Each group shares the
 * condition on all its lines, so an answer never appears without its question. The function is
 * passed without parentheses, because calling it here would fix the result at import. Targets such
 * as 85 cavalos or 0,600 are spoken text only and are not tested in this table.
 */
export const CENAS_PROLOGO: Record<string, LinhaCena[]> = {
  intro: [
    { cena: "rua", periodo: "dia", palco: [] },
    { q: "narr", t: "Última parada: Pedra Alta. Só você desce do ônibus." },
    { q: "narr", t: 'O bilhete do seu tio tem uma linha: "Preciso de alguém por uma semana. Traz blusa."' },
    { q: "narr", t: 'No portão da garagem, pintado à mão: "Ronquel".' },
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Veio de ônibus? E o carro?",
      se: viuAbertura,
    },
    { q: "voce", t: "Tenho o recibo.", se: viuAbertura },
    {
      q: "tio_beto",
      t: "Eu também carrego um, aqui na carteira. Não serve pra nada, e eu não jogo fora.",
      se: viuAbertura,
    },
    {
      q: "tio_beto",
      t: "Eu vou pescar, {apelido}. Uma semana. Você fica com a garagem e o carro. A chave tá no prego.",
    },
    { q: "narr", t: 'Antes de sair, ele anota na caderneta da parede: "Garagem: emprestada, 1 semana".' },
    { q: "narr", t: "A vara de pesca que ele leva no ombro não tem linha." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Da última vez que ele falou uma semana, meu bigode era preto." },
    { q: "seu_ze", t: "Então você é {o sobrinho|a sobrinha}. Senta na cadeira, que só tem uma. Eu fico no balde." },
    { q: "voce", t: "O carro anda?" },
    { q: "seu_ze", t: "Na descida, anda." },
    {
      q: "seu_ze",
      t: "Antes de mexer, mede: sai pelo Portão, vai na Pistarra do Vorara e aperta PUXAR no Dinamômetro.",
    },
  ],

  p1_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Pronto, {fofo|fofa}: {cv} cavalos!" },
    { q: "tedim", t: "Aqui dentro é assim: chorar é lá fora, o café é de graça, e o açúcar eu anoto!" },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Quanto deu? Fala do lado de cá, que do outro eu só escuto o ventilador." },
    {
      q: "seu_ze",
      t: "Esse motor respira por um canudo. Compra na Internet um Carburador duplo progressivo e um Comando 270°.",
    },
    { q: "seu_ze", t: "Quando chegar, toca no carro e instala no Cofre. O dinheiro tá na lata de café." },
  ],

  p2_fim: [
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: "Você guardou janta para o seu tio, coberta com outro prato. De manhã, ela continua lá." },
    { q: "seu_ze", t: "Gicleur é igual sal: põe pouco e prova. Número maior, mais gasolina." },
    {
      q: "seu_ze",
      t: "Ponto é a hora da faísca: cedo demais o motor bate pino, tarde demais ele amolece.",
    },
    { q: "seu_ze", t: "No Cofre, muda um número só: o Gicleur principal ou o Ponto inicial." },
    { q: "voce", t: "E se eu mudar os dois?" },
    { q: "seu_ze", t: "Aí você não sabe qual salgou." },
    { q: "seu_ze", t: "Muda um, puxa no Vorara e me traz 85 cavalos limpos, sem bater pino nem faltar gasolina." },
    { q: "narr", t: "De noite, você cobre outro prato." },
  ],

  p3_fim: [
    { cena: "dyno", palco: ["tedim", "seu_ze"] },
    { q: "tedim", t: "Zé, você ouviu esses {cv} cavalos?" },
    { q: "seu_ze", t: "Ouvi. Dá pro gasto." },
    { q: "voce", t: "Ganha de um {nome:lince}?", se: viuAbertura },
    { q: "seu_ze", t: "Ainda não. Me pergunta de novo no mês que vem.", se: viuAbertura },
    { q: "seu_ze", t: "Agora vai pro Autódromo. Na Largada eu quero ver reação abaixo de 0,600." },
    { q: "seu_ze", t: "Não é pressa, {menino|menina}. É esquecer a conta de luz por meio segundo." },
  ],

  p4_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Reação conferida. Tem água gelada ali na sombra." },
    { cena: "autodromo", palco: ["juninho"] },
    { q: "juninho", t: "Pô, {apelido}, que largada! Eu sou o Juninho! Você já ouviu o meu escape?!" },
    {
      q: "juninho",
      t: "Me chama na Galera do racha, no Posto Brasil! Se não me achar, é só seguir o barulho!",
    },
  ],

  quebra: [
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "seu_ze", t: "{motivo} Até eu ouvi." },
    {
      q: "seu_ze",
      t: "Ele avisou, {teimoso|teimosa}. Conserta no Cofre e, antes de correr, puxa no Dinamômetro.",
      // Depends on the car in use, not on whether some car is broken. The double negation turns
      // the entry into a plain boolean, so a car without an entry counts as not broken. This
      // version sends the player to repair it first.
      se: () => !!S.quebrado[S.cur],
    },
    {
      q: "seu_ze",
      t: "Ele avisou, {teimoso|teimosa}. A retífica já tá feita. Antes de correr, puxa no Dinamômetro.",
      // Exact opposite for the same car: with nothing left to repair, the advice skips the Cofre
      // and goes straight to the Dinamômetro. Both versions must keep that measuring step, since
      // it is asked for before racing in either case.
      se: () => !S.quebrado[S.cur],
    },
    {
      q: "tedim",
      t: "O rolo tá inteiro, {fofo|fofa}! Só desce de cima dele com o papel limpo!",
      // Tedim's closing line alternates with the number of failures: 1 and 3 are odd and give this
      // one, 2 gives the other. The remainder is used so that two failures in a row don't end with
      // the same words, without having to store which line was last shown.
      se: () => S.stats.quebras % 2 === 1,
    },
    {
      q: "tedim",
      t: "Que pena, uai! Depois a gente puxa de novo!",
      // Takes the even counts, including 0, so a whole number from 0 upwards passes exactly one of
      // the two lines. To add a third variant, change the divisor in both conditions, not just
      // here.
      se: () => S.stats.quebras % 2 === 0,
    },
  ],
};
