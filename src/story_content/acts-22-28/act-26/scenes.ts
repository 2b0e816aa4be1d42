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
      t: "Equipe de dois carros, {apelido}: o ProMod é seu. O outro é um DT-C, pra estreia do Nico.",
    },
    { cena: "garagem", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Minha? Ué, eu não tenho nem capacete." },
    { q: "seu_ze", t: "Tem. Comprei em 94, pra outro menino. Chegou tarde." },
    { q: "seu_ze", t: "Monta o carro dele em DT-C ou DT-B. Com o melhor cinto que tiver." },
  ],
  h26_dtc_fim: [
    { cena: "garagem", palco: ["nico"] },
    { q: "nico", t: "Passou na categoria. Já abri onze vezes a porta com o meu número." },
    { q: "narr", t: "A Ronquel é equipe profissional, e a garagem agora tem oito vagas." },
  ],

  h26_treino_inicio: [
    { cena: "autodromo", palco: ["nico"] },
    {
      q: "nico",
      t: "Na estreia ganha quem chega antes. O Seu Zé diz que, antes de andar rápido, eu tenho que andar igual.",
    },
    { q: "nico", t: "Corre um bracket comigo antes? Se for pra errar, eu prefiro errar aqui." },
  ],
  h26_treino_antes: [
    { cena: "autodromo", palco: ["nico"] },
    {
      q: "nico",
      t: "O Seu Zé mandou largar sem pensar na conta de luz. Não consigo parar de pensar nela.",
    },
  ],
  h26_treino_vitoria: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Errei o meu número por dois centésimos. Isso é, tipo, um espirro?" },
    { q: "seu_ze", t: "Meio. Na etapa faz igual." },
  ],
  h26_treino_derrota: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Ganhei de quem me ensinou. Desculpa." },
    { q: "seu_ze", t: "Cabeça de bracket, esse menino. Você, crava o que o carro faz, não o que você queria." },
  ],

  h26_estreia_inicio: [
    { cena: "autodromo", palco: ["ivone", "nico"] },
    {
      q: "ivone",
      t: "Equipe, em ordem. Capacete, em ordem. A carteira dele fica pronta em 9,000 dias.",
    },
    { q: "ivone", t: "Um pódio em DT-C ou DT-B mantém a Ronquel no ranking. Alguém precisa dirigir." },
    { q: "narr", t: "O Nico já está de macacão e capacete. Tira só o capacete." },
    { q: "nico", t: "Dirige você, {apelido}. O carro é meu, e eu empresto. Uma etapa." },
    { q: "voce", t: "Devolvo inteiro." },
  ],
  h26_estreia_fim: [
    { cena: "autodromo", palco: ["marina", "nico"] },
    { q: "marina", t: "Pódio na estreia da Ronquel, gente! Nico, uma palavra de quem viu tudo do box?" },
    { q: "nico", t: "A minha bochecha tá doendo." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    {
      q: "tio_beto",
      t: "Em 93 eu desenhei uma equipe de dois carros. Eu num, e no outro... Bom, errei os dois.",
    },
    { q: "seu_ze", t: "O Bené já tá amarrando a carreta, Beto. Até a Capital são dois dias." },
  ],

  h26_juninho_inicio: [
    { cena: "autodromo", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Quero entrar na equipe, {apelido}! Trouxe currículo! Quatro páginas! Três são do escapamento!",
    },
    { q: "juninho", t: "DT-C contra DT-C! Se você ganhar, eu viro o homem do pneu!" },
  ],
  h26_juninho_antes: [
    { cena: "autodromo", palco: ["juninho"] },
    {
      q: "juninho",
      t: "A página quatro é o placar! Cheguei na frente: {d_juninho}! Cheguei gritando: {v_juninho}!",
    },
    { q: "juninho", t: "Na escola ninguém me escolhia pro time! Eu segurava os casacos!" },
  ],
  h26_juninho_vitoria: [
    { cena: "autodromo", palco: ["juninho"] },
    { q: "juninho", t: "Perdi! Então eu tô dentro?! Eu tô dentro! Mãe! Eu tô na equipe!" },
    { q: "juninho", t: "Trouxe a minha cadeira! É um pneu! Ponho onde?!" },
  ],
  h26_juninho_derrota: [
    { cena: "autodromo", palco: ["juninho", "seu_ze"] },
    { q: "juninho", t: "Ganhei! Então eu entro de piloto! Cadê o papel pra assinar?!" },
    { q: "seu_ze", t: "Guarda a caneta, menino. Vai ter revanche, e aí a gente conversa." },
  ],

  h26_online_inicio: [
    { cena: "garagem", palco: ["marina"] },
    {
      q: "marina",
      t: "A torcida da Ronquel quer uma corrida online, gente. São nove, e um é o Juninho com três contas.",
    },
    { q: "narr", t: "Essa corrida é opcional, e a história segue sem ela." },
  ],
  h26_online_fim: [
    { cena: "garagem", palco: ["marina"] },
    { q: "marina", t: "A sua vitória online passou o vídeo do Bené dando nó! Ele era o primeiro desde março!" },
  ],
};
