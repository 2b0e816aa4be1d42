import type { LinhaCena } from "../../../characters";

export const CENAS_24: Record<string, LinhaCena[]> = {
  h24_cambio_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "narr", t: "Quando abrem o câmbio, um dente de engrenagem cai na bancada." },
    { q: "nico", t: "No treino ele estalou três vezes antes de quebrar." },
    { q: "seu_ze", t: "Os estalos eu não escutei, menino." },
    { q: "seu_ze", t: "Câmbio de ProMod, só o Seu Hélio conserta. Vou buscar, que ele não tem nem placa na porta." },
    { cena: "garagem", palco: ["helio"] },
    { q: "helio", t: "Placa pra quê? Quem quebra, acha. Mostra no ar como é que você troca de marcha." },
    { q: "helio", t: "Você troca de marcha com pressa. Anda {nervoso|nervosa}?" },
    { q: "voce", t: "Lá dentro, sim. Me ensina?" },
    { q: "helio", t: "Ensino. Primeiro escolhe um: câmbio forjado ou o Estilingue de duas marchas." },
  ],
  h24_cambio_fim: [
    { cena: "garagem", palco: ["helio"] },
    { q: "helio", t: "Tá {liberado|liberada}. Passa a marcha com a mão leve e de uma vez." },
    { q: "helio", t: "Se ele estalar, para o carro e traz de volta. A 300 por hora, câmbio quebrado trava as rodas." },
    { q: "helio", t: "Quem é que escuta o câmbio aqui?" },
    { q: "seu_ze", t: "Eu." },
    { q: "narr", t: "O Nico olha para o Seu Zé e não fala nada." },
  ],

  h24_rolos_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Agora eu quero dois mil cavalos limpos, {fofo|fofa}: lambda reta e sem bater pino!" },
    { q: "tedim", t: "Limpos de verdade! Uma vez eu arredondei o número pra um amigo, e o motor dele estourou." },
    { q: "seu_ze", t: "Nico, fica aqui do meu lado. Se estalar, puxa a minha manga, sem ninguém ver." },
    { q: "nico", t: "E se perguntarem quem escutou?" },
  ],
  h24_rolos_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: 'O Nico puxa a manga do Seu Zé. "Desliga!", o Seu Zé grita. "Estalou!"' },
    { q: "tedim", t: "{cv} cavalos, {fofo|fofa}! Quem estalou foi o meu rolo, e mais que isso ele não aguenta!" },
    { q: "tedim", t: "Que ouvido você tem, Zé!" },
    { q: "seu_ze", t: "Dá pro gasto." },
  ],

  h24_helio_inicio: [
    { cena: "dyno", palco: ["helio", "tedim"] },
    {
      q: "helio",
      t: "Ontem o meu guincho ferveu na ladeira, com um carro em cima. Quem é que guincha o guincho?",
    },
    {
      q: "tedim",
      t: "É ponto atrasado e mistura pobre, {fofo|fofa}. Aceita o serviço comigo!",
    },
  ],
  h24_helio_fim: [
    { cena: "dyno", palco: ["helio"] },
    { q: "helio", t: "{cv} cavalos, e não esquenta mais. Se precisar, bate lá em casa a qualquer hora." },
  ],

  h24_marcao_inicio: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "O Seu Hélio mandou treinar a marcha no ar. Treinei no jantar e derrubei o suco das meninas.",
    },
    { q: "marcao", t: "O Seu Zé tá bem? Contei isso pra ele, e acho que ele não escutou." },
    {
      q: "marcao",
      t: "Uma passada de 402 metros, {apelido}, contra o meu seis cilindros biturbo?",
    },
  ],
  h24_marcao_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "As meninas anotam cada vez que eu perco pra você, {apelido}. Hoje eu escondi o lápis.",
      se: (placar) => placar("marcao").v > 0,
    },
    {
      q: "marcao",
      t: "Torque eu tenho, câmbio do Seu Hélio também. Agora é mão leve.",
    },
  ],
  h24_marcao_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "Não arranhei uma marcha, e perdi. Nem no câmbio eu posso pôr a culpa." },
    {
      q: "marcao",
      t: "Lá na zona norte eu falo que você tem sorte. Vou parar de falar. Na Capital eu levo mais nitrometano.",
    },
  ],
  h24_marcao_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Seis cilindros, {apelido}! Hoje a zona norte inteira vai saber! Corre de novo, que eu não cansei!",
    },
  ],

  h24_402_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "O desafio da Capital pede 402 metros em 7,00 segundos, feitos aqui. Assino eu, e assina o responsável pelo câmbio.",
    },
    { q: "narr", t: "O Seu Zé assina na hora, sem olhar para o Nico." },
  ],
  h24_402_fim: [
    { cena: "autodromo", palco: ["nelson", "nico"] },
    { q: "narr", t: "Do verde até a faixa você tenta escutar o câmbio, mas o motor cobre tudo." },
    { q: "seu_ze", t: "Nico, estalou?" },
    { q: "nico", t: "Não estalou. Olhei o ímã do bujão também, e tá limpo." },
    { q: "narr", t: "O Seu Zé pega a ficha de volta e risca o próprio nome." },
    { q: "nico", t: "Deixa o seu, Seu Zé. Eu não conto pra ninguém." },
    { q: "seu_ze", t: "Quem vai lá dentro não sou eu, menino. Assina você, que escutou." },
    { q: "narr", t: "O Nico escreve o nome inteiro, devagar. Não cabe na linha." },
    { q: "nelson", t: "Agora assino eu. Segue hoje mesmo para a Capital, com rasura e tudo." },
  ],
};
