import type { LinhaCena } from "../../../characters";
import { viuAbertura } from "../../guards";

export const CENAS_16: Record<string, LinhaCena[]> = {
  h16_freio_inicio: [
    { cena: "rua", cenario: "capital", palco: ["bene"] },
    {
      q: "bene",
      t: "Dois dias de estrada, {patrão|patroa}. Foi nesta descida que o piano me ultrapassou, e ele nem vinha pra cá.",
    },
    { cena: "rua", cenario: "capital", palco: ["nara"] },
    { q: "nara", t: "Entra, {apelido}! Em Porto Maresia piloto não paga diária!" },
    { q: "narr", t: "Atrás do balcão, um prego com doze chaves." },
    { q: "voce", t: "E os outros hóspedes?" },
    { q: "nara", t: "No inverno não vem ninguém. No sábado vem, pra te ver correr." },
    {
      q: "nara",
      t: "São 402 metros de vento! A umidade rouba cavalo, a maresia come o resto, e acima de 240 é gaiola B e paraquedas duplo!",
    },
  ],
  h16_freio_fim: [
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "bia", t: "Gaiola e paraquedas no lugar: pode passar de 240." },
    { q: "bene", t: "Eu dobrei os dois, treinando nos lençóis da Nara. Só parei no de elástico." },
    { q: "narr", t: "23h14, a hora do Brás. O rádio da Bia chama. Ela tira a pilha, e você não pergunta nada." },
  ],

  h16_402_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Tem uma senhora no telefone, {apelido}! Ela só reserva se você andar em 8,60!" },
    { q: "nara", t: "Tira um pouco de combustível, que neste ar úmido sobra! Já vai, senhora!" },
  ],
  h16_402_fim: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bia"] },
    { q: "bia", t: "Subi um pouco a lambda, por causa da umidade." },
    { q: "nara", t: "{et}! Já vendi quatro quartos! Agora corre comigo, que faltam oito!" },
  ],
  h16_nara_antes: [
    { cena: "autodromo", cenario: "porto", periodo: "anoitecer", palco: ["nara"] },
    { q: "narr", t: "Fim de tarde. O mar acompanha a reta inteira, e o vento vem na contramão." },
    { q: "nara", t: "A perua ganhou four-link! Quem perder lava a louça!" },
  ],
  h16_nara_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "narr", t: "Depois dos 201 metros o vento segura o carro. O motor grita igual, e a reta não acaba." },
    { q: "narr", t: "Você tira o capacete e procura a blusa do Seu Zé. Tem um turista dentro dela, fazendo pose." },
    { q: "nara", t: "Dez reais a foto, {apelido}!" },
    { q: "voce", t: "A blusa é do Seu Zé." },
    { q: "nara", t: "Então metade é dele! E no sábado tem o desafio do porto!" },
    { q: "narr", t: "De noite ela lava oitenta pratos, do batizado do barco da Iara, e você seca." },
    { q: "nara", t: "Quase todo dia é um prato só." },
  ],
  h16_nara_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Cruzou sem encher a última marcha? É o vento: encurta a relação, e pressão cheia depois dos 201!",
    },
  ],

  h16_porto_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["marina"] },
    { q: "narr", t: "Sexta, meio-dia. A pousada encheu. O Caíque traz do barco o peixe do almoço." },
    { q: "marina", t: "Gente, {o piloto|a piloto} vai falar, depois de vinte minutos lendo o cardápio!" },
    { q: "voce", t: "Bife." },
    { q: "marina", t: 'Publicado, gente: "{Campeão|Campeã} recusa o peixe do Caíque"!' },
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "São trinta e uma reservas pra doze quartos! Eu nunca precisei falar que tá cheio. Como se fala?" },
    { cena: "autodromo", cenario: "porto", periodo: "noite", palco: ["bene"] },
    { q: "narr", t: "Você e o Bené deram as camas e dormem na carreta. De madrugada o vento arranca a lona." },
    {
      q: "narr",
      t: "O Bené chama a Bia no rádio. Nada. O caderno roxo dela, com os mapas do seu carro, voa para o mar.",
    },
    { cena: "autodromo", cenario: "porto", periodo: "dia", palco: ["bia"] },
    { q: "bia", t: "A pilha do rádio tava no meu bolso." },
    { q: "voce", t: "E o mapa de hoje?" },
    { q: "bia", t: "O Brás me chama toda noite, {apelido}, e é isso que você me pergunta." },
  ],
  h16_porto_antes: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Aquela arquibancada inteira dormiu em lençol meu!" },
    { q: "narr", t: "No painel da torre: 92% de umidade e vento de frente." },
  ],
  h16_porto_r1: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    {
      q: "narr",
      t: "Iara, a do estaleiro, de {car:imperial_cupe} vinho. Não fala. Olha as suas malas, já na carreta, e depois a Nara.",
    },
  ],
  h16_porto_r2: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    {
      q: "narr",
      t: 'Semifinal. Caíque Maré, {car:chevette} de dezesseis válvulas e bota molhada. Ele leu a manchete: "Bife, é?"',
    },
  ],
  h16_porto_r3: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Agora sou eu, na minha pista e com o meu vento!" },
    { q: "narr", t: "A Bia acerta o seu carro de memória. Com você, ela não fala." },
  ],
  h16_porto_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bene"] },
    { q: "narr", t: "O paraquedas abre, o motor baixa, e você ouve o mar." },
    { q: "nara", t: "Serra e mar num mês só! Na Capital eu ganho de você, que lá não tem vento pra segurar a perua!" },
    { cena: "rua", cenario: "capital", palco: ["nara", "bene"] },
    { q: "narr", t: "Domingo. As doze chaves voltaram para o prego. Na cozinha, a mesa já está posta: um prato só." },
    {
      q: "bene",
      t: "Se a gente sair agora, dá pra almoçar onde eu esqueci uma escada na minha primeira mudança.",
    },
    { q: "voce", t: "A gente almoça aqui, Bené." },
    { q: "nara", t: "Tem peixe! O Caíque trouxe um deste tamanho e quer ver você recusar!" },
    { q: "narr", t: "A Iara do Cais entra com o próprio prato e senta do lado da Nara. A Bia leva o dela para fora." },
    {
      q: "narr",
      t: 'No balcão vendem o postal de praia do seu tio. Você manda um para ele: "Peguei um peixe."',
    },
  ],
  h16_porto_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "A maré baixou, mas ela volta! A inscrição continua aberta na Secretaria!" },
  ],

  h16_maresia_inicio: [
    { cena: "garagem", palco: ["giovani"] },
    {
      q: "giovani",
      t: "Alô, fiote? A bomba do Seu Dito andou ontem. Hoje, não. Conserta sem falar que fui eu que vendi?",
    },
    { cena: "dyno", palco: ["nara"] },
    {
      q: "nara",
      t: "A perua do Seu Dito apaga em giro alto, com os netos dentro! E ele já sabe quem vendeu a ferrugem!",
    },
  ],
  h16_maresia_fim: [
    { cena: "dyno", palco: ["nara"] },
    {
      q: "nara",
      t: "A maresia tinha comido a bomba por dentro! O Seu Dito mandou um peixe pro Giovani: nadou ontem!",
    },
  ],

  h16_circuito_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Com três vitórias aqui, a federação anota a gente pra final da Capital. Você quer ir?",
    },
    { q: "voce", t: "Quero. Da última vez eu voltei de lá sem carro.", se: viuAbertura },
  ],
  h16_circuito_fim: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Três vitórias. A federação anotou a gente a lápis, e eu passei caneta por cima.",
    },
  ],
};
