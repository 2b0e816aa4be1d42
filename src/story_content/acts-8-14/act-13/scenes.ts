import type { LinhaCena } from "../../../characters";
import { viuAbertura } from "../../guards";

export const CENAS_13: Record<string, LinhaCena[]> = {
  h13_inicio: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "narr", t: "Chapadão do Vento. O asfalto é vermelho de poeira, e ninguém passou cola nele." },
    { q: "sam", t: "Sam. Entra, {moço|moça}, que o café acabou de passar." },
    {
      q: "sam",
      t: "Aqui pneu não gruda, então eu empurro com os quatro.",
    },
    { cena: "desmanche", palco: ["galego", "giovani"] },
    {
      q: "giovani",
      t: "Alô, fiote? O kit 4x4 é vinte e seis mil na Internet. O que faltar, o Galego acha aqui no pátio.",
    },
    { q: "galego", t: "Achei lá no fundo." },
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Leva o manual da minha perua. O marcador é uma palha de milho." },
    { q: "sam", t: "Meu pai vai vender ela depois da etapa." },
    { q: "voce", t: "Você falou pra ele que não quer?" },
    { q: "sam", t: "Ele não perguntou." },
    { q: "voce", t: "Eu já perdi um carro. Fala com ele.", se: viuAbertura },
  ],
  h13_kit_fim: [
    { cena: "garagem", palco: ["galego", "seu_ze"] },
    { q: "galego", t: "Ficou 40% na frente e 60% atrás." },
    { q: "seu_ze", t: "Ficou mais pesado e parou de patinar." },
  ],

  h13_awd_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "narr", t: "De volta a Pedra Alta, por uma noite. No banco do lado, o manual da perua da Sam." },
    { q: "bia", t: "Ele agora é da classe AWD, e o acerto antigo não serve mais." },
    { q: "bia", t: "Vira 6,20 aqui, e amanhã a gente volta pra Sam." },
  ],
  h13_awd_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "{et}, e as quatro rodas saíram juntas. Agora é a Sam, na pista dela." },
    { q: "bia", t: 'Li o manual dela. "Pé leve, filha" tá escrito em dez margens.' },
    { q: "voce", t: "É a letra do pai?" },
    { q: "bia", t: "É. Devolve com a palha na mesma página." },
  ],
  h13_sam_antes: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "São quatro rodas puxando e cola nenhuma, {moço|moça}. Quem tem pressa cava buraco." },
    { q: "sam", t: "Quem perde pra mim ajuda a tirar pedra do pasto. O de baixo já tá limpinho." },
    { q: "voce", t: "E se você perder?" },
    { q: "sam", t: "Em três anos ninguém tinha perguntado." },
  ],
  h13_sam_vitoria: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam", "bia"] },
    {
      q: "narr",
      t: "As quatro rodas só acham poeira. Depois acham o chão, e o banco te empurra.",
    },
    { q: "sam", t: "Perdi na minha pista, {moço|moça}. Hoje quem carrega pedra sou eu." },
    { q: "voce", t: "Eu pego a outra ponta." },
    {
      q: "sam",
      t: "Aquele na janela da cozinha é o meu pai. Ele fala que vai vender a perua por causa da gasolina.",
    },
    { q: "sam", t: "A etapa é domingo." },
  ],
  h13_sam_derrota: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    {
      q: "sam",
      t: "Quem pisa fundo só varre poeira, {moço|moça}. Pé leve e embreagem macia.",
    },
  ],

  h13_galego_inicio: [
    { cena: "desmanche", palco: ["galego"] },
    { q: "galego", t: "{car:cometa_picape}. Carburador do pátio. Falha em cima e esquenta. Acha o gicleur?" },
  ],
  h13_galego_fim: [
    { cena: "desmanche", palco: ["galego"] },
    { q: "galego", t: "Parou de falhar. Agora eu guardo as peças boas pra você, {apelido}." },
  ],

  h13_chapadao_inicio: [
    { cena: "autodromo", cenario: "chapadao", palco: ["bene", "nico"] },
    {
      q: "bene",
      t: "Sem cola e com esse vento o carro anda de lado, {patrão|patroa}.",
    },
    { q: "nico", t: "Quem é o homem olhando os pneus da perua da Sam?" },
    { q: "bene", t: "O comprador." },
  ],
  h13_chapadao_antes: [
    { cena: "autodromo", cenario: "chapadao", palco: ["nelson"] },
    { q: "nelson", t: "São três baterias, sem cola. O tempo de todos vai subir: ganha a etapa quem patinar menos." },
  ],
  h13_chapadao_r1: [
    { cena: "autodromo", cenario: "chapadao", palco: ["bia"] },
    { q: "bia", t: "Trouxe um sedã de tração dianteira. É o carro errado pra cá, e eu quero medir o erro." },
  ],
  h13_chapadao_r2: [
    { cena: "autodromo", cenario: "chapadao", palco: ["farol"] },
    { q: "farol", t: "Eu podia morar aqui. O vento apaga o meu rastro na hora." },
  ],
  h13_chapadao_r3: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Faz três anos que essa final é minha, {moço|moça}. Pus na perua tudo o que eu tinha." },
  ],
  h13_chapadao_vitoria: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Ninguém de fora tinha ganhado aqui, {moço|moça}." },
    { q: "narr", t: "Na cerca, o comprador espera com o pai dela. A Sam abaixa o vidro da perua até o fim." },
    { q: "sam", t: "Pai. Eu não quero vender." },
    { q: "narr", t: "O pai dela olha para o comprador e faz que não." },
    {
      q: "sam",
      t: "Ele achava que era a perua que me prendia aqui. Vai vender o pasto de baixo, que limpo vale mais.",
    },
    { cena: "autodromo", cenario: "chapadao", palco: ["bene", "marina"] },
    {
      q: "marina",
      t: 'Manchete, gente: "Quatro cidades, quatro vitórias, e a final é em casa"!',
    },
    { q: "bene", t: "Quatro troféus, {patrão|patroa}. Vamos pra casa." },
  ],
  h13_chapadao_derrota: [
    { cena: "autodromo", cenario: "chapadao", palco: ["nelson", "sam"] },
    { q: "nelson", t: "Etapa encerrada. A ficha nova está na pasta." },
    { q: "sam", t: "Pé leve. Se parecer que tá devagar, é porque tá certo." },
  ],
};
