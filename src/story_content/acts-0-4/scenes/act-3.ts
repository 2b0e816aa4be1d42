import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor } from "../../guards";

export const CENAS_3: Record<string, LinhaCena[]> = {
  bia_injecao: [
    { cena: "garagem", palco: ["bia", "seu_ze"] },
    { q: "bia", t: "8h05. Gicleur é um palpite com rosca. Com injeção dá pra discutir." },
    { q: "bia", t: "Compra na Internet um kit de injeção e um módulo. Com 220 cv limpos a gente conversa." },
    {
      q: "bia",
      t: "Começa pela lambda: alta é falta de combustível, baixa é sobra. O ponto vem depois.",
    },
    { q: "seu_ze", t: "E os meus gicleurs?" },
    { q: "bia", t: "Eu pus em ordem, Seu Zé, do menor pro maior." },
    { q: "narr", t: "Ele guarda a caixinha no bolso da camisa e desarruma com o dedo." },
  ],
  bia_injecao_fim: [
    { cena: "dyno", palco: ["bia", "tedim"] },
    { q: "bia", t: "{cv} cv. Puxei três vezes e deu igual. Posso puxar mais uma?" },
    { q: "tedim", t: "Eu segurei a ponta da fita pra ela medir o meu rolo, {fofo|fofa}!" },
    { q: "bia", t: "Deu 0,2% de erro, Vorara. É um rolo muito bom." },
  ],

  avelino_enc_antes: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    {
      q: "avelino",
      t: "Este eu não vendo, {meu filho|minha filha}, só trouxe pra consulta.",
    },
    { q: "tedim", t: "Seu Avelino, mas esse aqui tem turbo!" },
    { q: "avelino", t: "A Lourdes tinha pressa." },
    {
      q: "tedim",
      t: "Tá com pouco combustível e ponto demais! Aceita comigo, acerta os dois e me devolve com 440 cavalos limpos!",
    },
  ],
  avelino_enc_fim: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    { q: "avelino", t: "{cv} cavalos. Em 71 eu busquei a Lourdes com 46, e ela já tava no portão." },
  ],

  noite_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "É a Noite do Turbo, no Circuito. No ano passado eu perdi aqui por 0,018. Eu guardei o papel.",
    },
    { q: "voce", t: "O que faltou no carro?" },
    { q: "bia", t: "Nada. A pista esfriou, e eu só olhava pro motor. Não tinha levado ninguém pra me avisar." },
    { q: "bia", t: "Uma vitória é acaso, três já são amostra. Traz as três, e eu tiro o meu carro da garagem." },
  ],
  noite_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Três vitórias, amostra aceita. O que mudou da primeira pra última?" },
    { q: "voce", t: "A pista esfriou." },
    { q: "bia", t: "Dois graus. Você viu no meu termômetro?" },
    { q: "voce", t: "Senti no pé." },
    { q: "narr", t: 'Ela tira da pasta o papel do ano passado e escreve atrás: "Olhar a pista."' },
    { q: "bia", t: "Agora contra mim: trezentos de inscrição, lá na Secretaria." },
  ],

  bia_antes: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Meu mapa tava na versão 14. Fiz a 15 pensando em você." },
  ],
  bia_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "O meu carro andou mais que o seu, então eu perdi na luz. Quanto deu a sua reação no papel?",
      se: () => venceuPor("largada"),
    },
    {
      q: "bia",
      t: "No meio da reta acabou a versão 15. O que tem no seu carro que continua puxando?",
      se: () => venceuPor("pista"),
    },
    {
      q: "bia",
      t: "Eu vi a sua lanterna a reta inteira.",
      se: () => venceuPor("inteira"),
    },
    {
      q: "bia",
      t: "Queimei a largada. Já conferi o mapa, e quem errou foi a minha mão.",
      se: () => venceuPor("vermelha"),
    },
    { q: "bia", t: "Não tô brava. Tô três décimos acima do normal." },
    { cena: "autodromo", palco: ["valdir", "bia"] },
    {
      q: "valdir",
      t: "Com licença, eu sou o Doutor Valdir. De quem se compra uma corrida como esta?",
    },
    { q: "bia", t: "De ninguém. A gente treina de madrugada e perde bastante." },
    {
      q: "valdir",
      t: "Para o Festival eu já comprei motor, câmbio e um apito que ninguém sabe para que serve.",
    },
    { anim: "fade", dur: 1.2, letreiro: "De noite, na garagem", espera: true },
    { anim: "limpa" },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "bia"] },
    { q: "narr", t: "A Bia para na porta com uma cadeira debaixo do braço." },
    { q: "seu_ze", t: "Não olha pra mim. Quem responde é {o dono|a dona} da semana." },
    { q: "bia", t: "Eu preciso de uma tomada de 220 e de alguém que discorde de mim. Em casa só tem a tomada." },
    {
      q: "bia",
      t: "Assento a 46 centímetros. Ponho onde?",
      escolha: [
        { t: "Aqui, do lado da bancada.", efeito: { flag: "bia_equipe" } },
        { t: "Na largada. Prefiro você contra." },
      ],
    },
    {
      q: "bia",
      t: "Obrigada. Eu cobro em pão de queijo, um a cada 10 cv.",
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Melhor. Contra você eu durmo menos e acerto mais.",
      se: () => !temFlag("bia_equipe"),
    },
    {
      q: "seu_ze",
      t: "Ela esqueceu a cadeira. Ninguém esquece uma cadeira.",
      se: () => !temFlag("bia_equipe"),
    },
  ],
  bia_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "O gráfico não te odeia. Ele só viu. Puxa no Dinamômetro e traz o seu: a gente compara." },
  ],
};
