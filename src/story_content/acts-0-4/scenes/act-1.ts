/*
 * Holds the dialogue of act 1 as plain data: the race against Juninho, the Posto Brasil stage, a
 * customer's car, the first turbo, the avenue and the race against Rafa. Race scenes come in sets,
 * with one before the race and one for each result, while other pieces have an opening and a
 * closing scene. The text is fixed, but some lines carry a condition that reads live state or the
 * outcome of a race. The two "antes" scenes also offer choices, whose `efeito` carries the stake
 * as `aposta`.
 */
import { S } from "../../../core";
import type { LinhaCena } from "../../../characters";
import { pedeMaisGiro, venceuPor, viuAbertura } from "../../guards";

/**
 * Keys are plain strings, so TypeScript will not report a renamed or misspelled scene; change a
 * key together with whatever asks for it. Array order is the order of the conversation, and a
 * `cena` entry sets the place and the characters for the lines after it. Braces such as `{o
 * sobrinho|a sobrinha}` sit in ordinary quotes, so JavaScript leaves them as text: keep the
 * masculine form first and the feminine second, as in the other scenes.
 */
export const CENAS_1: Record<string, LinhaCena[]> = {
  juninho_antes: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Ouviu?! Isso aí é a parcela dezenove! Pô, agora só faltam cinco!" },
    {
      q: "juninho",
      t: "Quem ganha escolhe a música do posto! E aí, vale mais alguma coisa?!",
      // This condition and the one on the next entry split on the same amount, so exactly one
      // version of the question fits: 500 gets the version with the bet, 499 the one without. The
      // arrow function matters, because a bare comparison would be worked out once at import and
      // would miss later changes to the money. Keep the limit, the label "R$ 500" and `aposta:
      // 500` equal, or a player could be offered a stake they can't cover.
      se: () => S.money >= 500,
      escolha: [
        { t: "R$ 500. Abate da parcela.", efeito: { aposta: 500 } },
        { t: "Só a música.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "juninho",
      t: "Quem ganha escolhe a música do posto! Você topa correr só por isso?!",
      // A choice is still offered here although it has a single option, so the effect `aposta: 0`
      // is stated on this path too instead of leaving the stake unset.
      se: () => S.money < 500,
      escolha: [{ t: "Só a música.", efeito: { aposta: 0 } }],
    },
  ],
  juninho_vitoria: [
    { cena: "posto", palco: ["juninho"] },
    { q: "narr", t: "O escape dele cobre tudo, e você acelera sem escutar o próprio motor." },
    { q: "juninho", t: "Vitória moral! O seu ganhou, mas o meu chegou mais alto!" },
    { q: "juninho", t: "A música é sua! Escolhe logo, pô! O moço do posto já quer desligar o som!" },
  ],
  juninho_derrota: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "E o Juninho ganha! Alguém filmou?! Pô, ninguém filmou?!" },
    {
      q: "juninho",
      t: "Você ficou escutando o meu escape! Treina a largada lá no Autódromo e volta!",
    },
  ],

  posto_inicio: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Gente, {o sobrinho|a sobrinha} do pescador ganhou de mim!",
    },
    { q: "narr", t: "Ninguém levanta a cabeça. O Pedrinha, o time da cidade, levou quatro gols." },
    { q: "juninho", t: "Ganha de três! Aí eles perguntam quem é {o dono|a dona} do carro!" },
    { q: "narr", t: "São cinco nomes, no Menu, em Circuito, na fase Posto Brasil." },
  ],
  posto_fim: [
    { cena: "posto", palco: ["juninho", "seu_ze"] },
    { q: "juninho", t: "Só falam de você na fila do pão! E o Seu Zé veio torcer as três noites!" },
    { q: "seu_ze", t: "Vim nada. Vim calibrar o pneu da bicicleta, que tava murcho." },
  ],

  enc1_antes: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "A Dona Neide vai de carro pra hidroginástica, e chega sempre atrasada!" },
    {
      q: "tedim",
      t: "Puseram gicleur 160 e 4 graus de ponto! Me devolve com 74 cavalos limpos!",
    },
  ],
  enc1_fim: [
    { cena: "dyno", palco: ["tedim"] },
    {
      q: "tedim",
      t: "A Dona Neide chegou antes da professora, {fofo|fofa}, e mandou um prato de bolo de fubá!",
    },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: 'Na caderneta da parede, embaixo da linha do seu tio, o Seu Zé anota: "1 prato".' },
  ],

  turbo_inicio: [
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: "Você conta o dinheiro da passagem em cima da bancada." },
    { q: "voce", t: "Segunda tem ônibus de volta?" },
    { q: "seu_ze", t: "Tem às seis da manhã. Segura isso aqui pra mim." },
    { q: "narr", t: "Ele limpa uma peça e põe em cima do dinheiro." },
    { q: "seu_ze", t: "Turbo é avó: o motor já comeu, e ela serve mais." },
    { q: "seu_ze", t: "Compra uma turbina pequena na Internet e monta no Cofre. Eu quero 125 cavalos limpos." },
    {
      q: "seu_ze",
      t: "Com mais ar ele pede mais gasolina: primeiro aumenta o gicleur. Se ainda bater pino, tira ponto.",
    },
  ],
  turbo_fim: [
    { cena: "dyno", palco: ["tedim", "seu_ze"] },
    { q: "tedim", t: "Ô assobio bonito, uai! Parece a chaleira da minha mãe! Ouviu, Zé?" },
    { q: "seu_ze", t: "Que assobio?" },
  ],

  avenida_inicio: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Tem gente que ganha no posto e já penteia o cabelo. Sem citar nomes." },
    { q: "rafa", t: "Toda cidade tem uma Avenida Industrial, e a nossa é esta aqui, com buraco e tudo." },
    { q: "voce", t: "Eu sei. Na outra eu deixei a chave do carro.", se: viuAbertura },
    { q: "rafa", t: "A chave mesmo? Credo. Aqui a gente aposta mil reais e já acha muito.", se: viuAbertura },
    { q: "rafa", t: "Ganha de três no Circuito, e eu ligo o meu." },
    { q: "voce", t: "E por que não liga agora?" },
    { q: "rafa", t: "Porque você fica olhando o ponto do ônibus. Não vou gastar pneu com quem vai embora." },
  ],
  avenida_fim: [
    { cena: "rua", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Três vitórias. Não desliga o motor ainda, deixa um minuto na lenta.",
    },
    { q: "narr", t: "Vocês ficam o minuto inteiro ali, lado a lado, sem falar." },
    { q: "rafa", t: "Agora é comigo. Me chama na Galera do racha, lá no posto." },
  ],

  rafa_antes: [
    { cena: "posto", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Isso aí é carro de padaria, mano.",
    },
    {
      q: "rafa",
      t: "Vale mil ou vale só a honra?",
      // Same split as in `juninho_antes`, with a limit of 1000: exactly 1000 is enough to bet, and
      // the stake may then take all the money. The amount appears in the condition, in the label
      // and in `aposta`, so the three must change together.
      se: () => S.money >= 1000,
      escolha: [
        { t: "R$ 1.000. A honra vai junto.", efeito: { aposta: 1000 } },
        { t: "Só a honra. Sai mais barato.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "rafa",
      t: "Mil você não tem. Então vale só a honra.",
      // Rafa says outright that the player doesn't have a thousand, so this must stay the exact
      // opposite of the condition above; with 999 only the honour option is left.
      se: () => S.money < 1000,
      escolha: [{ t: "Só a honra. Sai mais barato.", efeito: { aposta: 0 } }],
    },
  ],
  rafa_vitoria: [
    { cena: "posto", palco: ["rafa"] },
    { q: "narr", t: "A rua é torta, e o carro quer a sarjeta. Você segura o volante até a faixa." },
    {
      q: "rafa",
      t: "Você tava no meu retrovisor. Depois eu só via a sua lanterna.",
      // The remark describes being overtaken on the way, so it is tied to a win decided on the
      // track and not at the start.
      se: () => venceuPor("pista"),
    },
    {
      q: "rafa",
      t: "Eu ainda tava soltando a embreagem, e você já tinha ido.",
      // Two kinds of win share this line because in both the player was ahead from the start. A
      // win for some other reason matches neither remark, and the talk goes on with the next line,
      // which has no condition.
      se: () => venceuPor("largada") || venceuPor("inteira"),
    },
    { q: "rafa", t: "Isso não é perder. A lua tava do seu lado." },
    { q: "narr", t: "O Rafa deixa no seu capô um saco de papel, ainda quente." },
    { q: "voce", t: "Segunda eu vou embora, Rafa.", se: (placar) => placar("rafa").v <= 1 },
    {
      q: "rafa",
      t: "Segunda? Então passa lá em casa antes, que eu... Nada. Come logo.",
      // This answers the player's line just above and repeats its condition, so the question and
      // the reply appear or drop out together. A value of 0 or 1 passes and 2 does not, which
      // keeps the goodbye from being repeated at later wins.
      se: (placar) => placar("rafa").v <= 1,
    },
  ],
  rafa_derrota: [
    { cena: "posto", palco: ["rafa"] },
    {
      q: "rafa",
      t: "O seu turbo demorou a encher. Larga com mais giro.",
      se: pedeMaisGiro,
    },
    { q: "rafa", t: "Na rua não tem cola. Sai leve e pisa depois.", se: () => !pedeMaisGiro() },
    {
      q: "rafa",
      t: "Nem despenteei. Eu fico aqui a noite inteira. Quer dizer, até as quatro.",
      // The launch advice above is chosen separately, by `pedeMaisGiro` and its negation, so
      // either tip can come before either of these two endings. This one passes for values up to
      // 1.
      se: (placar) => placar("rafa").d <= 1,
    },
    {
      q: "rafa",
      t: "De novo? Até as quatro dá tempo.",
      // Exact complement of the condition above: 1 gives the first taunt, 2 or more gives this
      // one, whose "De novo?" would make no sense after a first defeat.
      se: (placar) => placar("rafa").d > 1,
    },
  ],
};
