/*
 * Dialogue for act 12 is held as a table from scene key to an ordered list of lines. A line either
 * sets the stage (cena, with palco naming who stands there) or speaks (q for the speaker, t for
 * the text), so order inside a list matters. Lines carrying se depend on a predicate, used here to
 * fit the opening to whether a soberano is already owned. MISSOES_12 points at the inicio and fim
 * keys, while the antes, r1 to r3, vitoria and derrota keys hold what is said around a race.
 */
import { temModelo } from "../../../save";
import type { LinhaCena } from "../../../characters";

/**
 * Kept as a function so that ownership is tested when a line's se is called. Storing the result of
 * temModelo in a constant would fix the answer at module load, before the player has had a chance
 * to gain or lose the car. The same function is passed bare for the owner's lines and negated for
 * the other case, which keeps the two variants exact opposites.
 */
const temSoberano = (): boolean => temModelo("soberano");

/**
 * Each list opens with a cena line, and every speaker other than narr and voce is in the palco set
 * most recently, so a new speaker needs a new or wider palco first. Braced pairs such as
 * {menino|menina} put the masculine form first. The dyno scene prints {cv} because a pull may
 * exceed the 450 asked for. Jokes rely on mission order: h12_puxada_fim answers the coffee excuse
 * from h12_carcaca_fim and the light trousers from h12_montar_fim. The Marta race uses the h12_mt_
 * prefix, although its introduction is h12_marta_inicio. In the faisca rounds, r2 is the
 * semifinal, as its text says.
 */
