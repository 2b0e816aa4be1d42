/*
 * Holds the dialogue of act 3: Bia's fuel injection job, Seu Avelino's car on the dyno, the Noite
 * do Turbo and the race against Bia. Two things make it branch: the score against her, which
 * changes the talk before the race, and the way she was beaten, which picks her first reaction.
 * The victory scene then moves to the garage and ends in a choice that can set the `bia_equipe`
 * flag. Act 4 reads that flag, so the decision made here reaches beyond this act.
 */
import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor } from "../../guards";

/**
 * Figures in the speech, such as the 220 cv Bia asks for, are plain text that nothing in this
 * table checks, so changing the words does not move a goal. Markers such as `{cv}` are also
 * literal characters here, and the sentence around them has to read well with different numbers.
 */
export const CENAS_3: Record<string, LinhaCena[]> = {
  bia_injecao: [
    { cena: "garagem", palco: ["bia", "seu_ze"] },
    { q: "bia", t: "8h05. Pus os seus gicleurs em ordem, Seu Zé, do menor pro maior." },
    { q: "seu_ze", t: "Quem mandou mexer? Levei trinta anos pra saber cada um de cor, pelo lugar, e você..." },
    { q: "bia", t: "Mas agora qualquer um acha, Seu Zé!" },
    { q: "seu_ze", t: "Qualquer um não tem que achar!" },
    { q: "bia", t: "Compra na Internet um kit de injeção e um módulo. Com 220 cv limpos a gente conversa." },
    {
      q: "bia",
      t: "Se a lambda subiu, falta combustível. Se desceu, sobra. O ponto fica pra depois.",
    },
    { q: "bia", t: "E na injeção não vai gicleur nenhum, Seu Zé." },
    { q: "narr", t: "Ele guarda a caixinha no bolso da camisa e desarruma com o dedo." },
  ],
  bia_injecao_fim: [
    { cena: "dyno", palco: ["bia", "tedim", "seu_ze"] },
    { q: "tedim", t: "Puxei três vezes, e as três deram {cv} cavalos!" },
    { q: "seu_ze", t: "A terceira vela tá frouxa." },
    { q: "bia", t: "Não tá, Seu Zé. Olha aqui o gráfico, a linha tá reta do começo ao fim." },
    { q: "narr", t: "Só para provar, ela põe a chave na terceira vela, e a chave gira." },
    { q: "bia", t: "Como é que o senhor ouviu isso?" },
  ],

  avelino_enc_antes: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    { q: "avelino", t: "Este eu não vendo, {meu filho|minha filha}, só trouxe pra consulta." },
    { q: "tedim", t: "Pouco combustível, ponto demais e um turbo! Um turbo, Seu Avelino!" },
    { q: "avelino", t: "A Lourdes tinha pressa." },
  ],
  avelino_enc_fim: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    { q: "avelino", t: "{cv} cavalos. Em 71 eu busquei a Lourdes com 46." },
    { q: "avelino", t: "Furou um pneu no caminho, e ela me esperou duas horas na calçada, de sapato novo." },
  ],

  noite_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "É a Noite do Turbo, no Circuito. No ano passado eu perdi aqui: a pista esfriou, e ninguém me avisou.",
    },
    { q: "bia", t: "Uma vitória é acaso, três já são amostra. Traz as três, e eu tiro o meu carro da garagem." },
  ],
  noite_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Três vitórias, amostra aceita. O que mudou da primeira pra última?" },
    { q: "voce", t: "A pista esfriou. Eu senti no pé." },
    { q: "bia", t: "O Seu Zé ouve uma vela, você sente dois graus no pé, e eu aqui carregando termômetro." },
    { q: "bia", t: "Corre contra mim. Se eu perder, passo uma noite na garagem sem medir nada." },
  ],

  bia_antes: [
    { cena: "autodromo", palco: ["bia", "seu_ze"] },
    { q: "bia", t: "Meu mapa tava na versão 14. Fiz a 15 pensando em você." },
    { q: "narr", t: "O Seu Zé põe a caixinha de gicleurs no painel do carro dela.", se: (placar) => !placar("bia").d },
    {
      q: "narr",
      t: "A caixinha de gicleurs do Seu Zé continua no painel do carro dela.",
      // At 0 Seu Zé places the box on her dashboard and explains the wager; from 1 upwards the box
      // is already there and his explanation is left out. That agrees with `bia_derrota`, where
      // she says she has the box, so a rematch doesn't hand it over twice.
      se: (placar) => placar("bia").d > 0,
    },
    { q: "seu_ze", t: "Injeção não usa isso mesmo, Bia. Se você ganhar, é sua.", se: (placar) => !placar("bia").d },
  ],
  bia_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "narr", t: "Você quer olhar para o lado, e quando olha já acabou." },
    {
      q: "bia",
      t: "O meu carro andou mais, e você ganhou na luz. Pedi outra cópia do papel, e deu igual.",
      // First of four reactions, one for each reason for the win. They are tested separately and
      // not by negation, so a further reason would pass none of them and the scene would go
      // straight on to Valdir. This one admits that her car was faster and the start decided it.
      se: () => venceuPor("largada"),
    },
    {
      q: "bia",
      t: "A versão 15 larga bem. Depois, não deu conta. Pedi outra cópia do papel, e deu igual.",
      // The reverse case: she launched well and lost the lead on the track.
      se: () => venceuPor("pista"),
    },
    {
      q: "bia",
      t: "Você foi abrindo do verde até a faixa. Pedi outra cópia do papel, e deu igual.",
      // For a lead held from the green light to the finish, so the text praises neither the start
      // nor the track alone.
      se: () => venceuPor("inteira"),
    },
    {
      q: "bia",
      t: "Queimei a largada. Já conferi o mapa, e quem errou foi a minha mão.",
      // Here she jumped the light, so the line leaves out the printed copy that the other three
      // mention and blames her own hand.
      se: () => venceuPor("vermelha"),
    },
    { cena: "autodromo", palco: ["valdir", "bia"] },
    {
      q: "valdir",
      t: "Com licença, eu sou o Doutor Valdir. De quem se compra uma corrida como esta?",
    },
    { q: "bia", t: "A cópia do papel é um real." },
    {
      q: "valdir",
      t: "Para o Festival eu já comprei motor, câmbio e um apito que ninguém sabe para que serve.",
    },
    { anim: "fade", dur: 1.2, letreiro: "De noite, na garagem", espera: true },
    { anim: "limpa" },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "bia"] },
    { q: "narr", t: "A Bia veio pagar a aposta: uma noite sem medir nada. Trouxe a caixinha do Seu Zé e uma cadeira." },
    { q: "bia", t: "O motor deu onze estalos esfriando. O último demorou quatro segundos." },
    { q: "seu_ze", t: "Contar é medir, menina. Hoje não valeu." },
    { q: "bia", t: "Então eu venho de novo amanhã, e deixo a cadeira aqui pra não carregar. Pode?" },
    { q: "seu_ze", t: "Isso é com {o dono|a dona} da semana." },
    {
      q: "bia",
      t: "Assento a 46 centímetros. Ponho onde?",
      escolha: [
        { t: "Aqui, do lado da bancada.", efeito: { flag: "bia_equipe" } },
        { t: "Leva. Eu quero correr contra você." },
      ],
    },
    {
      q: "bia",
      t: "Obrigada. Amanhã eu chego às oito.",
      // Must be evaluated after the choice above has been applied: picking the first option sets
      // `bia_equipe`, and this line answers it at once. Evaluating the conditions of the whole
      // scene at its start would give the reply for the old state of the flag.
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Tá bom. Então a gente se vê na pista.",
      // The second option has no `efeito`, so refusing leaves the flag as it was. If it was unset,
      // this line and the next both pass, while accepting passes only the line above.
      se: () => !temFlag("bia_equipe"),
    },
    {
      q: "seu_ze",
      t: "Ela esqueceu a cadeira aí. Vou guardar, que uma hora ela vem buscar.",
      // Repeats the condition of the line before because conditions belong to single lines, not to
      // blocks. Without it, Seu Zé would say she forgot the chair right after the player agreed to
      // keep it there.
      se: () => !temFlag("bia_equipe"),
    },
  ],
  bia_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "A caixinha do Seu Zé tá comigo, e eu não pus em ordem. Puxa no Dinamômetro e vem buscar.",
    },
  ],
};
