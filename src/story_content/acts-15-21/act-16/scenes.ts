import type { LinhaCena } from "../../../characters";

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
    { q: "nara", t: "No inverno não vem ninguém. No sábado vem, pra te ver correr." },
    {
      q: "nara",
      t: "São 402 metros contra o vento! A umidade rouba cavalo, e a maresia come o resto!",
    },
    { q: "nara", t: "E acima de 240 a vistoria pede gaiola B e paraquedas duplo!" },
  ],
  h16_freio_fim: [
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "bia", t: "Gaiola e paraquedas no lugar: pode passar de 240." },
    { q: "bene", t: "Eu dobrei os dois, treinando nos lençóis da Nara. Só parei no de elástico." },
    { q: "narr", t: "23h14, a hora do Brás. O rádio da Bia chama. Ela tira a pilha, e você não pergunta nada." },
  ],

  h16_402_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Tem uma senhora no telefone! Ela só reserva se você andar em 8,60!" },
    { q: "nara", t: "Tira um pouco de combustível, que neste ar úmido sobra! Já vai, senhora!" },
  ],
  h16_402_fim: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bia"] },
    { q: "bia", t: "Subi um pouco a lambda, por causa da umidade." },
    { q: "nara", t: "{et}! Já vendi quatro quartos! Agora corre comigo, que faltam oito!" },
  ],
  h16_nara_antes: [
    { cena: "autodromo", cenario: "porto", periodo: "anoitecer", palco: ["nara"] },
    { q: "narr", t: "Fim de tarde. A pista corre ao lado do mar, com o vento na contramão." },
    { q: "nara", t: "A perua ganhou four-link! Quem perder lava a louça!" },
  ],
  h16_nara_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "narr", t: "Depois dos 201 metros o vento segura o carro. O motor grita igual, e a reta não acaba." },
    { q: "narr", t: "Você tira o capacete e procura a blusa do Seu Zé. Tem um turista dentro dela, fazendo pose." },
    { q: "nara", t: "Dez reais a foto, {apelido}!" },
    { q: "voce", t: "A blusa é do Seu Zé." },
    { q: "nara", t: "Então metade é dele! E no sábado tem o desafio do porto, três baterias!" },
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
    { cena: "autodromo", cenario: "porto", palco: ["bene"] },
    { q: "narr", t: "De tarde, você e o Bené esperam na carreta. Na ponta do píer, a Bia mede o vento." },
    {
      q: "narr",
      t: "Atrás dela, no chão, está o caderno roxo: umidade, vento e pneu, anotados pista por pista.",
    },
    {
      q: "narr",
      t: 'Uma rajada arrasta o caderno. O Bené chama no rádio: "Moça, o caderno!" O rádio dela está mudo.',
    },
    { q: "narr", t: "O caderno cai no mar." },
    { cena: "autodromo", cenario: "porto", palco: ["bia"] },
    { q: "bia", t: "A pilha do rádio tava no meu bolso." },
    { q: "voce", t: "E o pneu de amanhã?" },
    { q: "bia", t: "O Brás me chama toda noite, {apelido}, e é isso que você me pergunta." },
  ],
  h16_porto_antes: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Três baterias, e quem perde uma sai! Essa arquibancada inteira dormiu em lençol meu!" },
    { q: "narr", t: "No painel da torre: 92% de umidade e vento de frente." },
  ],
  h16_porto_r1: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    {
      q: "narr",
      t: "Iara do Cais, do estaleiro, de {car:imperial_cupe} vinho. Não fala: cumprimenta com a seta.",
    },
  ],
  h16_porto_r2: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    {
      q: "narr",
      t: 'Semifinal: Caíque Maré, {car:chevette} de dezesseis válvulas, bota molhada. "Bife, é?"',
    },
  ],
  h16_porto_r3: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Agora sou eu, na minha pista e com o meu vento!" },
    { q: "narr", t: "A Bia calibra os seus pneus de memória. Com você, ela não fala." },
  ],
  h16_porto_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "narr", t: "O paraquedas abre, o motor baixa, e você ouve o mar." },
    { q: "nara", t: "Serra e mar num mês só! Na Capital eu ganho de você, que lá não tem vento pra segurar a perua!" },
    { cena: "garagem", palco: ["bene"] },
    {
      q: "bene",
      t: "É domingo, {patrão|patroa}, e a estrada tá vazia. Dá pra almoçar onde eu esqueci uma escada.",
    },
    { cena: "rua", cenario: "capital", palco: ["nara", "bene"] },
    { q: "narr", t: "As doze chaves voltaram para o prego. Na cozinha, a mesa já está posta: um prato só." },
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
    { q: "nara", t: "A maré baixou, {apelido}, mas ela volta! A inscrição continua aberta na Secretaria!" },
  ],

  h16_maresia_inicio: [
    { cena: "dyno", palco: ["giovani", "nara"] },
    {
      q: "nara",
      t: "Alô, Giovani? Ontem a bomba andou! Hoje a perua do Seu Dito apaga em giro alto!",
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
      t: "Três vitórias, e a federação anota a gente pra final da Capital. Eu quero ir.",
    },
  ],
  h16_circuito_fim: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Três vitórias. A federação anotou a gente a lápis, e eu passei caneta por cima.",
    },
  ],
};
