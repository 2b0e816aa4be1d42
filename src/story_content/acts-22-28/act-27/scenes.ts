import type { LinhaCena } from "../../../characters";
import { biaCapitalH7 } from "../bia-side";

const biaEmCasa = (): boolean => !biaCapitalH7();

export const CENAS_27: Record<string, LinhaCena[]> = {
  h27_viagem_inicio: [
    { cena: "garagem", palco: ["bene"] },
    { q: "narr", t: "Convite para o maior desafio ProMod do país. No envelope, um carimbo: 6h40." },
    {
      q: "bene",
      t: "Carreta, hotel, pneu e vaga no box: sessenta mil, {patrão|patroa}. Marmita não tem preço.",
    },
    { q: "bene", t: "Eu dirijo. São dois dias, que dá seis refeições e uma soneca. A soneca é sua." },
  ],
  h27_viagem_fim: [
    { cena: "autodromo", cenario: "capital", palco: ["bene"] },
    {
      q: "narr",
      t: "No portão da Capital, mandam a carreta para a entrada de entregas.",
    },
    { q: "narr", t: "No meio dos caminhões das equipes grandes, a carreta é a única com varal." },
    { q: "bene", t: "Passei no endereço do piano. A menina cansou de esperar e aprendeu flauta." },
  ],

  h27_tomada_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "bras", t: "Classificatória: 402 metros em 6,60 segundos. O portão fecha às 22h00." },
    { q: "bras", t: "Vistoria: bloco de competição, pistões e bielas billet." },
    { q: "bras", t: "E o café da sua garagem. Doze pessoas perguntaram." },
    { cena: "autodromo", cenario: "capital", palco: ["vitor"] },
    { q: "vitor", t: "Na minha folha, a final já tem dois nomes. O seu está à caneta. O meu, a lápis." },
  ],
  h27_tomada_fim: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "bras", t: "Registrado às 21h58. Você me devolveu dois minutos. Vou guardar." },
    { q: "narr", t: "São quatro baterias na mesma noite. Quem perde uma se inscreve de novo e volta à primeira." },
  ],

  h27_desafio_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["nelson"] },
    {
      q: "narr",
      t: "Arquibancada cheia. Na última fila, um homem pede o recibo da pipoca, por gentileza.",
    },
    {
      q: "nelson",
      t: "Fui emprestado para a largada, {apelido}. Pedra Alta está assistindo no meu lençol.",
    },
  ],
  h27_desafio_r1: [
    { cena: "autodromo", cenario: "capital", palco: ["kelly"] },
    { q: "kelly", t: "Primeira bateria, e sou eu. Compressor e garrafa. Você me queria na final. Eu também." },
  ],
  h27_desafio_r2: [
    { cena: "autodromo", cenario: "capital", palco: ["marcao"] },
    { q: "marcao", t: "Seis cilindros e um dedo de nitrometano! No programa esqueceram a zona norte. Vim lembrar." },
  ],
  h27_desafio_r3: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    { q: "valdir", t: "Sempre imaginei esta semifinal: você, eu e a Capital." },
    { q: "valdir", t: "Na minha imaginação eu vou na frente. Vamos conferir." },
  ],
  h27_desafio_r4: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor", "bras"] },
    { q: "vitor", t: "Final. Ensaiei o discurso de campeão em casa. Meu pai pediu o resumo." },
    { q: "bras", t: "Ensaiamos esta noite 31 vezes. Ganhamos 30. A outra me acordou às 4h12." },
  ],
  h27_desafio_vitoria: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor"] },
    { q: "vitor", t: "Posso ver o seu carro por dentro, {apelido}? Deixei o caderno no caminhão." },
    { cena: "autodromo", cenario: "capital", palco: ["nelson", "bene", "nico"] },
    {
      q: "nelson",
      t: "{Campeão|Campeã}, e de Pedra Alta! O locutor quis saber onde fica. Respondi que na frente.",
    },
    { q: "bene", t: "O troféu vai na cabine, {patrão|patroa}. Quem ganha assim não viaja amarrado." },
    { q: "narr", t: "Na saída, o porteiro abre o portão da frente. Ninguém pediu." },
    { q: "nico", t: "Embaçou tudo. Por que embaçou, se eu tô do lado de fora do carro?" },
    { q: "narr", t: "No Circuito, a última fase ganha nome: Super Final Brasil." },
  ],
  h27_desafio_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "bras", t: "Encerrado às 21h06. A garagem pode recolher o balde. Nova inscrição na Secretaria." },
    {
      q: "seu_ze",
      t: "Não dá pra recolher, que eu tô sentado nele. Come alguma coisa, {menino|menina}, e vamos de novo.",
    },
  ],

  h27_bia_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["bia", "bras"], se: biaCapitalH7 },
    {
      q: "bia",
      t: "Acertei o ProMod reserva. Tá 0,4% melhor que o titular. O Vítor mediu e foi dar uma volta.",
      se: biaCapitalH7,
    },
    {
      q: "bia",
      t: "O Comandante deixou eu dirigir. O meu acerto contra o seu. Não vale nada. Quero muito.",
      se: biaCapitalH7,
    },
    { cena: "autodromo", cenario: "capital", palco: ["bras", "bia"], se: biaEmCasa },
    {
      q: "bras",
      t: "Lambda me recusou. Muito bem: um ProMod reserva e sessenta minutos. Acerte e dirija.",
      se: biaEmCasa,
    },
    {
      q: "bia",
      t: "Acertei em 41. Nos outros 19 eu tive medo. {apelido}, não alivia, que eu vejo no gráfico.",
      se: biaEmCasa,
    },
  ],
  h27_bia_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["bia"] },
    {
      q: "bia",
      t: "São 400 canais. Um é o placar: você {v_bia}, eu {d_bia}. Outro é a minha mão. Tremendo.",
    },
  ],
  h27_bia_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["bia"] },
    {
      q: "bia",
      t: "Tô com orgulho e com raiva, {apelido}. Não medi quanto.",
      se: biaCapitalH7,
    },
    {
      q: "bia",
      t: "Avisei o Brás que pode parar de ligar às 23h14. Me ajuda a devolver o carro?",
      se: biaEmCasa,
    },
    {
      q: "narr",
      t: "O rádio dá a derrota do Pedrinha. Depois, a sede da Super Final. O Bené aumenta o volume.",
    },
    { cena: "garagem", palco: ["tio_beto"] },
    { q: "tio_beto", t: "A Super Final aqui em casa, {apelido}, já pensou? Ia faltar cadeira." },
  ],
  h27_bia_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["bia"] },
    { q: "bia", t: "Datalog limpo. Vou mandar pra garagem emoldurado. Corre de novo: comprei duas molduras." },
  ],
};
