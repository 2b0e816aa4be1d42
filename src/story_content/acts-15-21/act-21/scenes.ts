import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor, viuAbertura } from "../../guards";

const biaNaCapital = (): boolean => temFlag("h19_bia_capital");
const biaEmCasa = (): boolean => !biaNaCapital();
const biaFicou = (): boolean => temFlag("h19_bia_fica");

export const CENAS_21: Record<string, LinhaCena[]> = {
  h21_viagem_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Convite: final nacional da Força Livre, na Capital, só com campeões. Quatro baterias de 402 metros.",
    },
    { q: "nelson", t: "Viagem, hotel, pneus e combustível: R$ 40.000." },
    { cena: "garagem", palco: ["bene"] },
    {
      q: "bene",
      t: "A Capital eu conheço, {patrão|patroa}. Era pra lá que ia o piano, pra uma menina aprender.",
    },
    { q: "voce", t: "Eu também conheço.", se: viuAbertura },
  ],
  h21_viagem_fim: [
    { cena: "garagem", palco: ["bene", "tio_beto"] },
    {
      q: "bene",
      t: "A carreta tá pronta, {patrão|patroa}, e dessa vez o seu tio vai com a gente.",
    },
    {
      q: "tio_beto",
      t: "Peguei a janela. Se você quiser, a gente troca.",
    },
    { q: "voce", t: "Pode ficar." },
    { q: "narr", t: "Até o almoço, você e o seu tio só falam com o Bené." },
    { q: "tio_beto", t: "Em 94 tinha um menino na calçada, todo sábado no mesmo lugar. Ele se machucou." },
    { q: "voce", t: "Muito?" },
    { q: "tio_beto", t: "Muito." },
    { se: viuAbertura, cena: "rua", cenario: "capital", palco: [] },
    {
      se: viuAbertura,
      q: "narr",
      t: "Segunda noite de estrada. Capital, meia-noite. O Bené erra a saída e entra na Avenida Industrial de lá.",
    },
    { se: viuAbertura, q: "tio_beto", t: "Foi nessa esquina que você perdeu o carro?" },
    { q: "voce", t: "Na outra. Bené, para ali.", se: viuAbertura },
    { q: "narr", t: "Você desce com o recibo na mão. Na vaga do {car:lince}, só uma mancha de óleo.", se: viuAbertura },
    { se: viuAbertura, q: "tio_beto", t: "Eu também tenho uma rua dessas. Moro nela até hoje." },
  ],

  h21_classif_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["ivone"] },
    { q: "ivone", t: "Tempo de entrada: 402 metros em 8,000 segundos, e depois eu abro o carro." },
    {
      q: "ivone",
      t: "Dentro dele eu procuro câmbio forjado ou de duas marchas, pistões e bielas billet. Sem isso, não corre.",
    },
    { cena: "autodromo", cenario: "capital", palco: ["bia"], se: biaNaCapital },
    {
      q: "bia",
      t: "Tô no box 12, e o seu datalog passa no telão daqui. Hoje eu não posso te ajudar, {apelido}.",
      se: biaNaCapital,
    },
    { cena: "autodromo", cenario: "capital", palco: ["bia"], se: biaFicou },
    {
      q: "bia",
      t: "O nosso box tá a 34 graus, {apelido}. Bebe água antes de ir.",
      se: biaFicou,
    },
  ],
  h21_classif_fim: [
    { cena: "autodromo", cenario: "capital", palco: ["ivone"] },
    { q: "ivone", t: "{et} segundos. {Classificado|Classificada} para a final nacional." },
  ],

  h21_fln_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["marina"] },
    {
      q: "marina",
      t: "Exclusivo da Capital! {apelido}, o país quer saber: o que você achou da cidade?",
    },
    { q: "voce", t: "O estacionamento é caro." },
    {
      q: "marina",
      t: 'Manchete: "O estacionamento é caro".',
    },
  ],
  h21_fln_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    {
      q: "narr",
      t: "Telão, TV, arquibancada cheia. Num canto, Pedra Alta desce do ônibus com cadeira de casa.",
    },
    {
      q: "bras",
      t: "Quatro baterias de 402 metros. Eu ia mandar guinchar a sua carreta, mas alguém pagou o estacionamento.",
    },
    { q: "narr", t: 'No para-brisa da carreta, um recibo escrito à mão: "Por gentileza, guarde este também."' },
    { q: "narr", t: "É a mesma letra do recibo da sua chave. Você guarda os dois juntos.", se: viuAbertura },
  ],
  h21_fln_r1: [
    { cena: "autodromo", cenario: "capital", palco: ["sam"] },
    {
      q: "sam",
      t: "Com cola ou sem cola, a minha perua empurra com as quatro rodas. Meu pai veio no ônibus, pra ver.",
    },
  ],
  h21_fln_r2: [
    { cena: "autodromo", cenario: "capital", palco: ["tuca"] },
    {
      q: "tuca",
      t: "Pus nitrometano no {car:fusca}. Hoje tu não ganha de mim.",
    },
  ],
  h21_fln_r3: [
    { cena: "autodromo", cenario: "capital", palco: ["nara"] },
    { q: "nara", t: "Biturbo, tubs e nem um ventinho contra, {apelido}! Tô nervosa!" },
  ],
  h21_fln_r4: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor"] },
    { q: "narr", t: "Um carro derramou óleo. Você e o Vítor esperam meia hora na fila, de cinto e de vidro aberto." },
    {
      q: "vitor",
      t: "A Bia acertou este carro. Na terça ela já tinha escrito o seu nome na final.",
      se: biaNaCapital,
    },
    {
      q: "vitor",
      t: "O Comandante ainda guarda uma cadeira para a Bia.",
      se: biaEmCasa,
    },
    { q: "vitor", t: "O cronômetro não conhece ninguém. Eu, infelizmente, já conheço você." },
  ],
  h21_fln_vitoria: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor", "bras"] },
    { q: "narr", t: "Você passa em cima da mancha de óleo com os dentes apertados. O carro nem sente." },
    {
      q: "vitor",
      t: "Fiz o melhor tempo e cheguei depois.",
      se: () => venceuPor("largada"),
    },
    { q: "vitor", t: "A minha reação foi melhor. O meu tempo, não.", se: () => venceuPor("pista") },
    {
      q: "vitor",
      t: "A luz vermelha foi minha.",
      se: () => venceuPor("vermelha"),
    },
    { q: "vitor", t: "Parabéns. Segundo lugar também é pódio, e eu prometi rir da sua piada do balde no pódio. Ha." },
    { q: "bras", t: "Calibre, que barulho foi esse?" },
    { cena: "autodromo", cenario: "capital", palco: ["bia", "seu_ze", "tedim"] },
    { q: "tedim", t: "Chorei tanto que molhei o papel dos tempos, {fofo|fofa}!" },
    {
      q: "bia",
      t: "Parabéns! No box da Capital só eu bati palma.",
      se: biaNaCapital,
    },
    { q: "bia", t: "Esse acerto a gente fez na nossa rua.", se: biaEmCasa },
    { q: "seu_ze", t: "A federação acabou de anunciar: equipe nacional. Vem carreta nova e mais uma vaga na garagem." },
    { cena: "autodromo", cenario: "capital", palco: ["bras", "tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "Pedra Alta! Pedra Alta! Ganhamos!" },
    { q: "bras", t: "Está na ata, no plural: você, a garagem e o seu tio, campeões nacionais." },
    { q: "narr", t: "O Comandante põe uma chave em cima do seu capô." },
    {
      q: "bras",
      t: "Há um carro sem piloto na Capital, {apelido}. Com salário e apartamento.",
    },
    { q: "narr", t: "Você pega a chave. Ninguém da garagem olha para você." },
    {
      q: "seu_ze",
      t: "Se for, leva a minha blusa, a da serra. Dessa vez não precisa devolver.",
      escolha: [{ t: "Não. A minha cadeira tá lá." }, { t: "Já quis muito. Hoje, não." }],
    },
    { q: "narr", t: "Você devolve a chave." },
    { q: "voce", t: "Da outra vez eu saí daqui a pé.", se: viuAbertura },
    { q: "bene", t: "Hoje você vai na janela.", se: viuAbertura },
  ],
  h21_fln_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["bras", "tio_beto"] },
    { q: "bras", t: "Visita, aqui, não vence na primeira noite. A inscrição reabre amanhã, para quem insiste." },
    { q: "tio_beto", t: "Lê o papel até o fim, {apelido}, que ele conta onde foi. E volta." },
  ],

  h21_valdir_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    {
      q: "narr",
      t: "Na saída, um {car:bravio} azul fecha o caminho da carreta.",
    },
    {
      q: "valdir",
      t: "{Campeão|Campeã}, vi a sua final do camarote. Sozinho. Comprei os doze lugares.",
    },
    {
      q: "valdir",
      t: "Aluguei a pista por mais uma hora e trouxe um V8 5.8 com duas turbinas em série. Você aceita?",
    },
  ],
  h21_valdir_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Comprei de novo o melhor que havia, {apelido}.",
    },
    { q: "voce", t: "Você trouxe a peça. Eu trouxe o acerto." },
  ],
  h21_valdir_vitoria: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    { q: "narr", t: "Depois da faixa você levanta a mão para a arquibancada. Não tem ninguém." },
    { q: "valdir", t: "Convite eu compro. Os últimos 201 metros ninguém me vende." },
    { q: "valdir", t: "Ainda há meia hora de pista paga. Façam o que quiserem com ela. Boa noite." },
    { q: "narr", t: "O Bené alinha a carreta e faz os 402 metros em quarenta e um segundos, de seta ligada." },
  ],
  h21_valdir_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    {
      q: "valdir",
      t: "A turbina pequena me tirou da linha, e a grande ganhou a corrida. Quer outra? A pista está paga.",
    },
  ],
  h21_valdir_fim: [
    { cena: "rua", cenario: "capital", palco: ["bene", "tio_beto"] },
    { q: "narr", t: "Duas da manhã, parada de estrada. O troféu nacional vai no banco do meio." },
    { q: "bene", t: "Dorme um pouco, {patrão|patroa}. Ainda falta muita estrada." },
    { cena: "rua", cenario: "capital", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Alô? Comprei um ProMod: chassi tubular, casca de fibra, compressor saindo do capô.",
    },
    { q: "valdir", t: "A sua garagem tem coragem?" },
    { cena: "rua", cenario: "capital", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Coragem a gente tem, Doutor. Não tem é chassi. Liga de manhã.",
    },
  ],
};