export const CENAS_12: Record<string, LinhaCena[]> = {
  h12_inicio: [
    { cena: "garagem", periodo: "noite", palco: [] },
    { q: "narr", t: "Três da manhã, e o telefone da garagem toca até você atender. É o Giovani." },
    { cena: "desmanche", palco: ["giovani"] },
    { q: "giovani", t: "Desculpa a hora, fiote. Chegou um carro de leilão, lá do litoral, e você tem que ver agora." },
    { q: "narr", t: "Um {car:soberano} preto, sem motor. No painel, riscado à mão: 94." },
    { q: "giovani", t: "Esse eu não vendo. Esse eu tomo conta." },
    {
      q: "giovani",
      t: "Me dá os oito mil que eu paguei e leva ele pro seu tio.",
      // The arrow is needed for the negation: writing !temSoberano would negate the function
      // itself and give a constant false. Exactly one variant fits. Without a soberano, this line
      // offers the whole car for eight thousand, matching preco 8000 in a12_carcaca. With one, the
      // two lines below offer only the dashboard and bonnet for two thousand five hundred,
      // matching precoPainel 2500. Of the thirteen entries in this scene, the first case therefore
      // leaves eleven and the second twelve, and both meet again at the garage.
      se: () => !temSoberano(),
    },
    {
      q: "giovani",
      t: "{car:soberano} você já tem, fiote, e deste aqui a maresia comeu o assoalho.",
      se: temSoberano,
    },
    { q: "giovani", t: "Passo o painel e o capô pro seu, por dois mil e quinhentos.", se: temSoberano },
    { cena: "garagem", palco: ["tio_beto"] },
    { q: "voce", t: "O Giovani achou um {car:soberano} preto." },
    { q: "tio_beto", t: "O nove saiu torto, não saiu? Eu risquei com a chave de casa, no escuro, rindo." },
    {
      q: "tio_beto",
      t: "É o carro que eu tinha antes do {car:fernao}. Traz ele pra casa, {apelido}.",
    },
  ],
  h12_carcaca_fim: [
    { cena: "garagem", palco: ["tio_beto", "giovani"] },
    { q: "giovani", t: "Tá devolvido, fiote. Pus ele na vaga do fundo." },
    { q: "tio_beto", t: "Eu me lembrava dele maior." },
    { q: "voce", t: "Senta nele." },
    { q: "tio_beto", t: "Agora não, que eu tô com o café na mão." },
  ],

  h12_montar_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "Deixa ele inteiro primeiro, {menino|menina}, que rápido é depois. A Oficina mostra o que falta.",
    },
    { q: "nico", t: "E como eu vou saber como ele era?" },
    { q: "seu_ze", t: "Deixa a luz acesa, menino. De noite o Beto vem e mostra pra você." },
  ],
  h12_montar_fim: [
    { cena: "garagem", palco: ["nico", "tio_beto"] },
    { q: "nico", t: "Tá tudo montado, e não sobrou nenhum parafuso. O senhor senta e liga?" },
    { q: "tio_beto", t: "Liga você, Nico. Eu tô de calça clara." },
    { q: "narr", t: "O carro preto gira, tosse, gira de novo e pega. O Tio Beto não deixa desligar." },
  ],

  h12_puxada_inicio: [
    { cena: "dyno", palco: ["tedim", "tio_beto"] },
    { q: "tedim", t: "Pode entrar, {fofo|fofa}! Esse carro eu quero medir desde que abri a Pistarra!" },
    {
      q: "tio_beto",
      t: "Uma vez a turbina dele assobiou às três da manhã, e o padre abriu a igreja pra missa.",
    },
    { q: "tedim", t: "Então põe uma turbina nele e me traz 450 cavalos limpos!" },
  ],
  h12_puxada_fim: [
    { cena: "dyno", palco: ["tedim", "tio_beto", "seu_ze"] },
    { q: "tedim", t: "{cv} cavalos." },
    { q: "narr", t: "A turbina assobia até parar. O Tio Beto não tira a mão do capô." },
    { q: "voce", t: "Não tem café, e a calça é escura. Senta, tio." },
    { q: "tio_beto", t: "..." },
    { q: "seu_ze", t: "Para de mandar ele sentar, {menino|menina}." },
  ],

  h12_marta_inicio: [
    { cena: "rua", palco: ["marta"] },
    { q: "narr", t: "Uma {car:imperial_rural} preta para na avenida, e a Dona Marta desce de avental." },
    { q: "marta", t: "Ouvi esse assobio da minha cozinha e larguei o leite no fogo." },
    { q: "marta", t: "Uma passada, {querido|querida}, igual daquela vez. Mas tem que ser com o {car:soberano} dele." },
  ],
  h12_mt_antes: [
    { cena: "rua", palco: ["marta"] },
    {
      q: "marta",
      t: "Esse carro ganhou de mim por meio capô. Tenho pensado nisso, e acho que foi só o emblema.",
    },
  ],
  h12_mt_vitoria: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Naquela noite eu só fui abastecer, e quando voltei o seu tio já tinha sumido." },
    { q: "marta", t: "Fala pra ele que me deve uma revanche, {querido|querida}. E um litro de leite." },
  ],
  h12_mt_derrota: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "O Fantasma saía com mais paciência. Amanhã você tenta de novo." },
  ],

  h12_faisca_inicio: [
    { cena: "autodromo", cenario: "faisca", palco: ["bene", "marina"] },
    { q: "narr", t: "Vila Faísca, terceira etapa. De um lado da reta, a represa. Do outro, a fábrica de fogos." },
    {
      q: "bene",
      t: "A carreta fica do lado da água, moça. Do lado dos fogos eu não paro.",
    },
    { q: "marina", t: "Mas do lado dos fogos a luz é muito melhor, Bené!" },
    { q: "narr", t: 'Na janela da fábrica, um rojão sozinho, com um papel amarelado: "Para quando a gente ganhar".' },
  ],
  h12_faisca_antes: [
    { cena: "autodromo", cenario: "faisca", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Faísca no box desclassifica o piloto. Faísca na fábrica desclassifica a cidade.",
    },
    {
      q: "narr",
      t: "O piloto da vila assiste da cerca, de macacão. Soltou uma faísca no aquecimento e foi desclassificado.",
    },
  ],
  h12_faisca_r1: [
    { cena: "autodromo", cenario: "faisca", palco: ["pipoca"] },
    { q: "pipoca", t: "O motor é sobra da sua bancada, {freguês|freguesa}, até o pistão. Se voar alguma peça, é sua." },
  ],
  h12_faisca_r2: [
    { cena: "autodromo", cenario: "faisca", palco: ["tati"] },
    {
      q: "tati",
      t: "Eu só vim ver a represa, né. Aí não choveu, e eu cheguei na semifinal.",
    },
  ],
  h12_faisca_r3: [
    { cena: "autodromo", cenario: "faisca", palco: ["marcao"] },
    { q: "marcao", t: "Em Ribeirão Brasa eu perdi a piscina das gêmeas. Hoje elas já vieram de boia." },
  ],
  h12_faisca_vitoria: [
    { cena: "autodromo", cenario: "faisca", palco: ["nelson", "marina"] },
    { q: "narr", t: "Você tira o pé, o escape estoura, e uma faísca voa para o lado da fábrica e apaga no ar." },
    { q: "nelson", t: "Terceira etapa: {apelido}! Parabéns!" },
    { q: "narr", t: '"A minha faísca contou!", grita o piloto da vila. O Seu Nelson só olha a linha: não viu nada.' },
    { q: "marina", t: "{apelido}, saiu faísca ou não saiu?" },
    { q: "voce", t: "Não vi." },
    { q: "marina", t: "Então tá, gente! Solta o rojão, dona!" },
    {
      q: "narr",
      t: '"Este é pra quando a gente ganhar", responde uma senhora de avental, e fecha a janela da fábrica.',
    },
    { cena: "autodromo", cenario: "faisca", palco: ["bene"] },
    { q: "bene", t: "Agora é o Chapadão do Vento. Com três troféus pra amarrar." },
  ],
  h12_faisca_derrota: [
    { cena: "autodromo", cenario: "faisca", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "Por hoje acabou, e a vila guardou os fogos. A ficha nova está na pasta." },
    {
      q: "seu_ze",
      t: "Anda essa reta a pé comigo, {apelido}. Onde o sapato gruda, o pneu também gruda, se tiver quente.",
    },
  ],
};
