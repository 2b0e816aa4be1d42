/*
 * Supplies the dialogue for the Capital trip, from the road there and the timed qualifying run
 * through the four-round challenge to the night race against Bia. Each scene is an ordered array:
 * a cena row sets place and palco, then q rows speak until another cena row changes the stage. The
 * collection is spread into CENAS with the other acts, so its h27_ keys must stay distinct or a
 * later act would replace them. Most rows are fixed, while a few carry an se predicate that reads
 * how the last race was won or a flag set back in act 19's story.
 */
import type { LinhaCena } from "../../../characters";
import { venceuPor } from "../../guards";
import { biaCapitalH7 } from "../bia-side";

/**
 * Exact opposite of biaCapitalH7, so for any state of the h19_bia_capital flag one of the two
 * holds and the other doesn't. That lets paired rows cover both histories with no gap or overlap.
 * A save without the flag counts as Bia having stayed home. It is a function, not a stored
 * boolean, because the flag must be read when a scene asks for it; a constant would freeze the
 * answer at import, before the player's progress could matter.
 */
const biaEmCasa = (): boolean => !biaCapitalH7();

/**
 * Keys join the act, the mission's short name and the moment, so h27_desafio_r2 belongs with
 * a27_desafio. Rounds r1 to r4 bring on Kelly, Marcão, Valdir and Vítor in turn, and Valdir's line
 * calls the third a semifinal, so their order can't be shuffled. Of the ten rows in
 * h27_bia_inicio, four are common and three belong to each history: with the flag set Bia speaks
 * twice, without it Brás speaks and then Bia. Keep the guarded stage row together with its lines.
 * Times such as 6,60 and 22h00 are plain text and don't follow any change to the mission.
 */
