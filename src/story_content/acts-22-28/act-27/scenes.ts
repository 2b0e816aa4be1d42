import type { LinhaCena } from "../../../characters";
import { biaCapitalH7 } from "../bia-side";

const biaEmCasa = (): boolean => !biaCapitalH7();

export const CENAS_27: Record<string, LinhaCena[]> = {
  h27_viagem_inicio: [
    { cena: "garagem", palco: ["bene"] },
    { q: "narr", t: "Convite para o maior desafio ProMod do país. No envelope, um carimbo: 6h40." },
    { q: "bene", t: "Carreta, hotel, pneu e vaga no box: sessenta mil, {patrão|patroa}. A marmita eu levo." },
    { q: "bene", t: "São seis refeições até lá. Eu dirijo, e você dorme enquanto dá." },
  ],
  h27_viagem_fim: [
    { cena: "autodromo", cenario: "capital", palco: ["bene"] },
    { q: "narr", t: "Na Capital, mandam a carreta para a entrada de entregas. Ela é a única com varal." },
    {
      q: "bene",
      t: "Passei no endereço do piano, {patrão|patroa}, e a menina tinha cansado de esperar e aprendido flauta.",
    },
  ],

  h27_tomada_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "bras", t: "Classificatória: 402 metros em 6,60 segundos. O portão fecha às 22h00." },
    { q: "bras", t: "Vistoria: bloco de competição, pistões e bielas billet. E o café da sua garagem." },
    { cena: "autodromo", cenario: "capital", palco: ["vitor"] },
    { q: "vitor", t: "Na minha folha, a final já tem dois nomes: o seu, à caneta, e o meu, a lápis." },
  ],
  h27_tomada_fim: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "bras", t: "Registrado às 21h58. Vou guardar os dois minutos que você me devolveu." },
    { q: "narr", t: "São quatro baterias na mesma noite. Quem perde uma se inscreve de novo e volta à primeira." },
  ],

  h27_desafio_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["nelson"] },
    { q: "narr", t: "Arquibancada cheia. Quando um ProMod liga, o chão treme até a última fila." },
    { q: "narr", t: "Lá em cima, um homem pede o recibo da pipoca, por gentileza." },
    {
      q: "nelson",
      t: "São quatro baterias, {apelido}, e me emprestaram para a largada. Pedra Alta está assistindo no meu lençol.",
    },
  ],
  h27_desafio_r1: [
    { cena: "autodromo", cenario: "capital", palco: ["kelly"] },
    { q: "kelly", t: "Compressor e nitro, tudo ligado. Você me queria na final. Eu também. Vai ser na primeira." },
  ],
  h27_desafio_r2: [
    { cena: "autodromo", cenario: "capital", palco: ["marcao"] },
    { q: "marcao", t: "Procurei a zona norte no programa, {apelido}. Esqueceram. Eu vim lembrar, com nitrometano." },
  ],
  h27_desafio_r3: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    { q: "valdir", t: "Sempre imaginei esta semifinal: você, eu e a Capital." },
    { q: "valdir", t: "Na minha imaginação fazia menos barulho." },
  ],
  h27_desafio_r4: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor", "bras"] },
    { q: "vitor", t: "Final. Ensaiei o discurso de campeão em casa, e o meu pai pediu o resumo." },
    { q: "bras", t: "Doze pessoas em posição. Ninguém está respirando. Isso não estava no plano." },
  ],
  h27_desafio_vitoria: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor"] },
    { q: "narr", t: "Você abre a porta do carro, e a perna não obedece." },
    { q: "vitor", t: "Posso ver o seu carro por dentro, {apelido}? Deixei o caderno no caminhão." },
    { q: "voce", t: "Entra." },
    { cena: "autodromo", cenario: "capital", palco: ["nelson", "bene", "nico"] },
    {
      q: "nelson",
      t: "{Campeão|Campeã}, e de Pedra Alta! O locutor quis saber onde fica. Respondi que na frente.",
    },
    { q: "narr", t: "O telão mostra a última fase do Circuito. Agora ela tem nome: Super Final Brasil." },
    { q: "bene", t: "O troféu vai na cabine, {patrão|patroa}. Quem ganha assim não viaja amarrado." },
    { q: "nico", t: "Embaçou tudo, e eu tô do lado de fora do carro." },
    { q: "narr", t: "Na saída, o porteiro abre o portão da frente. Ninguém pediu." },
  ],
  h27_desafio_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "bras", t: "Encerrado às 21h06. A garagem pode recolher o balde e fazer nova inscrição na Secretaria." },
    {
      q: "seu_ze",
      t: "Não dá pra recolher, que eu tô sentado nele. Come alguma coisa, {menino|menina}, e vamos de novo.",
    },
  ],

  h27_bia_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["bia", "bras"], se: biaCapitalH7 },
    {
      q: "bia",
      t: "Acertei o ProMod reserva, e ele ficou 0,4% melhor que o titular. O Vítor mediu e foi dar uma volta.",
      se: biaCapitalH7,
    },
    {
      q: "bia",
      t: "O Comandante deixou eu dirigir, {apelido}. O meu acerto contra o seu. Não vale nada. Quero muito.",
      se: biaCapitalH7,
    },
    { cena: "autodromo", cenario: "capital", palco: ["bras", "bia"], se: biaEmCasa },
    {
      q: "bras",
      t: "Lambda me recusou. Muito bem: um ProMod reserva e sessenta minutos. Acerte e dirija.",
      se: biaEmCasa,
    },
    { se: biaEmCasa, q: "bia", t: "Acertei em 41. Nos outros 19 eu tive medo. Não alivia pra mim, {apelido}." },
  ],
  h27_bia_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["bia"] },
    {
      q: "bia",
      t: "Guardei o papel de cada corrida nossa. No envelope das suas vitórias, {v_bia}. No das minhas, {d_bia}.",
    },
    { q: "bia", t: "O datalog deste carro tem 400 canais. Um deles é a minha mão tremendo." },
  ],
  h27_bia_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["bia"] },
    {
      q: "bia",
      t: "Tô com orgulho e com raiva, {apelido}. Não medi quanto.",
      se: biaCapitalH7,
    },
    { se: biaEmCasa, q: "bia", t: "Falei com o Brás. São 23h15, {apelido}, e o rádio não chamou." },
    {
      q: "narr",
      t: "O rádio da carreta dá a derrota do Pedrinha. Antes da sede da Super Final, o Bené aumenta o volume.",
    },
    { cena: "garagem", palco: ["tio_beto"] },
    { q: "tio_beto", t: "A Super Final aqui em casa, {apelido}, já pensou? Ia faltar cadeira." },
  ],
  h27_bia_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["bia"] },
    { q: "bia", t: "Ganhei, e o datalog tá limpo. Senta aqui, a gente lê junto e corre de novo." },
  ],
};
