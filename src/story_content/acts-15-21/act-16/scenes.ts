import type { LinhaCena } from "../../../characters";
import { viuAbertura } from "../../guards";

export const CENAS_16: Record<string, LinhaCena[]> = {
  h16_freio_inicio: [
    { cena: "rua", cenario: "capital", palco: ["bene"] },
    { q: "narr", t: "Atrás dos galpões, o mar do cartão-postal do seu tio, agora com barulho." },
    { q: "bene", t: "Dois dias de estrada, {patrão|patroa}, e foi nesta descida que o piano me ultrapassou." },
    { cena: "rua", cenario: "capital", palco: ["nara"] },
    {
      q: "nara",
      t: "Entra, {apelido}, que o vento virou, e piloto aqui não paga diária, só tira foto comigo na porta!",
    },
    { q: "narr", t: "Atrás do balcão, um prego com doze chaves." },
    { q: "voce", t: "E os outros hóspedes?" },
    { q: "nara", t: "Chegam no sábado pra te ver, e com o dinheiro deles eu já paguei a conta de luz!" },
    { q: "nara", t: "A umidade rouba cavalo, a maresia come o resto, e são 402 metros com vento na cara!" },
    { q: "nara", t: "Pra passar de 240 por hora, é gaiola B e paraquedas duplo!" },
  ],
  h16_freio_fim: [
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "bia", t: "Gaiola B e paraquedas duplo, então pode passar de 240. Quanto você pretende passar?" },
    { q: "bene", t: "Eu dobrei os dois, {patrão|patroa}, treinando nos lençóis da Nara. Só parei no de elástico." },
    { q: "narr", t: "23h14. O rádio da Bia chama. Ela tira a pilha e guarda no bolso." },
  ],

  h16_402_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "narr",
      t: "A campainha da pousada tocou três vezes de madrugada. Nas três, a Nara levantou e chamou você para a foto.",
    },
    {
      q: "nara",
      t: 'Já pintei a faixa, {apelido}: "Veja da janela"! Me vira 8,60 nos 402, que o seu nome vai embaixo!',
    },
    { q: "nara", t: "Tira um pouco de combustível, porque com este ar úmido sobra!" },
  ],
  h16_402_fim: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bia"] },
    { q: "bia", t: "Subi um pouco a lambda pela umidade: 0,02. Olhei o mar de novo e pus 0,03." },
    {
      q: "nara",
      t: "{et}, {apelido}, e quatro janelas vendidas antes de você frear! Agora corre comigo, que faltam oito!",
    },
  ],
  h16_nara_antes: [
    { cena: "autodromo", cenario: "porto", periodo: "anoitecer", palco: ["nara"] },
    { q: "narr", t: "Fim de tarde. O mar acompanha a reta inteira, e o vento vem na contramão." },
    {
      q: "nara",
      t: "A perua ganhou four-link, e eu aluguei o salão pra um batizado, então quem perder lava oitenta pratos!",
    },
  ],
  h16_nara_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "narr",
      t: "Depois dos 201 metros o vento põe a mão no capô, o motor grita igual, e a faixa não chega.",
    },
    { q: "narr", t: "Você tira o capacete e procura a blusa do Seu Zé. Tem um turista dentro dela, fazendo pose." },
    { q: "nara", t: "Dez reais a foto, {apelido}, e com esse frio ainda tem gente pagando duas!" },
    { q: "voce", t: "A blusa é do Seu Zé." },
    { q: "nara", t: "Então metade é dele! E sábado, no desafio do porto, são três baterias, e eu cobro vinte!" },
    { q: "narr", t: "Ela lava os oitenta pratos cantando, e você seca." },
    { q: "narr", t: "À meia-noite você sobe para dormir. Na sua cama tem um hóspede, e ele pagou." },
  ],
  h16_nara_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Cruzou sem encher a última marcha? É o vento: encurta a relação e deixa ele soprar!",
    },
    { q: "nara", t: "E depois dos 201, pressão cheia! Volta logo, que a panela tá de molho!" },
  ],

  h16_porto_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["marina"] },
    { q: "narr", t: "Sexta, meio-dia. O prego da pousada está quase vazio. Você e o Bené dormem na carreta." },
    { q: "marina", t: "Gente, {o piloto|a piloto} vai falar, depois de vinte minutos lendo o cardápio!" },
    { q: "voce", t: "Bife." },
    { q: "marina", t: "Urgente: bife." },
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Filma o outro lado do cardápio, Marina, que ali tem o preço do quarto, e segura firme, que venta!",
    },
    { q: "marina", t: "Nara, eu contei trinta e uma reservas. Não são doze quartos?" },
    { q: "nara", t: "Metade dorme de noite e metade de dia, e com esse vento é até melhor, que a cama já vem quente!" },
  ],
  h16_porto_antes: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "São três baterias de 402, {apelido}, e todo mundo naquela arquibancada dormiu em lençol meu e pagou adiantado!",
    },
    { q: "narr", t: "92% de umidade e vento de frente. No prego da pousada sobra uma chave." },
  ],
  h16_porto_r1: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    { q: "narr", t: "Iara do Cais, dona do estaleiro, vem de {car:imperial_cupe} vinho e não fala com ninguém." },
  ],
  h16_porto_r2: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    {
      q: "narr",
      t: "Semifinal. Caíque Maré, {car:chevette} de dezesseis válvulas. Veio direto do barco, de bota molhada.",
    },
    { q: "narr", t: '"Se eu ganhar, te dou um peixe", ele avisa. "Se eu perder, também."' },
  ],
  h16_porto_r3: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Agora sou eu, {apelido}, na minha pista e com o meu vento! O quarto 12, de frente pro mar, é de quem ganhar!",
    },
    { q: "voce", t: "Com cama?" },
  ],
  h16_porto_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bene"] },
    {
      q: "narr",
      t: "Perto da faixa o vento acha uma fresta na porta e assobia. O paraquedas abre, o motor baixa, e você ouve o mar.",
    },
    { q: "nara", t: "Serra e mar num mês só! Na Capital eu ganho de você, que lá não tem vento pra segurar a perua!" },
    { q: "nara", t: "Toma a chave do 12, e fecha a janela por causa da maresia! O café da manhã é à parte!" },
    {
      q: "bene",
      t: "Amanhã a gente para pra almoçar num lugar onde eu esqueci uma escada em 98, {patrão|patroa}. Era uma escada boa.",
    },
    { cena: "rua", cenario: "capital", periodo: "noite", palco: [] },
    { q: "narr", t: "No quarto 12, a janela é do tamanho do mar. Na cama, de botina, dorme o Bené." },
    {
      q: "narr",
      t: 'No balcão vendem o cartão-postal do seu tio. Você manda um para ele, com carimbo daqui: "Peguei um peixe."',
    },
  ],
  h16_porto_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "A maré baixou, {apelido}, mas ela volta! O Seu Nelson guarda a sua ficha na pasta!" },
  ],

  h16_maresia_inicio: [
    { cena: "garagem", palco: ["giovani"] },
    { q: "narr", t: "O Giovani telefona. Atrás dele tem gaivota e um vendedor de picolé." },
    {
      q: "giovani",
      t: "Fiote, vendi pro Seu Dito uma bomba de combustível de praia. Tava bronzeada, mas andou ontem.",
    },
    { q: "voce", t: "Giovani, isso é ferrugem." },
    {
      q: "giovani",
      t: "Eu sei. Ele parou na estrada, com os netos dentro. Acerta pra ele e não fala que fui eu que pedi.",
    },
    { cena: "dyno", palco: ["nara"] },
    { q: "nara", t: "Trouxe a perua do Seu Dito na carreta de vocês! Em giro alto ela apaga, de tanque cheio!" },
  ],
  h16_maresia_fim: [
    { cena: "dyno", palco: ["nara"] },
    { q: "nara", t: "Era a bomba! A maresia comeu por dentro e deixou só a casca, que nem siri!" },
  ],

  h16_circuito_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Abriu a Força Livre Nacional, no Circuito. Três vitórias, e a federação anota a gente." },
    { q: "bia", t: "A final é na Capital: sete horas de estrada. Com o Bené e os pastéis, dois dias." },
    { q: "voce", t: "Dessa vez eu volto com o carro.", se: viuAbertura },
  ],
  h16_circuito_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Três de três. A federação anotou a gente a lápis, e eu passei caneta por cima." },
  ],
};
