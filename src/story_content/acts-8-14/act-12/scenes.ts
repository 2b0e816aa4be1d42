import { temModelo } from "../../../save";
import type { LinhaCena } from "../../../characters";
import { pretoEmCasa } from "../../guards";

const temSoberano = (): boolean => temModelo("soberano");

export const CENAS_12: Record<string, LinhaCena[]> = {
  h12_inicio: [
    { cena: "garagem", periodo: "noite", palco: [] },
    { q: "narr", t: "Três da manhã, toca o telefone da garagem. É o Giovani." },
    { cena: "desmanche", palco: ["giovani"] },
    { q: "giovani", t: "Chegou um carro aqui, de um leilão no litoral. Vem ver agora." },
    { q: "narr", t: "Um {car:soberano} preto, sem motor. No painel, riscado à mão: 94." },
    { q: "giovani", t: "Esse eu não vendo. Esse eu tomo conta." },
    {
      q: "giovani",
      t: "Me dá os oito mil que eu paguei e leva ele pro seu tio.",
      se: () => !temSoberano(),
    },
    {
      q: "giovani",
      t: "{car:soberano} você já tem. O assoalho deste a maresia comeu: passo o painel e o capô pro seu por dois mil e quinhentos.",
      se: temSoberano,
    },
    { cena: "garagem", palco: ["tio_beto"] },
    { q: "narr", t: "De volta à garagem, você conta ao Tio Beto o que viu." },
    { q: "tio_beto", t: "O nove saiu torto, não saiu? Eu risquei com a chave de casa, no escuro, rindo." },
    {
      q: "tio_beto",
      t: "É o carro que eu tinha antes do {car:fernao}. Traz ele pra casa, {apelido}.",
    },
  ],
  h12_carcaca_fim: [
    { cena: "garagem", palco: ["tio_beto", "giovani"] },
    { q: "giovani", t: "Tá devolvido, fiote." },
    { q: "tio_beto", t: "Eu me lembrava dele maior." },
    { q: "narr", t: "O {car:soberano} preto fica na vaga do fundo, em cima de uma mancha de óleo de 94." },
  ],

  h12_montar_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "Deixa ele inteiro primeiro, {menino|menina}, que rápido é depois. A Oficina mostra o que falta.",
    },
    { q: "nico", t: "E pra saber como ele era em 94?" },
    { q: "seu_ze", t: "Deixa a luz acesa, menino. De noite o Beto vem e mostra pra você." },
  ],
  h12_montar_fim: [
    { cena: "garagem", palco: ["nico", "tio_beto"] },
    { q: "nico", t: "Tá tudo montado, e não sobrou nenhum parafuso. Posso ligar?" },
    { q: "tio_beto", t: "Pegou de primeira, como naquele tempo. Deixa ligado mais um pouco." },
  ],

  h12_puxada_inicio: [
    { cena: "dyno", palco: ["tedim", "tio_beto"] },
    { q: "tedim", t: "Pode entrar, {fofo|fofa}! Esse carro eu quero medir desde que abri a Pistarra!" },
    {
      q: "tio_beto",
      t: "Em 94 a turbina dele assobiou às três da manhã, e o padre abriu a igreja pra missa.",
    },
    { q: "tedim", t: "Então põe uma turbina nele e me traz 450 cavalos limpos!" },
  ],
  h12_puxada_fim: [
    { cena: "dyno", palco: ["tedim", "tio_beto", "seu_ze"] },
    { q: "tedim", t: "{cv} cavalos." },
    { q: "narr", t: "A turbina assobia até parar. O Tio Beto não tira a mão do capô." },
    { q: "tio_beto", t: "..." },
    { q: "seu_ze", t: "Deixa. Ele tá escutando." },
  ],

  h12_marta_inicio: [
    { cena: "rua", palco: ["marta"] },
    { q: "narr", t: "Uma {car:imperial_rural} preta para na avenida, e a Dona Marta desce de avental." },
    { q: "marta", t: "Ouvi esse assobio da minha cozinha e larguei o leite no fogo." },
    { q: "marta", t: "Uma passada, igual em 94, e só com o {car:soberano} dele." },
  ],
  h12_mt_antes: [
    { cena: "rua", palco: ["marta"] },
    {
      q: "marta",
      t: "Em 94 esse carro ganhou de mim por meio capô. Tenho pensado nisso, e acho que foi só o emblema.",
    },
  ],
  h12_mt_vitoria: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Queimei o leite, e deu na mesma." },
    {
      q: "marta",
      t: "Em 94 eu só fui abastecer, e o seu tio sumiu. Fala pra ele que me deve uma revanche e um litro de leite.",
    },
  ],
  h12_mt_derrota: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Ganhei do carro certo, {querido|querida}, com a pessoa errada no volante." },
    { q: "marta", t: "O Fantasma saía com mais paciência. Amanhã você tenta de novo." },
  ],

  h12_faisca_inicio: [
    { cena: "autodromo", cenario: "faisca", palco: ["bene", "marina"] },
    { q: "narr", t: "Vila Faísca, terceira etapa. De um lado da reta, a represa. Do outro, a fábrica de fogos." },
    { q: "marina", t: "Bené, por que a carreta ficou do lado da água?" },
    {
      q: "bene",
      t: "Do lado dos fogos eu não paro, moça.",
    },
    { q: "narr", t: 'Na janela da fábrica, um rojão sozinho, com um papel amarelado: "Para quando a gente ganhar".' },
  ],
  h12_faisca_antes: [
    { cena: "autodromo", cenario: "faisca", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Nas três baterias, faísca no box desclassifica o piloto. Faísca na fábrica desclassifica a cidade.",
    },
  ],
  h12_faisca_r1: [
    { cena: "autodromo", cenario: "faisca", palco: ["pipoca"] },
    {
      q: "pipoca",
      t: "O motor é sobra da sua bancada, {freguês|freguesa}, até o pistão. Eu só queria chegar inteiro no fim.",
    },
  ],
  h12_faisca_r2: [
    { cena: "autodromo", cenario: "faisca", palco: ["tati"] },
    { q: "tati", t: "Tá seco, né. Quase nunca corro no seco. Pus um AP 2.1 no {car:fusca} pra ajudar." },
  ],
  h12_faisca_r3: [
    { cena: "autodromo", cenario: "faisca", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Ribeirão Brasa ainda dói, {apelido}. Hoje eu vim de bloco e cabeçote de competição.",
    },
  ],
  h12_faisca_vitoria: [
    { cena: "autodromo", cenario: "faisca", palco: ["nelson", "marina"] },
    { q: "narr", t: "Na faixa você tira o pé, e uma faísca sai do escape para o lado da fábrica. Apaga no ar." },
    {
      q: "nelson",
      t: "Terceira etapa: {apelido}. A vila cansou de esperar e vai soltar aquele rojão hoje, por você.",
    },
    { q: "narr", t: 'Uma senhora de avental acende o pavio. "Mas não foi a gente que ganhou", fala um menino.' },
    { q: "narr", t: "O rojão sobe um metro, tosse e cai na represa. Na janela da fábrica ficou só o papel." },
    { q: "marina", t: "Gente, e quando eles ganharem? Vão soltar o quê?" },
    { cena: "autodromo", cenario: "faisca", palco: ["bene"] },
    {
      q: "narr",
      t: "Chega uma foto do Tio Beto: o carro preto, na vaga do fundo, com a porta do motorista aberta.",
      se: pretoEmCasa,
    },
    { q: "bene", t: "Três troféus. Agora é o Chapadão do Vento." },
  ],
  h12_faisca_derrota: [
    { cena: "autodromo", cenario: "faisca", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "Por hoje acabou, e a vila guardou os fogos. A ficha nova está na pasta." },
    { q: "seu_ze", t: "Lê o papel de cima pra baixo. Onde o número piorou, a gente começa." },
  ],
};
