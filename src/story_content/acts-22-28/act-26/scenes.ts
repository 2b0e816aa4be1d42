import type { LinhaCena } from "../../../characters";

export const CENAS_26: Record<string, LinhaCena[]> = {
  h26_dtc_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    {
      q: "narr",
      t: 'A federação pergunta o que significa Ronquel. Seu tio escreve: "Foi o que o pintor entendeu".',
    },
    {
      q: "tio_beto",
      t: "Equipe de dois carros, {apelido}, o ProMod, que é seu, e um DT-C, pra estreia do Nico, que ainda não sabe.",
    },
    { cena: "garagem", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Minha estreia? Ué, com que capacete, se eu só corro com emprestado?" },
    { q: "seu_ze", t: "Tem um aqui. Comprei em 94, pra outro menino. Chegou tarde." },
    { q: "seu_ze", t: "Monta o carro dele em DT-C ou DT-B, que o cinto eu escolho." },
  ],
  h26_dtc_fim: [
    { cena: "garagem", palco: ["nico"] },
    { q: "narr", t: "A Ronquel é equipe profissional. O Seu Zé risca vagas novas no chão: cabem oito." },
    { q: "nico", t: "Passou na categoria. Posso abrir de novo a porta com o meu número, ou onze vezes já tá bom?" },
  ],

  h26_treino_inicio: [
    { cena: "autodromo", palco: ["nico"] },
    {
      q: "nico",
      t: "Se na estreia ganha quem chega antes, por que o Seu Zé quer que eu ande igual antes de andar rápido?",
    },
    { q: "nico", t: "Corre um bracket comigo? E se eu errar tudo aqui, ainda sobra erro pra estreia?" },
  ],
  h26_treino_antes: [
    { cena: "autodromo", palco: ["nico"] },
    {
      q: "nico",
      t: "O Seu Zé mandou largar sem pensar na conta de luz. E se eu pensar na da água?",
    },
    { q: "narr", t: "Pelo vidro, você vê a boca dele contar as luzes." },
  ],
  h26_treino_vitoria: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Errei o meu número por dois centésimos. Isso é, tipo, meio espirro?" },
    { q: "seu_ze", t: "Faz igual na etapa, menino." },
  ],
  h26_treino_derrota: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Ganhei de quem me ensinou. Desculpa." },
    {
      q: "seu_ze",
      t: "Crava o que o carro faz, {apelido}, e não o que você queria, que esse menino tem cabeça de bracket.",
    },
  ],

  h26_estreia_inicio: [
    { cena: "autodromo", palco: ["ivone", "nico", "seu_ze"] },
    { q: "ivone", t: "Equipe registrada: conferido. Item 1: capacete de 1994 não passa, por isso eu trouxe um novo." },
    { q: "ivone", t: "Item 2: falta a carteira de estreante do Nico, porque a ficha nunca chegou à federação." },
    { q: "nico", t: "Mas eu não preenchi faz um mês? Não deixei com o Seu Zé?" },
    { q: "narr", t: "O Seu Zé separa parafusos que são todos do mesmo tamanho." },
    { q: "ivone", t: "Sem a carteira ele não estreia, e sem um pódio em DT-C ou DT-B a Ronquel sai do ranking." },
    { q: "narr", t: "O Nico, já de macacão, tira o capacete." },
    { q: "nico", t: "Dirige você, {apelido}? Se o carro é meu, eu posso emprestar, não posso? Uma etapa." },
    { q: "voce", t: "Devolvo inteiro." },
  ],
  h26_estreia_fim: [
    { cena: "autodromo", palco: ["marina", "nico"] },
    { q: "narr", t: "Você corre a etapa com o joelho no volante, para não mexer no banco do Nico." },
    { anim: "chave", de: -0.1, ate: 1, dur: 1.4, espera: true },
    { q: "voce", t: "Inteiro. E eu não queria devolver." },
    { q: "marina", t: "Pódio na estreia da Ronquel, gente! Nico, uma palavra de quem viu tudo do box?" },
    { q: "nico", t: "Ri tanto que a bochecha tá doendo. E eu queria estar lá dentro." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze", "nico"] },
    { q: "tio_beto", t: "Em 93 eu desenhei uma equipe de dois carros, e o segundo nunca teve piloto." },
    { q: "seu_ze", t: "Faz a mala, Beto, que o Bené já tá amarrando a carreta, e até a Capital são dois dias." },
    { q: "nico", t: "Seu Zé. A minha ficha não se perdeu, né?" },
    { q: "seu_ze", t: "Não." },
    { q: "nico", t: "Por quê?" },
    { q: "seu_ze", t: "Em 94 eu emprestei a chave de um carro no domingo. O capacete chegou na terça." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze"] },
    { q: "narr", t: "O Nico não vem jantar. O prato dele fica na mesa, coberto com outro." },
    { q: "narr", t: "O Seu Zé tira a ficha do bolso, alisa as dobras e cola o selo." },
  ],

  h26_juninho_inicio: [
    { cena: "autodromo", palco: ["juninho"] },
    {
      q: "juninho",
      t: "E chega o Juninho com o currículo, {apelido}, quatro páginas, três só do escapamento, e ele quer entrar na equipe!",
    },
    { q: "juninho", t: "É DT-C contra DT-C, e se você ganhar eu viro o homem do pneu!" },
  ],
  h26_juninho_antes: [
    { cena: "autodromo", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Na página quatro tá o placar, cheguei na frente {d_juninho}, cheguei gritando {v_juninho}, e o Juninho alinha!",
    },
  ],
  h26_juninho_vitoria: [
    { cena: "autodromo", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Perdi, então eu sou o homem do pneu, mãe, eu tô na equipe, e um dia, senhoras e senhores, eu dirijo!",
    },
  ],
  h26_juninho_derrota: [
    { cena: "autodromo", palco: ["juninho", "seu_ze"] },
    { q: "juninho", t: "Ganhei, então eu entro de piloto, e cadê o papel pra assinar, que a caneta eu já trouxe?!" },
    { q: "seu_ze", t: "Guarda a caneta, menino, que vai ter revanche, e aí a gente conversa." },
  ],

  h26_online_inicio: [
    { cena: "garagem", palco: ["marina"] },
    { q: "narr", t: "Essa corrida é opcional, e a história segue sem ela." },
    {
      q: "marina",
      t: "São nove torcedores pedindo uma corrida online, gente. A moça de Vila Faísca vai esperar acordada.",
    },
  ],
  h26_online_fim: [
    { cena: "garagem", palco: ["marina"] },
    { q: "marina", t: "A moça de Vila Faísca gritou tanto que acordou a rua, gente! É o vídeo mais visto do canal!" },
  ],
};