export const CENAS_27: Record<string, LinhaCena[]> = {
  h27_viagem_inicio: [
    { cena: "garagem", palco: ["bene", "tio_beto"] },
    {
      q: "narr",
      t: "O convite do maior desafio ProMod do país tem letra miúda: quem ganhar leva a Super Final para casa.",
    },
    {
      q: "bene",
      t: "Com pneu, diesel, hotel e box dá sessenta mil, {patrão|patroa}. E isso porque eu durmo na cabine.",
    },
    {
      q: "tio_beto",
      t: "Eu desenhei uma final dessas, sabia? Aqui, com arquibancada e tudo. Sei lá onde pus o desenho.",
    },
    { q: "voce", t: "Acha o desenho, tio." },
  ],
  h27_viagem_fim: [
    { cena: "autodromo", cenario: "capital", palco: ["bene"] },
    { q: "narr", t: "Dois dias de estrada. Na Capital, a carreta velha some entre os caminhões das equipes grandes." },
    {
      q: "bene",
      t: "Passei no endereço do piano. A menina cansou de esperar e aprendeu flauta.",
    },
  ],

  h27_tomada_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["bras", "vitor"] },
    { q: "bras", t: "402 metros em 6,60 segundos, até as 22h00. Às 22h01 o portão está fechado." },
    { q: "bras", t: "Motor lacrado: bloco de competição, pistões e bielas billet." },
    { q: "vitor", t: "Eu espero correr a final contra você." },
    { q: "bras", t: "Quem espera sou eu, Calibre. Você só acende a segunda luz quando ouvir a minha voz no rádio." },
    { q: "vitor", t: "Sim, Comandante." },
  ],
  h27_tomada_fim: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "bras", t: "Tempo registrado. Até amanhã, {apelido}." },
    {
      q: "narr",
      t: "22h01. Atrás de você, o portão fecha.",
    },
  ],

  h27_desafio_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["nelson"] },
    {
      q: "narr",
      t: 'No telão, depois do seu nome: "Pedra Baixa". Um homem se levanta na arquibancada: "É Alta, por gentileza."',
    },
    { q: "nelson", t: "Hoje quem dá a largada aqui sou eu, {apelido}. Pedra Alta inteira está assistindo." },
    { q: "nelson", t: "Vença as quatro, e a Super Final larga na minha linha. O seu lugar nela ainda se disputa." },
  ],
  h27_desafio_r1: [
    { cena: "autodromo", cenario: "capital", palco: ["kelly"] },
    { q: "kelly", t: "Compressor. Nitro. Dois dias de estrada. E o sorteio me dá você na primeira." },
  ],
  h27_desafio_r2: [
    { cena: "autodromo", cenario: "capital", palco: ["seu_ze", "nico"] },
    {
      q: "narr",
      t: "Na volta, um cilindro sopra para fora: queimou a junta. A Ivone corta o lacre. Falta uma hora.",
    },
    { q: "seu_ze", t: "Tira tudo. Cada parafuso no pano, na ordem em que sair." },
    { q: "narr", t: "A junta nova entra com o motor ainda queimando a mão. No pano não sobra nenhum parafuso." },
    { q: "narr", t: "O motor pega. O Seu Zé olha para o Nico. O Nico faz que sim." },
    { cena: "autodromo", cenario: "capital", palco: ["marcao"] },
    {
      q: "marcao",
      t: 'As meninas procuraram "zona norte" no programa e não acharam. Escreveram de canetinha.',
    },
  ],
  h27_desafio_r3: [
    { cena: "autodromo", cenario: "capital", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "A comissária trouxe a minha carteira de piloto, Seu Zé. Demorou um mês e dois dias." },
    { q: "seu_ze", t: "Os dois dias foram a estrada, menino. O mês fui eu." },
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Sempre imaginei esta semifinal, comigo na frente e com menos vontade de ir ao banheiro.",
    },
  ],
  h27_desafio_r4: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor", "bras"] },
    { q: "bras", t: "Calibre, espere a minha voz. Responda." },
    { q: "bras", t: "Calibre, responda." },
    { q: "narr", t: "O Vítor puxa o fio do rádio do capacete e deixa pendurado." },
  ],
  h27_desafio_vitoria: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor"] },
    { q: "narr", t: "O carro treme todo, e o muro vem vindo. Você tira o pé, endireita e pisa de novo." },
    {
      q: "vitor",
      t: "Alinhei quando eu quis e larguei na frente. Da metade em diante, mandou você.",
      // Vítor's answer when the win came on the track itself. The arrow delays venceuPor until the
      // row is considered; calling it directly here would test the result while the module loads,
      // before the race has been run.
      se: () => venceuPor("pista"),
    },
    {
      q: "vitor",
      t: "Queimei a largada. Desta vez ninguém mandou.",
      // The other ending, for a win by Vítor's red light. His congratulations below have no guard,
      // so they follow either version and still close the exchange if neither reason matches. The
      // narrator's row above is shared as well and has to fit both.
      se: () => venceuPor("vermelha"),
    },
    { q: "vitor", t: "Parabéns. Posso ficar com o papel dos tempos?" },
    { cena: "autodromo", cenario: "capital", palco: ["nelson", "nico"] },
    {
      q: "narr",
      t: 'No telão, agora com o nome certo: "Super Final Brasil, a última fase do Circuito, em Pedra Alta".',
    },
    { q: "nelson", t: "{Campeão|Campeã} do desafio da Capital: {apelido}, de Pedra Alta!" },
    { q: "voce", t: "Quem soldou foi o Nico." },
    { q: "nico", t: "Aquele vídeo teve um milhão de pessoas. E aqui, quantas ouviram?" },
  ],
  h27_desafio_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "narr", t: "Você volta ao box pelo meio dos caminhões grandes." },
    { q: "bras", t: "Uma garagem a menos." },
    {
      q: "seu_ze",
      t: "Come alguma coisa, {menino|menina}. Depois lê os 60 pés no papel, que eu olho as velas.",
    },
  ],

  h27_bia_inicio: [
    { cena: "autodromo", cenario: "capital", periodo: "noite", palco: ["vitor", "bras"] },
    { q: "bras", t: "Calibre, o seu rádio." },
    { q: "vitor", t: "Soltou." },
    { q: "bras", t: "{apelido}, eu quero essa final de volta. Amanhã mando medir a freada da pista de vocês." },
    { cena: "autodromo", cenario: "capital", periodo: "noite", palco: ["bia", "bras"], se: biaCapitalH7 },
    { cena: "autodromo", cenario: "capital", periodo: "noite", palco: ["bras", "bia"], se: biaEmCasa },
    {
      q: "bia",
      t: "O mapa do Vítor é meu, {apelido}, e você ganhou dele. O ProMod reserva anda com o mesmo.",
      se: biaCapitalH7,
    },
    {
      q: "bia",
      t: "O Comandante me deixou dirigir. Quero saber hoje se faltou mapa ou se faltou pé.",
      se: biaCapitalH7,
    },
    {
      q: "bras",
      t: "Hoje eu perdi. Dei à Lambda uma hora e o ProMod reserva, para saber o que me falta.",
      se: biaEmCasa,
    },
    {
      se: biaEmCasa,
      q: "bia",
      t: "Acertei em 41 minutos e já gastei cinco com medo, {apelido}. Você não vai aliviar, vai?",
    },
  ],
  h27_bia_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["bia"] },
    {
      q: "bia",
      t: "O datalog de hoje é da Capital, mas o papel fica comigo.",
    },
  ],
  h27_bia_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["bia"] },
    {
      q: "bia",
      t: "Os dois mapas são meus, então faltou pé. Espera o café esfriar. Aí eu te dou parabéns.",
      se: biaCapitalH7,
    },
    {
      q: "bia",
      t: "Pronto, {apelido}. Agora eu vou pedir pro Brás parar de me chamar no rádio.",
      se: biaEmCasa,
    },
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "narr",
      t: "O rádio da carreta dá a notícia, e o Nico repete no ouvido direito do Seu Zé: a final é em Pedra Alta.",
    },
    {
      q: "tio_beto",
      t: "Com a Super Final em casa, eu vou ter que achar aquele desenho.",
    },
  ],
  h27_bia_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["bia"] },
    { q: "bia", t: "Olha que datalog limpo! Mando pra garagem ou você corre de novo?" },
  ],
};
