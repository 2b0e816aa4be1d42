import type { LinhaCena } from "../../../characters";

export const CENAS_13: Record<string, LinhaCena[]> = {
  h13_inicio: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "narr", t: "Chapadão do Vento. A reta é larga, vermelha, e ninguém passou cola nela." },
    { q: "sam", t: "Sam. Esse pessoal todo veio com você, {moço|moça}? Que bom, eu sempre faço café demais." },
    {
      q: "sam",
      t: "Aqui pneu não gruda, então eu empurro com os quatro. O kit 4x4 tá na Internet.",
    },
    { cena: "desmanche", palco: ["galego", "giovani"] },
    { q: "galego", t: "Cardã? Tenho dois." },
    { q: "giovani", t: "Andaram ontem, fiote. Com outro carro em volta." },
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    {
      q: "sam",
      t: "Leva o manual da minha perua. O marcador é uma palha de milho. Ele não tem pressa.",
    },
    { q: "sam", t: "É emprestado. Devolve num domingo, ou numa segunda, que eu tô lá do mesmo jeito." },
  ],
  h13_kit_fim: [
    { cena: "garagem", palco: ["galego", "seu_ze"] },
    { q: "galego", t: "40% na frente. 60% atrás. Sobrou nada. Estranho." },
    { q: "seu_ze", t: "Ficou mais pesado e parou de patinar. Com gente isso chama juízo." },
  ],

  h13_awd_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Agora ele é da classe AWD. O acerto antigo era de um carro que dançava. Faz outro." },
    { q: "bia", t: "Me mostra 6,20 aqui em casa, onde tem cola. Depois a gente tira a cola." },
  ],
  h13_awd_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "{et}. As quatro rodas patinaram igual. Igual! Vem ver." },
    { q: "bia", t: "Agora a Sam, na pista dela, com 0% de cola. Calculei a sua chance. Te conto depois." },
  ],
  h13_sam_antes: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Quatro rodas puxando, cola nenhuma. Pode soltar o ombro, que aqui ninguém tá atrasado." },
    { q: "sam", t: "Terra solta ensina: quem tem pressa cava buraco." },
  ],
  h13_sam_vitoria: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Comi poeira. É da fazenda do meu pai, mas não deixa de ser poeira." },
    { q: "sam", t: "A etapa é domingo. Se quiser ficar até lá, tem quarto em casa. Tem seis." },
    { q: "voce", t: "A gente enche." },
  ],
  h13_sam_derrota: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    {
      q: "sam",
      t: "Pisou, cavou buraco. Pé leve, embreagem macia. A terra te leva, ela conhece o caminho.",
    },
  ],

  h13_galego_inicio: [
    { cena: "desmanche", palco: ["galego"] },
    { q: "galego", t: "{car:cometa_picape}. Minha. Tossindo." },
    { q: "galego", t: "Carburador do pátio. Falha em cima. Esquenta." },
    { q: "galego", t: "Deixei no Vorara. Gicleur. Você." },
  ],
  h13_galego_fim: [
    { cena: "desmanche", palco: ["galego"] },
    { q: "galego", t: "Parou de tossir. Sarou." },
    { q: "galego", t: "Peça boa, {apelido}? Eu escondo. Pra você." },
  ],

  h13_chapadao_inicio: [
    { cena: "autodromo", cenario: "chapadao", palco: ["bene", "nico"] },
    { q: "bene", t: "Esse vento leva lona, chapéu e recado, {patrão|patroa}. O Nico eu já amarrei." },
    { q: "nico", t: "Sem cola os carros andam de lado? Tipo, de propósito? Quem ensinou?" },
  ],
  h13_chapadao_antes: [
    { cena: "autodromo", cenario: "chapadao", palco: ["nelson"] },
    { q: "nelson", t: "São três baterias em pista sem cola. Todo tempo sobe, e ganha quem patinar menos." },
    { q: "nelson", t: "Artigo 33: chapéu que voar é de quem alcançar." },
  ],
  h13_chapadao_r1: [
    { cena: "autodromo", cenario: "chapadao", palco: ["bia"] },
    { q: "bia", t: "Tração dianteira nesta pista: 11% de chance. Vim pelos onze." },
    { q: "bia", t: "Se eu perder, a conta tava certa. Não tem como eu sair triste." },
  ],
  h13_chapadao_r2: [
    { cena: "autodromo", cenario: "chapadao", palco: ["farol"] },
    { q: "farol", t: "Poeira. Sumo em dois segundos." },
    { q: "farol", t: "E o vento apaga o rastro. Quase chorei." },
  ],
  h13_chapadao_r3: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Hoje a perua veio com tudo. Até o cachorro ficou em casa, por causa do peso." },
    { q: "sam", t: "Faz três anos que essa final sou eu e o vento, e ele não é de conversar." },
  ],
  h13_chapadao_vitoria: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Esse troféu nunca tinha saído do Chapadão. Cuida, que ele enjoa em viagem." },
    { q: "sam", t: "E fica com o manual. Assim você tem que voltar." },
    { cena: "autodromo", cenario: "chapadao", palco: ["bene", "marina"] },
    { q: "marina", t: 'Quatro cidades, quatro vitórias. Só me sobrou uma manchete: "A final é em casa".' },
    { q: "bene", t: "Dorme aí, {patrão|patroa}. Eu desvio dos buracos." },
  ],
  h13_chapadao_derrota: [
    { cena: "autodromo", cenario: "chapadao", palco: ["nelson", "sam"] },
    {
      q: "nelson",
      t: "Etapa encerrada. A inscrição reabre na Secretaria, se o vento deixar a Secretaria.",
    },
    { q: "sam", t: "Pé leve. Se parecer que tá devagar, é porque tá certo." },
  ],
};
